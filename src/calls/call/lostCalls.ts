import { without } from 'es-toolkit';

import { getCurrentUser } from '@/core/store/getCurrentUser';
import { createAccountStore } from '@/lib/createAccountStore';
import { readId, readRecord, unwrapData } from '@/lib/read';
import { whenStore } from '@/lib/whenStore';

import { endCall, getCall } from './callApi';
import { callState } from './callState';

/** Longer than any call rings. */
const RING_MS = 60_000;

interface LostCall {
  /** Until when somebody may still answer it. */
  until: number;
  /** Nobody knows it where the start got no answer. */
  id?: string;
}

/** The calls that are over here, while their start or their end got no answer. */
const lost = createAccountStore<readonly LostCall[]>(() => []);

export const noteLostCall = (id?: string) =>
  lost.update((all) => [...all, { until: Date.now() + RING_MS, id }]);

/** Ends such a call as soon as it is answered. Nobody must wait in it for a member who has long left. */
export async function endLostCall(payload: unknown): Promise<void> {
  const id = readId(readRecord(unwrapData(payload)).callId);
  const calls = lost.get().filter(({ until }) => until > Date.now());
  const call = calls.find((one) => one.id === id) ?? calls.find((one) => !one.id);
  if (!id || !call) return;
  // A call that only now starts learns from the answer which one it is.
  await whenStore(callState, ({ inCallScreen, currentCallId }) => !inCallScreen || currentCallId !== null);
  if (callState.get().currentCallId === id) return;
  const { caller, status } = await getCall(id);
  if (status !== 'active' || caller.username !== getCurrentUser()?.username) return;
  // One for each that got lost. The next one that is answered is meant, also from another phone.
  lost.update((all) => without(all, call));
  await endCall(id);
}
