import type { Balances } from './readBalances';

export type AssetId = 'vCVQ' | 'rAVUD' | 'CVQ' | 'POL' | 'USDC';

export interface PortfolioAsset {
  id: AssetId;
  name: string;
  symbol: AssetId;
  kind: 'offchain' | 'onchain';
  chain?: 'polygon';
  /** Null for the native coin, absent off chain. */
  contract?: string | null;
  /** Formatted for display. */
  balance: string;
  balanceNumber: number;
  priceUsd: number | null;
  fiatValue: number | null;
  fiatState: 'offchain' | 'priced' | 'listed_at_launch';
  sendable: boolean;
  receivable: boolean;
  swappable: boolean;
  /** Whether the balance rests on a read that succeeded, be it an earlier one. */
  available: boolean;
}

export interface Portfolio {
  assets: PortfolioAsset[];
  /** Null while no asset has a price, and when a priced one could not be read. */
  totalFiat: number | null;
  hasSmartAccount: boolean;
  /** What the assets rest on. */
  balances: Balances;
  /** Why the reads failed that did. */
  failures: unknown[];
}
