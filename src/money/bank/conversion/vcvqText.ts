import { formatNumber } from '@/core/format/formatNumber';

/** "1,234.5". */
export const vcvqText = (amount: number) => formatNumber(amount, 'en-US', 0, 2);
