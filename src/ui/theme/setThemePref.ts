import { mainApi } from '@/core/http/apiClient';
import { bearerHeader } from '@/core/http/bearerHeader';
import { getAuthTokenAsync } from '@/core/session/sessionTokens';
import { setAppColorScheme } from '@/platform/colorScheme';
import { updates } from '@/platform/updates';
import { mayLeaveAccount } from '@/ui/inUse/mayLeaveAccount';

import { isDarkTheme, P } from './P';
import { resolve, storeThemePref, type ThemePref } from './themePref';

const UPLOAD_TIMEOUT_MS = 3000;

async function saveThemeToProfile(theme: ThemePref) {
  try {
    const token = await getAuthTokenAsync();
    if (token)
      await mainApi.put(
        'user/me/theme',
        { theme },
        { headers: bearerHeader(token), timeoutMs: UPLOAD_TIMEOUT_MS },
      );
  } catch {
    // The choice on this phone stands whether or not the profile hears of it.
  }
}

/** Stores and uploads the choice, then reloads the app when it means another palette. */
export async function setThemePref(pref: ThemePref): Promise<void> {
  // While the app imposes its own scheme, the phone's cannot be read.
  if (pref === 'system') setAppColorScheme('auto');
  await storeThemePref(pref);
  await saveThemeToProfile(pref);
  if (resolve(pref).mode === P.mode) {
    if (pref !== 'system') setAppColorScheme(isDarkTheme() ? 'dark' : 'light');
    return;
  }
  // Without a reload, the new palette applies at the next start.
  if (await mayLeaveAccount()) await updates.reload().catch(() => undefined);
}
