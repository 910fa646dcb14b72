import { readNumber } from '@/lib/read';

import { writeNumber } from './intl';

/** A value that is not a number counts as 0. */
export const formatNumber = (
  value: unknown,
  locale: string,
  minDecimals: number,
  maxDecimals = minDecimals,
): string =>
  writeNumber(readNumber(value) ?? 0, locale, {
    minimumFractionDigits: minDecimals,
    maximumFractionDigits: maxDecimals,
  });
