import { createStore } from '@/lib/createStore';
import { appState } from '@/platform/appState';
import type { MediaRoom } from '@/platform/mediaRoom/MediaRoom';

/** The rooms that this phone is in, the newest last. */
const rooms = createStore<readonly MediaRoom[]>([]);

/** Whether the member is in a newer room. */
export const hasGivenWay = (room: MediaRoom) => rooms.get().includes(room) && rooms.get().at(-1) !== room;

export const isInRoom = () => rooms.get().length > 0;

/** Fires whenever the member enters or leaves a room. */
export const onRoomsChange = rooms.subscribe;

interface Options {
  /** Silent while the app is behind others, where nothing could stop it. */
  restsBehind?: boolean;
}

/**
 * Only the newest room has the member. Whoever answers a call during a live or a meeting is neither heard
 * nor seen there until the call is over. Runs until the returned function is called.
 */
export function giveWay(room: MediaRoom, { restsBehind = false }: Options = {}): () => void {
  /** What comes on again after the call. */
  const paused = { microphone: false, camera: false };
  let isPaused = false;

  const turn = (on: boolean, { microphone, camera }: typeof paused) => {
    if (microphone) room.setMicrophone(on).catch(console.warn);
    if (camera) room.setCamera(on).catch(console.warn);
  };

  function applyVolume() {
    const isResting = restsBehind && appState.current() !== 'active';
    room.setVolume(isPaused || isResting ? 0 : 1);
  }

  /** Runs again whenever something comes on: the room may only now connect, or the host give the floor. */
  function silence() {
    const own = room.participants.get().find(({ isLocal }) => isLocal);
    if (!isPaused || !own) return;
    const { hasMicrophoneOn: microphone, camera, screen } = own;
    const heard = { microphone, camera: camera !== undefined };
    paused.microphone ||= heard.microphone;
    paused.camera ||= heard.camera;
    turn(false, heard);
    // The phone asks before it shares a screen, so that does not begin again by itself.
    if (screen) room.setScreenShare(false).catch(console.warn);
  }

  function follow(open: readonly MediaRoom[]) {
    const mustPause = open.at(-1) !== room;
    if (mustPause === isPaused) return;
    isPaused = mustPause;
    applyVolume();
    if (isPaused) return silence();
    turn(true, paused);
    Object.assign(paused, { microphone: false, camera: false });
  }

  const stops = [
    rooms.subscribe(follow),
    room.participants.subscribe(silence),
    appState.subscribe(applyVolume),
  ];
  rooms.update((open) => [...open, room]);
  return () => {
    for (const stop of stops) stop();
    rooms.update((open) => open.filter((other) => other !== room));
  };
}
