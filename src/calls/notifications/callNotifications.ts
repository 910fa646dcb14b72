import { delay } from 'es-toolkit';

import { otherAccountOf, pushIsForOtherAccount } from '@/accounts/saved/accountPush';
import { declineCall, declineCallAs, getCall, getStatusAs } from '@/calls/call/callApi';
import { callState } from '@/calls/call/callState';
import { callStrings } from '@/calls/call/callStrings';
import {
  awaitMemberFor,
  hasShown,
  isMemberHere,
  lookForCall,
  openCallFromPush,
} from '@/calls/call/incomingCalls';
import { readFailure } from '@/core/http/readFailure';
import { CALLS_CHANNEL } from '@/core/push/channels';
import type { PushPayload } from '@/core/push/PushPayload';
import { trySilentRefresh } from '@/core/session/silentRefresh';
import { getLanguage } from '@/i18n/appLanguage';
import { readStoredLanguage } from '@/i18n/readStoredLanguage';
import { localNotifications } from '@/platform/localNotifications';
import type { NotificationEvent } from '@/platform/localNotifications/LocalNotifications';
import type { PushMessage } from '@/platform/push';

import { ONGOING_CALL, ongoingCalls } from './ongoingCall';
import { cancelIncomingCallNotification, ringingId } from './ringingNotification';

const RING_MS = 30_000;
const CHECK_MS = 3000;

/** Whoever talks already is not rung, nor for their own call when it goes to another account on this phone. */
function isInOtherCall(push: PushPayload): boolean {
  const { inCallScreen, currentCallId } = callState.get();
  return inCallScreen && (currentCallId !== push.callId || pushIsForOtherAccount(push));
}

/** Nothing else renews the session in a process that only a push has started. */
const inSession = <Result>(ask: () => Promise<Result>) =>
  ask().catch(async (error: unknown) => {
    if (readFailure(error).status === 401 && (await trySilentRefresh())) return ask();
    throw error;
  });

/** What has become of a call, if the service tells. A refusal tells nothing of it. */
async function statusOf(push: PushPayload): Promise<string | undefined> {
  const { callId = '' } = push;
  const userId = await otherAccountOf(push);
  if (userId) return getStatusAs(userId, callId);
  return inSession(() => getCall(callId)).then(
    ({ status }) => status,
    () => undefined,
  );
}

const isOver = async (push: PushPayload) => ((await statusOf(push)) ?? 'ringing') !== 'ringing';

async function decline(push: PushPayload): Promise<void> {
  const { callId = '' } = push;
  const userId = await otherAccountOf(push);
  if (userId) {
    await declineCallAs(userId, callId);
    return;
  }
  await inSession(() => declineCall(callId));
}

/** Rings for a call while the app is in the background or closed. */
export async function displayIncomingCallNotification(push: PushPayload): Promise<void> {
  const { type, callId, video, title, body, callerName } = push;
  if (type !== 'CALL' || !callId || isInOtherCall(push)) return;
  // A push may have started the process, and then the store does not know the language yet.
  const strings = callStrings.in((await readStoredLanguage()) ?? getLanguage());
  const { callIncomingVideo, callIncomingVoice, callAnswer, callDecline } = strings;
  const kind = video === '1' ? callIncomingVideo : callIncomingVoice;
  try {
    await localNotifications.createChannel(CALLS_CHANNEL);
    await localNotifications.show({
      id: ringingId(callId),
      channelId: CALLS_CHANNEL.id,
      title: title || callerName || callIncomingVoice,
      body: body || kind,
      data: definedFields(push),
      ringing: { sound: CALLS_CHANNEL.sound ?? '' },
      actions: [
        { id: 'accept', title: callAnswer, opensApp: true },
        { id: 'decline', title: callDecline },
      ],
      timeoutMs: RING_MS,
    });
  } catch (error) {
    console.warn(error);
  }
}

/** Takes the notification away once the call no longer rings. No push tells of that, so the service is asked. */
export async function silenceOnceOver(push: PushPayload): Promise<void> {
  const { type, callId } = push;
  if (type !== 'CALL' || !callId) return;
  for (let ringsSince = 0; ringsSince < RING_MS; ringsSince += CHECK_MS) {
    await delay(CHECK_MS);
    if (await isOver(push)) return cancelIncomingCallNotification(callId);
  }
}

/** Follows a push that comes while the app is behind others or closed, until the call no longer rings. */
export async function ringForPush({ data, sentAt }: PushMessage): Promise<void> {
  const { type, callId } = data;
  if (type !== 'CALL' || !callId) return;
  // A phone that was without a line hears of calls that are long over, and any phone may hear late of one that it has
  // answered. Its clock may be wrong, so the service decides.
  const isOld = sentAt !== undefined && Date.now() - sentAt > RING_MS;
  if ((isOld || hasShown(callId)) && (await isOver(data))) return;
  if (!isInOtherCall(data) && !(await otherAccountOf(data))) awaitMemberFor(callId);
  await displayIncomingCallNotification(data);
  await silenceOnceOver(data);
}

/**
 * In front, a call opens by itself. Over the lock it can only ring, and opens once the member has passed. One for
 * another account rings until the member chooses to answer it.
 */
export async function hearCallPush(push: PushPayload): Promise<void> {
  if (!push.callId) return;
  if (!(await otherAccountOf(push))) {
    if (isMemberHere()) return lookForCall(push.callId);
    awaitMemberFor(push.callId);
  }
  await displayIncomingCallNotification(push);
  void silenceOnceOver(push);
}

const definedFields = (push: PushPayload) =>
  Object.fromEntries(
    Object.entries(push).flatMap(([name, value]) => (value === undefined ? [] : [[name, value]])),
  );

/** Tells whether the event belonged to a call. "Answer" only opens the call's screen, where the member answers. */
export async function handleCallNotificationEvent({
  type,
  actionId,
  notification: { id, data },
}: NotificationEvent): Promise<boolean> {
  if (id === ONGOING_CALL) {
    if (type === 'press') ongoingCalls.get().at(-1)?.show();
    return true;
  }
  if (data.type !== 'CALL') return false;
  if (type === 'dismiss') return true;
  await cancelIncomingCallNotification(data.callId);
  // The call may be over, and then there is nobody to tell.
  if (actionId === 'decline') await decline(data).catch(() => undefined);
  else openCallFromPush(data);
  return true;
}
