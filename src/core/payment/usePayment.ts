import { use, useEffect, useState } from 'react';

import { isRefusal, isVerdict } from '@/core/http/readFailure';
import { withRenewal } from '@/core/session/silentRefresh';
import { getPack } from '@/i18n/usePack';
import { watchAccount } from '@/lib/accountChange';
import { createAccountStore } from '@/lib/createAccountStore';
import type { FormLink } from '@/lib/createFormLink';
import { findReopened, useReopened } from '@/lib/reopened';
import { noteUnsent } from '@/lib/typedTexts';
import { beginSending, isUnderWay, keyOfWhat, type What } from '@/lib/underWay';
import { useSubmit } from '@/lib/useSubmit';
import { watchScreen } from '@/navigation/watchScreen';
import { showAlert } from '@/platform/alert';
import { randomUuid } from '@/platform/random';
import { toast } from '@/ui/toast';

import { paymentStrings } from './paymentStrings';
import { holdRequestId, type RequestId } from './requestIds';
import { holdTerms } from './unsettledTerms';
import { HoldNews, runOnPayment } from './useOnPayment';

export interface Payment<Receipt> {
  /**
   * What the money is for, such as `['tip', creatorId]`. One payment for it runs at a time, also after the
   * member left the screen and came back.
   */
  what: readonly unknown[];
  /** What else the member agreed to: amount, token, quote. Other terms make another payment. */
  terms?: unknown;
  /**
   * When the same payment gets a new request id: after a success, unless said otherwise. "leaving": also after the
   * screen or sheet has gone, because the member may mean to pay again. Unless they never heard how it ended: the app
   * was closed meanwhile, or the account changed. "answer": as "leaving", and also after a refusal.
   * "newTerms": only then, because the terms hold a quote that can be paid once; `useUnsettledTerms` keeps it.
   */
  newIdAfter?: 'success' | 'answer' | 'leaving' | 'newTerms';
  /** Makes a request id, where the service has a form of its own. */
  makeId?: () => string;
  /**
   * Checks, asks for the PIN, shows the price of this moment. Anything but true sends nothing. `isStillHere` tells whether
   * the member still looks at what they pressed.
   */
  confirm?: (isStillHere: () => boolean) => Promise<boolean>;
  /** Pays, and does whatever must follow even if the member has left. */
  send: (requestId: string) => Promise<Receipt>;
  /** What a member who is elsewhere by then is told, where it is no payment yet, such as a bid. */
  toldAs?: { done: string; refused: string; unknown?: string };
  /**
   * Only while the form is in view; otherwise a toast tells the member, and should they come back to it, this still
   * runs. `onRefused` and `onUnknown` don't.
   */
  onDone: (receipt: Receipt) => unknown;
  /** The server said no, or `confirm` failed: nothing was paid. `error` holds the reason too. */
  onRefused?: (error: unknown) => unknown;
  /** Tells the member that it may have gone through, where the shared alert would not do. */
  onUnknown?: (error: unknown) => unknown;
}

/** How often each was paid, or may have been. */
const paidCounts = createAccountStore<Partial<Record<string, number>>>(() => ({}));

const countPaid = (what: What) => paidCounts.get()[keyOfWhat(what)] ?? 0;

function tellOfNoAnswer(message?: string) {
  const { noAnswer, mayHaveGoneThrough } = getPack(paymentStrings);
  showAlert({ title: noAnswer, message: message ?? mayHaveGoneThrough });
}

interface Ending {
  isSettled: boolean;
  /** The service has looked at it. Otherwise an earlier try may still have paid. */
  isAnswered: boolean;
  isPaid: boolean;
  /** Tells the member. */
  tell: () => unknown;
}

