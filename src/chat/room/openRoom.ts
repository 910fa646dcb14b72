import { watchAccount } from '@/lib/accountChange';
import type { Unsubscribe } from '@/lib/createEmitter';
import { appState } from '@/platform/appState';

import { resumeEdits } from './actions/keptEdits';
import { leftRooms, type Room } from './createRoom';
import { listenToRoom } from './history/listenToRoom';
import { writeRoomCache } from './history/roomCache';

export function catchUp({ history, extras }: Room) {
  void Promise.all([
    history.refreshLatest(),
    extras.reloadDetail(),
    extras.reloadPinned(),
    extras.reloadStarred(),
    extras.reloadScheduled(),
    extras.reloadPermissions(),
    extras.reloadLive(),
  ]);
}

/** Joins a room to its cache and to the socket, until the returned function is called. */
export function openRoom(room: Room): Unsubscribe {
  const isSameAccount = watchAccount();
  // Two that are open at once have a state of their own.
  leftRooms.get().delete(room.roomId);
  const stopCaching = room.history.state.subscribe(({ messages, detail, isLoading, hasFailed }) => {
    const isKnown = !isLoading && !(hasFailed && messages.length === 0);
    if (isKnown && isSameAccount()) writeRoomCache(room.roomId, messages, detail);
  });
  const stops = [stopCaching, room.queue.follow(), ...listenToRoom(room)];
  void room.history.showCached();
  void resumeEdits(room.roomId);
  return () => {
    stops.forEach((stop) => stop());
    if (!room.isSending() || !isSameAccount()) return;
    room.closePanel();
    leftRooms.get().set(room.roomId, room);
  };
}

/** For as long as the room is the screen in front. Other screens may have changed anything meanwhile. */
export function showRoom(room: Room): Unsubscribe {
  room.readMark.setShowing(true);
  catchUp(room);
  const unsubscribe = appState.subscribe((status) => status === 'active' && catchUp(room));
  return () => {
    unsubscribe();
    room.readMark.setShowing(false);
  };
}
