import { useEffect } from 'react';

import { useCurrentUser } from '@/core/store/useCurrentUser';
import { useStore } from '@/lib/useStore';
import { useIsWatched } from '@/navigation/useIsWatched';

import { getMyStory, getOtherStory, otherStories } from './storyRings';

/** The ids of the members who have a current story. */
export function useStoryUsers(): ReadonlySet<string> {
  return new Set(useStore(otherStories).map(({ id }) => id));
}

/** Loads the rings on the way to the screen, also from another app, and when the member changes. */
export function useRefreshStoryUsers() {
  const isWatched = useIsWatched();
  const userId = useCurrentUser()?.id;

  useEffect(() => {
    if (!isWatched || !userId) return;
    void getMyStory();
    void getOtherStory();
  }, [isWatched, userId]);
}
