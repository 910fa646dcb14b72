import type { CodedError } from '@/core/http/CodedError';
import { createCodedApi } from '@/core/http/createCodedApi';
import { MARKET_SERVICE } from '@/core/http/MARKET_SERVICE';
import { readList, readRecord } from '@/lib/read';

interface LocalService {
  /** What every path begins with. */
  root: string;
  /** The service's own error. */
  Failed: typeof CodedError;
  /** The code with which the server ends the service for a member. */
  disabledCode: string;
  switchOff: () => void;
}

/** The client of food, rides or stays. Its errors carry the server's code, "OFFLINE" or "NO_SESSION". */
export const createServiceApi = ({ root, Failed, disabledCode, switchOff }: LocalService) =>
  createCodedApi({
    ...MARKET_SERVICE,
    root,
    timeoutMs: 20_000,
    Failed,
    onFailure({ status, code }) {
      if (status === 403 && code === disabledCode) switchOff();
    },
  });

/** A list, or a record that carries it under one of the names. With `requireList`, an answer without it fails. */
export function readListed<Item>(
  value: unknown,
  readItem: (item: unknown) => Item | undefined,
  names: readonly string[] = ['items'],
  readAll = readList,
): Item[] {
  const record = readRecord(value);
  const listed = Array.isArray(value) ? value : names.map((name) => record[name]).find(Array.isArray);
  return readAll(listed, readItem);
}
