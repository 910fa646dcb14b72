/**
 * Numbers the stages of a payout and describes one payout as the progress dialog lists it.
 */
export const PAYOUT_STATUS = { awaiting: 0, processing: 1, complete: 2 } as const;

export interface PayoutProgressItem {
  amount: number | string;
  symbol: string;
  status: (typeof PAYOUT_STATUS)[keyof typeof PAYOUT_STATUS];
}
