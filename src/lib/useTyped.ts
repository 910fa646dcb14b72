import { useEffect, useRef, useState, type SetStateAction } from 'react';

import { onAccountChange } from './accountChange';
import { minuteClock } from './minuteClock';
import { hasWorkToLose, leaveTyped, setTyped, typedTexts } from './typedTexts';
import { keyOfWhat, type What } from './underWay';
import { useStore } from './useStore';

interface Visit {
  /** How many of its components are there. */
  count: number;
  /** Its text stays when the form goes. */
  isKept: boolean;
  /** When the last of its components went. */
  leftAt: number;
}

/** The visit to each form, by what is sent. */
const visits = new Map<string, Visit>();

/** What ends the time for which a form that was left keeps its text. A new visit takes its place. */
const lingering = new Map<string, () => void>();

// What comes late for a form that was left is nothing for the next member.
onAccountChange(() => {
  for (const [key, { count }] of visits) if (count === 0) visits.delete(key);
});

function begin(what: What, isKept = false) {
  const key = keyOfWhat(what);
  const visit = visits.get(key) ?? { count: 0, isKept, leftAt: 0 };
  visits.set(key, visit);
  visit.count += 1;
  visit.isKept ||= isKept;
  return {
    key,
    visit,
    /** The form was left for good, with its text. */
    isOver: () => visits.get(key) !== visit,
    end() {
      visit.count -= 1;
      visit.leftAt = Date.now();
      if (visit.count === 0 && !leaveTyped(what)) visits.delete(key);
    },
  };
}

/**
 * Keeps what stands in a form that comes and goes, for as long as its tabs or the step before it are there, and for
 * `longerMs` after these: a glance at another tab of the app takes them away, too.
 */
export function useKeepTyped(what: What, longerMs = 0) {
  const key = keyOfWhat(what);
  useEffect(() => {
    const { visit, end } = begin(JSON.parse(key) as What, true);
    if (longerMs === 0) return end;
    lingering.get(key)?.();
    return () => {
      lingering.get(key)?.();
      visit.leftAt = Date.now();
      // Another form of the same may have been opened since, and it may not keep its text itself.
      const stop = minuteClock.subscribe(
        (now) => visit.count === 1 && now - visit.leftAt >= longerMs && stopLingering(),
      );
      function stopLingering() {
        stop();
        lingering.delete(key);
        end();
      }
      lingering.set(key, stopLingering);
    };
  }, [key, longerMs]);
}

/** Whether more than a word or two goes with the form of this. */
export const losesWork = (what: What) => !visits.get(keyOfWhat(what))?.isKept && hasWorkToLose(what);

const isMaker = <Value>(initial: Value | (() => Value)): initial is () => Value =>
  typeof initial === 'function';

/**
 * `useState` for what a member puts into a form. Should sending it fail after they have left, it is there when they
 * come back. `what` is that of the form's `useSubmit` or `usePayment`; a form with several values names each `field`.
 *
 *     const [note, setNote] = useTyped(['transfer', userId], '', 'note');
 *
 * Back asks before it throws away what differs from `initial`, or from `untouched` where the value lies over a record.
 */
export function useTyped<Value>(what: What, initial: Value | (() => Value), field = '', untouched?: object) {
  const key = keyOfWhat(what);
  const start = () => ({ key, value: isMaker(initial) ? initial() : initial });
  const [first, setFirst] = useState(start);
  if (first.key !== key) setFirst(start());

  const read = () => {
    const fields = typedTexts.get()[key]?.fields;
    return fields && field in fields ? (fields[field] as Value) : first.value;
  };
  const value = useStore(typedTexts, read);

  const visit = useRef<ReturnType<typeof begin>>(undefined);

  // The key stands for the array, which is a new one at each drawing.
  useEffect(() => {
    const begun = begin(JSON.parse(key) as What);
    visit.current = begun;
    return begun.end;
  }, [key]);

  function set(next: SetStateAction<Value>) {
    // A photo that comes late must not turn up in the next form.
    if (visit.current?.key === key && visit.current.isOver()) return;
    const value = typeof next === 'function' ? (next as (now: Value) => Value)(read()) : next;
    const { before: known = {} } = typedTexts.get()[key] ?? {};
    const before = untouched ?? (field in known ? known[field] : first.value);
    setTyped(what, field, value, { before });
  }

  return [value, set] as const;
}
