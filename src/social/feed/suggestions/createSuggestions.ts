import { Fennik } from '@/core/api/Fennik';
import { createStore } from '@/lib/createStore';
import { readList, readRecord, unwrapData } from '@/lib/read';

import { createCarouselVisit } from './createCarouselVisit';
import { readReel, type Reel } from './Reel';
import { readSuggestedPerson, type SuggestedPerson } from './SuggestedPerson';

const LIMIT = 20;
const MIN_INTERVAL_MS = 5 * 60_000;

export type Suggestions = ReturnType<typeof createSuggestions>;

function atMostOncePerInterval(load: () => Promise<void>) {
  let askedAt = 0;
  return async (force = false) => {
    if (!force && Date.now() - askedAt < MIN_INTERVAL_MS) return;
    askedAt = Date.now();
    await load().catch(() => {
      // The earlier suggestions stay.
    });
  };
}

/** The people and the reels of one feed's carousels. */
export function createSuggestions() {
  const people = createStore<SuggestedPerson[]>([]);
  const reels = createStore<Reel[]>([]);
  const followedHere = new Set<string>();
  const visit = createCarouselVisit();
  let areReelsClosed = false;

  return {
    people,
    reels,
    visit,

    getSuggestUsers: atMostOncePerInterval(async () => {
      const answer = await Fennik.getSuggestedUser({ isDashboard: true, limit: LIMIT, mark: 'client' });
      visit.reporter.startNewList();
      const all = readList(readRecord(unwrapData(answer)).users, readSuggestedPerson);
      people.set(all.filter(({ id }) => !followedHere.has(id)));
    }),

    getSuggestReels: atMostOncePerInterval(async () => {
      const data = readRecord(unwrapData(await Fennik.getSuggestedReels(LIMIT)));
      if (!areReelsClosed) reels.set(readList(data.list ?? data.reels, readReel));
    }),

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
