import { groupBy, isEqual, isPlainObject, sumBy } from 'es-toolkit';

/** A line or so. */
const LONG_TEXT = 40;

const MANY_ENTRIES = 3;

const MUCH = 2;

/** Everything that one tap or key has changed has the same number. */
let act = 0;
let isActing = false;

function currentAct() {
  if (!isActing) {
    act += 1;
    isActing = true;
    void Promise.resolve().then(() => (isActing = false));
  }
  return act;
}

/** The acts of the member that changed something first and last. */
interface Acts {
  first: number;
  last: number;
}

/** By the place in the form. */
export type ActsByPlace = Readonly<Partial<Record<string, Acts>>>;

interface Change {
  place: string;
  before: unknown;
  now: unknown;
}

/** Of an object that holds a part of the fields, only these count. */
function changesOf({ place, before, now }: Change): Change[] {
  if (isEqual(before, now)) return [];
  if (isPlainObject(before) && isPlainObject(now))
    return Object.keys(now).flatMap((name) =>
      changesOf({ place: `${place}/${name}`, before: before[name], now: now[name] }),
    );
  const isSameText =
    typeof now === 'string' && now.trim() === (typeof before === 'string' ? before.trim() : '');
  return isSameText ? [] : [{ place, before, now }];
}

/** What was written of a text, whatever still stands around it. */
function writtenIn(before: string, now: string) {
  const most = Math.min(before.length, now.length);
  let start = 0;
  while (start < most && before[start] === now[start]) start += 1;
  let end = 0;
  while (end < most - start && before.at(-1 - end) === now.at(-1 - end)) end += 1;
  return now.slice(start, now.length - end);
}

/** A code or a link was pasted, and can be again. */
const isCode = (text: string) => /^[!-~]+$/.test(text.trim());

function isLong({ before, now }: Change) {
  if (Array.isArray(now)) return now.length - (Array.isArray(before) ? before.length : 0) >= MANY_ENTRIES;
  if (typeof now !== 'string') return false;
  const written = writtenIn(typeof before === 'string' ? before : '', now);
  return written.length > LONG_TEXT && !isCode(written);
}

/** Notes that the member has just changed a field from `last` to `now`. */
export function noteAct(acts: ActsByPlace, { last, ...change }: Change & { last: unknown }): ActsByPlace {
  const earlier = new Map(changesOf({ ...change, now: last }).map(({ place, now }) => [place, now]));
  const changed = changesOf(change)
    .filter(({ place, now }) => !earlier.has(place) || !isEqual(earlier.get(place), now))
    .map(({ place }) => place);
  if (changed.length === 0) return acts;
  const number = currentAct();
  // What fills in several fields takes the place of what was done to each.
  const firstOf = (place: string) =>
    (changed.length === 1 && earlier.has(place) && acts[place]?.first) || number;
  return {
    ...acts,
    ...Object.fromEntries(changed.map((place) => [place, { first: firstOf(place), last: number }])),
  };
}

/**
 * Whether a form holds more than a word or two: a long text, many photos, or at least two changes. What the app fills in
 * along with a change is none of its own, until the member changes it, too.
 */
export function isMuchChanged(fields: readonly Change[], acts: ActsByPlace) {
  const changes = fields.flatMap(changesOf).map((change) => {
    const { first = 0, last = 0 } = acts[change.place] ?? {};
    return { ...change, first, last };
  });
  const count = sumBy(Object.values(groupBy(changes, ({ first }) => first)), (together) => {
    const own = together.filter(({ first, last }) => last !== first || together.length === 1);
    return own.some(isLong) ? MUCH : Math.max(1, new Set(own.map(({ last }) => last)).size);
  });
  return count >= MUCH;
}
