// The shops' texts hold it in Italian, whatever the language.
const SOLD_BY = /Venduto e spedito da (.+)$/s;

/** Who sells the product, when its description ends by saying so. */
export const shopifySellerFromDescription = (description: string): string | null =>
  SOLD_BY.exec(description.trim())?.[1]?.replace(/\.$/, '').trim() || null;
