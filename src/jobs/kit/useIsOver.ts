import dayjs from 'dayjs';

import { useToday } from '@/lib/useToday';

const DAY_LENGTH = 'YYYY-MM-DD'.length;

/** Whether the last day to apply has passed. One that is still being typed has not. */
export function useIsOver(deadline = ''): boolean {
  const today = useToday();
  const day = deadline.trim();
  return day.length >= DAY_LENGTH && dayjs(day).isBefore(today, 'day');
}
