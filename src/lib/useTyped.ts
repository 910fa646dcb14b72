import { useEffect, useState, type SetStateAction } from 'react';

import { leaveTyped, setTyped, typedTexts } from './typedTexts';
import { keyOfWhat, type What } from './underWay';
import { useStore } from './useStore';

/** How many components show a text, by what is sent. */
const holders = new Map<string, number>();

function hold(what: What) {
  const key = keyOfWhat(what);
  holders.set(key, (holders.get(key) ?? 0) + 1);
  return () => {
    const left = (holders.get(key) ?? 1) - 1;
    holders.set(key, left);
    if (left === 0) leaveTyped(what);
  };
}

const isMaker = <Value>(initial: Value | (() => Value)): initial is () => Value =>
  typeof initial === 'function';

/**
 * `useState` for what a member puts into a form. Should sending it fail after they have left, it is there when they
 * come back. `what` is that of the form's `useSubmit` or `usePayment`; a form with several values names each `field`.
 *
 *     const [note, setNote] = useTyped(['transfer', userId], '', 'note');
 */
export function useTyped<Value>(what: What, initial: Value | (() => Value), field = '') {
  const key = keyOfWhat(what);
  const begin = () => ({ key, value: isMaker(initial) ? initial() : initial });
  const [first, setFirst] = useState(begin);
  if (first.key !== key) setFirst(begin());

  const read = () => {
    const fields = typedTexts.get()[key]?.fields;
    return fields && field in fields ? (fields[field] as Value) : first.value;
  };
  const value = useStore(typedTexts, read);

  // The key stands for the array, which is a new one at each drawing.
  useEffect(() => hold(JSON.parse(key) as What), [key]);

  const set = (next: SetStateAction<Value>) =>
    setTyped(what, field, typeof next === 'function' ? (next as (now: Value) => Value)(read()) : next);

  return [value, set] as const;
}
