import { createStore, type ReadableStore } from '@/lib/createStore';

import { quietStorage } from './quietStorage';

export interface StoredFlag extends ReadableStore<boolean> {
  /** Reads the stored value, once. The first subscriber does so too. Never rejects. */
  load: () => Promise<boolean>;
  set: (on: boolean) => void;
}

/** An on/off preference of this phone, stored as "1" or "0". A choice made during the read wins over it. */
export function createStoredFlag(key: string, initial: boolean): StoredFlag {
  const value = createStore(initial);
  let isChosen = false;
  let reading: Promise<void> | undefined;

  async function read() {
    const stored = await quietStorage.getText(key);
    if (!isChosen && (stored === '1' || stored === '0')) value.set(stored === '1');
  }

  async function load() {
    if (!isChosen) await (reading ??= read());
    return value.get();
  }

  return {
    load,
    get: value.get,
    subscribe(listener) {
      void load();
      return value.subscribe(listener);
    },
    set(on) {
      isChosen = true;
      if (on === value.get()) return;
      value.set(on);
      void quietStorage.setText(key, on ? '1' : '0');
    },
  };
}
