import { useIsFocused } from '@react-navigation/native';
import { useEffect } from 'react';

import { useCurrentUser } from '@/core/store/useCurrentUser';
import { useStore } from '@/lib/useStore';

import { getMyStory, getOtherStory, otherStories } from './storyRings';

/** The ids of the members who have a current story. */
export function useStoryUsers(): ReadonlySet<string> {
  return new Set(useStore(otherStories).map(({ id }) => id));
}

/** Loads the rings each time the screen gains focus, and when the member changes. */
export function useRefreshStoryUsers() {
  const isFocused = useIsFocused();
  const userId = useCurrentUser()?.id;

  useEffect(() => {
    if (!isFocused || !userId) return;
    void getMyStory();
    void getOtherStory();
  }, [isFocused, userId]);
}
