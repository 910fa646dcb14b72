import { noop } from 'es-toolkit';

import { fetchRoomDetail } from '@/chat/room/history/historyApi';
import { liveState } from '@/maps/liveLocation/liveShares';
import { stopSharing } from '@/maps/liveLocation/liveSharing';
import { onMemberBlocked } from '@/social/safety/blockedMembers';

async function endIfBlocked(messageId: string, roomId: string) {
  const room = await fetchRoomDetail(roomId);
  if (room?.blockedByMe) await stopSharing(messageId);
}

/** Whoever was blocked must not go on seeing where the member is. What is shared with a group goes on. */
export const watchBlockedMembers = () =>
  onMemberBlocked(() => {
    for (const [messageId, { conversationId }] of liveState.get().mine)
      void endIfBlocked(messageId, conversationId).catch(noop);
  });
