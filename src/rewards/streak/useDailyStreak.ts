/*
 * Gives the loaded streak, or FIRST_DAY while there is no data.
 */
import { useLoad } from '@/lib/useLoad';

import { FIRST_DAY, getStreak } from './dailyStreak';

export const useDailyStreak = () => useLoad(['daily-streak'], getStreak).data ?? FIRST_DAY;
