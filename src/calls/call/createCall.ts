import { delay } from 'es-toolkit';

import { cancelIncomingCallNotification } from '@/calls/notifications/ringingNotification';
import { untilTold } from '@/calls/room/untilTold';
import { codeOf, isRefusal, isVerdict } from '@/core/http/readFailure';
import { answerOr } from '@/core/sending/answerOr';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { onAccountChange, watchAccount } from '@/lib/accountChange';
import { createStore } from '@/lib/createStore';
import { readId, readRecord, type UnknownRecord, unwrapData } from '@/lib/read';
import { enterInUse } from '@/navigation/inUse';
import { vibration } from '@/platform/vibration';

import {
  acceptCall,
  type CallJoin,
  declineCall,
  declineCallAs,
  endCall,
  endCallAs,
  getCall,
  startCall,
} from './callApi';
import { setCurrentCall } from './callState';
import { callStrings } from './callStrings';
import { noteLostCall } from './lostCalls';
import type { IncomingCall, OutgoingCall } from './routes';

type Ending = keyof typeof callStrings.tables.en;

export interface CallState {
  phase: 'incoming' | 'connecting' | 'ringing' | 'active' | 'ended';
  /** The leave to enter the room, from when the call is started or answered. */
  join?: CallJoin;
  /** Why it ended. Without one, the screen closes at once. */
  ending?: Ending;
  activeSince?: number;
}

/** Asks for what the call needs. False when the member refuses. */
type AskPermissions = () => Promise<boolean>;

const START_REFUSALS = new Map<string, Ending>([
  ['CALL_NOT_AVAILABLE', 'callTeamChatOnly'],
  ['GROUP_CALLS_DISABLED', 'groupCallsAdminsOnly'],
  ['LIVE_NOT_CONFIGURED', 'callUnavailable'],
]);

const NEWS_MS = 1500;
/** After this long without a line, nobody calls any more. */
const SILENCE_MS = 30_000;

/** A switch of the account waits no longer than this. */
const PARTING_MS = 5000;

/** Only the answer to a start tells which call rings, and it is dropped with the account. So a switch waits for it. */
function holdAccount(starting: Promise<unknown>) {
  const ask = () => Promise.race([starting, delay(PARTING_MS)]).then(() => true);
  const leave = enterInUse({ kind: 'call', ask });
  const stopWatching = onAccountChange(leave);
  void starting.then(leave).then(stopWatching);
}

