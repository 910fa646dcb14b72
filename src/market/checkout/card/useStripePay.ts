import { useEffect, useRef, useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { beginSending } from '@/lib/underWay';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { CART } from '@/market/checkout/CART';
import { showAlert } from '@/platform/alert';
import { cardSheet } from '@/platform/cardSheet';

import { isCheckoutPage } from './cardLinks';
import {
  cardPayment,
  forgetCardPayment,
  isUnderWay,
  keepCardPayment,
  unkeepCardPayment,
} from './cardPayment';
import { cardPayStrings } from './cardPayStrings';
import { type PaymentIntent, hasTerms } from './PaymentIntent';
import { isUnpaid, type PaymentSession } from './PaymentSession';
import { presentCardSheet } from './presentCardSheet';
import { stripeErrorText } from './StripeError';
import { MARKET_ORDER, StripePay } from './StripePay';
import { useCardPayment } from './useCardPayment';

/**
 * Pays in the provider's native sheet where the build and the back end allow it, else on its hosted page. Nothing
 * begins unless `mayPay` agrees.
 */
export function useStripePay(
  mayPay: () => Promise<boolean>,
  active = true,
  onCredited?: (session: PaymentSession) => void,
) {
  const strings = usePack(cardPayStrings);
  const settings = useLoad(active ? ['card-config'] : null, () => StripePay.config(MARKET_ORDER));
  const config = settings.data;
  const { session, isEarlier, begin } = useCardPayment(onCredited);
  // One that another checkout has told of was for another cart.
  const [toldBefore] = useState(() => (cardPayment.get()?.isTold ? cardPayment.get()?.code : undefined));
  const [isPutAway, setPutAway] = useState(true);
  const [timesClosed, setTimesClosed] = useState(0);
  const [web, setWeb] = useState<string>();
  const [pendingIntent, setPendingIntent] = useState<PaymentIntent>();
  const isGone = useRef(false);
  const nativeOK = cardSheet !== null && config?.publishableKey !== undefined;

  useEffect(() => {
    isGone.current = false;
    return () => void (isGone.current = true);
  }, []);

  function complain(message?: string) {
    if (!isGone.current) showAlert({ title: strings.spEyebrow, message: message || strings.spErr });
  }

  const { submit, busy } = useSubmit(
    async (work: () => Promise<void>) => {
      const end = beginSending(CART);
      if (end) await work().finally(end);
    },
    (error) => complain(stripeErrorText(error, strings)),
  );

  function start(started: PaymentSession) {
    begin(started);
    setPutAway(false);
  }

  async function payOnHostedPage(input: object) {
    const created = await StripePay.createSession(MARKET_ORDER, input);
    if (!created || !isCheckoutPage(created.url)) return complain();
    await keepCardPayment(created);
    start(created);
    setWeb(created.url);
  }

  async function payInSheet(intent: PaymentIntent) {
    if (!cardSheet || isGone.current) return;
    const { code, amountEur } = intent;
    await keepCardPayment({ code, amountEur, state: 'open' });
    const failure = await presentCardSheet(cardSheet, intent).catch((error: unknown) => ({
      code: 'Failed',
      message: stripeErrorText(error, strings),
    }));
    if (!failure) return start({ code, amountEur, state: 'crediting' });

    // A sheet whose line broke says that it was closed, also when the buyer has paid.
    const session = await StripePay.getSession(code).catch(() => undefined);
    if (!session) return start({ code, amountEur, state: 'open', isLeft: true });
    if (!isUnpaid(session)) return start(session);
    void unkeepCardPayment(code);
    if (failure.code !== 'Canceled') complain(failure.message);
  }

  async function payByIntent(input: object) {
    const intent = await StripePay.createIntent(MARKET_ORDER, input);
    if (!intent) complain();
    else if (hasTerms(intent)) setPendingIntent(intent);
    else await payInSheet(intent);
  }

  return {
    available: config?.available === true,
    testMode: config?.testMode === true,
    nativeOK,
    busy,
    /** What the result sheet shows: put away, it comes back with the end of the payment. */
    result: web || (isPutAway && isUnderWay(session)) || session?.code === toldBefore ? undefined : session,
    isEarlier,
    web,
    pendingIntent,
    pay: (input: object) =>
      submit(async () => {
        if (await mayPay()) await (nativeOK ? payByIntent(input) : payOnHostedPage(input));
      }),
    confirmTerms: () => {
      setPendingIntent(undefined);
      if (pendingIntent) submit(() => payInSheet(pendingIntent));
    },
    closeTerms: () => setPendingIntent(undefined),
    /** However the page ends, the session stays and its result takes the page's place. */
    closeWeb: () => setWeb(undefined),
    /** Told apart by its count, so that an end that came while the sheet was leaving opens a new one. */
    timesClosed,
    closeResult(seen: PaymentSession) {
      setPutAway(true);
      setTimesClosed((times) => times + 1);
      if (!isUnderWay(seen)) forgetCardPayment();
    },
  };
}
