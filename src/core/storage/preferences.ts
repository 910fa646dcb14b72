import { invalidateContentLanguage } from '@/i18n/contentLanguage';
import { readBoolean } from '@/lib/read';
import { storage } from '@/platform/storage';

import { constants } from './constants';
import { quietly, quietStorage } from './quietStorage';

export async function setLanguage(code: string) {
  await quietly('saving the language', async () => {
    await storage.setItem(constants.STORAGE_KEY, code);
    invalidateContentLanguage();
  });
}

/** @public No player reads this choice at present. */
export async function getStatusMuteMedia() {
  return readBoolean(await quietStorage.getJson(constants.isMuteMedia)) ?? null;
}

/** @public No player reads this choice at present. */
export const setStatusMuteMedia = (isMuted: boolean) => quietStorage.setJson(constants.isMuteMedia, isMuted);

/** The stored text, "enabled" or "disabled", and not a flag. */
export const getIsTutorialDisabled = () =>
  quietly('getting tutorial flag', () => storage.getItem(constants.isTutorialEnabled));

async function saveTutorialFlag(flag: 'enabled' | 'disabled') {
  await quietly('saving tutorial enabled flag', () => storage.setItem(constants.isTutorialEnabled, flag));
}

/** @public No screen turns the tutorial back on. */
export const setTutorialEnabled = () => saveTutorialFlag('enabled');

export const setTutorialDisabled = () => saveTutorialFlag('disabled');
