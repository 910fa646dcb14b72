import { memoize } from 'es-toolkit';

import type { BankTransaction } from '@/money/bank/client/BankAccount';
import type { Translate } from '@/money/bank/kit/useT';

import { dayLabel } from './dayLabel';
import type { TxRowProps } from './TxRow';

export interface TxItem extends TxRowProps {
  /** The day, on the first row of it. */
  heading?: string;
}

/** Rows that follow one another on the same day stand together. */
export function byDay(rows: readonly BankTransaction[], today: number, t: Translate): TxItem[] {
  const labelOf = memoize((time: string) => dayLabel(time, today, t), {
    getCacheKey: (time) => new Date(time).setHours(0, 0, 0, 0),
  });
  const days = rows.map(({ createdAt }) => labelOf(createdAt));
  return rows.map((r, index) => {
    const first = days[index] !== days[index - 1];
    return { r, first, last: days[index] !== days[index + 1], heading: first ? days[index] : undefined };
  });
}
