import type { PayOptionProps } from '@/money/payments/PayOptionProps';

/** Paying by bank transfer, where that is available. @provisional */
export function BankPayOption(_props: PayOptionProps) {
  return null;
}
