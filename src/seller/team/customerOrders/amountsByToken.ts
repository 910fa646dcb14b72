import type { OrderLine } from '@/market/orders/MarketOrder';

/** What was paid in each token, in dollars, in the order in which the tokens first occur. */
export function amountsByToken(lines: Pick<OrderLine, 'currency' | 'price' | 'discount'>[] = []) {
  const sums = new Map<string, number>();
  for (const { currency, price, discount } of lines) {
    const code = currency || 'QVR';
    sums.set(code, (sums.get(code) ?? 0) + (price || discount));
  }
  return [...sums].map(([code, dollars]) => ({ code, dollars }));
}
