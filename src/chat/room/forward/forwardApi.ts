/*
 * Turns rooms and found people into forward targets, and sends a message to the chosen ones.
 * Sending goes target by target: the room is settled first, then the message is delivered under a
 * key of its own. A failure becomes a line of text and does not stop the targets after it. Toasts
 * tell the outcome at the end.
 */
import { chatPermError, errCode } from '@/chat/core/chatErrors';
import { type ChatMessage, readMessageSender } from '@/chat/core/ChatMessage';
import type { ChatRoomSummary } from '@/chat/core/ChatRoomSummary';
import { blockErrorText } from '@/chat/embed/blockErrorText';
import { deliverOnce } from '@/chat/embed/deliverOnce';
import { fetchPrivateRoom, fetchRooms, requireRooms } from '@/chat/embed/roomsApi';
import { roomStrings } from '@/chat/room/roomStrings';
import { Fennik } from '@/core/api/Fennik';
import { answerOrRepeat } from '@/core/sending/answerOrRepeat';
import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { readList, readRecord, unwrapData } from '@/lib/read';
import { toast } from '@/ui/toast';

import { type ForwardTarget, personToTarget, roomToTarget } from './ForwardTarget';

const RECENT_ROOMS = 60;
/** Lets "Forwarded" be read first. */
const FAILURES_DELAY_MS = 1800;

/**
 * A room that gives no target adds an empty list here, so flatMap drops it.
 */
const targetsOf = (rooms: ChatRoomSummary[], meId: string) =>
  rooms.flatMap((room) => roomToTarget(room, meId) ?? []);

export const fetchRecentTargets = async (meId: string): Promise<ForwardTarget[]> =>
  targetsOf((await fetchRooms({ isArchived: false }, RECENT_ROOMS)).list, meId);

/** For a search, which also finds a group where nobody has written lately. */
export const fetchAllTargets = async (meId: string): Promise<ForwardTarget[]> =>
  targetsOf(await requireRooms(false), meId);

export async function searchPeopleTargets(query: string, meId: string): Promise<ForwardTarget[]> {
  const data = unwrapData(await Fennik.searchUser(query));
  const { users, list } = readRecord(data);
  // The people may come under `users`, under `list`, or as the data itself, and are looked for in
  // that order. The member's own entry is then left out.
  return readList(users ?? list ?? data, readMessageSender)
    .filter(({ id }) => id !== meId)
    .map(personToTarget);
}

/** The server copies the file and the rest from the original. */
async function forwardTo({ id, content, mediaType = 'TEXT' }: ChatMessage, target: ForwardTarget) {
  const roomId = target.roomId ?? (await fetchPrivateRoom(target.userId ?? ''))?.id;
  if (!roomId) throw new Error('The chat could not be opened');
  // The key holds both ids, so message 9024 sent to rooms 502 and 503 has two different keys,
  // while a repeat for the same room has the same one.
  await answerOrRepeat(['forward', id, roomId], () =>
    deliverOnce(roomId, { content, mediaType, meta: { forwardedFromId: id } }),
  );
}

/** Sends to each target in turn and reports the outcome. Tells whether any got it. */
export async function forwardMessage(
  message: ChatMessage,
  targets: readonly ForwardTarget[],
): Promise<boolean> {
  const strings = getPack(roomStrings);
  const failures: string[] = [];
  for (const target of targets) {
    await forwardTo(message, target).catch((error: unknown) => {
      const reason = blockErrorText(error, getStrings()) ?? chatPermError(errCode(error), getStrings());
      failures.push(`${target.name}: ${reason ?? strings.fwFailedGeneric}`);
    });
  }

  // With three targets and one failure, 1 < 3 holds: "Forwarded" shows at once and the failure 1.8
  // seconds later. If all three fail, only the failures show, without the wait. With no targets, 0
  // < 0 is false, so nothing shows and the answer is false.
  const isForwarded = failures.length < targets.length;
  if (isForwarded) toast.show(strings.fwDone);
  if (failures.length > 0)
    setTimeout(() => toast.show(failures.join('\n'), toast.LONG), isForwarded ? FAILURES_DELAY_MS : 0);
  return isForwarded;
}
