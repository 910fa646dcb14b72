/*
 * Turns typed text into an amount in euros that can be paid now, or into undefined. Presets and
 * typed amounts pass the same `isPayable` check, so a preset on offer is accepted when it is
 * pressed.
 */
import { parseAmount, withLatinDigits } from '@/lib/amount';
import { btcMaxNow, type BtcConfig } from '@/money/payments/bitcoin/BtcConfig';

const PRESETS_EUR = [25, 50, 100, 250];
const MAX_TYPED_LENGTH = 8;

const isPayable = (euros: number, config: BtcConfig) => euros >= config.minEur && euros <= btcMaxNow(config);

/**
 * Digits become Latin first, because `\d` matches no others and the filter would drop them. "€
 * 1.234,50x" becomes "1.234,50", which just fits the 8 characters.
 */
export const cleanTypedEuros = (typed: string) =>
  withLatinDigits(typed)
    .replace(/[^\d.,]/g, '')
    .slice(0, MAX_TYPED_LENGTH);

export const presetsFor = (config: BtcConfig) => PRESETS_EUR.filter((euros) => isPayable(euros, config));

/** The typed euros, when the limits allow them now. */
export function topUpAmount(typed: string, config: BtcConfig): number | undefined {
  const euros = parseAmount(typed)?.toNumber();
  return euros !== undefined && isPayable(euros, config) ? euros : undefined;
}
