import { useEffect, useState } from 'react';

import { useStore } from '@/lib/useStore';
import { hasVideo } from '@/media/video/hasVideo';
import { filterDeleted, subscribePostDeleted } from '@/social/post/actions/deletedPosts';
import type { Post } from '@/social/post/Post';

import { createVideoFeed } from './createVideoFeed';
import { fetchVideoPage, type FeedScope } from './fetchVideoPage';

/** The feed of one scope. Key the component by the scope, so that another scope's answer has nowhere to land. */
export function useVideoFeed(scope: FeedScope, leading: readonly Post[]) {
  const [feed] = useState(() =>
    createVideoFeed((page) => fetchVideoPage(scope, page), filterDeleted(leading).filter(hasVideo)),
  );

  useEffect(() => feed.start(), [feed]);
  useEffect(() => subscribePostDeleted(() => feed.changeList(filterDeleted)), [feed]);

  return { ...useStore(feed.state), feed };
}
