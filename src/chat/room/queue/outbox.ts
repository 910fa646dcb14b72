import { clamp, noop, omit, once, throttle, withTimeout } from 'es-toolkit';
import { Semaphore } from 'es-toolkit/promise';

import { DELIVERY, sendChatMessage } from '@/chat/core/chatApi';
import { refusalText } from '@/chat/core/chatErrors';
import type { ChatMessage } from '@/chat/core/ChatMessage';
import { isRoomOpen } from '@/chat/core/readState';
import { timeOf } from '@/chat/room/history/messageList';
import { roomStrings } from '@/chat/room/roomStrings';
import { isRefusal, readFailure } from '@/core/http/readFailure';
import { createKeptEntries } from '@/core/store/createKeptEntries';
import { fill } from '@/i18n/fill';
import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { createAccountStore } from '@/lib/createAccountStore';
import { createEmitter } from '@/lib/createEmitter';
import { createQueue } from '@/lib/createQueue';
import { useStore } from '@/lib/useStore';
import { whenStore } from '@/lib/whenStore';
import { liveStrings } from '@/maps/liveLocation/liveStrings';
import { requirePosition } from '@/maps/places/devicePosition';
import { LocationOffError } from '@/maps/places/LocationDeniedError';
import { placeStrings } from '@/maps/places/placeStrings';
import { toast } from '@/ui/toast';

import { againOnReturn } from './againOnReturn';
import { isOutdated, movedTo, requireSentInTime } from './currentPosition';
import { discards } from './discards';
import { type Job, readJob } from './Job';
import { type ChatUpload, prepareVideo, uploadAttachment, VIDEO_TOO_BIG } from './uploadAttachment';

/** By client id. What a switch of accounts or the end of the app interrupts goes on when the member is back. */
const jobs = createKeptEntries('chatOutbox', readJob);
const runs = createAccountStore(() => new Map<string, AbortController>());
const turns = createAccountStore(() => new Map<string, ReturnType<typeof createQueue>>());
/** Files share the line. A film may take minutes, and keeps no photo and no voice message waiting. */
const lines = createAccountStore(() => ({ films: new Semaphore(2), others: new Semaphore(2) }));
const progress = createAccountStore<Readonly<Record<string, number>>>(() => ({}));
const deliveries = createEmitter<ChatMessage>();
/** One word is enough for all that a dead line has stopped. */
const notices = createAccountStore(() =>
  throttle((notice: string) => toast.show(notice, toast.LONG), 500, { edges: ['leading'] }),
);
const NO_POSITION = 'NO_POSITION';
const refusals = createEmitter<{ roomId: string; error: unknown }>();

function change(clientId: string, fields: Partial<Job>) {
  const job = jobs.get()[clientId];
  if (job) jobs.set(clientId, { ...job, ...fields });
}

async function upload(clientId: string, job: Job, signal: AbortSignal) {
  if (!job.upload || job.body.file) return;
  const ownLines = lines.get();
  const places = job.upload.mediaType === 'VIDEO' ? ownLines.films : ownLines.others;
  await places.acquire();
  const leave = once(() => places.release());
  // A film that is thrown away is made smaller to its end all the same.
  signal.addEventListener('abort', leave);
  try {
    // A file of the last member must not go out in the name of the next.
    if (!signal.aborted && ownLines === lines.get()) await uploadNow(clientId, job.upload, job.body, signal);
  } finally {
    leave();
  }
}

async function uploadNow(clientId: string, picked: ChatUpload, body: Job['body'], signal: AbortSignal) {
  const file = picked.video && !picked.prepared ? await prepareVideo(picked) : picked;
  change(clientId, { upload: file });
  const uploaded = await uploadAttachment(
    file,
    (fraction) => progress.update((all) => ({ ...all, [clientId]: fraction })),
    signal,
  );
  change(clientId, { body: { ...body, ...uploaded } });
}

/** What went out in this run of the app, which hears how it ends. */
const heardOf = new Set<string>();

/** A slow server may still save what went out just before the app ended, and would then have it twice. */
async function untilEnded(clientId: string, { postedAt, copy }: Job) {
  if (!postedAt || copy.localStatus === 'failed' || heardOf.has(clientId)) return;
  const restMs = clamp(postedAt + DELIVERY.timeoutMs - Date.now(), 0, DELIVERY.timeoutMs);
  // Once it has turned up, nothing written after it waits any longer.
  await withTimeout(() => whenStore(jobs, (all) => !all[clientId]), restMs).catch(noop);
}

async function post(clientId: string, signal: AbortSignal) {
  const job = jobs.get()[clientId];
  // It was deleted meanwhile, or has turned up after all.
  if (!job) return;
  heardOf.add(clientId);
  change(clientId, { postedAt: Date.now() });
  const answer = isOutdated(job)
    ? await requireSentInTime(job)
    : await sendChatMessage(job.roomId, { ...job.body, clientId }, timeOf(job.copy), signal);
  const saved = { ...answer, clientId, senderId: job.copy.senderId, conversationId: job.roomId };
  if (discards.catches(saved, job.roomId)) return;
  deliveries.emit(saved);
  jobs.set(clientId, undefined);
}