async function settle<Receipt>(
  payment: Payment<Receipt>,
  requestId: RequestId,
  form: FormLink,
): Promise<Ending> {
  const { what, terms, newIdAfter, onDone } = payment;
  const tellUnknown = () => tellOfNoAnswer(payment.toldAs?.unknown);
  const { onUnknown = tellUnknown } = payment;
  const { wentThrough, didNotGoThrough } = getPack(paymentStrings);
  const { done, refused } = payment.toldAs ?? { done: wentThrough, refused: didNotGoThrough };

  try {
    const receipt = await withRenewal(() => payment.send(requestId.id));
    if (newIdAfter !== 'newTerms') void requestId.notePaid();
    const tell = () => {
      const follow = findReopened([what, terms], form);
      if (!follow && !form.isInView()) toast.show(done, toast.LONG);
      form.moveOn(() => onDone(receipt));
      follow?.(receipt);
    };
    return { isSettled: true, isAnswered: true, isPaid: true, tell };
  } catch (error) {
    noteUnsent(what);
    if (!isRefusal(error)) {
      const tell = () => (form.isInView() ? onUnknown(error) : tellUnknown());
      return { isSettled: false, isAnswered: false, isPaid: false, tell };
    }
    const isAnswered = isVerdict(error);
    if (newIdAfter === 'answer' && isAnswered) void requestId.drop();
    const tell = () => (form.isInView() ? payment.onRefused?.(error) : toast.show(refused, toast.LONG));
    return { isSettled: true, isAnswered, isPaid: false, tell };
  }
}

/** Answers whether it was paid. Does nothing while something else pays for the same. */
async function payAlone<Receipt>(payment: Payment<Receipt>, visit: string, form: FormLink) {
  const { what, terms, newIdAfter = 'success', makeId } = payment;
  const end = beginSending(what);
  if (!end) return false;
  const isSameMember = watchAccount();
  const noteEnd = newIdAfter === 'newTerms' ? holdTerms(what, terms) : undefined;
  const endsWithVisit = newIdAfter === 'leaving' || newIdAfter === 'answer';
  const sender = { visit, isKept: newIdAfter !== 'newTerms', endsWithVisit, makeId };
  const requestId = await holdRequestId([what, terms], sender);
  if (!isSameMember()) return false;
  const { isSettled, isAnswered, isPaid, tell } = await settle(payment, requestId, form);
  noteEnd?.({ isSettled, isAnswered });
  if (!isSameMember()) return false;
  if (isPaid || !isSettled)
    paidCounts.update((counts) => ({ ...counts, [keyOfWhat(what)]: countPaid(what) + 1 }));
  try {
    tell();
    await requestId.noteTold();
    await runOnPayment();
  } finally {
    end();
  }
  return isPaid;
}

/**
 * The one way to pay. It ends as done, as refused or as unknown, when no readable answer came: then the member
 * is told that it may have gone through, and a repeat carries the same request id.
 *
 *     const tip = usePayment({
 *       what: ['tip', creatorId],
 *       terms: [amount, token],
 *       send: (requestId) => Fans.tip(creatorId, amount, token, requestId),
 *       onDone: close,
 *     });
 *     <FansErrorNotice error={tip.error} />
 *     <BrandButton title={strings.pay} loading={tip.busy} onPress={tip.pay} />
 */
export function usePayment<Receipt>(payment: Payment<Receipt>) {
  const [visit] = useState(randomUuid);
  const [error, setError] = useState<unknown>();

  function onRefused(reason: unknown) {
    setError(reason);
    payment.onRefused?.(reason);
  }

  const { submit, busy, form } = useSubmit(
    async (place: FormLink) => {
      setError(undefined);
      const isSameMember = watchAccount();
      const isSameScreen = watchScreen();
      const isStillHere = () => place.isInView() && isSameScreen();
      const paidBefore = countPaid(payment.what);
      // The question stays on the screen while another member signs in. Whoever left during it and came back may have
      // been asked again, and have paid by now.
      const isStillMeant = () =>
        isSameMember() && countPaid(payment.what) === paidBefore && !isUnderWay(payment.what);
      function onNotAsked(reason: unknown) {
        if (place.isInView()) return onRefused(reason);
        // Whoever has left takes it for paid.
        if (isStillMeant())
          toast.show(payment.toldAs?.refused ?? getPack(paymentStrings).didNotGoThrough, toast.LONG);
      }
      const isAgreed = payment.confirm ? await payment.confirm(isStillHere).catch(onNotAsked) : true;
      return isAgreed === true && isStillMeant() && payAlone({ ...payment, onRefused }, visit, place);
    },
    // Two may be asked at once whether to pay, but only one pays.
    { what: payment.what, isAlone: false },
  );
  const holdNews = use(HoldNews);
  useEffect(() => (busy ? holdNews() : undefined), [busy, holdNews]);
  // Where other terms stand by now, its `onDone` would tell of what was not paid.
  useReopened([payment.what, payment.terms], form, payment.onDone);
  return { pay: () => submit(form), busy, form, what: payment.what, error };
}
