/*
 * Carries the stored language and sound preference into the Redux store at start-up.
 */
import { track } from '@/config/analytics/track';
import { constants } from '@/core/storage/constants';
import { quietStorage } from '@/core/storage/quietStorage';
import { setMuteVideo } from '@/core/store/slices/appActions';
import { changeLanguageApp } from '@/core/store/slices/languageSlice';
import { store } from '@/core/store/store';
import { isSupportedLanguage } from '@/i18n/languages';
import { applyLayoutDirection } from '@/i18n/textDirection';
import { initSoundPref } from '@/media/video/soundPref';

export async function initLanguage() {
  const stored = await quietStorage.getText(constants.STORAGE_KEY);
  const language = isSupportedLanguage(stored) ? stored : 'en';

  // A stored "en" is reported as "stored". An unsupported or absent value falls back to "en",
  // differs from what was stored, and is reported as "gated".
  track('INITIAL_PAGE_SET_LANGUAGE_SUCCESS', { language, source: language === stored ? 'stored' : 'gated' });
  store.dispatch(changeLanguageApp(language));
  applyLayoutDirection(language);
}

export async function initIsMuteMedia() {
  try {
    // The preference says whether sound is on, the store whether video is muted, hence the
    // negation.
    store.dispatch(setMuteVideo(!(await initSoundPref())));
  } catch (error) {
    console.warn('Error loading isMuteMedia:', error);
  }
}
