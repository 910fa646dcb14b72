import { formatNumber } from '@/core/format/formatNumber';

/** "$ 1,234.50". */
export const usd = (value: unknown) => `$ ${formatNumber(value, 'en-US', 2)}`;
