import { readIfRecord, readNumber, readNumbers, readRecord, readText, readTexts } from '@/lib/read';

/** The one-off fee that activates an account, and the ways to pay it. */
export interface BankActivation {
  isPending: boolean;
  /** In euros. */
  amount: number;
  /** Before opening: a fee will be due. */
  required: boolean;
  wallet?: {
    neededRavud: number;
    /** Dollars for one euro. */
    rate: number;
    ravud: number;
    eurEquivalent: number;
    sufficient: boolean;
    missingRavud: number;
    missingEur: number;
  };
  transfer?: {
    /** The fee and what the bank takes for an incoming payment. */
    amount: number;
    depositFee: number;
    /** Received already. */
    balance: number;
    missing: number;
    holder: string;
    iban: string;
    bic: string;
    bankName: string;
    reference?: string;
  };
}

export function readBankActivation(value: unknown): BankActivation | undefined {
  const activation = readRecord(value);
  const amount = readNumber(activation.amount);
  if (amount === undefined) return undefined;
  return {
    amount,
    isPending: activation.status === 'pending',
    required: activation.required === true,
    wallet: readIfRecord(activation.wallet, (wallet) => ({
      ...readNumbers(wallet, ['neededRavud', 'rate', 'ravud', 'eurEquivalent', 'missingRavud', 'missingEur']),
      sufficient: wallet.sufficient === true,
    })),
    transfer: readIfRecord(activation.transfer, (transfer) => ({
      ...readNumbers(transfer, ['amount', 'depositFee', 'balance', 'missing']),
      ...readTexts(transfer, ['holder', 'iban', 'bic', 'bankName']),
      reference: readText(transfer.reference),
    })),
  };
}
