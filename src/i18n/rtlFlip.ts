import { direction } from '@/platform/direction';

export function flipIfRTL() {
  return direction.isRTL ? { transform: [{ scaleX: -1 }] } : undefined;
}

/** Mirrors an icon whose meaning has a direction, in right-to-left layouts. */
export const rtlFlip = flipIfRTL();

/** For a text such as "View all →". */
export const forwardArrow = () => (direction.isRTL ? '←' : '→');

/** Such as "← @ava". The marks keep the arrow at the start, and a Latin name as it is written. */
export const backTo = (title: string) => (direction.isRTL ? `\u200F→ \u200E${title}` : `← ${title}`);
