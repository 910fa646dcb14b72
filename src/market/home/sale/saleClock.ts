import { splitTime } from '@/lib/splitTime';

import type { SaleEvent } from './SaleEvent';

/** The special days that have not ended, the one that is running, and the time left of it or else of the sale. */
export function saleClock({ specialDays, endsAt }: Pick<SaleEvent, 'specialDays' | 'endsAt'>, now: number) {
  const days = specialDays.filter((day) => Date.parse(day.endsAt) >= now);
  const today = days.find((day) => Date.parse(day.startsAt) <= now);
  return { days, today, left: splitTime(Date.parse(today?.endsAt ?? endsAt) - now) };
}
