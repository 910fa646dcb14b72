import { once } from 'es-toolkit';
import { useEffect } from 'react';

import { setAppTheme } from '@/core/store/slices/appActions';
import { store } from '@/core/store/store';
import { setAppColorScheme } from '@/platform/colorScheme';
import { storage } from '@/platform/storage';

import { isDarkTheme } from './P';
import { getThemePref } from './themePref';

export const DARK = 'dark';
export const LIGHT = 'light';
export const THEME_KEY = 'app_theme';

const theme = isDarkTheme() ? DARK : LIGHT;

/** The theme is fixed while the app runs, so the two changers do nothing: use `setThemePref`. */
const THEME = { theme, isDark: theme === DARK, toggleTheme() {}, async setThemeConfig() {} } as const;

const tellThePhone = once(() => {
  // An imposed scheme outlives a reload, and would hide the one that "system" must follow.
  setAppColorScheme(getThemePref() === 'system' ? 'auto' : theme);
  storage.setItem(THEME_KEY, theme).catch(() => {
    // Only a copy: the palette comes from the stored preference.
  });
});

export function useTheme() {
  useEffect(() => {
    tellThePhone();
    // Signing out resets the store's copy, so this is checked on every mount.
    if (store.getState().appReducer.theme !== theme) store.dispatch(setAppTheme(theme));
  }, []);
  return THEME;
}
