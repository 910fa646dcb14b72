import { noop, retry } from 'es-toolkit';

import { fetchRoom } from '@/chat/info/roomChanges';
import { SOCKET_CONNECT } from '@/core/socket/socketEvents';
import { SocketUtil } from '@/core/socket/SocketUtil';
import { onMemberBlocked } from '@/core/user/blockedMembers';
import { onAccountChange } from '@/lib/accountChange';
import { createLatest } from '@/lib/createLatest';
import { myLiveShares } from '@/maps/liveLocation/liveApi';
import type { LiveShare } from '@/maps/liveLocation/LiveShare';
import { stopSharing } from '@/maps/liveLocation/liveSharing';

const FIRST_PAUSE_MS = 5000;
/** A service that has been down for long is not asked all the time. Once it is back, they would see the member until then. */
const LONGEST_PAUSE_MS = 60_000;

const pauseAfter = (earlier: number) => Math.min(FIRST_PAUSE_MS * 2 ** earlier, LONGEST_PAUSE_MS);

async function endIfBlocked({ messageId, conversationId }: LiveShare) {
  const { blockedByMe } = await fetchRoom(conversationId);
  if (blockedByMe) await stopSharing(messageId);
}

async function endForBlocked() {
  // Those that another phone of the member began are among them.
  await Promise.all((await myLiveShares()).map(endIfBlocked));
}

const latest = createLatest();
/** How many looks in a row have failed. */
let failures = 0;

/**
 * Whoever was blocked must not go on seeing where the member is, so no failure is the last word. What is shared with a
 * group goes on. A new look takes the place of one that waits.
 */
export async function endSharesWithBlocked(): Promise<void> {
  const signal = latest.begin();
  const isNewest = () => !signal.aborted;
  const look = async () => {
    await endForBlocked();
    if (isNewest()) failures = 0;
  };
  await retry(look, { delay: () => pauseAfter(failures++), shouldRetry: isNewest, signal }).catch(noop);
}

export function watchBlockedMembers() {
  const stops = [
    onMemberBlocked(() => void endSharesWithBlocked()),
    // The line is back, and nobody may wait for the end of a long pause.
    SocketUtil.listen(SOCKET_CONNECT, () => void (failures > 0 && endSharesWithBlocked())),
    onAccountChange(() => {
      latest.cancel();
      failures = 0;
    }),
  ];
  return () => stops.forEach((stop) => stop());
}
