import { readStoredLanguage } from './readStoredLanguage';
import { translateTo } from './translator';

/** Puts the translation layer in the stored language. Nothing has to wait for it. */
export async function startTranslation() {
  translateTo((await readStoredLanguage()) ?? 'en');
}
