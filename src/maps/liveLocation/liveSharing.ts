import { noop } from 'es-toolkit';

import { isRefusal, isVerdict, mayStillRun } from '@/core/http/readFailure';
import { serverNow } from '@/core/http/serverClock';
import { answerOr } from '@/core/sending/answerOr';
import { nameDifferentUsers } from '@/core/session/jwt';
import { getAuthTokenAsync, onSessionTokenChange } from '@/core/session/sessionTokens';
import { deletedRoomId } from '@/core/socket/deletedRoomId';
import { CONVERSATION_DELETED, SOCKET_CONNECT } from '@/core/socket/socketEvents';
import { SocketUtil } from '@/core/socket/SocketUtil';
import { watchAccount } from '@/lib/accountChange';
import { createAccountStore } from '@/lib/createAccountStore';
import { MINUTE_MS } from '@/lib/durations';
import { unwrapData } from '@/lib/read';
import { ensureLocationPermission, type GeoPosition, requirePosition } from '@/maps/places/devicePosition';
import { permissions } from '@/platform/permissions';

import { conversationLiveShares, liveStopUrl, myLiveShares, startLiveShare, stopLiveShare } from './liveApi';
import { liveService, onServiceStopped, postAs, type Running } from './liveService';
import { isLive, type LiveShare, readLiveShare } from './LiveShare';
import {
  addMine,
  applyShare,
  forgetEverybody,
  forgetShares,
  latestExpiry,
  liveState,
  replaceConversation,
  sharesIn,
} from './liveShares';
import { reportLoop } from './reportLoop';

export const LIVE_LOCATION_EVENT = 'LIVE_LOCATION';

declare module '@/core/socket/socketEvents' {
  interface ServerEvents {
    [LIVE_LOCATION_EVENT]: unknown;
  }
}

/** The server is given a moment to end what the notification's button stopped. */
const AFTER_STOP_MS = 1000;

function runningMine(): Running | undefined {
  const expiresAtMs = latestExpiry();
  return expiresAtMs ? { expiresAtMs, messageIds: [...liveState.get().mine.keys()] } : undefined;
}

/** Fits the reports to the shares that are left. */
async function followMine(): Promise<void> {
  const running = runningMine();
  if (!running) reportLoop.stop();
  if (!liveService.isAvailable) return;
  await (running ? liveService.change(running) : liveService.stop()).catch(noop);
}

/** Tells whether the reports go on with the app in the background. */
async function startTracking(): Promise<boolean> {
  const token = await getAuthTokenAsync();
  const running = runningMine();
  if (!running) return false;
  const hasService =
    liveService.isAvailable &&
    token !== null &&
    (await liveService.start(token, running).then(
      () => true,
      () => false,
    ));
  if (hasService) reportLoop.stop();
  else reportLoop.start();
  return hasService;
}

function hear(event: unknown) {
  const share = readLiveShare(unwrapData(event));
  if (!share) return;
  const wasMine = liveState.get().mine.has(share.messageId);
  applyShare(share);
  if (wasMine && !isLive(share)) void followMine();
}

let isAttached = false;

function ensureAttached() {
  if (isAttached) return;
  isAttached = true;
  SocketUtil.listen(LIVE_LOCATION_EVENT, hear);
  SocketUtil.listen(CONVERSATION_DELETED, (event) => void stopSharingIn(deletedRoomId(event)).catch(noop));
  SocketUtil.listen(SOCKET_CONNECT, () => {
    const ids = new Set([...liveState.get().shares.values()].map(({ conversationId }) => conversationId));
    for (const id of ids) void loadConversationLive(id);
    void deliverOwedStop().catch(noop);
    void stopLostStarts().catch(noop);
    void repeatStops();
  });
}

/** `readConversationLive` where nobody repeats it. */
export const loadConversationLive = (conversationId: string) =>
  readConversationLive(conversationId).catch(noop);

