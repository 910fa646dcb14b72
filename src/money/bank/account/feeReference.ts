/*
 * Recognises two Italian fee texts by pattern and rebuilds them through `t`; a text that fits
 * neither comes back unchanged.
 */
import { phoneMonth } from '@/core/format/phoneDates';
import type { BankTransaction } from '@/money/bank/client/BankAccount';
import type { Translate } from '@/money/bank/kit/useT';

const MONTHS =
  'gennaio febbraio marzo aprile maggio giugno luglio agosto settembre ottobre novembre dicembre'.split(' ');

const ACTIVATION = /^Attivazione conto (CorvantaPay|Corvanta Bank)/;
const MONTHLY = /^Canone mensile (\S+) (\d{4})/;
/** Collected later, from an incoming payment. */
const RECOVERED = /\(recupero\)$/;

/** The bank words its fees in Italian; the member reads them in their own language. */
export function feeReference(t: Translate, { kind, reference }: BankTransaction): string | undefined {
  if (kind !== 'fee' || !reference) return reference;
  const suffix = RECOVERED.test(reference) ? ` (${t('bqFeeTxRecovery')})` : '';
  if (ACTIVATION.test(reference)) return t('bqFeeTxActivation') + suffix;

  const [, name = '', year] = MONTHLY.exec(reference) ?? [];
  // For "Canone mensile marzo 2025" the name is "marzo", its place 2, and the month handed on
  // "2025-03". A text without a match, or with an unknown month such as "ultimo", gives -1 and is
  // returned as it came.
  const place = MONTHS.indexOf(name.toLowerCase());
  if (place < 0) return reference;
  const month = phoneMonth(`${year}-${String(place + 1).padStart(2, '0')}`);
  return t('bqFeeTxMonthly', { month }) + suffix;
}
