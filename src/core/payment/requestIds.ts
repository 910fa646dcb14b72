import { mapValues, omit, pickBy } from 'es-toolkit';

import { storedRecord } from '@/core/storage/storedRecord';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { HOUR_MS } from '@/lib/durations';
import { isRecord, readNumber, readRecord, readText } from '@/lib/read';
import { textHash } from '@/lib/textHash';
import { whenActive } from '@/platform/appState';
import { randomUuid } from '@/platform/random';

/**
 * The request ids of payments that are not settled, and `undefined` for what this run of the app has settled. They
 * outlive the screen, and a member who switches to another account finds them again on coming back.
 */
const ids = new Map<string, Kept | undefined>();

interface Kept {
  id: string;
  at: number;
  /** The form that it was last sent from. */
  visit?: string;
}

function readKept(value: unknown): Kept | undefined {
  const { id, at } = readRecord(value);
  const text = readText(id);
  return text === undefined ? undefined : { id: text, at: readNumber(at) ?? 0 };
}

type All = Partial<Record<string, Kept>>;

/** For the next run of the app, by the payment's hash: how much went to whom is nobody's business. */
const stored = storedRecord<All>('cq_unsettled_payments_v1', (json) =>
  isRecord(json) ? mapValues(json, readKept) : undefined,
);

/** After that, a member who pays the same again means another one: the same meal for dinner, say. */
export const REPEAT_MS = HOUR_MS;

const isYoung = (kept?: Kept) => kept !== undefined && Date.now() - kept.at < REPEAT_MS;

const note = (change: (all: All) => All) =>
  stored.update((all = {}) => change(pickBy(all, isYoung))).catch(() => undefined);

/** What a payment goes by, for one form or for all. */
const keyOf = (payment: readonly unknown[], form: string | boolean = false) =>
  JSON.stringify([getCurrentUser()?.id, ...payment, form]);

const findKept = async (hash: string) => (await stored.readOr<All>({}))[hash];

/** Whether a payment of the last hour was sent, and never answered with a success as far as this phone knows. */
export const isUnsettled = async (payment: readonly unknown[]) =>
  isYoung(await findKept(textHash(keyOf(payment))));

interface Sender {
  /** Names the form. */
  visit: string;
  /** The same payment can come again from another form, also after a restart. */
  isKept: boolean;
  /** But only where the member has not heard how it ended: the app was closed meanwhile, or the account changed. */
  endsWithVisit?: boolean;
  makeId?: () => string;
}

export async function holdRequestId(
  payment: readonly unknown[],
  { visit, isKept, endsWithVisit = false, makeId = randomUuid }: Sender,
) {
  const key = keyOf(payment, endsWithVisit && visit);
  const hash = textHash(keyOf(payment, endsWithVisit));

  const known = isKept && !ids.has(key) ? await findKept(hash) : ids.get(key);
  const isRepeat = !isKept || known?.visit === visit || isYoung(known);
  const id = (isRepeat ? known?.id : undefined) ?? makeId();
  const kept = { id, at: Date.now() };
  ids.set(key, { ...kept, visit });
  // Before it goes out, because the app may end before the answer.
  if (isKept) await note((all) => ({ ...all, [hash]: kept }));

  async function forget() {
    if (isKept) await note((all) => omit(all, [hash]));
  }

  /** They hear how it ended once the app is in front. It may end before. */
  async function forgetOnceHeard() {
    await whenActive();
    await forget();
  }

  return {
    id,
    /** From now on the same is another payment. */
    async drop() {
      ids.set(key, undefined);
      await forget();
    },
    /** As `drop`, but the next run of the app repeats it, should they not have heard that it was paid. */
    async notePaid() {
      ids.set(key, undefined);
      await forgetOnceHeard();
    },
    async noteTold() {
      if (endsWithVisit) await forgetOnceHeard();
    },
  };
}

export type RequestId = Awaited<ReturnType<typeof holdRequestId>>;
