import type { PayOptionProps } from '@/money/payments/PayOptionProps';

/** Paying in bitcoin, where that is available. @provisional */
export function BtcPayOption(_props: PayOptionProps) {
  return null;
}
