import { chunk, isEqual, pick, pickBy } from 'es-toolkit';
import { useEffect } from 'react';

import { againAfterDrop } from '@/core/sending/againAfterDrop';
import { createAccountStore } from '@/lib/createAccountStore';
import { MINUTE_MS } from '@/lib/durations';
import { useStore } from '@/lib/useStore';

import { fetchEmojiStates, MAX_IDS_PER_REQUEST, putEmoji } from './emojiApi';
import { NO_REACTIONS, withoutReaction, withReaction, type PostEmojiState } from './PostEmojiState';

const BATCH_WINDOW_MS = 150;
/** For how long a card that is drawn takes what is known. Others react all the time. */
const FRESH_MS = MINUTE_MS;

/** Posts that one request is about. They are asked for together again, not one for each card that is scrolled to. */
interface Batch {
  postIds: readonly string[];
  askedAt: number;
}

/** The picks of one post that the server has not settled yet. */
interface OpenPicks {
  /** Only the newest pick may change what is shown. */
  newest: number;
  /** What to go back to when it fails. */
  confirmed: PostEmojiState;
  /** Whether one of them reached the server. */
  outcome: PromiseWithResolvers<boolean>;
}

type States = Partial<Record<string, PostEmojiState>>;

const states = createAccountStore<States>(() => ({}));
const waitingIds = createAccountStore(() => new Set<string>());
const batches = createAccountStore(() => new Map<string, Batch>());
const openPicks = createAccountStore(() => new Map<string, OpenPicks>());

const show = (postId: string, state: PostEmojiState) => states.update((all) => ({ ...all, [postId]: state }));

async function loadWaiting(ids: Set<string>) {
  // The account has changed since these were asked for.
  if (ids !== waitingIds.get()) return;
  waitingIds.set(new Set());
  for (const postIds of chunk([...ids], MAX_IDS_PER_REQUEST)) await loadBatch(postIds);
}

async function loadBatch(postIds: readonly string[]) {
  const batch = { postIds, askedAt: Date.now() };
  postIds.forEach((id) => batches.get().set(id, batch));
  // A pick that is on its way, or made meanwhile, is newer than the answer.
  const before: States = pick(
    states.get(),
    postIds.filter((id) => !openPicks.get().has(id)),
  );
  try {
    const loaded = await fetchEmojiStates(postIds);
    states.update((all) => ({
      ...all,
      ...pickBy(loaded, (state, id) => all[id] === before[id] && !isEqual(state, all[id])),
    }));
  } catch {
    // They show plain hearts, and are asked for again when one of them is next drawn.
    batch.askedAt = 0;
  }
}

/** For posts that have just been read, and are about to be drawn one after another. */
export function loadPostEmojis(postIds: readonly string[]) {
  const waiting = waitingIds.get();
  if (waiting.size === 0) setTimeout(() => void loadWaiting(waiting), BATCH_WINDOW_MS);
  postIds.forEach((id) => waiting.add(id));
}

function request(postId: string) {
  const { postIds, askedAt } = batches.get().get(postId) ?? { postIds: [postId], askedAt: 0 };
  if (Date.now() - askedAt > FRESH_MS) loadPostEmojis(postIds);
}

/** The reactions of a post once they are loaded. Cards that appear together share one request. */
export function usePostEmoji(postId: string | undefined): PostEmojiState | undefined {
  useEffect(() => {
    if (postId) request(postId);
  }, [postId]);
  return useStore(states, (all) => (postId ? all[postId] : undefined));
}

async function send(postId: string, emoji: string | null, expected: PostEmojiState, picks: OpenPicks) {
  const turn = ++picks.newest;
  const isNewest = () => picks.newest === turn && openPicks.get().get(postId) === picks;
  try {
    const answer = await againAfterDrop(() => putEmoji(postId, emoji), isNewest);
    picks.confirmed = answer ?? expected;
    picks.outcome.resolve(true);
  } catch {
    if (picks.newest === turn) picks.outcome.resolve(false);
  }

  if (!isNewest()) return;
  openPicks.get().delete(postId);
  show(postId, picks.confirmed);
}

/** Shows the reaction at once. Tells whether it, or one picked meanwhile, reached the server. */
export function setPostEmoji(postId: string, emoji: string | null): Promise<boolean> {
  const shown = states.get()[postId] ?? NO_REACTIONS;
  const expected = withReaction(shown, emoji);
  const picks = openPicks.get().get(postId) ?? {
    newest: 0,
    confirmed: shown,
    outcome: Promise.withResolvers<boolean>(),
  };
  openPicks.get().set(postId, picks);
  show(postId, expected);
  void send(postId, emoji, expected, picks);
  return picks.outcome.promise;
}

/** For an unlike, which takes the reaction with it on the server. Tells whether there was one. */
export function clearLocalEmoji(postId: string): boolean {
  const shown = states.get()[postId];
  openPicks.get().delete(postId);
  if (!shown?.mine) return false;
  show(postId, withoutReaction(shown));
  return true;
}
