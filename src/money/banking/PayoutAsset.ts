/** A payout token as the server lists it. @provisional */
export interface PayoutToken {
  symbol: string;
}

/** A payout token with the member's balance of it. @provisional */
export interface PayoutAsset extends PayoutToken {
  amount?: number | string;
}
