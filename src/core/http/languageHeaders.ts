import { getContentLanguage } from '@/i18n/contentLanguage';
import { translationLanguage } from '@/i18n/translator';

/** The language of the server's own texts, and that of the content it should prefer. */
export async function languageHeaders(): Promise<Record<string, string>> {
  const contentLanguage = await getContentLanguage();
  return {
    'X-App-Lang': translationLanguage(),
    ...(contentLanguage && { 'X-Content-Lang': contentLanguage }),
  };
}
