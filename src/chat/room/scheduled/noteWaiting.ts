import { throttle } from 'es-toolkit';

import { lockedRooms } from '@/chat/core/lock/lockedRooms';
import { scheduledApi, type ScheduledMessage } from '@/chat/core/scheduledApi';
import { putBackIntoDraft } from '@/chat/room/composer/createDraft';
import { roomStrings } from '@/chat/room/roomStrings';
import { createKeptEntries } from '@/core/store/createKeptEntries';
import { getPack } from '@/i18n/usePack';
import { readText } from '@/lib/read';
import { toast } from '@/ui/toast';

import { preview } from './preview';

/** When each message goes out that was seen waiting, by room and id. The phone may be off when the service refuses it. */
const awaited = createKeptEntries('chatScheduled', readText);

export const isWaiting = ({ status }: ScheduledMessage) => status === 'pending';

/** An event, an open chat and the next start may all come upon the same message. */
export const tellUnsent = throttle(
  (text = '') => {
    const { scheduledTitle, scheduleSendFailed } = getPack(roomStrings);
    toast.show(`${scheduledTitle}: ${scheduleSendFailed}\n${text}`.trim(), toast.LONG);
  },
  5000,
  { edges: ['leading'] },
);

export function awaitSending(roomId: string, { id, sendAt }: Pick<ScheduledMessage, 'id' | 'sendAt'>): void {
  const key = `${roomId}/${id}`;
  if (awaited.get()[key] !== sendAt) awaited.set(key, sendAt);
}

/** Those that this phone has seen waiting, for where the service cannot tell. */
export async function awaitedIn(roomId: string): Promise<string[]> {
  await awaited.load();
  const prefix = `${roomId}/`;
  const keys = Object.keys(awaited.get()).filter((key) => key.startsWith(prefix) && awaited.get()[key]);
  return keys.map((key) => key.slice(prefix.length));
}

/** Follows a room's messages from list to list. The text of one that was refused is back in the room's composer. */
export async function noteWaiting(roomId: string, all: readonly ScheduledMessage[]): Promise<void> {
  const [locked] = await Promise.all([lockedRooms(), awaited.load()]);
  const prefix = `${roomId}/`;
  for (const key of Object.keys(awaited.get())) {
    const entry = all.find(({ id }) => prefix + id === key);
    if (!key.startsWith(prefix) || !awaited.get()[key] || (entry && isWaiting(entry))) continue;
    awaited.set(key, undefined);
    if (entry?.status !== 'failed') continue;
    void putBackIntoDraft(roomId, entry.payload.content);
    tellUnsent(locked.has(roomId) ? '' : preview(entry));
  }
  for (const entry of all.filter(isWaiting)) awaitSending(roomId, entry);
}

/** For what was refused while nobody could hear of it. */
export async function findUnsent(): Promise<void> {
  await awaited.load();
  const keys = Object.entries(awaited.get()).flatMap(([key, sendAt]) => (sendAt ? key : []));
  const roomIds = new Set(keys.map((key) => key.slice(0, key.lastIndexOf('/'))));
  await Promise.allSettled(
    [...roomIds].map(async (roomId) => noteWaiting(roomId, await scheduledApi.list(roomId))),
  );
}
