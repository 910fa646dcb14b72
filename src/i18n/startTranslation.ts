import { readStoredLanguage } from './readStoredLanguage';
import { i18n } from './translator';

/** Puts the translation layer in the stored language. Nothing has to wait for it. */
export async function startTranslation() {
  await i18n.changeLanguage((await readStoredLanguage()) ?? 'en');
}
