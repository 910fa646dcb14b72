/*
 * Turns the typed text into an amount, waits until typing pauses, and loads a quote for it that is
 * polled while the amount stands. Only a quote that matches the field is handed out, and `convert`
 * pays on that one. A payment reloads both info and quote; typing or a new attempt clears the last
 * result.
 */
import { useState } from 'react';

import { useOnCovered } from '@/core/payment/useOnCovered';
import { useOnPayment } from '@/core/payment/useOnPayment';
import { usePayment } from '@/core/payment/usePayment';
import { usePolling } from '@/core/usePolling';
import { isUnclearPrice, parseAmount } from '@/lib/amount';
import { useDebouncedValue } from '@/lib/useDebouncedValue';
import { useLoad } from '@/lib/useLoad';
import { Bank } from '@/money/bank/client/Bank';
import { errText } from '@/money/bank/kit/errText';
import { eur } from '@/money/bank/kit/eur';
import { useT } from '@/money/bank/kit/useT';

const SETTLE_MS = 350;
const INFO_PERIOD_MS = 60_000;
const QUOTE_PERIOD_MS = 30_000;
/** Amounts pass through floating point on their way here. */
const TOLERANCE = 1e-9;

/** Prices an amount of vCVQ as it stands in the field, and exchanges it at the price shown. */
export function useConversion() {
  const t = useT();
  const [typed, setTyped] = useState('');
  const [result, setResult] = useState<{ ok: boolean; text: string }>();
  const isUnclear = isUnclearPrice(typed);
  // Unclear or unreadable text counts as 0, which asks for no quote and stops its polling.
  const amount = isUnclear ? 0 : (parseAmount(typed)?.toNumber() ?? 0);
  const settled = useDebouncedValue(amount, SETTLE_MS);

  const info = useLoad(['vcvq-eur'], Bank.vcvqEurInfo);
  usePolling(info, INFO_PERIOD_MS);
  const load = useLoad(settled > 0 ? ['vcvq-eur-quote', settled] : null, () => Bank.vcvqEurQuote(settled));
  usePolling(load, settled > 0 ? QUOTE_PERIOD_MS : null);
  useOnPayment(() => Promise.all([info.reload(), load.reload()]));

  // After 100 is changed to 150, the quote for 100 is withheld at once, before the delay has
  // passed. A failed refresh withdraws it too.
  const isCurrent = settled > 0 && settled === amount && load.error === undefined;
  const quote = isCurrent ? load.data : undefined;
  const free = quote?.free ?? info.data?.balance.free ?? 0;

  // Undefined without a quote, which is why `canConvert` compares with false. An excess of 1e-10
  // is still covered.
  const isShort = quote && quote.amountFrom > free + TOLERANCE;
  useOnCovered(isShort, () => setResult((now) => (now?.ok ? now : undefined)));

  const { pay, busy } = usePayment({
    what: ['vcvq-eur'],
    terms: quote?.amountFrom,
    newIdAfter: 'leaving',
    async send(requestId) {
      if (!quote) throw new Error('There is no quote to agree to');
      return Bank.vcvqEur(quote, requestId);
    },
    // Emptying the field makes the amount 0, so the paid quote is gone at once and cannot be
    // confirmed again.
    onDone(received) {
      setResult({ ok: true, text: t('bqVcDone', { amount: eur(received) }) });
      setTyped('');
    },
    onRefused: (error) => setResult({ ok: false, text: errText(t, error) }),
  });

  return {
    typed,
    isUnclear,
    type(text: string) {
      setResult(undefined);
      setTyped(text);
    },
    info,
    quote,
    quoteError: settled > 0 && !quote ? load.error : undefined,
    isQuoting: settled > 0 && !quote && load.status === 'loading',
    free,
    canConvert: isShort === false,
    convert() {
      setResult(undefined);
      pay();
    },
    busy,
    result,
  };
}
