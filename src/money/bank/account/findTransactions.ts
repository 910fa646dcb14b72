import type { BankTransaction } from '@/money/bank/client/BankAccount';
import { compactIban } from '@/money/bank/kit/iban';

/** What each is found by. Every letter that is typed asks all of them. */
const texts = new WeakMap<BankTransaction, { words: string; iban: string }>();

function textsOf(row: BankTransaction) {
  const { counterpartyName = '', reference = '', counterpartyIban = '' } = row;
  const made = texts.get(row) ?? {
    words: `${counterpartyName}\n${reference}`.toLowerCase(),
    iban: compactIban(counterpartyIban).toLowerCase(),
  };
  texts.set(row, made);
  return made;
}

/** By name, by reference, or by IBAN with or without its blanks. */
export function findTransactions(rows: readonly BankTransaction[], query: string) {
  const wanted = query.trim().toLowerCase();
  if (!wanted) return rows;
  const wantedIban = compactIban(wanted);
  return rows.filter((row) => {
    const { words, iban } = textsOf(row);
    return words.includes(wanted) || iban.includes(wantedIban);
  });
}
