import { pick } from 'es-toolkit';

import { useAppSelector } from '@/core/store/useAppSelector';
import { memberChanges } from '@/core/user/memberChanges';
import { createRecordChanges, type RecordChanges } from '@/lib/createRecordChanges';
import { sameId } from '@/lib/sameId';
import { useChanged } from '@/lib/useChanged';

import type { Post, PostAuthor } from './Post';
import { readAuthor } from './readPost';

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

/** The author. One's own posts carry the name and the photo that one has now. */
export function useShownAuthor(author: PostAuthor | undefined): PostAuthor | undefined {
  const me = useAppSelector(({ appReducer: { user } }) => (sameId(author?.id, user?.id) ? user : null));
  const now = readAuthor(me);
  if (!author || !now) return author;
  return {
    ...author,
    ...pick(now, ['username', 'firstName', 'lastName', 'avatarUrl', 'avatarThumbnailUrl']),
  };
}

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
