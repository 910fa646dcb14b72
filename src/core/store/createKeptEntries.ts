import { mapValues } from 'es-toolkit';

import { memberRecord } from '@/core/storage/memberRecord';
import { quietly } from '@/core/storage/quietStorage';
import { createAccountStore } from '@/lib/createAccountStore';
import type { ReadableStore } from '@/lib/createStore';
import { isRecord } from '@/lib/read';

import { getCurrentUser } from './getCurrentUser';

type Entries<Entry> = Readonly<Record<string, Entry | undefined>>;

export interface KeptEntries<Entry> extends ReadableStore<Entries<Entry>> {
  /** Reads what was kept before, once. The first subscriber does so too. Never rejects. */
  load: () => Promise<void>;
  /** Without an entry, forgets it. */
  set: (id: string, entry: Entry | undefined) => void;
  /** Answers what forgets an entry of the present member, whoever is signed in by then. */
  forgetting: (id: string) => () => void;
}

interface Kept<Entry> {
  owner: string;
  entries: Entries<Entry>;
  reading?: Promise<void>;
}

const ownerNow = () => getCurrentUser()?.id ?? '';

/**
 * What a member would miss after a switch, a sign-out or the end of the app, by id: half-written messages, and those
 * that are not sent yet. Android ends an app without a word, so each change is stored at once.
 */
export function createKeptEntries<Entry>(
  key: string,
  readEntry: (json: unknown) => Entry | undefined,
): KeptEntries<Entry> {
  const none: Kept<Entry> = { owner: '', entries: {} };
  const record = memberRecord<Entries<Entry>>(key, (json) =>
    isRecord(json) ? mapValues(json, readEntry) : undefined,
  );
  const kept = createAccountStore(() => none);
  // While accounts change, the store may be emptied before the next member is known.
  const ofMember = () => (kept.get().owner === ownerNow() ? kept.get() : none);

  async function read(owner: string) {
    const stored = await record.readOr({});
    // What has been changed since is newer.
    if (ofMember().owner === owner)
      kept.update((now) => ({ ...now, entries: { ...stored, ...now.entries } }));
  }

  async function load() {
    const owner = ownerNow();
    if (!owner) return;
    const { entries, reading } = ofMember();
    if (!reading) kept.set({ owner, entries, reading: read(owner) });
    await ofMember().reading;
  }

  function set(id: string, entry: Entry | undefined) {
    void load();
    const { entries, reading } = ofMember();
    kept.set({ owner: ownerNow(), entries: { ...entries, [id]: entry }, reading });
    void quietly(`keeping ${key}`, () => record.update((stored) => ({ ...stored, [id]: entry })));
  }

  return {
    load,
    get: () => ofMember().entries,
    subscribe(listener) {
      void load();
      return kept.subscribe(() => listener(ofMember().entries));
    },
    set,
    forgetting(id) {
      const [owner, own] = [ownerNow(), record.ofPresentMember()];
      return () => {
        if (owner === ownerNow()) set(id, undefined);
        else void quietly(`keeping ${key}`, () => own.update((stored) => ({ ...stored, [id]: undefined })));
      };
    },
  };
}
