import { createStore } from '@/lib/createStore';

/** Less is a finger that rests. */
const STEP = 8;

/** The member scrolls down through the feed: what floats over it makes room for the cards. */
export const readingOn = createStore(false);

let lastOffset = 0;

export function noteScroll(offset: number, isNearTop: boolean) {
  if (Math.abs(offset - lastOffset) < STEP) return;
  readingOn.set(!isNearTop && offset > lastOffset);
  lastOffset = offset;
}
