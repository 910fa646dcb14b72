import { createStore } from '@/lib/createStore';
import { appState } from '@/platform/appState';
import { areAlertsHeld } from '@/platform/heldAlerts';
import type { MediaRoom } from '@/platform/mediaRoom/MediaRoom';
import { openCall } from '@/platform/phoneSensors';

const LOOK_EVERY_MS = 500;

/** The rooms that this phone is in, the newest last. */
const rooms = createStore<readonly MediaRoom[]>([]);

const isBehind = () => appState.current() !== 'active';

/** Whoever comes back to the app during a telephone call wants to hear both. */
const isTelephoning = () => isBehind() && openCall() === 'line';

/** Whether the member is in a newer room, or on the telephone. */
export const hasGivenWay = (room: MediaRoom) =>
  isTelephoning() || (rooms.get().includes(room) && rooms.get().at(-1) !== room);

export const isInRoom = () => rooms.get().length > 0;

/** Fires whenever the member enters or leaves a room. */
export const onRoomsChange = rooms.subscribe;

interface Options {
  /** Whether another screen covers a room that is to be silent while nobody sees it, as nothing there could stop it. */
  isCovered?: () => boolean;
}

/**
 * Only the newest room has the member. Whoever answers a call during a live or a meeting is neither heard
 * nor seen there until the call is over. Beneath a telephone call, the phone itself keeps the microphone silent.
 * Runs until the returned function is called.
 */
export function giveWay(room: MediaRoom, { isCovered }: Options = {}): () => void {
  /** What comes on again after the call. */
  const paused = { microphone: false, camera: false };
  let isPaused = false;
  let isSilent = false;

  const turn = (on: boolean, { microphone, camera }: typeof paused) => {
    if (microphone) room.setMicrophone(on).catch(console.warn);
    if (camera) room.setCamera(on).catch(console.warn);
  };

  const isUnseen = () => isCovered && (isCovered() || isBehind() || areAlertsHeld.get());
  const mustBeSilent = () => isPaused || isUnseen() || isTelephoning();

  function applyVolume() {
    isSilent = mustBeSilent();
    room.setVolume(isSilent ? 0 : 1);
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
  // The audio focus, which has an event, goes as soon as the telephone rings, and to any short sound.
  const watch = setInterval(() => mustBeSilent() !== isSilent && applyVolume(), LOOK_EVERY_MS);
  rooms.update((open) => [...open, room]);
  return () => {
    clearInterval(watch);
    for (const stop of stops) stop();
    rooms.update((open) => open.filter((other) => other !== room));
  };
}
