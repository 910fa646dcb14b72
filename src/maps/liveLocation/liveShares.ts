import { groupBy } from 'es-toolkit';

import { serverNow } from '@/core/http/serverClock';
import { createAccountStore } from '@/lib/createAccountStore';

import { isLive, type LiveShare } from './LiveShare';

interface MyShare {
  conversationId: string;
  expiresAt: number;
}

interface LiveState {
  /** Every live share that the phone knows of, the member's own among them, by message id. */
  shares: ReadonlyMap<string, LiveShare>;
  /** Those that this member runs, in the order in which they began. */
  mine: ReadonlyMap<string, MyShare>;
  /** Seen to end. A position that comes late does not bring one back. */
  ended: ReadonlySet<string>;
}

const nobody = (): LiveState => ({ shares: new Map(), mine: new Map(), ended: new Set() });

export const liveState = createAccountStore(nobody);

export const forgetEverybody = () => liveState.set(nobody());

const without = <Value>(map: ReadonlyMap<string, Value>, ids: readonly string[]) =>
  new Map([...map].filter(([id]) => !ids.includes(id)));

export function forgetShares(ids: readonly string[]) {
  liveState.update(({ shares, mine, ended }) => ({
    shares: without(shares, ids),
    mine: without(mine, ids),
    ended: new Set([...ended, ...ids]),
  }));
}

/** Takes over what the server says of one share, unless something newer is known. */
export function applyShare(share: LiveShare) {
  const { shares, ended } = liveState.get();
  if (!isLive(share)) return forgetShares([share.messageId]);
  const held = shares.get(share.messageId);
  const isOlder = held?.at !== undefined && share.at !== undefined && share.at < held.at;
  if (isOlder || ended.has(share.messageId)) return undefined;
  return liveState.update((state) => ({
    ...state,
    shares: new Map(state.shares).set(share.messageId, share),
  }));
}

/** The server's list takes the place of what was known of a conversation when it was asked for. */
export function replaceConversation(conversationId: string, known: readonly string[], list: LiveShare[]) {
  const ids = list.filter((share) => isLive(share)).map(({ messageId }) => messageId);
  const gone = known.filter((id) => !ids.includes(id));
  if (gone.length > 0) forgetShares(gone);
  liveState.update((state) => ({
    ...state,
    shares: new Map([
      ...[...state.shares].filter(([id]) => !ids.includes(id)),
      ...list
        .filter((share) => isLive(share) && !state.ended.has(share.messageId))
        .map((share) => [share.messageId, { ...share, conversationId }] as const),
    ]),
  }));
}

export function addMine(shares: readonly LiveShare[]) {
  liveState.update((state) => ({
    ...state,
    mine: new Map([
      ...state.mine,
      ...shares
        .filter(({ messageId }) => !state.ended.has(messageId))
        .map(
          ({ messageId, conversationId, expiresAt }) => [messageId, { conversationId, expiresAt }] as const,
        ),
    ]),
  }));
}

/** When the last of the member's own shares runs out by the phone's clock, or nothing when none runs. */
export function latestExpiry(): number | undefined {
  const latest = Math.max(0, ...[...liveState.get().mine.values()].map(({ expiresAt }) => expiresAt));
  const left = latest - serverNow();
  return left > 0 ? Date.now() + left : undefined;
}

const lists = new WeakMap<LiveState['shares'], Record<string, LiveShare[]>>();
const NONE: readonly LiveShare[] = [];

/** The same list until a share changes, whoever asks. */
export function sharesIn({ shares }: LiveState, conversationId: string): readonly LiveShare[] {
  const byConversation = lists.get(shares) ?? groupBy([...shares.values()], (share) => share.conversationId);
  lists.set(shares, byConversation);
  return byConversation[conversationId] ?? NONE;
}
