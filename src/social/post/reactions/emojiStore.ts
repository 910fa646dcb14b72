import { chunk, isEqual, pickBy } from 'es-toolkit';
import { useEffect } from 'react';

import { createAccountStore } from '@/lib/createAccountStore';
import { createRecordChanges } from '@/lib/createRecordChanges';
import { MINUTE_MS } from '@/lib/durations';
import { useChanged } from '@/lib/useChanged';
import { useStore } from '@/lib/useStore';

import { fetchEmojiStates, MAX_IDS_PER_REQUEST } from './emojiApi';
import { NO_REACTIONS, withReaction, type PostEmojiState } from './PostEmojiState';

const BATCH_WINDOW_MS = 150;
/** For how long a card that is drawn takes what is known. Others react all the time. */
const FRESH_MS = MINUTE_MS;

/** Posts that one request is about. They are asked for together again, not one for each card that is scrolled to. */
interface Batch {
  postIds: readonly string[];
  askedAt: number;
}

type States = Partial<Record<string, PostEmojiState>>;

/** As the server has them. */
const states = createAccountStore<States>(() => ({}));
/** The member's own, which may still be on their way. */
const ownEmojis = createRecordChanges<{ id: string; mine: string | null }>();
const waitingIds = createAccountStore(() => new Set<string>());
const batches = createAccountStore(() => new Map<string, Batch>());

const keep = (loaded: States) =>
  states.update((all) => ({ ...all, ...pickBy(loaded, (state, id) => !isEqual(state, all[id])) }));

export async function loadEmojis(postIds: readonly string[]) {
  const hear = ownEmojis.ask();
  const loaded = await fetchEmojiStates(postIds);
  hear(Object.entries(loaded).map(([id, { mine }]) => ({ id, mine })));
  keep(loaded);
  return loaded;
}

async function loadWaiting(ids: Set<string>) {
  // The account has changed since these were asked for.
  if (ids !== waitingIds.get()) return;
  waitingIds.set(new Set());
  for (const postIds of chunk([...ids], MAX_IDS_PER_REQUEST)) await loadBatch(postIds);
}

async function loadBatch(postIds: readonly string[]) {
  const batch = { postIds, askedAt: Date.now() };
  postIds.forEach((id) => batches.get().set(id, batch));
  try {
    await loadEmojis(postIds);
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
  const held = useStore(states, (all) => (postId ? all[postId] : undefined));
  const { mine } = useChanged(ownEmojis, { id: postId ?? '', mine: held?.mine ?? null });
  return mine === (held?.mine ?? null) ? held : withReaction(held ?? NO_REACTIONS, mine);
}

/** The member's own, as far as the server is known to have it. */
export const heldEmoji = (postId: string) => states.get()[postId]?.mine ?? null;

export const shownEmoji = (postId: string) => ownEmojis.latest({ id: postId, mine: heldEmoji(postId) }).mine;

/** Shows it at once, and takes it back if `send` fails. */
export const attemptEmoji = (postId: string, mine: string | null, send: () => Promise<void>) =>
  ownEmojis.attempt(postId, { mine }, send);

/** What the server has agreed to. `state` is its answer, where it gives one. */
export const noteEmoji = (postId: string, mine: string | null, state?: PostEmojiState) =>
  keep({ [postId]: state ?? withReaction(states.get()[postId] ?? NO_REACTIONS, mine) });
