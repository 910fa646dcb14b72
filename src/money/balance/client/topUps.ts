import { createMaker } from '@/core/sending/createMaker';

import { hasExpired } from './PayInIntent';
import { WalletOffline } from './WalletOffline';

/** Each waits for an exact amount of its own, so whoever is shown two for one wish may pay both. */
export const topUps = createMaker({
  kind: 'top-up',
  list: (_: number, read) => WalletOffline.payIns(read),
  create: WalletOffline.createPayIn,
  // The service adds a few cents or less, by which it knows the payment.
  isIt: ({ amountExact }, amount) => Math.abs(Number(amountExact) - amount) < 1,
  hasEnded: hasExpired,
});
