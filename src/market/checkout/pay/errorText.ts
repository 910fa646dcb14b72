import { readFailure } from '@/core/http/readFailure';
import { plainWords } from '@/core/sending/plainWords';

const NO_STOCK = "One item doesn't have enough stock: lower the quantity in your cart.";

/** Also after an order whose answer was lost. */
export const EMPTY_OR_PAID = 'Your cart is empty or already paid.';

export const NOT_ENOUGH = 'Not enough balance in your wallet for this payment.';

const TEXTS: [pattern: RegExp, text: string][] = [
  [/insufficient.*stock|stock.*insufficient/is, NO_STOCK],
  [/balance not enough|BALANCE_NOT_ENOUGH|INSUFFICIENT|VCVQ_VESTING_LOCKED/i, NOT_ENOUGH],
  // The server misspells the word in some of its answers.
  [/reduce the qu[ae]ntity/i, NO_STOCK],
  [/add to cart first/i, EMPTY_OR_PAID],
  [/Exchange price|tokens price/i, 'Prices are temporarily unavailable. Try again in a minute.'],
];

/** The server's refusal in the buyer's words. */
export function errorText(error: unknown): string {
  const { message } = readFailure(error);
  const known = TEXTS.find(([pattern]) => pattern.test(message));
  return known?.[1] ?? plainWords(error, 'Payment failed. Please try again.');
}