/** Reads anew who shares in a conversation. Without an answer, all stays as it was. */
export async function readConversationLive(conversationId: string): Promise<void> {
  ensureAttached();
  const known = sharesIn(liveState.get(), conversationId).map(({ messageId }) => messageId);
  const list = await conversationLiveShares(conversationId);
  const { size } = liveState.get().mine;
  replaceConversation(conversationId, known, list);
  if (liveState.get().mine.size < size) await followMine();
}

/**
 * Tells the server of a stop that the notification's button could not. Until then nothing may be reported. What another
 * phone has begun since goes on.
 */
async function deliverOwedStop(): Promise<void> {
  const owed = liveService.isAvailable ? await liveService.owedStop() : undefined;
  if (!owed) return;
  const stopped = (await myLiveShares())
    .filter((share) => isLive(share))
    .map(({ messageId }) => messageId)
    .filter((id) => owed.messageIds?.includes(id) ?? true);
  await Promise.all(stopped.map((id) => stopLiveShare(id)));
  await liveService.forgetOwedStop();
  forgetShares(stopped);
  await followMine();
}

interface LostStart {
  conversationId: string;
  /** The shares that ran before it. */
  before: readonly string[];
  /** When it would end, from the earliest to the latest. What another phone has begun since ends at another time. */
  ends: readonly [number, number];
}

/** How far the server's time may be from what the phone takes for it. */
const CLOCK_DIFFERENCE_MS = 3000;
/** How long a slow server may take to start what the phone has given up. */
const STILL_STARTS_MS = 2 * MINUTE_MS;

/** The member was told that these did not start. */
const lostStarts = createAccountStore<readonly LostStart[]>(() => []);

const cameOf = (shares: readonly LiveShare[], { conversationId, before, ends: [from, to] }: LostStart) =>
  shares.find(
    (share) =>
      isLive(share) &&
      share.conversationId === conversationId &&
      !before.includes(share.messageId) &&
      share.expiresAt > from - CLOCK_DIFFERENCE_MS &&
      share.expiresAt < to + CLOCK_DIFFERENCE_MS,
  );

/** One of them may run all the same, once the line is back. Nobody may see a position that is not meant to be shared. */
async function stopLostStarts(): Promise<void> {
  if (lostStarts.get().length === 0) return;
  const shares = await myLiveShares();
  for (const lost of lostStarts.get()) {
    const share = cameOf(shares, lost);
    if (share) await stopLiveShare(share.messageId);
    lostStarts.update((all) => all.filter((other) => other !== lost));
  }
}

/** A share whose answer was lost runs all the same, so it is looked for. */
async function beginShare(conversationId: string, durationSec: number, position: GeoPosition) {
  await stopLostStarts();
  const before = (await myLiveShares()).map(({ messageId }) => messageId);
  const endIfNow = () => serverNow() + durationSec * 1000;
  const earliest = endIfNow();
  try {
    return await startLiveShare(conversationId, durationSec, position);
  } catch (error) {
    if (isRefusal(error)) throw error;
    const latest = endIfNow() + (mayStillRun(error) ? STILL_STARTS_MS : 0);
    const start: LostStart = { conversationId, before, ends: [earliest, latest] };
    const share = await myLiveShares().then((shares) => cameOf(shares, start), noop);
    if (share) return { message: undefined, share };
    lostStarts.update((all) => [...all, start]);
    throw error;
  }
}

/** Rejects with `LocationOffError`, or with what the server said. */
export async function startSharing(conversationId: string, durationSec: number) {
  const isSameMember = watchAccount();
  await ensureLocationPermission(true);
  // Without it the service runs all the same, and its notification stays hidden.
  if (liveService.isAvailable) await permissions.request('notifications').catch(noop);

  await deliverOwedStop();
  const position = await requirePosition();
  // It would start in the name of whoever has signed in meanwhile. Like a request that a switch overtakes, it never ends.
  if (!isSameMember()) return new Promise<never>(noop);
  const { message, share } = await beginShare(conversationId, durationSec, position);
  ensureAttached();
  addMine([share]);
  applyShare(share);
  const isAlways = await startTracking();
  return { message, mode: isAlways ? ('always' as const) : ('foreground' as const) };
}

