import { Fennik } from '@/core/api/Fennik';
import { createChoice } from '@/core/sending/createChoice';
import { createKeptEntries, type KeptEntries } from '@/core/store/createKeptEntries';
import { likePost, savePost, updateHidePost } from '@/core/store/slices/postListActions';
import { store } from '@/core/store/store';
import { readBoolean, readRecord, unwrapData } from '@/lib/read';
import { fetchPost } from '@/social/post/fetchPost';
import type { Post } from '@/social/post/Post';
import { postChanges } from '@/social/post/postChanges';

const IN_STORE = { alreadyLiked: likePost, alreadySaved: savePost, alreadyHidden: updateHidePost };

type Mark = keyof typeof IN_STORE;

/** Bursts of taps on a post come to one call. */
export const BURST_MS = 500;

/** The server only toggles. `told` is the new state's name in its answer. */
function onServer(
  mark: 'alreadySaved' | 'alreadyHidden',
  send: (postId: string) => Promise<unknown>,
  told: string,
  options?: { delayMs: number; outlastsBreaks: KeptEntries<boolean> },
) {
  return createChoice<boolean>({
    send,
    read: async (postId) => (await fetchPost(postId))?.[mark],
    heldAfter: (answer) => readBoolean(readRecord(unwrapData(answer))[told]),
    neverTwice: true,
    ...options,
  });
}

const choices = {
  alreadySaved: onServer('alreadySaved', Fennik.savePost, 'saved', {
    delayMs: BURST_MS,
    outlastsBreaks: createKeptEntries('postsToSave', readBoolean),
  }),
  alreadyHidden: onServer('alreadyHidden', Fennik.hidePost, 'hidden'),
};

export const saveArrivals = choices.alreadySaved.arrivals;

/** The store's actions flip its copy, so they go only to one that differs. */
function setInStore(postId: string, mark: Mark, isOn: boolean) {
  const copy = store.getState().appReducer.postList.find(({ id }) => id === postId);
  if (copy && Boolean(copy[mark]) !== isOn) store.dispatch(IN_STORE[mark](postId));
}

/** Shows a mark of the post on every screen at once, with the `fields` that go with it, and takes it back if `send` fails. */
export async function attemptMark(
  post: Pick<Post, 'id'> & Partial<Post>,
  mark: Mark,
  fields: Partial<Post>,
  send: () => Promise<unknown>,
) {
  setInStore(post.id, mark, Boolean(fields[mark]));
  try {
    await postChanges.attempt(post.id, fields, send);
  } catch (error) {
    setInStore(post.id, mark, Boolean(postChanges.latest(post)[mark]));
    throw error;
  }
}

/** It looks first: where another phone has saved the post, the call would undo that. */
export const switchPost = (post: Pick<Post, 'id'>, mark: keyof typeof choices, isOn: boolean) =>
  attemptMark(post, mark, { [mark]: isOn }, () => choices[mark].choose(post.id, isOn));

export const resumeSaving = () =>
  choices.alreadySaved.resume((id, isOn) => switchPost({ id }, 'alreadySaved', isOn));
