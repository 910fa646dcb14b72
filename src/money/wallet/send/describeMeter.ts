/*
 * Fills a translated template with a meter's figures, formatted as token amounts, so that form and
 * confirmation word the allowance alike.
 */
import { formatTokenAmount } from '@/core/format/money/tokenAmounts';
import { fill } from '@/i18n/fill';

import type { TransferMeter } from './transferLimits';

export const describeMeter = (template: string, { token, dailyMax, usedToday, remaining }: TransferMeter) =>
  fill(template, {
    token,
    dailyMax: formatTokenAmount(dailyMax),
    usedToday: formatTokenAmount(usedToday),
    remaining: formatTokenAmount(remaining),
  });
