import { money } from '@/core/format/money/money';

/** "$1,234.50", grouped the phone's way. */
export const dollars = (amount: unknown) => `$${money(amount)}`;
