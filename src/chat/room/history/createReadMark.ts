import { debounce, noop } from 'es-toolkit';

import { sendRoomSeen } from '@/chat/core/chatApi';
import { markRoomRead, noteSilentRead, setRoomOpen } from '@/chat/core/readState';
import { SocketUtil } from '@/core/socket/SocketUtil';
import { appState } from '@/platform/appState';

const SEEN_DELAY_MS = 600;

/** Marks a room read, but only while the member can see it. */
export function createReadMark(roomId: string) {
  let isShowing = false;

  function markSeen() {
    if (!isShowing || appState.current() !== 'active') return;
    markRoomRead(roomId);
    // The next mark covers one that is lost.
    sendRoomSeen(roomId).then(() => SocketUtil.isConnected() || noteSilentRead(), noop);
  }

  const scheduleSeen = debounce(markSeen, SEEN_DELAY_MS);

  return {
    markSeen,
    scheduleSeen,
    setShowing(showing: boolean) {
      isShowing = showing;
      setRoomOpen(roomId, showing);
      scheduleSeen.cancel();
    },
  };
}
