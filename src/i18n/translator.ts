import { createInstance } from 'i18next';

import { okText } from '@/platform/okText';

import type { PlaceholderValues } from './fill';
import type { Language } from './languages';
import { mainStrings } from './mainStrings';

const NAMESPACE = 'translation';

/** Translates by key. Its language is the one stored at start, and is sent as "X-App-Lang". */
export const i18n = createInstance();

void i18n.init({
  lng: 'en',
  fallbackLng: 'en',
  resources: { en: { [NAMESPACE]: mainStrings.in('en') } },
  initAsync: false,
  // Labels that are no keys pass through `t` too, with their dots and colons.
  keySeparator: false,
  nsSeparator: false,
  interpolation: { escapeValue: false },
});

/** Puts the translation layer in a language, whose texts it is given on first use. */
export async function translateTo(code: Language) {
  if (!i18n.hasResourceBundle(code, NAMESPACE)) i18n.addResourceBundle(code, NAMESPACE, mainStrings.in(code));
  okText.set(mainStrings.in(code).ok);
  await i18n.changeLanguage(code);
}

/** The text of a key with its "{{name}}" placeholders filled, else the key itself. */
export function t(key: string, values: PlaceholderValues = {}): string {
  // Under `replace`, a value named "count" does not make the layer look for plural keys.
  return i18n.t(key, { replace: values });
}
