import { verticalScale } from '@/ui/theme/scaling';

export const BAR_HEIGHT = verticalScale(56);

const LEAST_INSET = 8;

/** How far above the window's edge the bar floats. */
export const barBottom = (inset: number) => (inset || LEAST_INSET) + verticalScale(10);