/** The member has ended these, and no answer came. */
const unansweredStops = createAccountStore<readonly string[]>(() => []);

const noteStop = (messageId: string | undefined, isUnanswered: boolean) =>
  unansweredStops.update((ids) => [
    ...ids.filter((id) => id !== messageId),
    ...(isUnanswered && messageId ? [messageId] : []),
  ]);

/** Whoever has put the phone away since must not be seen again once the line is back. */
async function repeatStops(): Promise<void> {
  await Promise.allSettled(unansweredStops.get().map((messageId) => stopSharing(messageId)));
}

/** Nothing while the server still runs it, or any where no message is given. */
async function isOver(messageId: string | undefined) {
  const shares = await myLiveShares();
  const isRunning = shares.some((share) => isLive(share) && (!messageId || share.messageId === messageId));
  return isRunning ? undefined : true;
}

/** Without a message, all of the member's shares end. A refused stop changes nothing. */
export async function stopSharing(messageId?: string): Promise<void> {
  try {
    await answerOr(stopLiveShare(messageId), () => isOver(messageId));
  } catch (error) {
    noteStop(messageId, !isVerdict(error));
    throw error;
  }
  noteStop(messageId, false);
  forgetShares(messageId ? [messageId] : [...liveState.get().mine.keys()]);
  await followMine();
}

/** Whoever leaves or deletes a chat has no card left to stop by, while the others would still see the position. */
export async function stopSharingIn(roomId: string | undefined): Promise<void> {
  const there = [...liveState.get().mine].filter(
    ([, { conversationId, expiresAt }]) => conversationId === roomId && expiresAt > serverNow(),
  );
  await Promise.all(there.map(([messageId]) => stopSharing(messageId)));
}

/** After a restart, goes on with the shares that still run. */
export async function resumeLiveLocation(): Promise<void> {
  const isSameMember = watchAccount();
  try {
    ensureAttached();
    await deliverOwedStop();
    const shares = (await myLiveShares()).filter((share) => isLive(share));
    if (!isSameMember()) return;
    // The member may have started or stopped one meanwhile.
    addMine(shares);
    shares.forEach(applyShare);

    const token = await getAuthTokenAsync();
    const running = runningMine();
    if (!running) return await followMine();
    // What another phone has begun is told from there. The member would seem to jump between the two.
    if (liveService.isAvailable && !(await liveService.hasBegun())) return;
    const isRunning =
      liveService.isAvailable && token && (await liveService.resume(token, running).catch(() => false));
    if (!isRunning) await startTracking();
  } catch {
    // The member can still stop or start a share by hand.
  }
}

function stopLiveOnLogout(previousToken: string | null) {
  forgetEverybody();
  reportLoop.stop();
  if (liveService.isAvailable) void liveService.stop().catch(noop);
  // The session forgets this token at once, so the request carries its own.
  if (previousToken) void postAs(previousToken, liveStopUrl(), {}).catch(noop);
}

const updateLiveToken = (token: string) =>
  liveService.isAvailable && void liveService.change({ token }).catch(noop);

async function forgetStopped() {
  const isSameMember = watchAccount();
  const shares = await myLiveShares().catch(() => undefined);
  if (!shares || !isSameMember()) return;
  const live = new Set(shares.filter((share) => isLive(share)).map(({ messageId }) => messageId));
  forgetShares([...liveState.get().mine.keys()].filter((id) => !live.has(id)));
}

/** Call once per process: the reports follow the session, and end with it. */
export function followSessionLive() {
  onSessionTokenChange(({ token, previousToken }) => {
    if (!token || nameDifferentUsers(token, previousToken)) stopLiveOnLogout(previousToken);
    else updateLiveToken(token);
  });
  onServiceStopped(() => void setTimeout(() => void forgetStopped(), AFTER_STOP_MS));
}
