import { matcherFor } from '@/lib/matcherFor';
import type { BankTransaction } from '@/money/bank/client/BankAccount';
import { compactIban } from '@/money/bank/kit/iban';

/** By name, by reference, or by IBAN with or without its blanks. */
export function findTransactions(rows: readonly BankTransaction[], query: string) {
  if (!query.trim()) return rows;
  const fits = matcherFor(query);
  const fitsIban = matcherFor(compactIban(query));
  return rows.filter(
    ({ counterpartyName, reference, counterpartyIban = '' }) =>
      fits(counterpartyName, reference) || fitsIban(compactIban(counterpartyIban)),
  );
}
