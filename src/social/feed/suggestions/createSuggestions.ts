/*
 * Loads the people and reels for a feed's carousels and keeps them in stores. Both loaders go
 * through one wrapper, which skips a call made within five minutes of the last and sends failures,
 * with a way to repeat, to a shared emitter. Follows made here and the closing of the reels are
 * remembered, because they decide what later answers may put in the stores.
 */
import { Fennik } from '@/core/api/Fennik';
import { createEmitter, type Emitter } from '@/lib/createEmitter';
import { createStore } from '@/lib/createStore';
import { readList, readRecord, unwrapData } from '@/lib/read';
import type { Untold } from '@/lib/useUntold';

import { createCarouselVisit } from './createCarouselVisit';
import { readReel, type Reel } from './Reel';
import { readSuggestedPerson, type SuggestedPerson } from './SuggestedPerson';

const LIMIT = 20;
const MIN_INTERVAL_MS = 5 * 60_000;

export type Suggestions = ReturnType<typeof createSuggestions>;

function atMostOncePerInterval(load: () => Promise<void>, failures: Emitter<Untold>) {
  // Each wrapped loader has its own time, and 0 lets its first call through.
  let askedAt = 0;
  const repeat = () => ask(true);
  async function ask(force = false) {
    if (!force && Date.now() - askedAt < MIN_INTERVAL_MS) return;
    // Set before the load, so a second call during a slow request is skipped too. A failed load
    // also uses up the interval; repeat gets past it with force.
    askedAt = Date.now();
    // The earlier suggestions stay meanwhile.
    await load().catch((error: unknown) => failures.emit({ error, repeat }));
  }
  return ask;
}

/** The people and the reels of one feed's carousels. */
export function createSuggestions() {
  const people = createStore<SuggestedPerson[]>([]);
  const reels = createStore<Reel[]>([]);
  const followedHere = new Set<string>();
  const failures = createEmitter<Untold>();
  const visit = createCarouselVisit();
  let areReelsClosed = false;

  return {
    people,
    reels,
    visit,
    failures,

    getSuggestUsers: atMostOncePerInterval(async () => {
      const answer = await Fennik.getSuggestedUser({ isDashboard: true, limit: LIMIT, mark: 'client' });
      // Comes after the await, so a failed request leaves the record of seen ids untouched.
      visit.reporter.startNewList();
      const all = readList(readRecord(unwrapData(answer)).users, readSuggestedPerson);
      people.set(all.filter(({ id }) => !followedHere.has(id)));
    }, failures),

    getSuggestReels: atMostOncePerInterval(async () => {
      const data = readRecord(unwrapData(await Fennik.getSuggestedReels(LIMIT)));
      // Checked once the answer is in, so reels closed during the request do not come back.
      if (!areReelsClosed) reels.set(readList(data.list ?? data.reels, readReel));
    }, failures),

    setFollowedHere: (userId: string, isFollowed: boolean) => {
      if (!isFollowed) return void followedHere.delete(userId);
      // The card stays until the next list, or the next tap would meet another one.
      followedHere.add(userId);
    },

    closeReels: () => {
      areReelsClosed = true;
      reels.set([]);
    },
  };
}
