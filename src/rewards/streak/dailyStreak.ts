import dayjs, { type Dayjs } from 'dayjs';

import { quietly } from '@/core/storage/quietStorage';
import { storage } from '@/platform/storage';

const STREAK_KEY = '@cvrq_daily_streak';
const LAST_OPEN_KEY = '@cvrq_daily_streak_last_open';

/** On how many days in a row the app was started on this phone, whoever was signed in. */
export interface DailyStreak {
  streak: number;
  lastOpenDate: string | null;
}

export const FIRST_DAY: DailyStreak = { streak: 1, lastOpenDate: null };

const toDateStr = (day: Dayjs) => day.locale('en').format('YYYY-MM-DD');

async function readStreak(): Promise<DailyStreak> {
  const [count, lastOpenDate] = await Promise.all([
    storage.getItem(STREAK_KEY),
    storage.getItem(LAST_OPEN_KEY),
  ]);
  return { streak: parseInt(count ?? '', 10) || 1, lastOpenDate };
}

function countOn(today: Dayjs, { streak, lastOpenDate }: DailyStreak): number {
  if (lastOpenDate === toDateStr(today)) return streak;
  return lastOpenDate === toDateStr(today.subtract(1, 'day')) ? streak + 1 : 1;
}

async function countToday(): Promise<DailyStreak> {
  const today = dayjs();
  const streak = countOn(today, await readStreak());
  const lastOpenDate = toDateStr(today);
  await Promise.all([
    storage.setItem(STREAK_KEY, String(streak)),
    storage.setItem(LAST_OPEN_KEY, lastOpenDate),
  ]);
  return { streak, lastOpenDate };
}

/** For a cold start only: a return from the background does not count. */
export const recordAppOpen = async () =>
  (await quietly('counting the daily streak', countToday)) ?? FIRST_DAY;

export const getStreak = async () => (await quietly('reading the daily streak', readStreak)) ?? FIRST_DAY;
