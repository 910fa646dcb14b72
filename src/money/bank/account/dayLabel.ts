import dayjs from 'dayjs';

import { phoneDate } from '@/core/format/phoneDates';
import type { Translate } from '@/money/bank/kit/useT';

/** "Today", "Yesterday", or the weekday with the day and the month. */
export function dayLabel(time: string, today: number, t: Translate): string {
  const now = dayjs(today);
  if (now.isSame(time, 'day')) return t('bqToday');
  if (now.subtract(1, 'day').isSame(time, 'day')) return t('bqYesterday');
  return phoneDate(time, { weekday: 'long', day: 'numeric', month: 'long' });
}
