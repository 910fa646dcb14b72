import { mapValues, omit } from 'es-toolkit';

import { CodedError } from '@/core/http/CodedError';
import { codeOf, isRefusal } from '@/core/http/readFailure';
import { storedRecord } from '@/core/storage/storedRecord';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { isRecord, readId, readList } from '@/lib/read';

/** By member and kind: the ids there were before an order whose answer never came. */
const unanswered = storedRecord('cq_unanswered_v1', (json) =>
  isRecord(json) ? mapValues(json, (ids) => readList(ids, readId)) : undefined,
);

const keyOf = (kind: string) => `${getCurrentUser()?.id}/${kind}`;

const readBefore = async (key: string) => (await unanswered.readOr<Record<string, string[]>>({}))[key];

/** Where the storage fails, only the look-up right after the order can find it. */
const keep = (key: string, ids?: string[]) =>
  unanswered.update((all = {}) => (ids ? { ...all, [key]: ids } : omit(all, [key]))).catch(() => undefined);

interface Order<Item, Made> {
  /** What is ordered, such as "ai-store". */
  kind: string;
  /** What there is of it. */
  fetchAll: () => Promise<Item[]>;
  create: () => Promise<Made>;
  /** Whether a new one came of this very order. Unset, any does. */
  isIt?: (item: Item) => boolean;
  /** Orders nothing while it cannot be read what there is, since a lost answer would then go unnoticed. */
  isCautious?: boolean;
}

/**
 * Orders something once from a service that knows no request ids. After a lost answer it is looked for among what there
 * is: at once, and before the next order, also after a restart.
 */
export async function createOnce<Item extends { id: string }, Made>({
  kind,
  fetchAll,
  create,
  isIt = () => true,
  isCautious,
}: Order<Item, Made>): Promise<Item | Made> {
  const key = keyOf(kind);
  const findNew = (items: Item[], before: string[]) =>
    items.find((item) => !before.includes(item.id) && isIt(item));

  const before = await readBefore(key);
  const items = await fetchAll().catch((cause: unknown) => {
    // Nothing was ordered yet, so this is a plain refusal.
    if (isCautious || before) throw new CodedError(codeOf(cause));
    return undefined;
  });
  if (!items) return create();
  const earlier = before && findNew(items, before);
  if (earlier) {
    await keep(key);
    return earlier;
  }
  const ids = items.map(({ id }) => id);
  await keep(key, ids);
  try {
    const item = await create();
    await keep(key);
    return item;
  } catch (error) {
    const isRefused = isRefusal(error);
    const late = isRefused ? undefined : findNew(await fetchAll().catch(() => []), ids);
    // Otherwise it may still be on its way.
    if (isRefused || late) await keep(key);
    if (!late) throw error;
    return late;
  }
}

/** The member has come across these. If the one that got no answer is among them, the next order is a new one. */
export async function noteSeen(kind: string, ids: string[]) {
  const key = keyOf(kind);
  const before = await readBefore(key);
  if (before && ids.some((id) => !before.includes(id))) await keep(key);
}
