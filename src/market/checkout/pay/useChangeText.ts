import { bfErrorKey, useBlackFridayStrings } from '@/config/season/seasonTexts';
import { paymentStrings } from '@/core/payment/paymentStrings';
import { usePack } from '@/i18n/usePack';
import type { Quote } from '@/market/checkout/client/Quote';

export const isCodeRefused = (code: string, quote: Quote | null | undefined) =>
  code !== '' && quote?.promo?.applied === false;

/** What tells a buyer that their order costs something else by now: their discount may have ended. */
export function useChangeText(code: string) {
  const saleText = useBlackFridayStrings();
  const { priceChanged } = usePack(paymentStrings);
  return (now: Quote | null | undefined) =>
    isCodeRefused(code, now) ? saleText(bfErrorKey(now?.promo?.reason)) : priceChanged;
}
