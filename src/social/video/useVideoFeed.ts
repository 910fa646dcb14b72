import { useEffect, useState } from 'react';

import { useKept } from '@/lib/useChanged';
import { useStore } from '@/lib/useStore';
import { hasVideo } from '@/media/video/hasVideo';
import { filterDeleted } from '@/social/post/actions/deletedPosts';
import type { Post } from '@/social/post/Post';
import { postChanges } from '@/social/post/postChanges';
import { blockedMembers } from '@/social/safety/blockedMembers';

import { createVideoFeed } from './createVideoFeed';
import { fetchVideoPage, type FeedScope } from './fetchVideoPage';

/** The feed of one scope. Key the component by the scope, so that another scope's answer has nowhere to land. */
export function useVideoFeed(scope: FeedScope, leading: readonly Post[]) {
  const [feed] = useState(() =>
    createVideoFeed((page) => fetchVideoPage(scope, page), filterDeleted(leading).filter(hasVideo)),
  );
  useEffect(() => feed.start(), [feed]);

  const { videoList, ...state } = useStore(feed.state);
  const kept = useKept(postChanges, videoList, ({ id }) => id);
  return {
    ...state,
    feed,
    videoList: useKept(blockedMembers, kept, ({ createByUserId }) => createByUserId),
  };
}
