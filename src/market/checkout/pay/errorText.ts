const NO_STOCK = "One item doesn't have enough stock: lower the quantity in your cart.";

const TEXTS: [pattern: RegExp, text: string][] = [
  [/insufficient.*stock|stock.*insufficient/is, NO_STOCK],
  [
    /balance not enough|BALANCE_NOT_ENOUGH|INSUFFICIENT/i,
    'Not enough balance in your wallet for this payment.',
  ],
  // The server misspells the word in some of its answers.
  [/reduce the qu[ae]ntity/i, NO_STOCK],
  [/add to cart first/i, 'Your cart is empty or already paid.'],
  [/Exchange price|tokens price/i, 'Prices are temporarily unavailable. Try again in a minute.'],
];

/** The server's refusal in the buyer's words. */
export const errorText = (message = '') =>
  TEXTS.find(([pattern]) => pattern.test(message))?.[1] ?? (message || 'Payment failed. Please try again.');
