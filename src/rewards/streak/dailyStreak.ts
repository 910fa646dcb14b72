import dayjs, { type Dayjs } from 'dayjs';

import { quietly } from '@/core/storage/quietStorage';
import { createStore } from '@/lib/createStore';
import { appState } from '@/platform/appState';
import { storage } from '@/platform/storage';

const STREAK_KEY = '@cvrq_daily_streak';
const LAST_OPEN_KEY = '@cvrq_daily_streak_last_open';

interface DailyStreak {
  streak: number;
  lastOpenDate: string | null;
}

/** On how many days in a row the app was opened on this phone, whoever was signed in. */
export const dailyStreak = createStore(1);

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

async function countToday() {
  const today = dayjs();
  const streak = countOn(today, await readStreak());
  dailyStreak.set(streak);
  await Promise.all([
    storage.setItem(STREAK_KEY, String(streak)),
    storage.setItem(LAST_OPEN_KEY, toDateStr(today)),
  ]);
}

export const recordAppOpen = () => quietly('counting the daily streak', countToday);

/** Counts each return to the app as well, since a phone keeps it open for days, and each leaving: midnight may have passed. */
export const watchDailyStreak = () => appState.subscribe(() => void recordAppOpen());
