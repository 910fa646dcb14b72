import { direction } from '@/platform/direction';

/** Mirrors an icon whose meaning has a direction, in right-to-left layouts. */
export const rtlFlip = direction.isRTL ? { transform: [{ scaleX: -1 }] } : undefined;
