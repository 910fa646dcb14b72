export interface Coin {
  /** The coin's id at the price service. */
  id: string;
  /** The ticker, in lower case. */
  symbol: string;
  name: string;
}

/**
 * The coins that the wallet shows, the own coin first.
 * @provisional Only the own coin so far.
 */
export const ERC20_COINS: readonly Coin[] = [{ id: 'corvanta-coin', symbol: 'qvr', name: 'Corvanta' }];
