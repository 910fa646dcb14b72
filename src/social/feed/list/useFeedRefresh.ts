/*
 * Runs the timers that look for new posts and stories while the feed is in view and the app is
 * active. One effect owns the timers and the app state subscription, and its cleanup ends them
 * when the view, the feed or the suggestions change. Coming back to the app ticks at once instead
 * of waiting for the interval.
 */
import { useEffect } from 'react';

import { useUntold } from '@/lib/useUntold';
import { appState } from '@/platform/appState';
import type { Suggestions } from '@/social/feed/suggestions/createSuggestions';
import { getOtherStory } from '@/social/stories/rings/storyRings';

import type { Feed } from './createFeed';

const FIRST_TICK_MS = 1500;
const TICK_MS = 20_000;
const STORIES_MS = 60_000;

/** Keeps posts, stories and suggestions fresh while the feed is in view. */
export function useFeedRefresh(feed: Feed, suggestions: Suggestions, isInView: boolean) {
  useUntold(feed.failures);
  useUntold(suggestions.failures);
  useEffect(() => {
    if (!isInView) return undefined;
    // Zero lets the first active tick ask for stories.
    let storiesAskedAt = 0;

    function tick() {
      if (appState.current() !== 'active') return;
      void feed.tick();
      // Asked at 1.5 s, the stories are left alone by the ticks at 20, 40 and 60 s, and asked for
      // again at 80 s.
      if (Date.now() - storiesAskedAt <= STORIES_MS) return;
      storiesAskedAt = Date.now();
      void getOtherStory();
    }

    void suggestions.getSuggestUsers();
    void suggestions.getSuggestReels();
    const first = setTimeout(tick, FIRST_TICK_MS);
    const repeating = setInterval(tick, TICK_MS);
    const stopWatching = appState.subscribe((status) => {
      if (status !== 'active') return;
      tick();
      void suggestions.getSuggestUsers();
    });

    return () => {
      clearTimeout(first);
      clearInterval(repeating);
      stopWatching();
    };
  }, [feed, suggestions, isInView]);
}
