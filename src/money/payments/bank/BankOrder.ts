/*
 * Describes a bank transfer order and the account it is paid into, with the readers that build
 * them from unknown answers. A reader gives undefined when something indispensable is missing and
 * fills in or leaves out the rest, so the views need not check the raw answer. Small helpers tell
 * whether an order still waits for its money and whether an account can be paid into.
 */
import { readId, readNumber, readRecord, readText } from '@/lib/read';
import { readTime } from '@/lib/readTime';

export interface BankAccount {
  holder?: string;
  /** May hold blanks, for reading. */
  iban: string;
  bic?: string;
  bankName?: string;
}

export interface BankOrder {
  id: string;
  code: string;
  kind: string;
  /** "pending", "processing", "paid", "cancelled" or "expired". */
  status: string;
  itemName?: string;
  amountEur: number;
  /** The payment reference, by which the transfer is matched. */
  causale: string;
  couponCode?: string;
  totalVcvq?: number;
  creditRavud?: number;
  /** The money arrived but the purchase failed, so it went to the balance. */
  creditedToBalance?: boolean;
  expiresAt?: string;
  createdAt?: string;
  paidAt?: string;
}

/** The money has not come yet, or is being matched. */
export const isAwaited = ({ status }: Pick<BankOrder, 'status'>) =>
  status === 'pending' || status === 'processing';

export interface BankOrderResult {
  order: BankOrder;
  bank: BankAccount;
}

/**
 * Counted without blanks: 15 characters written in groups of four take up 18 places with their 3
 * blanks, and still count as 15.
 */
const SHORTEST_IBAN = 15;

export const compactIban = ({ iban }: BankAccount) => iban.replace(/\s/g, '');

/**
 * No account at all, null or undefined, gives false.
 */
export const canReceiveTransfers = (bank: BankAccount | null | undefined) =>
  bank != null && compactIban(bank).length >= SHORTEST_IBAN;

export function readBankAccount(value: unknown): BankAccount | undefined {
  const bank = readRecord(value);
  const iban = readText(bank.iban);
  if (!iban) return undefined;
  return { iban, holder: readText(bank.holder), bic: readText(bank.bic), bankName: readText(bank.bankName) };
}

export function readBankOrder(value: unknown): BankOrder | undefined {
  const order = readRecord(value);
  const id = readId(order.id);
  const amountEur = readNumber(order.amountEur);
  // Only a missing amount is refused, so one that reads as 0 passes; an empty id does not.
  if (!id || amountEur === undefined) return undefined;
  // An order without a status counts as pending, and so as awaited.
  return {
    id,
    amountEur,
    code: readText(order.code) ?? '',
    kind: readText(order.kind) ?? '',
    status: readText(order.status) ?? 'pending',
    itemName: readText(order.itemName),
    causale: readText(order.causale) ?? '',
    couponCode: readText(order.couponCode),
    totalVcvq: readNumber(order.totalVcvq),
    creditRavud: readNumber(order.creditRavud),
    creditedToBalance: order.creditedToBalance === true,
    expiresAt: readTime(order.expiresAt),
    createdAt: readTime(order.createdAt),
    paidAt: readTime(order.paidAt),
  };
}

export function readBankOrderResult(value: unknown): BankOrderResult | undefined {
  const order = readBankOrder(readRecord(value).order);
  const bank = readBankAccount(readRecord(value).bank);
  // Both or nothing, since an order is of no use to a payer without the account to send to.
  return order && bank && { order, bank };
}
