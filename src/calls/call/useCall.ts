/*
 * Ties one call object to the life of its screen. The object is made on the first render, started
 * and looked up after mounting, and then fed by socket events, with further look-ups on
 * reconnecting and at intervals while it rings. Its store drives the rendering, and the phase
 * 'ended' closes the screen. A hang-up function shared by the module keeps a second screen from
 * leaving the first call running.
 */
import { useEffect, useEffectEvent, useState } from 'react';

import { askForDevices } from '@/calls/room/askForDevices';
import { CALL_ACCEPTED, CALL_ENDED, SOCKET_CONNECT } from '@/core/socket/socketEvents';
import { useSocketEvent } from '@/core/socket/useSocketEvent';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { readText } from '@/lib/read';
import { useInterval } from '@/lib/useInterval';
import { useOnUnmount } from '@/lib/useOnUnmount';
import { useStore } from '@/lib/useStore';
import { useCloseScreen } from '@/navigation/useCloseScreen';
import { toast } from '@/ui/toast';

import { callState } from './callState';
import { callStrings } from './callStrings';
import { createCall } from './createCall';
import type { IncomingCall, OutgoingCall } from './routes';

declare module '@/core/socket/socketEvents' {
  interface ServerEvents {
    CALL_ADD_UPDATE: unknown;
  }
}

const CALL_ADD_UPDATE = 'CALL_ADD_UPDATE';
/** How long the reason for the end can be read. */
const FAREWELL_MS = 1100;
const RING_CHECK_MS = 8000;

let hangUpOpenCall: (() => void) | undefined;

/** A member is in one call at a time, so a new one ends the one before. */
function takeOver(hangUp: () => void): () => void {
  // The old call is hung up before the new one registers. The old screen's clean-up may run later,
  // and the comparison below then keeps it from clearing the state of the new call.
  hangUpOpenCall?.();
  hangUpOpenCall = hangUp;
  callState.update((now) => ({ ...now, inCallScreen: true }));
  return () => {
    if (hangUpOpenCall !== hangUp) return;
    hangUpOpenCall = undefined;
    callState.set({ inCallScreen: false, currentCallId: null });
  };
}

/** The call of this screen, which starts or rings at once, and ends however the screen is left. */
export function useCall(params: OutgoingCall | IncomingCall) {
  const strings = usePack(callStrings);
  const closeScreen = useCloseScreen();
  const video = params.mode === 'incoming' ? params.call.video : params.video;
  const [call] = useState(() =>
    createCall(params, async () => {
      const { mayTalk, mayFilm } = await askForDevices({ camera: video });
      const isGranted = mayTalk && (mayFilm || !video);
      if (!isGranted) toast.show(strings.callPermission, toast.LONG);
      return isGranted;
    }),
  );
  const state = useStore(call.state);

  const leave = useEffectEvent(closeScreen);
  const { phase, ending } = state;
  useEffect(() => {
    if (phase !== 'ended') return undefined;
    const timer = setTimeout(() => leave(), ending ? FAREWELL_MS : 0);
    return () => clearTimeout(timer);
  }, [phase, ending]);

  useEffect(() => {
    // Comes before start(), so that inCallScreen is already true when a call that starts gets its
    // id.
    const stop = takeOver(call.hangUp);
    call.start();
    // One that rings here may have ended before this screen heard anything.
    void call.catchUp();
    return stop;
  }, [call]);
  useOnUnmount(call.hangUp);

  useSocketEvent(SOCKET_CONNECT, () => void call.catchUp());
  useInterval(call.catchUp, phase === 'incoming' ? RING_CHECK_MS : null);
  useSocketEvent(CALL_ACCEPTED, call.hearAccepted);
  useSocketEvent(CALL_ENDED, call.hearEnded);
  useSocketEvent(CALL_ADD_UPDATE, (payload) => {
    // Unlike the accepted and ended events, this one is not queued: before the call has its id,
    // ownPayload gives undefined and the update is dropped.
    const event = call.ownPayload(payload);
    const username = readText(event?.username);
    if (!username || phase === 'ended') return;
    if (event?.state === 'declined') toast.show(fill(strings.callAddDeclined, { name: `@${username}` }));
    if (event?.state === 'missed') toast.show(fill(strings.callAddNoAnswer, { name: `@${username}` }));
  });

  return { ...call, ...state, video, strings };
}
