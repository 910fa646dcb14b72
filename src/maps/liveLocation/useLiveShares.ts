/*
 * Each hook selects one answer from the shared live state, by message or by conversation, so that
 * a component need not handle the store. The member's own share is compared with the server's
 * clock whenever its selector runs; no timer here does it.
 */
import { serverNow } from '@/core/http/serverClock';
import { useStore } from '@/lib/useStore';

import { liveState, sharesIn } from './liveShares';

export const useLiveShare = (messageId: string) => useStore(liveState, ({ shares }) => shares.get(messageId));

export const useLiveShares = (conversationId: string) =>
  useStore(liveState, (state) => sharesIn(state, conversationId));

export const useIsMyLiveShare = (messageId: string) => useStore(liveState, ({ mine }) => mine.has(messageId));

/** The member's own share in a conversation, by its message. */
export const useMySharing = (conversationId: string) =>
  useStore(
    liveState,
    ({ mine }) =>
      [...mine].find(
        ([, share]) => share.conversationId === conversationId && share.expiresAt > serverNow(),
      )?.[0],
  );

export const useHasEnded = (messageId: string) => useStore(liveState, ({ ended }) => ended.has(messageId));
