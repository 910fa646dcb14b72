import { withLatinDigits } from '@/lib/amount';

/**
 * Takes an amount as the bank writes it, "1.500,50", or with a decimal point, "1500.5". "1.500" could be
 * either, and is refused.
 */
export function parseLimit(typed: string): number | undefined {
  const text = withLatinDigits(typed).replace(/\s/g, '');
  const plain = text.includes(',') ? text.replaceAll('.', '').replace(',', '.') : text;
  return /^\d+(\.\d{1,2})?$/.test(plain) ? Number(plain) : undefined;
}
