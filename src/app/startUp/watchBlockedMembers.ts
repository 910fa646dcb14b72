import { noop, retry } from 'es-toolkit';

import { fetchRoom } from '@/chat/info/roomChanges';
import { watchAccount } from '@/lib/accountChange';
import { myLiveShares } from '@/maps/liveLocation/liveApi';
import type { LiveShare } from '@/maps/liveLocation/LiveShare';
import { stopSharing } from '@/maps/liveLocation/liveSharing';
import { onMemberBlocked } from '@/social/safety/blockedMembers';

const FIRST_PAUSE_MS = 5000;
const LONGEST_PAUSE_MS = 30_000;

const pauseAfter = (failures: number) => Math.min(FIRST_PAUSE_MS * 2 ** failures, LONGEST_PAUSE_MS);

async function endIfBlocked({ messageId, conversationId }: LiveShare) {
  const { blockedByMe } = await fetchRoom(conversationId);
  if (blockedByMe) await stopSharing(messageId);
}

async function endForBlocked() {
  // Those that another phone of the member began are among them.
  await Promise.all((await myLiveShares()).map(endIfBlocked));
}

/**
 * Whoever was blocked must not go on seeing where the member is, so no failure is the last word. What is shared with a
 * group goes on.
 */
export const endSharesWithBlocked = () =>
  retry(endForBlocked, { delay: pauseAfter, shouldRetry: watchAccount() }).catch(noop);

export const watchBlockedMembers = () => onMemberBlocked(() => void endSharesWithBlocked());
