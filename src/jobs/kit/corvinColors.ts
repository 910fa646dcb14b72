/** For fills. As text they are too dark for the dark theme: write in `P.info`. */
export const CORVIN_BLUE = '#0A66C2';
export const CORVIN_BLUE_DEEP = '#004182';
export const CORVIN_GOLD = '#C9971C';
