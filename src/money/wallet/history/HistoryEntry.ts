/*
 * Turns untyped history records into typed entries, one reader for on-chain movements and one for
 * off-chain tokens. The on-chain reader picks the fields by `type`, which later tells the members
 * of the union apart. A field that cannot be read does not cost the whole entry: it becomes a
 * plain default or stays undefined, and only an unknown on-chain type gives no entry.
 */
import { readId, readList, readOneOf, readRecord, readText } from '@/lib/read';

/** Amounts are as the server writes them; those in wei are integer texts. */
export type OnchainHistoryEntry = { timestamp: string } & (
  | { type: 'POL_SWAP'; polTxHash?: string; amountPolWei: string; amountCvqWei: string }
  | {
      type: 'INTERNAL_TRANSFER_IN' | 'INTERNAL_TRANSFER_OUT';
      token: string;
      amount: string;
      counterpartyId: string;
      counterparty?: { username?: string; photoUrl?: string };
    }
  | {
      type: 'WALLET_ROTATION';
      oldAddress: string;
      newAddress: string;
      walletType: string;
      migrationTxHashes: string[];
    }
  | { type: 'AIRDROP_CLAIM'; token: string; amount: string }
);

/** One movement of an off-chain token. */
export interface VTokenHistoryEntry {
  type: 'received' | 'sent' | 'swap';
  amount: string;
  /** A username, or the target token of a swap. */
  counterparty?: string;
  sourceRef?: string;
  createdAt: string;
}

/** Undefined for a type that this version does not know. */
export function readOnchainEntry(value: unknown): OnchainHistoryEntry | undefined {
  const entry = readRecord(value);
  const { type } = entry;
  // For the fields that the types require: what cannot be read becomes an empty text. Numbers are
  // taken too, so an amount of 5 ends up as "5".
  const text = (name: string) => readId(entry[name]) ?? '';
  const timestamp = text('timestamp');

  switch (type) {
    case 'POL_SWAP':
      // The hash may stay undefined, unlike the amounts: a row without one is simply not a link.
      return {
        type,
        timestamp,
        polTxHash: readText(entry.polTxHash),
        amountPolWei: text('amountPolWei'),
        amountCvqWei: text('amountCvqWei'),
      };
    case 'INTERNAL_TRANSFER_IN':
    case 'INTERNAL_TRANSFER_OUT': {
      // The result has a `counterparty` object even when both of its fields are undefined, so test
      // `username` and not the object. `counterpartyId` still names the other side then.
      const { username, photoUrl } = readRecord(entry.counterparty);
      return {
        type,
        timestamp,
        token: text('token'),
        amount: text('amount'),
        counterpartyId: text('counterpartyId'),
        counterparty: { username: readText(username), photoUrl: readText(photoUrl) },
      };
    }
    case 'WALLET_ROTATION':
      return {
        type,
        timestamp,
        oldAddress: text('oldAddress'),
        newAddress: text('newAddress'),
        walletType: text('walletType'),
        migrationTxHashes: readList(entry.migrationTxHashes, readText),
      };
    case 'AIRDROP_CLAIM':
      return { type, timestamp, token: text('token'), amount: text('amount') };
    default:
      // Lets an older app leave out a movement it cannot describe and still show the others.
      return undefined;
  }
}

export function readVTokenEntry(value: unknown): VTokenHistoryEntry {
  const entry = readRecord(value);
  // Any type but "received" and "sent" counts as a swap. An unreadable amount becomes "0" and an
  // unreadable date an empty text.
  return {
    type: readOneOf(entry.type, ['received', 'sent']) ?? 'swap',
    amount: readId(entry.amount) ?? '0',
    counterparty: readText(entry.counterparty),
    sourceRef: readId(entry.sourceRef),
    createdAt: readText(entry.createdAt) ?? '',
  };
}
