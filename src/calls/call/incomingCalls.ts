import { retry } from 'es-toolkit';

import { pushIsForOtherAccount, switchForPush } from '@/accounts/saved/accountPush';
import { isAddAccountMode } from '@/accounts/saved/addAccountMode';
import { returnFromAdding } from '@/accounts/saved/startAddAccount';
import { cancelIncomingCallNotification } from '@/calls/notifications/ringingNotification';
import type { PushPayload } from '@/core/push/PushPayload';
import { createAccountStore } from '@/lib/createAccountStore';
import type { UnknownRecord } from '@/lib/read';
import { isUnlocked } from '@/navigation/appLock';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { isOnTop } from '@/navigation/watchScreen';
import { appState } from '@/platform/appState';

import { getCall } from './callApi';
import { type CallRecord, readCall } from './CallRecord';
import { callState, ringingCalls, setCurrentCall } from './callState';

// The phone may just have woken, without a line yet.
const PATIENCE = { retries: 6, delay: 800 };

const findCall = (id: string) => retry(() => getCall(id), PATIENCE).catch(() => undefined);

/** The calls that each road has brought. None of them opens twice. */
const met = createAccountStore(() => ({ bySocket: new Set<string>(), byPush: new Set<string>() }));

/** It may name a saved account that the member has chosen to answer for. */
type WaitingCall = { id: string } & PushPayload;

/** The newest call that waits for the member to be in the app, past the lock. */
const waiting = createAccountStore<WaitingCall | null>(() => null);

/** Where the call's screen is seen, and rings by itself. */
export const isMemberHere = () => isUnlocked() && !isAddAccountMode() && appState.current() === 'active';

function openIncoming(call: CallRecord): void {
  // Whoever talks is not rung. A call that still rings afterwards opens then.
  if (callState.get().inCallScreen || isOnTop(screens.chatCall)) {
    if (callState.get().currentCallId !== call.id) waiting.set({ id: call.id });
    return;
  }
  setCurrentCall(call.id);
  met.get().bySocket.add(call.id);
  navigate(screens.chatCall, { mode: 'incoming', call });
}

/** Whether this phone has shown the call, which may be over by now. */
export const hasShown = (callId: string) => met.get().bySocket.has(callId);

/** A call that the running app hears of. Whoever has left one can be added to it again. */
function hear(call: CallRecord): void {
  if (hasShown(call.id) && !call.added) return;
  ringingCalls.emit(call);
  if (isMemberHere()) openIncoming(call);
  else waiting.set({ id: call.id });
}

export function hearIncomingCall({ call: sent }: UnknownRecord): void {
  const call = readCall(sent);
  if (call) hear(call);
}

/** Follows a push while the app is in front. The socket tells of the call too, unless it was just without a line. */
export async function lookForCall(callId: string): Promise<void> {
  if (hasShown(callId)) return;
  const call = await findCall(callId);
  if (call?.status === 'ringing') hear(call);
}

/** The tap on a ringing notification. It can be reported more than once. */
export function openCallFromPush({ type, callId, forUserId }: PushPayload): void {
  const id = String(Number(callId));
  if (type !== 'CALL' || !Number(callId) || met.get().byPush.has(id)) return;
  met.get().byPush.add(id);
  void cancelIncomingCallNotification(id);
  waiting.set({ id, forUserId });
  returnFromAdding();
}

/** A call that rings while no screen listens for it. It opens by whatever way the member comes into the app. */
export const awaitMemberFor = (id: string) => waiting.set({ id });

/** The switch empties what waits, and the call opens in its own account. */
async function switchFor(call: WaitingCall) {
  if (!(await switchForPush(call))) return;
  waiting.set(pushIsForOtherAccount(call) ? null : { id: call.id });
}

/** Opens each call that waits, if it still rings by then. Run it while the member is in the app. */
export function openWaitingCalls(): () => void {
  let isOver = false;

  async function open(next: WaitingCall | null) {
    if (next === null || callState.get().inCallScreen) return;
    if (pushIsForOtherAccount(next)) return switchFor(next);
    const { id } = next;
    const call = await findCall(id);
    if (isOver || waiting.get() !== next) return;
    waiting.set(null);
    // The call's own screen rings from here on.
    void cancelIncomingCallNotification(id);
    if (call?.status === 'ringing') openIncoming(call);
  }

  void open(waiting.get());
  const stops = [
    waiting.subscribe((next) => void open(next)),
    callState.subscribe(({ inCallScreen }) => inCallScreen || void open(waiting.get())),
  ];
  return () => {
    isOver = true;
    for (const stop of stops) stop();
  };
}
