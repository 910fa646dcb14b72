import { likePost, savePost, updateHidePost } from '@/core/store/slices/postListActions';
import { store } from '@/core/store/store';
import type { Post } from '@/social/post/Post';
import { postChanges } from '@/social/post/postChanges';

const IN_STORE = { alreadyLiked: likePost, alreadySaved: savePost, alreadyHidden: updateHidePost };

type Mark = keyof typeof IN_STORE;

/** The store's actions flip its copy, so they go only to one that differs. */
function setInStore(postId: string, mark: Mark, isOn: boolean) {
  const copy = store.getState().appReducer.postList.find(({ id }) => id === postId);
  if (copy && Boolean(copy[mark]) !== isOn) store.dispatch(IN_STORE[mark](postId));
}

function fieldsOf({ numberOfLikes, alreadyLiked }: Post, mark: Mark, isOn: boolean): Partial<Post> {
  if (mark !== 'alreadyLiked') return { [mark]: isOn };
  const change = Number(isOn) - Number(alreadyLiked);
  return { alreadyLiked: isOn, isLike: isOn, numberOfLikes: Math.max(0, numberOfLikes + change) };
}

/** Switches a mark of the post on every screen at once, and back if `send` fails. */
export async function switchPost(post: Post, mark: Mark, isOn: boolean, send: () => Promise<unknown>) {
  setInStore(post.id, mark, isOn);
  try {
    await postChanges.attempt(post.id, fieldsOf(post, mark, isOn), send);
  } catch (error) {
    setInStore(post.id, mark, !isOn);
    throw error;
  }
}
