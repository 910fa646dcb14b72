import { useEffect, useEffectEvent } from 'react';

import { scrollToTop } from '@/core/store/slices/appActions';
import { saveActionRefreshPost } from '@/core/store/slices/composerSlice';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { useAppSelector } from '@/core/store/useAppSelector';

import type { Feed } from './createFeed';

/** Does what a screen that has published a post asks of the feed: to load again, and to show its top. */
export function useFeedRequests(feed: Feed, isInView: boolean, showTop: () => void) {
  const dispatch = useAppDispatch();
  const shouldScroll = useAppSelector((state) => state.appReducer.shouldScroll);
  // The end of every upload takes the callback out of the store again.
  const isRegistered = useAppSelector((state) => state.fennikReducer.onRefreshPost === feed.reload);
  const scroll = useEffectEvent(showTop);

  useEffect(() => {
    if (isInView && !isRegistered) dispatch(saveActionRefreshPost(feed.reload));
  }, [dispatch, feed, isInView, isRegistered]);

  useEffect(() => {
    if (!isInView || !shouldScroll) return;
    scroll();
    dispatch(scrollToTop(false));
  }, [dispatch, isInView, shouldScroll]);
}
