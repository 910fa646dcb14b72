import { createQueue } from '@/lib/createQueue';
import { parseJson } from '@/lib/read';
import { storage } from '@/platform/storage';

export type StoredRead<Value> =
  | { state: 'found'; value: Value }
  | { state: 'missing' }
  /** There is a text, but not one that the reader accepts. */
  | { state: 'corrupt' }
  /** The storage failed. The record may well be there. */
  | { state: 'unreadable'; error: unknown };

export interface StoredRecord<Value> {
  read: () => Promise<StoredRead<Value>>;
  /** For showing only: what is saved back must go through `update`. */
  readOr: <Fallback>(fallback: Fallback) => Promise<Value | Fallback>;
  write: (value: Value) => Promise<void>;
  /** Reads, changes and writes in one turn. An unreadable record rejects and stays; a corrupt one starts anew. */
  update: (change: (current: Value | undefined) => Value | Promise<Value>) => Promise<Value>;
  remove: () => Promise<void>;
}

// By key, so that two handles on one record still take turns.
const queues = new Map<string, ReturnType<typeof createQueue>>();

/** A JSON record in device storage. `readValue` answers `undefined` for what is not such a record. */
export function storedRecord<Value>(
  key: string,
  readValue: (json: unknown) => Value | undefined,
): StoredRecord<Value> {
  const inTurn = queues.get(key) ?? createQueue();
  queues.set(key, inTurn);

  async function read(): Promise<StoredRead<Value>> {
    try {
      const text = await storage.getItem(key);
      if (text === null) return { state: 'missing' };
      const json = parseJson(text);
      const value = json === undefined ? undefined : readValue(json);
      return value === undefined ? { state: 'corrupt' } : { state: 'found', value };
    } catch (error) {
      return { state: 'unreadable', error };
    }
  }

  const write = (value: Value) => storage.setItem(key, JSON.stringify(value));

  return {
    read: () => inTurn(read),
    async readOr(fallback) {
      const stored = await inTurn(read);
      return stored.state === 'found' ? stored.value : fallback;
    },
    write: (value) => inTurn(() => write(value)),
    update: (change) =>
      inTurn(async () => {
        const stored = await read();
        if (stored.state === 'unreadable') throw stored.error;
        const next = await change(stored.state === 'found' ? stored.value : undefined);
        await write(next);
        return next;
      }),
    remove: () => inTurn(() => storage.removeItem(key)),
  };
}
