/*
 * Reads the ledger one page at a time and turns each entry into plain texts with defaults. To go
 * on, pass the `nextCursor` of one page as the `cursor` of the next call; it is null when the
 * answer carries none.
 */
import { readId, readList, readRecord, readText } from '@/lib/read';

import { v3Request } from './v3Request';

const TIMEOUT_MS = 8000;

export interface V3LedgerEntry {
  id: string;
  /** Such as "onboarding:signup" or "internal:transfer_out". */
  eventType: string;
  /** Signed decimal text. */
  amount: string;
  sourceRef: string;
  balanceAfter: string;
  createdAt: string;
}

export interface V3LedgerPage {
  entries: V3LedgerEntry[];
  nextCursor: string | null;
}

/**
 * The id is the one field an entry must have; the others fall back to "0" or an empty text.
 */
function readEntry(value: unknown): V3LedgerEntry | undefined {
  const entry = readRecord(value);
  const id = readId(entry.id);
  if (!id) return undefined;
  return {
    id,
    eventType: readText(entry.eventType) ?? '',
    amount: readId(entry.amount) ?? '0',
    sourceRef: readText(entry.sourceRef) ?? '',
    balanceAfter: readId(entry.balanceAfter) ?? '0',
    createdAt: readText(entry.createdAt) ?? '',
  };
}

/**
 * A null or empty cursor becomes undefined, the same as asking without one.
 */
export async function getV3VcvqLedger(cursor?: string | null, limit = 20): Promise<V3LedgerPage> {
  const params = { limit, cursor: cursor || undefined };
  const page = readRecord(await v3Request('me/vcvq/ledger', { params, timeoutMs: TIMEOUT_MS }));
  return { entries: readList(page.entries, readEntry), nextCursor: readId(page.nextCursor) ?? null };
}
