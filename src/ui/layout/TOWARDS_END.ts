import { direction } from '@/platform/direction';

/** The sign of a sideways move towards the end of a line: gestures and transforms are never mirrored. */
export const TOWARDS_END = direction.isRTL ? -1 : 1;
