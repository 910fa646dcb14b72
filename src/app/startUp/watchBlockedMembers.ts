import { noop } from 'es-toolkit';

import { fetchRoomDetail } from '@/chat/room/history/historyApi';
import { SOCKET_CONNECT } from '@/core/socket/socketEvents';
import { SocketUtil } from '@/core/socket/SocketUtil';
import { createAccountStore } from '@/lib/createAccountStore';
import { myLiveShares } from '@/maps/liveLocation/liveApi';
import type { LiveShare } from '@/maps/liveLocation/LiveShare';
import { stopSharing } from '@/maps/liveLocation/liveSharing';
import { onMemberBlocked } from '@/social/safety/blockedMembers';

/** Somebody was blocked, and it isn't certain yet that they don't see where the member is. */
const isDue = createAccountStore(() => false);

async function endIfBlocked({ messageId, conversationId }: LiveShare) {
  const room = await fetchRoomDetail(conversationId);
  if (room?.blockedByMe) await stopSharing(messageId);
}

async function endForBlocked() {
  isDue.set(true);
  // Those that another phone of the member began are among them.
  await Promise.all((await myLiveShares()).map(endIfBlocked));
  isDue.set(false);
}

/** Whoever was blocked must not go on seeing where the member is. What is shared with a group goes on. */
export function watchBlockedMembers() {
  const stops = [
    onMemberBlocked(() => void endForBlocked().catch(noop)),
    SocketUtil.listen(SOCKET_CONNECT, () => isDue.get() && void endForBlocked().catch(noop)),
  ];
  return () => stops.forEach((stop) => stop());
}
