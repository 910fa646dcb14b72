import { isEqual } from 'es-toolkit';
import { useState } from 'react';

import { getCurrentUser } from '@/core/store/getCurrentUser';
import { createStore } from '@/lib/createStore';
import { useIsUnderWay } from '@/lib/underWay';
import { useStore } from '@/lib/useStore';

import { REPEAT_MS } from './requestIds';

interface Sent {
  terms: unknown;
  /** It ended without an answer. */
  isUnanswered: boolean;
  at: number;
}

/** Of each member, because one who switches to another account finds them again on coming back. */
const unsettled = createStore<ReadonlyMap<string, Sent>>(new Map());

const keyOf = (what: readonly unknown[]) => JSON.stringify([getCurrentUser()?.id, ...what]);

/** Keeps the terms of a payment that is being sent, until the function that it gives is told of an answer. */
export function holdTerms(what: readonly unknown[], terms: unknown) {
  const key = keyOf(what);
  const last = unsettled.get().get(key);
  const isUnanswered = last !== undefined && last.isUnanswered && isEqual(last.terms, terms);
  unsettled.update((all) => new Map(all).set(key, { terms, isUnanswered, at: Date.now() }));

  return ({ isSettled, isAnswered }: { isSettled: boolean; isAnswered: boolean }) =>
    unsettled.update((all) => {
      const next = new Map(all);
      if (isAnswered || (isSettled && !isUnanswered)) next.delete(key);
      else next.set(key, { terms, isUnanswered: true, at: Date.now() });
      return next;
    });
}

/** For one whose end was learnt in another way. */
export const settleTerms = (what: readonly unknown[]) =>
  unsettled.update((all) => {
    const next = new Map(all);
    next.delete(keyOf(what));
    return next;
  });

/**
 * The terms of a payment by quote (`newIdAfter: 'newTerms'`) that has got no answer. While there are some, offer
 * to pay these again, because a new quote would be a second payment. A form that opens hours later means another one.
 */
export function useUnsettledTerms<Terms>(what: readonly unknown[]): Terms | undefined {
  const [openedAt] = useState(Date.now);
  const sent = useStore(unsettled, (all) => all.get(keyOf(what)));
  const isRepeat = sent !== undefined && openedAt - sent.at < REPEAT_MS;
  // A change of account drops a payment under way, which then never ends.
  const isDropped = !useIsUnderWay(what);
  return isRepeat && (sent.isUnanswered || isDropped) ? (sent.terms as Terms) : undefined;
}
