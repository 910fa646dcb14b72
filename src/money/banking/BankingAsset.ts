import { ERC20_COINS, type Coin } from '@/core/coins/ERC20_COINS';
import { getCoinIcon } from '@/core/coins/useGetIcon';
import type { UserBalance } from '@/core/store/slices/bankingSlice';
import { readNumber, readRecord, readText } from '@/lib/read';

/** A token that the member can pay out. */
export interface OutputToken {
  token: string;
}

/** A market record of the price service, in US dollars. */
export interface CoinMarketInfo {
  id: string;
  current_price?: number;
  price_change_percentage_1h?: number;
  price_change_percentage_1h_in_currency?: number;
}

/** A payout token with whatever is known of it: the coin, the member's balance and its market. */
export interface BankingAsset extends Partial<Omit<Coin, 'img'>>, Partial<UserBalance> {
  img: number;
  info: Partial<CoinMarketInfo>;
}

const isSame = (a: string, b: string | undefined) => a.toLowerCase() === b?.toLowerCase();

export function readOutputToken(value: unknown): OutputToken | undefined {
  const token = readText(readRecord(value).token);
  return token ? { token } : undefined;
}

export function readCoinMarketInfo(value: unknown): CoinMarketInfo | undefined {
  const market = readRecord(value);
  const id = readText(market.id);
  if (!id) return undefined;
  return {
    id,
    current_price: readNumber(market.current_price),
    price_change_percentage_1h: readNumber(market.price_change_percentage_1h),
    price_change_percentage_1h_in_currency: readNumber(market.price_change_percentage_1h_in_currency),
  };
}

const coinOf = ({ token }: OutputToken) => ERC20_COINS.find(({ symbol }) => isSame(symbol, token));

/** ZURED has no market of its own and follows Tether's. */
export function marketIdOf(token: OutputToken): string | undefined {
  const id = coinOf(token)?.id;
  return id === 'zured' ? 'tether' : id;
}

export function toBankingAsset(
  output: OutputToken,
  balances: UserBalance[],
  markets: CoinMarketInfo[],
): BankingAsset {
  const coin = coinOf(output);
  return {
    ...coin,
    ...balances.find(({ token }) => isSame(token, output.token)),
    img: getCoinIcon(coin?.symbol),
    info: markets.find(({ id }) => isSame(id, marketIdOf(output))) ?? {},
  };
}
