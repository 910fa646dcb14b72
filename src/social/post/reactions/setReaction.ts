import { Fennik } from '@/core/api/Fennik';
import { createChoice } from '@/core/sending/createChoice';
import { createKeptEntries } from '@/core/store/createKeptEntries';
import { readBoolean, readRecord, readText, unwrapData } from '@/lib/read';
import { attemptMark, BURST_MS } from '@/social/post/actions/switchPost';
import { fetchPost } from '@/social/post/fetchPost';
import type { Post } from '@/social/post/Post';

import { putEmoji } from './emojiApi';
import { attemptEmoji, heldEmoji, loadEmojis, noteEmoji, shownEmoji } from './emojiStore';

/** Beside these, the server holds an emoji of the member, which it counts as a like. */
const NO_LIKE = 'none';
const PLAIN_LIKE = 'like';

const emojiIn = (reaction: string) => (reaction === NO_LIKE || reaction === PLAIN_LIKE ? null : reaction);

/** The call only toggles, and takes an emoji with the like. */
async function toggle(postId: string, isOn: boolean) {
  const answer = await Fennik.reactToPost(postId);
  noteEmoji(postId, null);
  const { liked } = readRecord(unwrapData(answer));
  return (readBoolean(liked) ?? isOn) ? PLAIN_LIKE : NO_LIKE;
}

async function pick(postId: string, reaction: string) {
  const emoji = emojiIn(reaction);
  noteEmoji(postId, emoji, await putEmoji(postId, emoji));
  return reaction;
}

/** A like and an emoji are one choice: sent side by side, the one that comes last would undo the other. */
const reactions = createChoice<string>({
  send: (postId, wanted, held) =>
    wanted === NO_LIKE || (wanted === PLAIN_LIKE && held === NO_LIKE)
      ? toggle(postId, wanted !== NO_LIKE)
      : pick(postId, wanted),
  async read(postId) {
    const post = await fetchPost(postId);
    if (!post?.alreadyLiked) return post ? NO_LIKE : undefined;
    return (await loadEmojis([postId]))[postId]?.mine ?? PLAIN_LIKE;
  },
  heldAfter: (answer) => readText(answer),
  neverTwice: true,
  delayMs: BURST_MS,
  outlastsBreaks: createKeptEntries('postReactions', readText),
});

function attempt(
  post: Parameters<typeof attemptMark>[0],
  wanted: string,
  count: Pick<Partial<Post>, 'numberOfLikes'>,
  options?: Parameters<typeof reactions.choose>[2],
) {
  const isOn = wanted !== NO_LIKE;
  return attemptMark(post, 'alreadyLiked', { alreadyLiked: isOn, isLike: isOn, ...count }, () =>
    attemptEmoji(post.id, emojiIn(wanted), () => reactions.choose(post.id, wanted, options)),
  );
}

function choose(post: Post, wanted: string, send?: () => Promise<unknown>) {
  const { id, alreadyLiked, numberOfLikes } = post;
  const count = Math.max(0, numberOfLikes + Number(wanted !== NO_LIKE) - Number(alreadyLiked));
  // Likes are too many to look before each.
  const shown = alreadyLiked ? (shownEmoji(id) ?? PLAIN_LIKE) : NO_LIKE;
  return attempt(post, wanted, { numberOfLikes: count }, { shown, send });
}

/** How many others like it is for the next list to tell. */
export const resumeReactions = () => reactions.resume((id, wanted) => attempt({ id }, wanted, {}));

/** Gives the post, as it is shown, an emoji, or a plain like in its place. */
export function setReaction(post: Post, emoji: string | null) {
  const reaction = emoji ?? PLAIN_LIKE;
  return choose(post, reaction, () => pick(post.id, reaction));
}

/** A like that is taken back and given again at once leaves the emoji as it was. */
export const toggleLike = (post: Post) =>
  choose(post, post.alreadyLiked ? NO_LIKE : (heldEmoji(post.id) ?? PLAIN_LIKE));
