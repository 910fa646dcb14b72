import { noop } from 'es-toolkit';

import { Fennik } from '@/core/api/Fennik';
import { againAfterDrop } from '@/core/sending/againAfterDrop';
import { createChoice } from '@/core/sending/createChoice';
import { likePost, savePost, updateHidePost } from '@/core/store/slices/postListActions';
import { store } from '@/core/store/store';
import { readBoolean, readRecord, unwrapData } from '@/lib/read';
import { fetchPost } from '@/social/post/fetchPost';
import type { Post } from '@/social/post/Post';
import { postChanges } from '@/social/post/postChanges';
import { clearLocalEmoji, loadPostEmojis } from '@/social/post/reactions/emojiStore';

const IN_STORE = { alreadyLiked: likePost, alreadySaved: savePost, alreadyHidden: updateHidePost };

type Mark = keyof typeof IN_STORE;

const BURST_MS = 500;

/** The server only toggles. `told` is the new state's name in its answer. */
function onServer(mark: Mark, send: (postId: string) => Promise<unknown>, told: string, delayMs?: number) {
  const read = async (postId: string) => (await fetchPost(postId))?.[mark];
  return createChoice<boolean>({
    send: (postId, wanted) =>
      againAfterDrop(
        () => send(postId),
        async () => (await read(postId).catch(noop)) === !wanted,
      ),
    read,
    heldAfter: (answer) => readBoolean(readRecord(unwrapData(answer))[told]),
    neverTwice: true,
    delayMs,
  });
}

const choices = {
  alreadyLiked: onServer('alreadyLiked', Fennik.reactToPost, 'liked', BURST_MS),
  alreadySaved: onServer('alreadySaved', Fennik.savePost, 'saved', BURST_MS),
  alreadyHidden: onServer('alreadyHidden', Fennik.hidePost, 'hidden'),
};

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

/**
 * Switches a mark of the post, given as it is shown, on every screen at once, and back if the server does not follow.
 * `send` is another call that does the same.
 */
export async function switchPost(post: Post, mark: Mark, isOn: boolean, send?: () => Promise<unknown>) {
  const hadReaction = mark === 'alreadyLiked' && !isOn && clearLocalEmoji(post.id);
  setInStore(post.id, mark, isOn);
  try {
    await postChanges.attempt(post.id, fieldsOf(post, mark, isOn), () =>
      // Where another phone has saved it, the call would undo that. Likes are too many to look before each.
      choices[mark].choose(post.id, isOn, { shown: mark === 'alreadyLiked' ? post[mark] : undefined, send }),
    );
  } catch (error) {
    setInStore(post.id, mark, Boolean(postChanges.latest(post)[mark]));
    throw error;
  } finally {
    // It failed, or was taken back before the server heard of it, and so the reaction is still there.
    if (hadReaction && postChanges.latest(post).alreadyLiked) loadPostEmojis([post.id]);
  }
}
