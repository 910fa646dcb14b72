import dayjs from 'dayjs';

import { chatFeatureError } from '@/chat/core/chatErrors';
import { newClientId } from '@/chat/core/newClientId';
import { scheduledApi, type ScheduledMessage } from '@/chat/core/scheduledApi';
import { requireEveryRoom } from '@/chat/embed/roomsApi';
import { roomStrings } from '@/chat/room/roomStrings';
import { mentionIdsOf } from '@/core/format/mentions';
import { isVerdict } from '@/core/http/readFailure';
import { requireList } from '@/core/http/requireRecord';
import { serverNow } from '@/core/http/serverClock';
import { AlreadyMadeError } from '@/core/sending/AlreadyMadeError';
import { createChoice } from '@/core/sending/createChoice';
import { createMaker } from '@/core/sending/createMaker';
import { keepLooking } from '@/core/sending/keepLooking';
import { createKeptEntries } from '@/core/store/createKeptEntries';
import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { createSharedRequest } from '@/lib/createSharedRequest';
import { MINUTE_MS } from '@/lib/durations';
import { readBoolean } from '@/lib/read';
import { textHash } from '@/lib/textHash';
import { pickDateTime } from '@/platform/dateTimePicker';
import { toast } from '@/ui/toast';

import { awaitedIn, awaitSending, isWaiting, noteWaiting } from './noteWaiting';

const PRESET_AHEAD_MS = 300_000;

export async function fetchPending(roomId: string, read?: typeof requireList): Promise<ScheduledMessage[]> {
  const all = await scheduledApi.list(roomId, read);
  await noteWaiting(roomId, all);
  return all.filter(isWaiting);
}

/** What is no longer waiting has no time. */
const SENT = 'sent';
const idsIn = (key: string) => key.split('/') as [roomId: string, id: string];

/** When each goes out, by room and id. */
const sendTimes = createChoice<string>({
  async read(key) {
    const [roomId, id] = idsIn(key);
    return (await fetchPending(roomId, requireList)).find((entry) => entry.id === id)?.sendAt ?? SENT;
  },
  send(key, sendAt) {
    const [roomId, id] = idsIn(key);
    return scheduledApi.update(roomId, id, { sendAt });
  },
});

/** Each rejects only when the message does not stand as the member wanted. */
export const waiting = {
  async sendNow(roomId: string, id: string) {
    let status: string | undefined;
    const send = async () => ({ status } = await scheduledApi.sendNow(roomId, id));
    await sendTimes.choose(`${roomId}/${id}`, SENT, { send });
    return status !== 'failed';
  },
  async cancel(roomId: string, { id, sendAt }: Pick<ScheduledMessage, 'id' | 'sendAt'>) {
    let isAnswered = false;
    const send = () => scheduledApi.cancel(roomId, id).then(() => (isAnswered = true));
    await sendTimes.choose(`${roomId}/${id}`, SENT, { send });
    // It no longer waits, but it may have gone out instead.
    if (!isAnswered && Date.parse(sendAt) <= serverNow())
      throw new Error('Nobody knows whether it was cancelled');
  },
  move: (roomId: string, id: string, sendAt: string) => sendTimes.choose(`${roomId}/${id}`, sendAt),
};

/** All that waits in a chat is looked for at the same time. */
const readEveryRoom = createSharedRequest(requireEveryRoom);

/**
 * What waits in a chat that the member has given up, by room and id: no screen is left to cancel it on. The value says
 * whether the chat has surely gone. Where no answer told, it is looked for first.
 */
const left = createChoice<boolean>({
  async send(key, isGone) {
    const [roomId, id] = idsIn(key);
    const look = async () => (await readEveryRoom()).every((room) => room.id !== roomId) || undefined;
    // A slow server may still come to the deletion.
    if (!isGone && !(await keepLooking(look, Date.now()))) return;
    await scheduledApi.cancel(roomId, id);
  },
  outlastsBreaks: createKeptEntries('chatScheduledLeft', readBoolean),
});

