import { memberChanges } from '@/core/user/memberChanges';
import { createRecordChanges, type RecordChanges } from '@/lib/createRecordChanges';
import { useChanged } from '@/lib/useChanged';

import type { Post } from './Post';

const changes = createRecordChanges<Post>();

/** What the member did to posts. An answer with posts also tells whose authors they follow. */
export const postChanges: RecordChanges<Post> = {
  ...changes,
  ask() {
    const hearPosts = changes.ask();
    const hearMembers = memberChanges.ask();
    return (posts) => {
      hearPosts(posts);
      hearMembers(posts.flatMap(({ createByUserId: id, isFollowed }) => (id ? { id, isFollowed } : [])));
    };
  },
};

/** The post as the member left it, on whatever screen that was. */
export function useShownPost(given: Post): Post {
  const post = useChanged(postChanges, given);
  const author = useChanged(memberChanges, { id: post.createByUserId ?? '', isFollowed: post.isFollowed });
  return author.isFollowed === post.isFollowed ? post : { ...post, isFollowed: Boolean(author.isFollowed) };
}
