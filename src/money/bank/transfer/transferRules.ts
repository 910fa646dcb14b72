import type { TransferBody } from '@/money/bank/client/BankTransfer';

type TransferTexts = Pick<TransferBody, 'scheme' | 'iban' | 'saveBeneficiary'> & {
  name: string;
  bic: string;
  reference: string;
};

/** What the member has typed. */
export type TransferDraft = TransferTexts & { amount: string };

export const NO_TEXTS: TransferTexts = {
  scheme: 'SEPA',
  name: '',
  iban: '',
  bic: '',
  reference: '',
  saveBeneficiary: true,
};

/** In cents at most: "1.500" is the bank's own way to write 1500, and must not send 1.50. */
const AMOUNT = /^(\d+(\.\d{0,2})?|\.\d{1,2})$/;

export const amountOf = (text: string) => (AMOUNT.test(text) ? Number(text) : 0);

export const hasTooManyDecimals = (text: string) => /\.\d{3,}$/.test(text);

export const canContinue = ({ name, iban, amount }: TransferDraft) =>
  name !== '' && iban !== '' && amountOf(amount) > 0;

export const bodyOf = ({ name, bic, amount, reference, ...draft }: TransferDraft): TransferBody => ({
  ...draft,
  beneficiaryName: name,
  bic: bic || undefined,
  amount: amountOf(amount),
  reference: reference || undefined,
});
