import { Fennik } from '@/core/api/Fennik';
import { createStore } from '@/lib/createStore';

import { createSeenReporter } from './createSeenReporter';

export type CarouselVisit = ReturnType<typeof createCarouselVisit>;

/** What a carousel of people must remember while its row of the feed is recycled. */
export function createCarouselVisit() {
  const dismissedIds = createStore<readonly string[]>([]);
  const places = new Map<string, number>();

  return {
    dismissedIds,
    dismiss: (id: string) => dismissedIds.update((ids) => [...ids, id]),
    /** Random, and then always the same, so that the cards stay put when people come and go. */
    placeOf(id: string): number {
      const place = places.get(id) ?? Math.random();
      places.set(id, place);
      return place;
    },
    reporter: createSeenReporter(Fennik.markSuggestedSeen),
  };
}
