import type { BankTransaction } from '@/money/bank/client/BankAccount';
import { compactIban } from '@/money/bank/kit/iban';

/** By name, by reference, or by IBAN with or without its blanks. */
export function findTransactions(rows: readonly BankTransaction[], query: string) {
  const wanted = query.trim().toLowerCase();
  if (!wanted) return rows;
  const iban = compactIban(wanted);
  return rows.filter(
    ({ counterpartyName = '', reference = '', counterpartyIban = '' }) =>
      [counterpartyName, reference].some((text) => text.toLowerCase().includes(wanted)) ||
      compactIban(counterpartyIban).toLowerCase().includes(iban),
  );
}
