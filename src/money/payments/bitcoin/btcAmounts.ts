import { formatNumber } from '@/core/format/formatNumber';
import { readNumber } from '@/lib/read';

/** Down to the satoshi, as wallets take it. */
export const exactBtc = (amount: number) => amount.toFixed(8);

/** "0.00050000 BTC", or a dash for nothing. */
export function btcText(amount: number | string | null | undefined): string {
  const value = readNumber(amount) ?? 0;
  return value > 0 ? `${exactBtc(value)} BTC` : '—';
}

/** "0.0005 BTC". */
export const trimmedBtcText = (amount: number) => `${exactBtc(amount).replace(/\.?0+$/, '')} BTC`;

/** "1,234.5", in every language. */
export const ravudFigure = (amount: number) => formatNumber(amount, 'en-US', 0, 2);
