import { env } from '@/env';

import { coinPictures } from './coinPictures';

export interface Coin {
  /** The coin's id at the price service. */
  id: string;
  /** Lower case. */
  symbol: string;
  name: string;
  /** The logo: an address, or a bundled picture. */
  img: string | number;
  /** Its line in market charts. */
  lineColor?: string;
}

function coin(id: string, symbol: string, name: string, lineColor?: string): Coin {
  return { id, symbol, name, lineColor, img: `${env.cryptoPriceOrigin}/coins/images/${id}/large.png` };
}

/** The coins that the app prices and lists. */
export const ERC20_COINS: readonly Coin[] = [
  coin('corvanta-coin', 'qvr', 'Corvanta Coin', '#ED1C24'),
  coin('dai', 'dai', 'Dai'),
  coin('wrapped-bitcoin', 'wbtc', 'Wrapped Bitcoin'),
  coin('ethereum', 'eth', 'Ethereum', '#5279EA'),
  coin('orchid-protocol', 'oxt', 'Orchid Protocol'),
  coin('chainlink', 'link', 'Chainlink'),
  coin('compound-coin', 'comp', 'Compound Coin'),
  coin('tether', 'usdt', 'Tether', '#26A69A'),
  coin('bitcoin', 'btc', 'Bitcoin', '#F6931A'),
  coin('binancecoin', 'bnb', 'BNB'),
  coin('usd-coin', 'usdc', 'USD Coin'),
  coin('ripple', 'xrp', 'XRP'),
  coin('cardano', 'ada', 'Cardano'),
  coin('polygon-ecosystem-token', 'matic', 'Polygon'),
  coin('dogecoin', 'doge', 'Dogecoin'),
  coin('staked-ether', 'steth', 'Lido Staked Ether'),
  coin('binance-usd', 'busd', 'Binance USD'),
  coin('solana', 'sol', 'Solana'),
  coin('polkadot', 'dot', 'Polkadot'),
  coin('shiba-inu', 'shib', 'Shiba Inu'),
  coin('tron', 'trx', 'TRON'),
  coin('litecoin', 'ltc', 'Litecoin'),
  coin('avalanche-2', 'avax', 'Avalanche'),
  coin('uniswap', 'uni', 'Uniswap'),
  coin('bitmart-token', 'bmx', 'BitMart'),
  coin('xrp-healthcare', 'xrph', 'XRP Healthcare'),
  coin('pepe', 'pepe', 'PEPE', '#3D8130'),
  { ...coin('zured', 'zured', 'ZURED', '#3D7CA8'), img: coinPictures.zuredTokenIcon },
];

/** The service's own coin stands in for one that is not listed. */
export const listedCoin = (token: string): string =>
  ERC20_COINS.find(({ symbol }) => symbol.toLowerCase() === token.toLowerCase())?.symbol ?? 'qvr';
