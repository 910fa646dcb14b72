import { storedRecord } from '@/core/storage/storedRecord';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { watchAccount } from '@/lib/accountChange';
import { createAccountStore } from '@/lib/createAccountStore';

import { type PaymentSession, readSession, stripeTerminal } from './PaymentSession';

/** The card payment that was started last, until the member has seen its end. It outlives the pay screen. */
export const cardPayment = createAccountStore<PaymentSession | undefined>(() => undefined);

export const isUnderWay = (session: PaymentSession | undefined) =>
  session !== undefined && !stripeTerminal(session.state);

const kept = () => storedRecord(`cardPayment:v1:${getCurrentUser()?.id}`, readSession);

/**
 * To be called before the buyer can pay: they may approve it in their bank's app, and find this one started anew.
 * Without storage, it is known until then.
 */
export const keepCardPayment = (session: PaymentSession) =>
  kept()
    .write(session)
    .catch(() => undefined);

/** Takes up the payment that an earlier run of the app began. */
export async function recallCardPayment() {
  const isSameMember = watchAccount();
  const session = await kept().readOr(undefined);
  if (isSameMember()) cardPayment.update((now) => now ?? session);
}

/** The next run of the app will not wait for it. Another payment may have been kept since, and stays. */
export async function unkeepCardPayment(code: string | undefined) {
  const record = kept();
  const session = await record.readOr(undefined);
  if (session && session.code === code) await record.remove().catch(() => undefined);
}

/** The buyer sees how it ended, so that neither the next run of the app nor the next checkout has to tell it. */
export function noteTold(code: string) {
  void unkeepCardPayment(code);
  cardPayment.update((now) => (now?.code === code ? { ...now, isTold: true } : now));
}

export function forgetCardPayment() {
  void unkeepCardPayment(cardPayment.get()?.code);
  cardPayment.set(undefined);
}
