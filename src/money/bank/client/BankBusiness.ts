import { apiPath } from '@/lib/apiPath';
import { readId, readList, readNumber, readNumbers, readRecord, readTexts } from '@/lib/read';

import { readTransaction } from './BankAccount';
import { bankApi } from './bankApi';

/** A business account that the member operates. */
export interface BankBusinessItem {
  id: string;
  /** "active", or a state in which the account cannot be operated. */
  status: string;
  /** Any of these may be empty. */
  tradeName: string;
  legalName: string;
  reference: string;
}

export interface BankBusinessAccount {
  balance: number;
  month: { moneyIn: number; moneyOut: number };
}

/** A full page means that more may follow. */
export const BUSINESS_PAGE_SIZE = 50;

function readItem(value: unknown): BankBusinessItem | undefined {
  const id = readId(readRecord(value).id);
  return id ? { id, ...readTexts(value, ['status', 'tradeName', 'legalName', 'reference']) } : undefined;
}

function readAccount(value: unknown): BankBusinessAccount | undefined {
  const { balance, month } = readRecord(value);
  const amount = readNumber(balance);
  return amount === undefined
    ? undefined
    : { balance: amount, month: readNumbers(month, ['moneyIn', 'moneyOut']) };
}

export const managedBusinesses = (items: readonly BankBusinessItem[]) =>
  items.filter(({ status }) => status === 'active');

export const BankBusiness = {
  list: () => bankApi.get('business', { read: (answer) => readList(readRecord(answer).items, readItem) }),
  account: (id: string) => bankApi.get(apiPath`business/${id}`, { read: readAccount }),
  /** `before` is the id of the last row held. */
  transactions: (id: string, { before }: { before?: string } = {}) =>
    bankApi.get(apiPath`business/${id}/transactions`, {
      params: { before },
      read: (answer) => (Array.isArray(answer) ? readList(answer, readTransaction) : undefined),
    }),
};
