import { chunk } from 'es-toolkit';
import { useEffect } from 'react';

import { createAccountStore } from '@/lib/createAccountStore';
import { useStore } from '@/lib/useStore';

import { fetchEmojiStates, MAX_IDS_PER_REQUEST, putEmoji } from './emojiApi';
import { NO_REACTIONS, withoutReaction, withReaction, type PostEmojiState } from './PostEmojiState';

const BATCH_WINDOW_MS = 150;

/** The picks of one post that the server has not settled yet. */
interface OpenPicks {
  /** Only the newest pick may change what is shown. */
  newest: number;
  /** What to go back to when it fails. */
  confirmed: PostEmojiState;
  /** Whether one of them reached the server. */
  outcome: PromiseWithResolvers<boolean>;
}

const states = createAccountStore<Partial<Record<string, PostEmojiState>>>(() => ({}));
const waitingIds = createAccountStore(() => new Set<string>());
const openPicks = createAccountStore(() => new Map<string, OpenPicks>());

const show = (postId: string, state: PostEmojiState) => states.update((all) => ({ ...all, [postId]: state }));

async function loadBatch(batch: Set<string>) {
  // The account has changed since these were asked for.
  if (batch !== waitingIds.get()) return;
  waitingIds.set(new Set());

  for (const postIds of chunk([...batch], MAX_IDS_PER_REQUEST)) {
    // Posts whose reactions did not load show plain hearts, and ask again when they are next drawn.
    const loaded = await fetchEmojiStates(postIds).catch(() => ({}));
    // A pick made meanwhile is newer than the answer.
    states.update((all) => ({ ...loaded, ...all }));
  }
}

function request(postId: string) {
  if (states.get()[postId]) return;
  const batch = waitingIds.get();
  if (batch.size === 0) setTimeout(() => void loadBatch(batch), BATCH_WINDOW_MS);
  batch.add(postId);
}

/** For posts that are about to be drawn, one after another. */
export const loadPostEmojis = (postIds: readonly string[]) => postIds.forEach(request);

/** The reactions of a post once they are loaded. Cards that appear together share one request. */
export function usePostEmoji(postId: string | undefined): PostEmojiState | undefined {
  useEffect(() => {
    if (postId) request(postId);
  }, [postId]);
  return useStore(states, (all) => (postId ? all[postId] : undefined));
}

async function send(postId: string, emoji: string | null, expected: PostEmojiState, picks: OpenPicks) {
  const turn = ++picks.newest;
  try {
    picks.confirmed = (await putEmoji(postId, emoji)) ?? expected;
    picks.outcome.resolve(true);
  } catch {
    if (picks.newest === turn) picks.outcome.resolve(false);
  }

  if (picks.newest !== turn || openPicks.get().get(postId) !== picks) return;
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

/** For an unlike, which takes the reaction with it on the server. */
export function clearLocalEmoji(postId: string) {
  const shown = states.get()[postId];
  openPicks.get().delete(postId);
  if (shown?.mine) show(postId, withoutReaction(shown));
}
