import type { TransferBody } from '@/money/bank/client/BankTransfer';
import { compactIban } from '@/money/bank/kit/iban';

type TransferTexts = Pick<TransferBody, 'scheme' | 'iban' | 'saveBeneficiary'> & {
  name: string;
  bic: string;
  reference: string;
};

/** What the member has typed. */
export type TransferDraft = TransferTexts & { amount: string };

/** What belongs to an IBAN. Another one starts without. */
const NO_DETAILS = { scheme: 'SEPA', bic: '', reference: '' } as const;

export interface WrittenTransfer {
  /** Whom the member has picked or paid last, with what belongs to them. */
  payee: TransferTexts;
  /** What the member has entered since. */
  own: Partial<TransferTexts>;
}

export const NOTHING_WRITTEN: WrittenTransfer = {
  payee: { ...NO_DETAILS, name: '', iban: '', saveBeneficiary: true },
  own: {},
};

/** Whoever enters another IBAN keeps only their own choices. */
export function textsOf({ payee, own }: WrittenTransfer): TransferTexts {
  const { iban = payee.iban } = own;
  const isOther = payee.iban !== '' && compactIban(iban) !== compactIban(payee.iban);
  return { ...payee, ...(isOther && NO_DETAILS), ...own };
}

/** In cents at most: "1.500" is the bank's own way to write 1500, and must not send 1.50. */
const AMOUNT = /^(\d+(\.\d{0,2})?|\.\d{1,2})$/;

export const amountOf = (text: string) => (AMOUNT.test(text) ? Number(text) : 0);

/** Also "1.250.00", which is what the field makes of the bank's own "1.250,00". */
export const isAmountUnclear = (text: string) => /\d/.test(text) && !AMOUNT.test(text);

export const canContinue = ({ name, iban, amount }: TransferDraft) =>
  name !== '' && iban !== '' && amountOf(amount) > 0;

export const bodyOf = ({ name, bic, amount, reference, ...draft }: TransferDraft): TransferBody => ({
  ...draft,
  beneficiaryName: name,
  bic: bic || undefined,
  amount: amountOf(amount),
  reference: reference || undefined,
});
