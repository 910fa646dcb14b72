import { useEffect, useState } from 'react';

import { blockedMembers } from '@/core/user/blockedMembers';
import { useKept } from '@/lib/useChanged';
import { useStore } from '@/lib/useStore';
import { filterDeleted } from '@/social/post/actions/deletedPosts';
import type { Post } from '@/social/post/Post';
import { postChanges } from '@/social/post/postChanges';

import { createVideoFeed } from './createVideoFeed';
import { fetchVideoPage, type FeedScope, isForFeed } from './fetchVideoPage';

/** The first of them is what the member has tapped, so it opens whatever the feed leaves out. */
const startOf = (leading: readonly Post[]) =>
  filterDeleted(leading.filter((post, place) => place === 0 || isForFeed(post)));

/** The feed of one scope. Key the component by the scope, so that another scope's answer has nowhere to land. */
export function useVideoFeed(scope: FeedScope, leading: readonly Post[]) {
  const [feed] = useState(() => createVideoFeed((page) => fetchVideoPage(scope, page), startOf(leading)));
  useEffect(() => feed.start(), [feed]);

  const { videoList, ...state } = useStore(feed.state);
  const kept = useKept(postChanges, videoList, ({ id }) => id);
  return {
    ...state,
    feed,
    videoList: useKept(blockedMembers, kept, ({ createByUserId }) => createByUserId),
  };
}
