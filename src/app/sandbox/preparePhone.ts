import { plainHttp } from '@/core/http/plainHttp';
import { storedSession } from '@/core/session/storedSession';
import { constants } from '@/core/storage/constants';
import { setUser } from '@/core/storage/storedUser';
import type { User } from '@/core/user/User';
import { sandboxOrigin } from '@/env';
import { launchOptions } from '@/platform/sandbox/launchOptions';
import { storage } from '@/platform/storage';
import { storeThemePref } from '@/ui/theme/themePref';

/** What a phone holds once its owner has been through everything that shows only once. */
export const PAST_FIRST_RUN = {
  [constants.b200ReauthMigrationDone]: '1',
  [constants.isTutorialEnabled]: 'disabled',
  'ads:consent': '0',
  'guide:seen:444-1': '1',
};

/** Leaves the phone as the launch options ask, so that the ordinary boot finds a member signed in. */
export async function preparePhone() {
  const { member, theme, lang = 'en' } = launchOptions;
  if (member === undefined) return;

  const entries = Object.entries({ ...PAST_FIRST_RUN, [constants.STORAGE_KEY]: lang });
  await Promise.all(entries.map(([key, value]) => storage.setItem(key, value)));
  if (theme === 'pink') await storeThemePref(theme);
  if (member === '') return;

  const { data } = await plainHttp.post<{ user: User; accessToken: string; refreshToken: string }>(
    `${sandboxOrigin}/__sandbox/sign-in`,
    { username: member },
  );
  await storedSession.write({ token: data.accessToken, refreshToken: data.refreshToken });
  await setUser(data.user);
}