/** What has no file goes out in the order in which it was written, and so do files that were sent together. */
function inTurn({ roomId, upload: picked, batch }: Job, work: () => Promise<void>) {
  const name = picked ? batch : roomId;
  if (!name) return work();
  const turn = turns.get().get(name) ?? createQueue();
  turns.get().set(name, turn);
  return turn(work);
}

async function locateAnew(clientId: string) {
  const position = await requirePosition().catch((error: unknown) => {
    throw error instanceof LocationOffError ? error : new Error(NO_POSITION);
  });
  const job = jobs.get()[clientId];
  if (job) jobs.set(clientId, movedTo(job, position));
}

function reasonOf(error: unknown): string | undefined {
  if (error instanceof LocationOffError) return getPack(liveStrings).llvLocationOff;
  const { message } = readFailure(error);
  if (message === VIDEO_TOO_BIG) return getPack(roomStrings).maxSize;
  if (message === NO_POSITION) return getPack(placeStrings).plcLocationError;
  return refusalText(error, getStrings());
}

function tell({ roomId, roomName }: Job, error: unknown) {
  const reason = reasonOf(error);
  if (isRoomOpen(roomId)) return reason && toast.show(reason, toast.LONG);
  const notice = fill(getPack(roomStrings).notSentIn, { chat: roomName ?? getStrings().chat });
  if (reason) toast.show(`${notice}\n${reason}`, toast.LONG);
  else notices.get()(notice);
}

/** Sends a message. One that its member has `asked` to be sent again tells where they are now. */
async function run(clientId: string, asked = false): Promise<void> {
  const job = jobs.get()[clientId];
  if (!job || runs.get().has(clientId)) return;
  const controller = new AbortController();
  runs.get().set(clientId, controller);
  const show = (localStatus: ChatMessage['localStatus']) =>
    change(clientId, { copy: { ...(jobs.get()[clientId] ?? job).copy, localStatus } });
  const isOpen = () => runs.get().get(clientId) === controller && jobs.get()[clientId] !== undefined;

  show('sending');
  try {
    if (asked && isOutdated(job)) await locateAnew(clientId);
    const uploading = againOnReturn(
      () => upload(clientId, jobs.get()[clientId] ?? job, controller.signal),
      isOpen,
    );
    // It is told of in its turn.
    uploading.catch(noop);
    await inTurn(job, async () => {
      await uploading;
      await untilEnded(clientId, job);
      // What is sent again keeps its turn.
      if (isOpen()) await againOnReturn(() => post(clientId, controller.signal), isOpen);
    });
  } catch (error) {
    // What the socket has brought meanwhile has not failed, nor what is sent again since its member is back.
    if (isOpen()) {
      show('failed');
      if (isRefusal(error)) refusals.emit({ roomId: job.roomId, error });
      tell(job, error);
    }
  }
  if (runs.get().get(clientId) === controller) runs.get().delete(clientId);
  progress.update((all) => omit(all, [clientId]));
}

/** The newest message of the room that could not be sent, if one waits there. */
export const useUnsent = (roomId: string) =>
  useStore(
    jobs,
    (all) =>
      Object.values(all).findLast((job) => job?.roomId === roomId && job.copy.localStatus === 'failed')?.copy,
  );

/** All that the member has written into rooms and that has not arrived yet. It outlives the room, and the app. */
export const outbox = {
  retry: (clientId: string) => run(clientId, true),
  onDelivery: deliveries.subscribe,
  onRefusal: refusals.subscribe,

  add(clientId: string, job: Job) {
    jobs.set(clientId, job);
    void run(clientId);
  },

  discard(clientId: string) {
    runs.get().get(clientId)?.abort();
    discards.add(clientId);
    jobs.set(clientId, undefined);
  },

  /** A message that got no answer has turned up. */
  noteArrived({ clientId = '', senderId }: Pick<ChatMessage, 'clientId' | 'senderId'>) {
    if (jobs.get()[clientId]?.copy.senderId === senderId) jobs.set(clientId, undefined);
  },

  /** What a room shows of it, newest first. */
  copiesIn(roomId: string): ChatMessage[] {
    const shares = progress.get();
    return Object.entries(jobs.get())
      .flatMap(([clientId, job]) => {
        if (job?.roomId !== roomId) return [];
        return clientId in shares ? { ...job.copy, uploadProgress: shares[clientId] } : job.copy;
      })
      .reverse();
  },

  /** Resolves once nothing is on its way to the room any more. */
  whenStill: (roomId: string) =>
    whenStore(jobs, (all) =>
      Object.values(all).every((job) => job?.roomId !== roomId || job.copy.localStatus !== 'sending'),
    ),

  subscribe(listener: () => void) {
    const stops = [jobs.subscribe(listener), progress.subscribe(listener)];
    return () => stops.forEach((stop) => stop());
  },

  /** Goes on with what was on its way when the member left the account, or the app ended. */
  async resume() {
    await Promise.all([jobs.load(), discards.load()]);
    for (const [clientId, job] of Object.entries(jobs.get()))
      if (job?.copy.localStatus === 'sending') void run(clientId);
  },
};
