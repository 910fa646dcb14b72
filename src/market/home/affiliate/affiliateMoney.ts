/*
 * Formats an amount with two decimals behind a known sign or the currency code; an absent amount
 * gives an empty text.
 */
import Big from 'big.js';

const SIGNS = new Map([
  ['EUR', '€'],
  ['USD', '$'],
  ['GBP', '£'],
]);

/** A partner's price, unconverted: "€12.50", "CHF 7.00". */
export function affiliateMoney(amount: number | undefined, currency = ''): string {
  if (amount === undefined) return '';
  return `${SIGNS.get(currency) ?? `${currency} `}${new Big(amount).toFixed(2)}`.trim();
}
