import { formatNumber } from '@/core/format/formatNumber';
import type { BalanceToken } from '@/money/balance/client/WalletOffline';

/** An amount as the builder writes it; "…" while it is not known. */
export const tokenAmount = (value: number | undefined, token: BalanceToken, locale: string) =>
  value === undefined ? '…' : formatNumber(value, locale, 0, token === 'rAVUD' ? 2 : 0);
