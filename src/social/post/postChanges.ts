import { pick } from 'es-toolkit';

import type { Member } from '@/core/user/Member';
import { memberChanges, SHOWN_FIELDS } from '@/core/user/memberChanges';
import { notePostAuthor } from '@/core/user/postAuthors';
import { createRecordChanges, type RecordChanges } from '@/lib/createRecordChanges';
import { useChanged } from '@/lib/useChanged';

import type { Post, PostAuthor } from './Post';

const changes = createRecordChanges<Post>();

const shownOf = (author: PostAuthor | undefined) => author && pick(author, SHOWN_FIELDS);

/** The first that is told of a member counts, and only the posts themselves tell whom one follows. */
const authorsOf = (posts: readonly Post[]): Member[] => [
  ...posts.flatMap(({ createByUserId: id, createByUser, isFollowed }) =>
    id ? { ...shownOf(createByUser), id, isFollowed } : [],
  ),
  ...posts.flatMap(({ parent }) =>
    parent?.createByUserId ? { ...shownOf(parent.createByUser), id: parent.createByUserId } : [],
  ),
];

/** What the member did to posts. An answer with posts also tells of their authors. */
export const postChanges: RecordChanges<Post> = {
  ...changes,
  ask() {
    const hearPosts = changes.ask();
    const hearMembers = memberChanges.ask();
    return (posts) => {
      hearPosts(posts);
      hearMembers(authorsOf(posts));
      for (const { id, createByUserId } of posts) if (createByUserId) notePostAuthor(id, createByUserId);
    };
  },
};

/** The author. One's own posts carry the name and the photo that one has now. */
export const useShownAuthor = (author: PostAuthor | undefined): PostAuthor | undefined =>
  useChanged(memberChanges, author, author?.id ?? '');

/** The post as the member left it, on whatever screen that was. */
export function useShownPost(given: Post): Post {
  const post = useChanged(postChanges, given);
  const createByUser = useShownAuthor(post.createByUser);
  const { isFollowed } = useChanged(memberChanges, {
    id: post.createByUserId ?? '',
    isFollowed: post.isFollowed,
  });
  if (isFollowed === post.isFollowed && createByUser === post.createByUser) return post;
  return { ...post, createByUser, isFollowed: Boolean(isFollowed) };
}
