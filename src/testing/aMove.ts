import type { WalletActivityRow } from '@/money/balance/client/WalletActivityRow';

/** A movement of the balance, with whatever the test cares about. */
export const aMove = (details: Partial<WalletActivityRow>): WalletActivityRow => ({
  id: '1',
  kind: 'spend',
  direction: 'out',
  token: 'rAVUD',
  amount: 12.5,
  createdAt: '2025-03-10T10:00:00.000Z',
  ...details,
});
