/*
 * Fetches pages of the payment history and puts them in the banking slice. Both thunks go through
 * `fetchHistoryPage`, which turns a filter into a route and a query and reads the answer.
 * `getTransactionHistories` also guards against late answers: each request remembers the list it
 * was made for, and its outcome is dispatched only while that list is still the current one.
 */
import { Banking, type HistoryPath } from '@/core/api/Banking';
import { EndPoints } from '@/core/api/EndPoints';
import type { AppThunk } from '@/core/store/AppThunk';
import {
  setTransactionHistory,
  setTransactions,
  transactionHistoryFailed,
} from '@/core/store/slices/bankingSlice';
import { createAccountStore } from '@/lib/createAccountStore';

import { readHistoryPage } from './PayTransaction';

const PAGE_SIZE = 10;

/** 0 is pay-in, 1 pay-out and 2 both. */
export type PaymentType = 0 | 1 | 2;

export interface TransactionHistoryFilter {
  paymentType?: PaymentType | null;
  /** Marketplace payments only. */
  isZibbo?: boolean;
  userId?: string | null;
  amountRange?: { low: number; high: number } | null;
  dateRange?: { startDate?: Date | null; endDate?: Date | null } | null;
}

const PATHS: Record<PaymentType, HistoryPath> = {
  0: EndPoints.payInHistories,
  1: EndPoints.payOutHistories,
  2: EndPoints.allPayHistories,
};

export async function fetchHistoryPage(page: number, filter: TransactionHistoryFilter | null) {
  const { paymentType, isZibbo, userId, amountRange, dateRange } = filter ?? {};
  const { startDate, endDate } = dateRange ?? {};
  // Compared with null and not by truthiness, since 0 is a valid type and means pay-in.
  const path = paymentType == null ? EndPoints.transactionHistories : PATHS[paymentType];

  // A false `isZibbo` and an empty `userId` become undefined, while a lowest price of 0 is kept.
  // The dates go out as milliseconds, and only when both ends are set.
  const answer = await Banking.transactionHistory(path, {
    page,
    limit: PAGE_SIZE,
    isZibbo: isZibbo || undefined,
    userId: userId || undefined,
    minPrice: amountRange?.low,
    maxPrice: amountRange?.high,
    ...(startDate && endDate && { minTxAt: startDate.getTime(), maxTxAt: endDate.getTime() }),
  });
  return readHistoryPage(answer);
}

// Each first page starts a new list, which no page asked for before it may touch.
const currentList = createAccountStore(() => Symbol('history'));

export const getTransactionHistories =
  (page: number, filter: TransactionHistoryFilter | null = null): AppThunk =>
  async (dispatch) => {
    // This must come before the list is read on the next line, so that a first page belongs to the
    // list it starts.
    if (page === 1) currentList.set(Symbol('history'));
    const list = currentList.get();
    const outcome = await fetchHistoryPage(page, filter).then(setTransactionHistory, () =>
      transactionHistoryFailed(),
    );
    // If page 2 is still on its way when a new page 1 is asked for, the symbols differ and page 2
    // is dropped, whether it succeeded or failed.
    if (list === currentList.get()) dispatch(outcome);
  };

/** @public No screen asks for it at present. */
export const getTransactions =
  (page: number, paymentType: PaymentType): AppThunk =>
  async (dispatch) => {
    try {
      dispatch(setTransactions(await fetchHistoryPage(page, { paymentType })));
    } catch (error) {
      // The failure goes no further than this: callers see a resolved promise, and the slice is
      // given an empty page.
      console.warn('Error fetching transactions:', error);
      dispatch(setTransactions({}));
    }
  };
