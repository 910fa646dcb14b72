import { formatWithCommas } from '@/core/format/money/amounts';
import { readNumber } from '@/lib/read';

/** "1.234,50 €", in every language. */
export function eur(value: unknown): string {
  const amount = readNumber(value) ?? 0;
  // The sign is set aside first, so that only digits are grouped: -1234.5 becomes "1234" and "50",
  // then "-1.234,50 €".
  const [whole = '0', cents] = Math.abs(amount).toFixed(2).split('.');
  return `${amount < 0 ? '-' : ''}${formatWithCommas(whole, '.')},${cents} €`;
}
