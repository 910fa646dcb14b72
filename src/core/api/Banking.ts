/*
 * Reads balances, histories and coin prices, and sends payouts and deposits. Money requests go to
 * the main API with the body as the caller built it, while the price methods are passed through
 * from `coinPriceApi`.
 */
import { mainApi, type QueryParams } from '@/core/http/apiClient';

import { getCoinChart, getCoinInfo, getCoinsPrice } from './coinPriceApi';
import { EndPoints } from './EndPoints';

/**
 * Derived from `EndPoints`, so renaming one of these entries there stops this from compiling.
 */
export type HistoryPath = (typeof EndPoints)[
  | 'transactionHistories'
  | 'payInHistories'
  | 'payOutHistories'
  | 'allPayHistories'];

export const Banking = {
  userBalance: () => mainApi.get(EndPoints.userBalance),
  transactionHistory: (path: HistoryPath, params: QueryParams) => mainApi.get(path, { params }),
  // Asks for 20 matches and offers no paging, so a broad search has to be narrowed to reach
  // further people.
  getInternalUser: (search: string) =>
    mainApi.get(EndPoints.internalUsers, { params: { search, limit: 20 } }),
  getOutputToken: () => mainApi.get(EndPoints.outputToken),

  internalPayout: (payout: object) => mainApi.post(EndPoints.withdrawInternal, payout),
  externalPayOut: (payout: object) => mainApi.post(EndPoints.withdrawExternal, payout),
  validatePayin: (payIn: object) => mainApi.post(EndPoints.validatePayin, payIn),
  payInTransaction: (payIn: object) => mainApi.post(EndPoints.payInTransaction, payIn),
  depositPayin: (deposit: object) => mainApi.post(EndPoints.deposit, deposit),

  getConinsPrice: getCoinsPrice,
  getCoinInfo,
  getCoinChart,
};
