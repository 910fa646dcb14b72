import { mapValues, omit } from 'es-toolkit';

import { storedRecord } from '@/core/storage/storedRecord';
import { DAY_MS } from '@/lib/durations';
import {
  isRecord,
  readBoolean,
  readId,
  readList,
  readNumber,
  readRecord,
  readText,
  type UnknownRecord,
} from '@/lib/read';

/** What one form sent without learning whether it arrived. */
export interface Unanswered {
  /** Of the form. */
  formId: string;
  /** The ids that there were before its first try. */
  before: readonly string[];
  /** The ids of what other forms have made since. */
  ofOthers: readonly string[];
  /** The service answered without a list before the first try. */
  hadNoList?: boolean;
  /** The request id of each text that was sent, by the text's hash. Nothing that the member wrote is kept. */
  sent: Readonly<Partial<Record<string, string>>>;
  /** The hash of the last try. What was not there before it came of it, unless an earlier one was slow. */
  last?: string;
  /** What each try is known by, where the form outlives the app. */
  traces: readonly UnknownRecord[];
  /** What came of it, once that is known. */
  madeId?: string;
  /** Nobody wants what still comes of it, unless the form is sent again. */
  isCancelled?: boolean;
  /**
   * One try got through, and a slow server may still do the others. What comes of them is a second copy. Leave it to the
   * member: they may have deleted the first one.
   */
  isOutdone?: boolean;
  /** By the server's clock. What is made later did not come of it. */
  until?: number;
  /** By the phone's clock. The server may only have been slow with the last try. */
  timedOutAt?: number;
  at: number;
}

const KEPT_MS = 7 * DAY_MS;
/** Of a form that outlives the app, which can be opened again after weeks. */
const KEPT_WITH_FORM_MS = 90 * DAY_MS;

const isKept = ({ at, traces, madeId, isOutdone }: Unanswered) =>
  Date.now() - at < ((traces.length > 0 && !isOutdone) || madeId ? KEPT_WITH_FORM_MS : KEPT_MS);

function readUnanswered(value: unknown): Unanswered | undefined {
  const raw = readRecord(value);
  const formId = readText(raw.formId);
  if (!formId) return undefined;
  return {
    formId,
    before: readList(raw.before, readId),
    ofOthers: readList(raw.ofOthers, readId),
    hadNoList: readBoolean(raw.hadNoList),
    sent: mapValues(readRecord(raw.sent), (id) => readText(id)),
    last: readText(raw.last),
    traces: readList(raw.traces, (trace) => (isRecord(trace) ? trace : undefined)),
    madeId: readId(raw.madeId),
    isCancelled: readBoolean(raw.isCancelled),
    isOutdone: readBoolean(raw.isOutdone),
    until: readNumber(raw.until),
    timedOutAt: readNumber(raw.timedOutAt),
    at: readNumber(raw.at) ?? 0,
  };
}

/** By member and kind. Earlier versions kept ids alone, which say nothing without what was sent. */
const stored = storedRecord('cq_unanswered_v1', (json) =>
  isRecord(json) ? mapValues(json, (all) => readList(all, readUnanswered)) : undefined,
);

/** What has no answer yet, as this run of the app knows it. It is kept over a restart where the storage works. */
export function createUnanswered() {
  const known = new Map<string, Promise<readonly Unanswered[]>>();

  function read(key: string) {
    const all =
      known.get(key) ??
      stored.readOr<Record<string, Unanswered[]>>({}).then(({ [key]: kept = [] }) => kept.filter(isKept));
    known.set(key, all);
    return all;
  }

  return {
    read,
    async update(key: string, change: (all: readonly Unanswered[]) => readonly Unanswered[]) {
      const next = read(key).then(change);
      known.set(key, next);
      const all = await next;
      await stored
        .update((kept = {}) => (all.length > 0 ? { ...kept, [key]: [...all] } : omit(kept, [key])))
        .catch(() => undefined);
    },
  };
}
