/** A "#RRGGBB" colour that a member chose, written so that no theme's table knows it and recolours it. */
export const fixedColor = (color: string) => `${color}FF`;
