import { serverNow } from '@/core/http/serverClock';
import { useNow } from '@/lib/useNow';
import type { BtcInvoice } from '@/money/payments/bitcoin/BtcInvoice';

const SECOND_MS = 1000;

/** How long the invoice can still be paid: 0 once it has run out or is no longer open. */
export function useSecondsLeft({ state, expiresAt, secondsLeft }: BtcInvoice): number {
  const isOpen = state === 'open';
  const now = useNow(isOpen && expiresAt ? SECOND_MS : null, serverNow);

  if (!isOpen) return 0;
  return Math.max(0, expiresAt ? Math.floor((Date.parse(expiresAt) - now) / SECOND_MS) : secondsLeft);
}
