import { mapValues } from 'es-toolkit';

import { storedRecord } from '@/core/storage/storedRecord';
import { isRecord, readId, readRecord, readText } from '@/lib/read';

export interface WalletOwners {
  /** The member whose wallet has the plain names. Unset until it is certain. */
  owner?: string;
  /** The member whose migration has the plain names, where an earlier version has said so. */
  migrating?: string;
}

/** What the phone's wallets have in common. Everything else is read from where it has always stood. */
interface WalletRecord extends WalletOwners {
  /** By member: the address of a deleted wallet that the server may still hold for them. */
  toUnbind?: Record<string, string | undefined>;
}

const stored = storedRecord('corvanta.wallet.record.v1', (json): WalletRecord | undefined =>
  isRecord(json)
    ? {
        owner: readId(json.owner),
        migrating: readId(json.migrating),
        toUnbind: mapValues(readRecord(json.toUnbind), readText),
      }
    : undefined,
);

/** Rejects when the storage fails: a wallet whose owner cannot be read is nobody's to use. */
export async function readWalletRecord(): Promise<WalletRecord> {
  const record = await stored.read();
  if (record.state === 'unreadable') throw record.error;
  return record.state === 'found' ? record.value : {};
}

export const updateWalletRecord = (change: (record: WalletRecord) => WalletRecord) =>
  stored.update((record = {}) => change(record));
