import { blockedMembers, isMemberBlocked } from '@/core/user/blockedMembers';
import type { PageFetcher } from '@/lib/createPager';
import { useKept } from '@/lib/useChanged';
import type { LoadKey } from '@/lib/useKeyedSource';
import { type PagedSource, usePagedList } from '@/lib/usePagedList';
import type { Post } from '@/social/post/Post';
import { postChanges } from '@/social/post/postChanges';

const isByBlocked = ({ createByUserId }: Post) => isMemberBlocked(createByUserId);

/** `usePagedList` for posts. Those that the member deleted leave it, and those of members whom they blocked. */
export function usePostList(key: LoadKey, fetchPage: PageFetcher<Post>): PagedSource<Post> {
  const posts = usePagedList(key, fetchPage, postChanges, isByBlocked);
  return { ...posts, items: useKept(blockedMembers, posts.items, ({ createByUserId }) => createByUserId) };
}
