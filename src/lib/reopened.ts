import { useEffect, useEffectEvent } from 'react';

import type { FormLink } from './createFormLink';
import { keyOfWhat, type What } from './underWay';

interface Sender {
  form: FormLink;
  /** What it does once it has sent. */
  onDone: (result: unknown) => unknown;
}

const senders = new Map<string, readonly Sender[]>();

/** Lets a form that is opened again, while the same is on its way from the one that was left, go on in its place. */
export function useReopened<Result>(
  what: What | undefined,
  form: FormLink,
  onDone?: (result: Result) => unknown,
) {
  const key = what && keyOfWhat(what);
  const follow = useEffectEvent((result: unknown) => onDone?.(result as Result));
  useEffect(() => {
    if (key === undefined) return undefined;
    const own: Sender = { form, onDone: (result) => follow(result) };
    senders.set(key, [...(senders.get(key) ?? []), own]);
    return () =>
      void senders.set(
        key,
        (senders.get(key) ?? []).filter((other) => other !== own),
      );
  }, [form, key]);
}

/** What follows in the form that the member has opened since. Of two that send the same, nobody knows which was meant. */
export function findReopened(what: What | undefined, sentFrom: FormLink) {
  if (!what || sentFrom.isInView()) return undefined;
  const others = (senders.get(keyOfWhat(what)) ?? []).filter(
    ({ form }) => form !== sentFrom && form.isShown(),
  );
  return others.length === 1 ? others[0]?.onDone : undefined;
}
