import { coinPictures } from './coinPictures';

const PICTURES: [picture: number, symbols: string[]][] = [
  [coinPictures.vcvqLogo, ['qvr', 'cvq', 'vcvq', 'vqvr']],
  [coinPictures.xrpIcon, ['comp', 'xrph']],
  [coinPictures.usdcIcon, ['usdc', 'ravud']],
  [coinPictures.polIcon, ['pol', 'matic']],
  [coinPictures.ethTokenIcon, ['eth']],
  [coinPictures.btcTokenIcon, ['oxt', 'link', 'dai', 'wbtc', 'btc']],
  [
    coinPictures.bitMartIcon,
    ['bnb', 'xrp', 'ada', 'doge', 'steth', 'busd', 'sol', 'dot', 'shib', 'trx', 'ltc', 'avax', 'uni', 'bmx'],
  ],
  [coinPictures.pepeIcon, ['pepe']],
  [coinPictures.zuredTokenIcon, ['zured']],
];

/** A coin's picture. USDT, vUSDT and every unknown symbol share one. */
export function getCoinIcon(symbol: string | null | undefined): number {
  if (!symbol) return coinPictures.zuredIcon;
  return PICTURES.find(([, symbols]) => symbols.includes(symbol.toLowerCase()))?.[0] ?? coinPictures.usdtIcon;
}

/**
 * The same lookup; lists and thunks call `getCoinIcon`, which the rules of hooks leave alone.
 * @alias
 */
export const useGetIcon = getCoinIcon;
