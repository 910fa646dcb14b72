import { createAccountStore } from '@/lib/createAccountStore';

import { type PaymentSession, stripeTerminal } from './PaymentSession';

/** The card payment that was started last, until the member has seen its end. It outlives the pay screen. */
export const cardPayment = createAccountStore<PaymentSession | undefined>(() => undefined);

export const isUnderWay = (session: PaymentSession | undefined) =>
  session !== undefined && !stripeTerminal(session.state);
