import { formatNumber } from '@/core/format/formatNumber';
import { formatFiat } from '@/core/format/money/fiat';

export type PayToken = 'rAVUD' | 'vCVQ' | 'GIFT';

/** The server's code for a token as the screens name it. */
export function tokenOf(name: string) {
  if (name === 'GIFT') return 'GIFT';
  return name === 'rAVUD' ? 'USDC' : 'QVR';
}

export function fmtToken(amount: unknown, token: string): string {
  if (token === 'GIFT') return `${formatFiat(amount, 'USD')} gift card`;
  return `${formatNumber(amount, 'en-US', token === 'rAVUD' ? 2 : 0, 2)} ${token}`;
}
