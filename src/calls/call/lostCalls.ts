import { getCurrentUser } from '@/core/store/getCurrentUser';
import { createAccountStore } from '@/lib/createAccountStore';
import { readId, readRecord, unwrapData } from '@/lib/read';
import { whenStore } from '@/lib/whenStore';

import { endCall, getCall } from './callApi';
import { callState } from './callState';

/** Longer than any call rings. */
const RING_MS = 60_000;

/** Until when somebody may still answer a call that is over here: its start or its end got no answer. */
const lost = createAccountStore<{ until: number; id?: string }>(() => ({ until: 0 }));

/** Without an id, it is not known which one. */
export const noteLostCall = (id?: string) => lost.set({ until: Date.now() + RING_MS, id });

/** Ends such a call as soon as it is answered. Nobody must wait in it for a member who has long left. */
export async function endLostCall(payload: unknown): Promise<void> {
  const id = readId(readRecord(unwrapData(payload)).callId);
  const { until, id: lostId = id } = lost.get();
  if (!id || id !== lostId || until < Date.now()) return;
  // A call that only now starts learns from the answer which one it is.
  await whenStore(callState, ({ inCallScreen, currentCallId }) => !inCallScreen || currentCallId !== null);
  if (callState.get().currentCallId === id) return;
  const { caller, status } = await getCall(id);
  if (status !== 'active' || caller.username !== getCurrentUser()?.username) return;
  // The next one that is answered is meant, also from another phone.
  lost.set({ until: 0 });
  await endCall(id);
}
