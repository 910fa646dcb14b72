const SUPPORTED: Record<string, () => unknown> = {
  en: () => require('@formatjs/intl-displaynames/locale-data/en.js'),
  it: () => require('@formatjs/intl-displaynames/locale-data/it.js'),
  es: () => require('@formatjs/intl-displaynames/locale-data/es.js'),
  fr: () => require('@formatjs/intl-displaynames/locale-data/fr.js'),
  ru: () => require('@formatjs/intl-displaynames/locale-data/ru.js'),
  hi: () => require('@formatjs/intl-displaynames/locale-data/hi.js'),
  zh: () => require('@formatjs/intl-displaynames/locale-data/zh.js'),
  ar: () => require('@formatjs/intl-displaynames/locale-data/ar.js'),
};

const names = new Map<string, Intl.DisplayNames>();

function namesIn(language: string): Intl.DisplayNames | undefined {
  const load = SUPPORTED[language];
  if (!load) return undefined;
  const known = names.get(language);
  if (known) return known;

  // Hermes has no `DisplayNames`. The tables are large, so each loads when its language is first asked for.
  require('@formatjs/intl-displaynames/polyfill-force.js');
  load();
  const loaded = new Intl.DisplayNames([language], { type: 'region' });
  names.set(language, loaded);
  return loaded;
}

/** The name of a country's two-letter code in a language, or `undefined` when the phone knows none. */
export function regionName(code: string, language: string): string | undefined {
  try {
    return namesIn(language)?.of(code);
  } catch {
    return undefined;
  }
}
