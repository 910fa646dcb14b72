import { createEmitter } from '@/lib/createEmitter';

/** Tells again and again that a film plays in full screen, which to the phone is a screen of another app. */
export const filmWatched = createEmitter();
