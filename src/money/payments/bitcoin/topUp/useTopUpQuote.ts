import { useDebouncedValue } from '@/lib/useDebouncedValue';
import { useLoad } from '@/lib/useLoad';
import { Btc } from '@/money/payments/bitcoin/Btc';

const QUOTE_DELAY_MS = 400;

/** The rAVUD that `amountEur` would bring, asked once the member has stopped typing. */
export function useTopUpQuote(amountEur: number | undefined): number | undefined {
  const settled = useDebouncedValue(amountEur, QUOTE_DELAY_MS);
  const isAsked = amountEur !== undefined && amountEur === settled;
  const quote = useLoad(isAsked ? ['btc-quote', amountEur] : null, () => Btc.quote('topup', { amountEur }));
  return quote.data?.creditRavud;
}
