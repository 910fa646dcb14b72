import type { PartnerCartLine } from './PartnerCartLine';

export interface Subtotal {
  currency: string;
  amount: number;
  /** Some of its prices are conversions. */
  approx: boolean;
}

/** One for each currency, in the order in which they turn up. Lines without a price don't count. */
export function cartSubtotals(lines: readonly PartnerCartLine[]): Subtotal[] {
  const totals = new Map<string, Subtotal>();
  for (const line of lines) {
    const price = line.displayPrice ?? line.price;
    if (price === undefined) continue;
    const currency = (line.displayCurrency || line.currency || 'EUR').toUpperCase();
    const before = totals.get(currency);
    const amount = Number(((before?.amount ?? 0) + price * line.qty).toFixed(2));
    totals.set(currency, { currency, amount, approx: Boolean(before?.approx) || line.approx });
  }
  return [...totals.values()];
}
