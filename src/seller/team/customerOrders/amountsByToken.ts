import type { OrderLine } from '@/market/orders/MarketOrder';

type Line = Pick<OrderLine, 'currency' | 'price' | 'discount' | 'isCancelled'>;

/**
 * What was paid in each token, in dollars, in the order in which the tokens first occur. Like the order's total, without
 * what was cancelled, unless all of it was.
 */
export function amountsByToken(lines: Line[] = []) {
  const kept = lines.filter(({ isCancelled }) => !isCancelled);
  const sums = new Map<string, number>();
  for (const { currency, price, discount } of kept.length > 0 ? kept : lines) {
    const code = currency || 'QVR';
    sums.set(code, (sums.get(code) ?? 0) + (price || discount));
  }
  return [...sums].map(([code, dollars]) => ({ code, dollars }));
}