async function cancelLeft(key: string, isGone: boolean): Promise<void> {
  try {
    await left.choose(key, isGone);
  } catch (error) {
    // What the service does not let a member cancel no longer waits, or is of a group that they are not in.
    if (isGone && !isVerdict(error)) toast.show(getPack(roomStrings).scheduledLeft, toast.LONG);
  }
}

export const resumeCancelling = () => left.resume(cancelLeft);

/**
 * The service does not see to them, and one that went out later would bring a deleted chat back. `known` are those of
 * before, as a group that the member has left may not show them any more.
 */
export async function cancelAllLeft(roomId: string, isGone: boolean, known?: readonly ScheduledMessage[]) {
  const ids =
    known?.map(({ id }) => id) ??
    (await fetchPending(roomId, requireList).then(
      (entries) => entries.map(({ id }) => id),
      () => awaitedIn(roomId),
    ));
  await Promise.all(ids.map((id) => cancelLeft(`${roomId}/${id}`, isGone)));
}

export async function pickSendTime(): Promise<string | undefined> {
  const now = serverNow();
  const picked = await pickDateTime({
    mode: 'datetime',
    value: new Date(now + PRESET_AHEAD_MS),
    // The service refuses what is too soon. As a limit, it would make "now" of a time that was missed.
    min: dayjs(now).startOf('day').toDate(),
  });
  return picked?.toISOString();
}

interface Scheduled {
  roomId: string;
  content: string;
  sendAt: string;
}

/** What the member has come across, they schedule again on purpose. */
const noteFound = (roomId: string, found: readonly ScheduledMessage[]): Promise<void> =>
  scheduledTexts.noteSeen(
    found.map(({ id }) => id),
    (formId) => formId === roomId,
  );

/** Each room has one form: the next text may be a correction of the one without an answer. */
const scheduledTexts = createMaker({
  kind: 'scheduled-text',
  makeId: newClientId,
  list: ({ roomId }: Scheduled) => fetchPending(roomId),
  create: ({ roomId, content, sendAt }, clientId) =>
    scheduledApi.create(roomId, {
      content,
      mediaType: 'Text',
      mentionIds: mentionIdsOf(content),
      clientId,
      sendAt,
    }),
  async edit(made: ScheduledMessage, { roomId, content, sendAt }): Promise<ScheduledMessage> {
    // The service moves a message, but it takes no other text for it.
    if (made.payload.content !== content) {
      await noteFound(roomId, [made]);
      throw new AlreadyMadeError();
    }
    await scheduledApi.update(roomId, made.id, { sendAt });
    return { ...made, sendAt };
  },
  traceOf: ({ content, sendAt }) => ({ text: textHash(content), sendAt }),
  // Another phone may have scheduled the same text for another time.
  isIt: ({ payload, sendAt }, _, trace) =>
    textHash(payload.content) === trace.text &&
    Math.abs(Date.parse(sendAt) - Date.parse(String(trace.sendAt))) < MINUTE_MS,
});

/** For the list that the member sees. */
export async function fetchListed(roomId: string): Promise<ScheduledMessage[]> {
  const pending = await fetchPending(roomId);
  await noteFound(roomId, pending);
  return pending;
}

/** Asks for a time, and tells whether the text is now waiting for it. */
export async function scheduleText(roomId: string, content: string): Promise<boolean> {
  try {
    const sendAt = await pickSendTime();
    if (!sendAt) return false;
    const made = await scheduledTexts.begin(roomId)({ roomId, content, sendAt });
    if (made) awaitSending(roomId, made);
    toast.show(getPack(roomStrings).scheduledDone);
    return true;
  } catch (error) {
    if (error instanceof AlreadyMadeError) toast.show(error.message, toast.LONG);
    else toast.show(chatFeatureError(error, getStrings()));
    return false;
  }
}
