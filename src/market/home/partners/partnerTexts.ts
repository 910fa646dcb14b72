import Big from 'big.js';

/** The same in every language. */
export const partnerTexts = {
  eyebrow: 'Partner shops',
  title: (names: string[]) => `Shop on ${names.join(' · ')}`,
  buyOn: (name: string) => `Buy on ${name} ↗`,
  unavailable: "This product isn't available right now",
};

const SIGNS = new Map([
  ['EUR', '€'],
  ['EURO', '€'],
  ['USD', '$'],
  ['GBP', '£'],
]);

/** Unconverted: "$ 12.50", "CHF 12.50". */
export const partnerPrice = (price: number, currency = 'EUR') =>
  `${SIGNS.get(currency) ?? currency} ${new Big(price).toFixed(2)}`;
