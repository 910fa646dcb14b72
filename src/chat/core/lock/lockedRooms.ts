import { useEffect } from 'react';

import { storedRecord } from '@/core/storage/storedRecord';
import { createQueue } from '@/lib/createQueue';
import { createStore } from '@/lib/createStore';
import { readId, readList } from '@/lib/read';
import { useStore } from '@/lib/useStore';

const NONE: ReadonlySet<string> = new Set();

const stored = storedRecord('chat:v2:locked', (json) => readList(json, readId));
// It belongs to the phone: were it emptied with the account, signing out would unlock every chat.
const locked = createStore<ReadonlySet<string> | undefined>(undefined);
const inTurn = createQueue();

/** Rejects when the storage fails, and remembers nothing then. */
async function load(): Promise<ReadonlySet<string>> {
  const known = locked.get();
  if (known) return known;
  const read = await stored.read();
  if (read.state === 'unreadable') throw read.error;
  const ids = new Set(read.state === 'found' ? read.value : []);
  locked.set(ids);
  return ids;
}

/** Empty while the storage cannot be read; the next call tries again. */
export const lockedRooms = () => inTurn(load).catch(() => NONE);

/** Rejects when the stored locks cannot be read, because writing would erase them. */
export function setRoomLocked(roomId: string, isLocked: boolean): Promise<void> {
  return inTurn(async () => {
    const ids = new Set(await load());
    if (isLocked) ids.add(roomId);
    else ids.delete(roomId);
    // Unsaved, the change still holds for this run and goes out with the next write.
    await stored.write([...ids]).catch(() => undefined);
    locked.set(ids);
  });
}

export function useLockedRooms(): ReadonlySet<string> {
  useEffect(() => void lockedRooms(), []);
  return useStore(locked) ?? NONE;
}
