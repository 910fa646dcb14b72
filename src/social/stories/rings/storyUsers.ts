import { useEffect } from 'react';

import { useCurrentUser } from '@/core/store/useCurrentUser';
import { useStore } from '@/lib/useStore';
import { useUntold } from '@/lib/useUntold';
import { useIsWatched } from '@/navigation/useIsWatched';

import { getStories, otherStories, ringFailures } from './storyRings';

/** The ids of the members who have a current story. */
export function useStoryUsers(): ReadonlySet<string> {
  return new Set(useStore(otherStories).map(({ id }) => id));
}

/** Loads the rings on the way to the screen, also from another app, and when the member changes. */
export function useRefreshStoryUsers() {
  const isWatched = useIsWatched();
  const userId = useCurrentUser()?.id;
  useUntold(ringFailures);

  useEffect(() => {
    if (isWatched && userId) void getStories();
  }, [isWatched, userId]);
}
