/** The least side of anything that a finger taps. */
export const MIN_TARGET = 44;
/** A radius that rounds the ends of any button. */
export const PILL = 999;
