import { fetchAppConfig } from '@/config/loadAppConfig';
import { plainHttp } from '@/core/http/plainHttp';
import { storedSession } from '@/core/session/storedSession';
import { constants } from '@/core/storage/constants';
import { setUser } from '@/core/storage/storedUser';
import type { User } from '@/core/user/User';
import { sandboxOrigin } from '@/env';
import { readOneOf } from '@/lib/read';
import { launchOptions } from '@/platform/sandbox/launchOptions';
import { storage } from '@/platform/storage';
import { storeThemePref, THEME_PREF_KEY, THEME_PREFS } from '@/ui/theme/themePref';

/** What a phone holds once its owner has been through everything that shows only once. */
export const PAST_FIRST_RUN = {
  [constants.b200ReauthMigrationDone]: '1',
  [constants.isTutorialEnabled]: 'disabled',
  'ads:consent': '0',
  'guide:seen:444-1': '1',
};

/** Leaves the phone as the launch options ask, so that the ordinary boot finds a member signed in. */
export async function preparePhone() {
  const { member, before = {} } = launchOptions;
  if (member === undefined) return;
  // A phone keeps its look and language when another member signs in.
  const theme = readOneOf(launchOptions.theme ?? before[THEME_PREF_KEY], THEME_PREFS);
  const lang = launchOptions.lang ?? before[constants.STORAGE_KEY] ?? 'en';

  const entries = Object.entries({ ...PAST_FIRST_RUN, [constants.STORAGE_KEY]: lang });
  await Promise.all(entries.map(([key, value]) => storage.setItem(key, value)));
  if (theme) await storeThemePref(theme);
  // Without the configuration of a last run, the marketplace's tab comes only with the first answer.
  await fetchAppConfig();
  if (member === '') return;

  const { data } = await plainHttp.post<{ user: User; accessToken: string; refreshToken: string }>(
    `${sandboxOrigin}/__sandbox/sign-in`,
    { username: member },
  );
  await storedSession.write({ token: data.accessToken, refreshToken: data.refreshToken });
  await setUser(data.user);
}
