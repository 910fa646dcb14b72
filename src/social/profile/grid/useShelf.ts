import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef } from 'react';

import { useIsOwnProfile } from '@/core/format/isOwnProfile';
import { isMemberBlocked } from '@/core/user/blockedMembers';
import type { Page } from '@/lib/createPager';
import { ONCE } from '@/lib/useKeyedSource';
import { useOnChange } from '@/lib/useOnChange';
import { useOnReturn } from '@/lib/useOnReturn';
import { useStore } from '@/lib/useStore';
import { onFansChanged } from '@/social/fans/fansCache';
import { filterDeleted } from '@/social/post/actions/deletedPosts';
import { saveArrivals } from '@/social/post/actions/switchPost';
import { usePostList } from '@/social/post/lists/usePostList';
import type { Post } from '@/social/post/Post';
import { postChanges } from '@/social/post/postChanges';
import { useOnPublished } from '@/social/post/upload/useOnPublished';

import { fetchMemberPosts, fetchSavedPosts } from './profilePostsApi';

const FRESH_FOR_MS = 30_000;

type Mark = 'alreadyReposted' | 'alreadySaved';

interface ShelfRules {
  fetchPage: (userId: string, page: number) => Promise<Page<Post>>;
  /** How long the first page is spared a reload when the screen regains focus. */
  freshForMs: number;
  /** What the member's own posts of this shelf are there for. Without it they leave. */
  mark?: Mark;
}

const isOriginal = (post: Post) => !post.repostedBy && post.parentId === undefined;

/** The list is without the posts of blocked members, too. */
const isStillIn = (post: Post, mark: Mark) =>
  postChanges.latest({ ...post, [mark]: true })[mark] && !isMemberBlocked(post.createByUserId);

const SHELF_RULES = {
  posts: {
    fetchPage: (userId, page) => fetchMemberPosts({ userId, page }, isOriginal),
    freshForMs: FRESH_FOR_MS,
  },
  reposts: {
    fetchPage: (userId, page) => fetchMemberPosts({ userId, page, only: 'reposts' }),
    freshForMs: FRESH_FOR_MS,
    mark: 'alreadyReposted',
  },
  media: { fetchPage: (userId, page) => fetchMemberPosts({ userId, page }), freshForMs: 0 },
  saved: {
    fetchPage: (_userId, page) => fetchSavedPosts(page),
    freshForMs: 0,
    mark: 'alreadySaved',
  },
} satisfies Record<string, ShelfRules>;

/** One of the sets of posts that a profile shows as a grid. */
export type Shelf = keyof typeof SHELF_RULES;

/** The posts of a shelf, page by page and without those deleted meanwhile. No shelf loads nothing. */
export function useShelf(userId: string, shelf: Shelf | undefined) {
  const { fetchPage, freshForMs, mark: ownMark }: ShelfRules = SHELF_RULES[shelf ?? 'posts'];
  const isOwn = useIsOwnProfile(userId) || shelf === 'saved';
  const mark = isOwn ? ownMark : undefined;
  const progress = useRef({ page: 1, firstPageAt: 0 });

  // News would ask for the first page, while the media page hands on which was last.
  const key = shelf === 'media' ? [ONCE, shelf, userId] : [shelf, userId];
  const source = usePostList(shelf ? key : null, async (page, { signal, isAgain }) => {
    const { items, hasMore } = await fetchPage(userId, page);
    if (!signal.aborted && !isAgain)
      progress.current = { page, firstPageAt: page === 1 ? Date.now() : progress.current.firstPageAt };
    const kept = filterDeleted(items);
    return { items: mark ? kept.map((post) => ({ ...post, [mark]: true })) : kept, hasMore };
  });

  const { reload, catchUp, setItems } = source;
  // An answer may still hold what is on its way out.
  const changed = useStore(postChanges.records, (all) => (mark ? all : undefined));
  const items =
    mark && changed
      ? source.items.filter((post) => ({ ...post, [mark]: true, ...changed[post.id]?.fields })[mark])
      : source.items;
  // A subscription or an unlock opens tiles that came locked.
  useEffect(() => onFansChanged(() => void reload()), [reload]);
  useOnChange(useStore(saveArrivals.state).endedAt, () => shelf === 'saved' && catchUp());
  useOnPublished(() => isOwn && shelf === 'posts' && catchUp());
  useOnReturn(useIsFocused(), () => {
    // Also from a page that is still on its way.
    if (mark) setItems((posts) => posts.filter((post) => isStillIn(post, mark)));
    if (Date.now() - progress.current.firstPageAt < freshForMs) return;
    // The media page starts over for the same reason.
    void (shelf === 'media' ? reload() : catchUp());
  });

  return { ...source, items, lastPageLoaded: () => progress.current.page };
}
