import type { Coin } from '@/core/coins/ERC20_COINS';

/** A coin, and how much of it the member holds. */
export interface CoinInfo extends Partial<Coin> {
  amount?: number | string;
}

// ZURED has no market of its own and follows Tether's.
const isZured = (coin: CoinInfo) => coin.id === 'zured';

export const priceCoinId = (coin: CoinInfo) => (isZured(coin) ? 'tether' : (coin.id ?? ''));

export function coinTitle(coin: CoinInfo): string {
  const ticker = isZured(coin) ? 'USDT' : (coin.symbol?.toUpperCase() ?? '');
  return coin.name && ticker ? `${coin.name} (${ticker})` : coin.name || ticker;
}
