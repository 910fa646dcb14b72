import { readOneOf } from '@/lib/read';
import { getPhoneColorScheme } from '@/platform/colorScheme';
import { storage } from '@/platform/storage';

import { DARK_PALETTE, PINK_PALETTE, type Palette } from './themes';

export const THEME_PREFS = ['pink', 'dark', 'system'] as const;
export const THEME_PREF_KEY = 'theme_pref';
const PREF_COPY_KEY = 'theme_pref_copy';

/** "pink" is what members know as the light theme. */
export type ThemePref = (typeof THEME_PREFS)[number];

let currentPref: ThemePref = 'dark';

export function getThemePref(): ThemePref {
  return currentPref;
}

export function resolve(pref: ThemePref): Palette {
  const isDark = pref === 'system' ? getPhoneColorScheme() === 'dark' : pref === 'dark';
  return isDark ? DARK_PALETTE : PINK_PALETTE;
}

export async function loadThemePref(): Promise<ThemePref> {
  // Unreadable storage counts as no choice made.
  const stored = await storage.getItem(THEME_PREF_KEY).catch(() => null);
  currentPref = readOneOf(stored, THEME_PREFS) ?? 'dark';
  return currentPref;
}

export async function storeThemePref(pref: ThemePref): Promise<void> {
  currentPref = pref;
  // A failed write only means that the choice does not outlive this run.
  await Promise.allSettled([storage.setItem(PREF_COPY_KEY, pref), storage.setItem(THEME_PREF_KEY, pref)]);
}
