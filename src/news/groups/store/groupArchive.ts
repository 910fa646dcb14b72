import { CodedError } from '@/core/http/CodedError';
import { createQueue } from '@/lib/createQueue';
import { parseJson, readList, readRecord, readText } from '@/lib/read';
import { secureStore } from '@/platform/secureStore';

import type { HiddenGroup } from './HiddenGroup';

// The archive belongs to the phone: its keys exist nowhere else, so no sign-out takes them away.
const ENTRY = { service: 'com.corvanta.app.corvnews.groups.v1', account: 'corvnews-groups' };

const inTurn = createQueue();
let archive: HiddenGroup[] | undefined;

const readGroup = (value: unknown) =>
  readText(readRecord(value).groupPublicId) ? (value as HiddenGroup) : undefined;

/** Rejects when the store does not answer, so that nothing is written over what it holds. */
export async function readArchive(): Promise<readonly HiddenGroup[]> {
  if (archive) return archive;
  const entry = await secureStore.read(ENTRY);
  if (entry.status === 'failed' || entry.status === 'cancelled')
    throw new CodedError('The secure store did not release the hidden groups');
  const stored = entry.status === 'found' ? readRecord(parseJson(entry.secret)).groups : [];
  return (archive ??= readList(stored, readGroup));
}

/**
 * Changes one group's record, or takes it away when `change` gives none. Changes run one at a time, each on the
 * result of the one before.
 */
export function changeGroup<Result extends HiddenGroup | undefined>(
  groupPublicId: string,
  change: (held: HiddenGroup | undefined) => Result,
): Promise<Result> {
  return inTurn(async () => {
    const groups = await readArchive();
    const held = groups.find((group) => group.groupPublicId === groupPublicId);
    const next = change(held);
    if (next === held) return next;
    const others = groups.filter((group) => group !== held);
    archive = next ? [...others, next] : others;
    await secureStore.write(ENTRY, JSON.stringify({ v: 1, groups: archive }));
    return next;
  });
}
