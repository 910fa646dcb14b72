import { storage } from '@/platform/storage';

import { isSupportedLanguage, type Language, LANGUAGE_STORAGE_KEY } from './languages';

/** The language that the member last chose, if any. Never rejects. */
export async function readStoredLanguage(): Promise<Language | undefined> {
  try {
    const stored = await storage.getItem(LANGUAGE_STORAGE_KEY);
    return isSupportedLanguage(stored) ? stored : undefined;
  } catch (error) {
    console.warn('Error getting language:', error);
    return undefined;
  }
}
