import { once } from 'es-toolkit';
import { createInstance } from 'i18next';

import { okText } from '@/platform/okText';

import type { PlaceholderValues } from './fill';
import type { Language } from './languages';
import { mainStrings } from './mainStrings';

const NAMESPACE = 'translation';

let appLanguage: Language = 'en';

/** Few screens translate by key, so nothing is set up before the first of them. */
const translation = once(() => {
  const i18n = createInstance();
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
  return i18n;
});

/** The language of the translation layer: the one stored at start. It is sent as "X-App-Lang". */
export const translationLanguage = () => appLanguage;

/** Puts the translation layer in a language. */
export function translateTo(code: Language) {
  appLanguage = code;
  okText.set(mainStrings.in(code).ok);
}

/** The text of a key with its "{{name}}" placeholders filled, else the key itself. */
export function t(key: string, values: PlaceholderValues = {}): string {
  const i18n = translation();
  if (!i18n.hasResourceBundle(appLanguage, NAMESPACE))
    i18n.addResourceBundle(appLanguage, NAMESPACE, mainStrings.in(appLanguage));
  // Under `replace`, a value named "count" does not make the layer look for plural keys.
  return i18n.t(key, { lng: appLanguage, replace: values });
}
