/*
 * Holds the data of the banking screens: balances, coin prices, assets and two separate lists of
 * transactions. The two lists fill page by page through withPage, and each has its own loading
 * flag, which a loading action turns on before the page or the failure turns it off. The history
 * list also remembers its page numbers, so a screen can tell whether more can be asked for.
 * Balances and assets go into their fields through `set`.
 */
import { createAction, createReducer } from '@reduxjs/toolkit';

import { ERC20_COINS } from '@/core/coins/ERC20_COINS';
import { fieldSetter } from '@/core/store/fieldSetter';
import type { BankingAsset, OutputToken } from '@/money/banking/BankingAsset';
import type { PayTransaction } from '@/money/banking/PayTransaction';

/**
 * The amount may be a number or text, so code that calculates with it has to convert it first.
 */
export interface UserBalance {
  token: string;
  amount: number | string;
}

export interface CoinPrice {
  /** The upper-case token code. */
  code: string;
  /** US dollars for one unit. */
  rate: number;
}

/**
 * Every part is optional. An empty object is a valid page and counts as page 1 without rows.
 */
export interface TransactionHistoryPage {
  histories?: PayTransaction[];
  pagination?: { currentPage?: number; lastPage?: number };
}

interface BankingState {
  userBalances: UserBalance[];
  coinPrices: CoinPrice[];
  payTransactionHistories: PayTransaction[];
  /**
   * The page that arrived last, not the one being loaded; it moves when setTransactionHistory is
   * handled.
   */
  payTransactionPageNumber: number;
  payTransactionLastPageNumber: number;
  payTransactionLoading: boolean;
  payTransactions: PayTransaction[];
  payTransactionsLoading: boolean;
  assets: BankingAsset[];
  outputAssets: OutputToken[];
}

const initialState: BankingState = {
  userBalances: [],
  coinPrices: [],
  payTransactionHistories: [],
  payTransactionPageNumber: 1,
  payTransactionLastPageNumber: 1,
  payTransactionLoading: false,
  payTransactions: [],
  payTransactionsLoading: false,
  assets: [],
  outputAssets: [],
};

export const setUserBalance = createAction<UserBalance[]>('SET_USER_BALANCE');
export const setAssets = createAction<BankingAsset[]>('SET_ASSETS');
export const setOutputAssets = createAction<OutputToken[]>('SET_OUTPUT_ASSETS');
/** Takes the price service's answer, keyed by its coin ids. */
export const setCoinsPrice = createAction<Record<string, { usd: number }>>('SET_COINS_PRICES');
export const setTransactionHistory = createAction<TransactionHistoryPage>('SET_TRANSACTION_HISTORY');
export const setTransactionLoading = createAction('SET_TRANSACTION_LOADING');
/** Keeps the rows and the page numbers, so that the same page can be asked for again. */
export const transactionHistoryFailed = createAction('TRANSACTION_HISTORY_FAILED');
/** An empty page, as sent after a failed load, empties the list. */
export const setTransactions = createAction<TransactionHistoryPage>('SET_TRANSACTIONS');
export const setTransactionsLoading = createAction('SET_TRANSACTIONS_LOADING');

const set = fieldSetter<BankingState>();

/**
 * The || also turns a page number of 0 into 1, which ?? would let through.
 */
const pageNumber = (page: TransactionHistoryPage) => page.pagination?.currentPage || 1;

/**
 * Page 1, or a page without a number, replaces the list, and a later page is added to its end.
 * With 10 rows held, page 2 with 10 more gives 20, while page 1 with 10 leaves just those 10. Rows
 * are not compared with the ones already held.
 */
function withPage(list: PayTransaction[], page: TransactionHistoryPage) {
  const histories = page.histories ?? [];
  return pageNumber(page) === 1 ? histories : [...list, ...histories];
}

export const bankingReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(setUserBalance, set('userBalances'))
    .addCase(setAssets, set('assets'))
    .addCase(setOutputAssets, set('outputAssets'))
    .addCase(setCoinsPrice, (state, { payload }) => {
      // Turns the price service's coin ids into token codes: a key that matches a coin with the
      // symbol "abc" and holds { usd: 1.5 } becomes { code: 'ABC', rate: 1.5 }. An id that is not
      // among ERC20_COINS keeps its rate under an empty code. The whole list is rebuilt, so a coin
      // absent from this answer has no price afterwards.
      state.coinPrices = Object.entries(payload).map(([coinId, { usd }]) => ({
        code: ERC20_COINS.find(({ id }) => id === coinId)?.symbol.toUpperCase() ?? '',
        rate: usd,
      }));
    })
    .addCase(setTransactionLoading, (state) => {
      state.payTransactionLoading = true;
    })
    .addCase(setTransactionHistory, (state, { payload }) => {
      state.payTransactionHistories = withPage(state.payTransactionHistories, payload);
      state.payTransactionPageNumber = pageNumber(payload);
      // Without a last page this is 1, so an answer with no pagination reads as the one and only
      // page.
      state.payTransactionLastPageNumber = payload.pagination?.lastPage || 1;
      state.payTransactionLoading = false;
    })
    .addCase(transactionHistoryFailed, (state) => {
      state.payTransactionLoading = false;
    })
    .addCase(setTransactionsLoading, (state) => {
      state.payTransactionsLoading = true;
    })
    .addCase(setTransactions, (state, { payload }) => {
      state.payTransactions = withPage(state.payTransactions, payload);
      // No other case turns this flag off, so a load announced by setTransactionsLoading has to
      // end with setTransactions, also when it fails.
      state.payTransactionsLoading = false;
    });
});
