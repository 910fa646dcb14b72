import { getCurrentUser } from '@/core/store/getCurrentUser';

import { type StoredRecord, storedRecord } from './storedRecord';

interface MemberRecord<Value> extends StoredRecord<Value> {
  /** Stays the record of whoever is signed in now. */
  ofPresentMember: () => StoredRecord<Value>;
}

/**
 * A `storedRecord` of each member's own. It is there when they come back after a switch or a sign-in, and nobody else
 * gets it. What older versions kept under `key` for whoever was signed in goes to the first member who asks.
 */
export function memberRecord<Value>(
  key: string,
  readValue: (json: unknown) => Value | undefined,
): MemberRecord<Value> {
  const shared = storedRecord(key, readValue);
  const ownRecord = () => storedRecord(`${key}/${getCurrentUser()?.id ?? ''}`, readValue);

  async function adoptShared(own: StoredRecord<Value>) {
    const old = await shared.read();
    if (old.state !== 'found') return;
    if ((await own.read()).state === 'missing') await own.write(old.value);
    await shared.remove();
  }

  /** Chosen at once: the member may have changed by the time that the storage answers. */
  function ofMember<Result>(work: (own: StoredRecord<Value>) => Promise<Result>): Promise<Result> {
    const own = ownRecord();
    // An old record that cannot be moved now stays for the next time.
    return adoptShared(own)
      .catch(() => undefined)
      .then(() => work(own));
  }

  return {
    ofPresentMember: ownRecord,
    read: () => ofMember((own) => own.read()),
    readOr: (fallback) => ofMember((own) => own.readOr(fallback)),
    write: (value) => ofMember((own) => own.write(value)),
    update: (change) => ofMember((own) => own.update(change)),
    remove: () => ofMember((own) => own.remove()),
  };
}
