/** How the brand's movements begin and end: quick, then calm. */
export const BRAND_BEZIER = [0.22, 0.61, 0.36, 1] as const;
