import { createStore } from '@/lib/createStore';
import type { MediaRoom } from '@/platform/mediaRoom/MediaRoom';

/** The rooms that this phone is in, the newest last. */
const rooms = createStore<readonly MediaRoom[]>([]);

/** Whether the member is in a newer room. */
export const hasGivenWay = (room: MediaRoom) => rooms.get().includes(room) && rooms.get().at(-1) !== room;

/** Fires whenever the member enters or leaves a room. */
export const onRoomsChange = rooms.subscribe;

/**
 * Only the newest room has the member. Whoever answers a call during a live or a meeting is neither heard
 * nor seen there until the call is over. Runs until the returned function is called.
 */
export function giveWay(room: MediaRoom): () => void {
  let resume: (() => void) | undefined;

  function pause() {
    const own = room.participants.get().find(({ isLocal }) => isLocal);
    const turn = (isOn: boolean) => {
      room.setVolume(isOn ? 1 : 0);
      if (own?.hasMicrophoneOn) room.setMicrophone(isOn).catch(console.warn);
      if (own?.camera) room.setCamera(isOn).catch(console.warn);
    };
    turn(false);
    // The phone asks before it shares a screen, so that does not begin again by itself.
    if (own?.screen) room.setScreenShare(false).catch(console.warn);
    return () => turn(true);
  }

  const stop = rooms.subscribe((open) => {
    if (open.at(-1) !== room) resume ??= pause();
    else if (resume) {
      resume();
      resume = undefined;
    }
  });
  rooms.update((open) => [...open, room]);
  return () => {
    stop();
    rooms.update((open) => open.filter((other) => other !== room));
  };
}
