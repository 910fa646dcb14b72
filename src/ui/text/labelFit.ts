/** For a label in a narrow place: two words may take two lines, and one shrinks before it is broken. */
export const labelFit = (label: string) => ({
  adjustsFontSizeToFit: true,
  numberOfLines: label.trim().includes(' ') ? 2 : 1,
});
