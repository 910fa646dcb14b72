import { quietly } from '@/core/storage/quietStorage';
import { createStore } from '@/lib/createStore';
import { isoDay } from '@/lib/isoDay';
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

async function readStreak(): Promise<DailyStreak> {
  const [count, lastOpenDate] = await Promise.all([
    storage.getItem(STREAK_KEY),
    storage.getItem(LAST_OPEN_KEY),
  ]);
  return { streak: parseInt(count ?? '', 10) || 1, lastOpenDate };
}

function countOn(today: Date, { streak, lastOpenDate }: DailyStreak): number {
  if (lastOpenDate === isoDay(today)) return streak;
  const yesterday = new Date(today.getFullYear(), today.getMonth(), today.getDate() - 1);
  return lastOpenDate === isoDay(yesterday) ? streak + 1 : 1;
}

async function countToday() {
  const today = new Date();
  const streak = countOn(today, await readStreak());
  dailyStreak.set(streak);
  await Promise.all([
    storage.setItem(STREAK_KEY, String(streak)),
    storage.setItem(LAST_OPEN_KEY, isoDay(today)),
  ]);
}

export const recordAppOpen = () => quietly('counting the daily streak', countToday);

/** Counts each return to the app as well, since a phone keeps it open for days, and each leaving: midnight may have passed. */
export const watchDailyStreak = () => appState.subscribe(() => void recordAppOpen());