/** One call, from its first ring to its end. Once it has ended, nothing that comes late changes it. */
export function createCall(params: OutgoingCall | IncomingCall, askPermissions: AskPermissions) {
  const incoming = params.mode === 'incoming' ? params.call : undefined;
  const state = createStore<CallState>({ phase: incoming ? 'incoming' : 'connecting' });
  let id = incoming?.id;
  /** What was said about calls before the answer to the start told which one this is. */
  const early: (() => void)[] = [];
  /** When the service was last known to be in reach. */
  let heardAt = Date.now();
  let isAnswering = false;
  const isSameMember = watchAccount();
  const memberId = getCurrentUser()?.id ?? '';
  let roomIsGone: ReturnType<typeof setTimeout> | undefined;

  const isOpen = () => state.get().phase !== 'ended';
  /** Unless the service has looked at the end of a call, it may ring all the same. */
  function noteIfLost(error: unknown) {
    if (!isVerdict(error)) noteLostCall(id);
  }

  function close(ending?: Ending) {
    if (!isOpen()) return;
    clearTimeout(roomIsGone);
    void cancelIncomingCallNotification(id);
    state.set({ phase: 'ended', ending });
  }

  function enter(join: CallJoin, isActive: boolean) {
    id = join.call.id;
    setCurrentCall(id);
    state.set({
      phase: isActive ? 'active' : 'ringing',
      join,
      activeSince: isActive ? Date.now() : undefined,
    });
    for (const hear of early.splice(0)) hear();
  }

  function becomeActive() {
    if (isOpen())
      state.update((now) => ({ ...now, phase: 'active', activeSince: now.activeSince ?? Date.now() }));
  }

  async function start({ conversationId, video }: OutgoingCall) {
    if (!(await askPermissions())) return close();
    if (!isOpen()) return;
    try {
      const join = await startCall(conversationId, video);
      // Somebody who hung up meanwhile must not leave a phone ringing.
      if (isOpen()) enter(join, join.call.status === 'active');
      else await endCall(join.call.id).catch(noteIfLost);
    } catch (error) {
      // What was refused rings nowhere, and a call from another phone is not this one.
      if (!isRefusal(error)) noteLostCall();
      close(START_REFUSALS.get(codeOf(error)) ?? 'callFailed');
    }
  }

  async function answer() {
    if (!incoming || isAnswering || !isOpen()) return;
    isAnswering = true;
    vibration.stop();
    const mayTalk = await askPermissions();
    isAnswering = false;
    if (!mayTalk || state.get().phase !== 'incoming') return;
    state.set({ phase: 'connecting' });
    void cancelIncomingCallNotification(incoming.id);
    try {
      const join = await answerOr(acceptCall(incoming.id), async () => {
        // It never arrived, as when the phone has just changed its network.
        const stillRings = (await getCall(incoming.id)).status === 'ringing';
        return stillRings && isOpen() ? acceptCall(incoming.id) : undefined;
      });
      // Whoever hung up meanwhile must not leave the other side waiting in the room.
      if (isOpen()) enter(join, true);
      else await leaveSurely(join.call.id);
    } catch (error) {
      // Without an answer the server may have taken the call as answered.
      if (!isRefusal(error)) void leaveSurely(incoming.id);
      close('callEnded');
    }
  }

  /** A switch of the account takes the screen away once the next one is in use, which has no part in the call. */
  function part(own: string, isRinging: boolean): Promise<unknown> {
    if (isSameMember()) return isRinging ? declineCall(own) : endCall(own);
    return (isRinging ? declineCallAs : endCallAs)(memberId, own);
  }

  /** The line that has just lost an answer loses the next request, too. */
  function leaveSurely(own: string) {
    const leftAt = Date.now();
    return untilTold(
      () => part(own, false),
      () => Date.now() - leftAt < SILENCE_MS,
    );
  }

  /** What the red button does, and every other way out. */
  function hangUp() {
    if (!isOpen()) return;
    const isRinging = state.get().phase === 'incoming';
    if (id) part(id, isRinging).catch(noteIfLost);
    close(isRinging ? 'callDeclinedByYou' : 'callEnded');
  }

  /** The payload of an event, if it is about this call. */
  function ownPayload(payload: unknown) {
    const event = readRecord(unwrapData(payload));
    return id !== undefined && readId(event.callId) === id ? event : undefined;
  }

  const hearing = (heed: (event: UnknownRecord) => void) =>
    function hear(payload: unknown) {
      if (id === undefined) return void early.push(() => hear(payload));
      const event = ownPayload(payload);
      if (event) heed(event);
    };

  return {
    state,
    incoming,
    start() {
      if (params.mode === 'outgoing') holdAccount(start(params));
    },
    answer: () => void answer(),
    hangUp,
    /** Looks the call up, because an event may be lost while the phone is without a line. */
    async catchUp() {
      const { phase } = state.get();
      const own = id;
      if (!own || !isOpen()) return;
      // One that rings here is looked up again and again anyway.
      const mustKnow = () => phase !== 'incoming' && state.get().phase === phase;
      const now = await untilTold(() => getCall(own), mustKnow);
      if (now) heardAt = Date.now();
      else if (state.get().phase === 'incoming' && Date.now() - heardAt > SILENCE_MS) close('callMissed');
      if (!now || now.status === 'ringing' || state.get().phase !== phase) return;
      if (now.status !== 'active') close(phase === 'incoming' ? 'callMissed' : 'callEnded');
      else if (!incoming || phase !== 'incoming') becomeActive();
      // In a group somebody else may have answered, and who is added joins a call that is under way.
      else if (!incoming.isGroup && !incoming.added) close('callAnsweredElsewhere');
    },
    /** The event that says why the room has closed may still be on its way. */
    loseRoom() {
      if (isOpen()) roomIsGone = setTimeout(hangUp, NEWS_MS);
    },
    ownPayload,
    hearAccepted: hearing(() => {
      if (state.get().phase === 'incoming') close('callAnsweredElsewhere');
      else becomeActive();
    }),
    hearEnded: hearing(({ reason }) => {
      if (reason === 'declined') close('callDeclined');
      else if (reason === 'missed') close(incoming ? 'callMissed' : 'callNoAnswer');
      else close('callEnded');
    }),
  };
}
