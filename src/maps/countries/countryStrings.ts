/*
 * Holds the wording of the country pickers: a translated pack for the sheet, and one with English
 * alone for the title of the page's button.
 */
import { definePack } from '@/i18n/definePack';

/**
 * All eight languages carry the same two keys, so a new string belongs in each of them.
 */
export const countryStrings = definePack({
  en: { target_country: 'Target countries', search_countries: 'Search countries' },
  it: { target_country: 'Paesi di destinazione', search_countries: 'Cerca Paesi' },
  es: { target_country: 'Países de destino', search_countries: 'Buscar países' },
  fr: { target_country: 'Pays visés', search_countries: 'Rechercher un pays' },
  ru: { target_country: 'Страны показа', search_countries: 'Поиск стран' },
  hi: { target_country: 'लक्षित देश', search_countries: 'देश खोजें' },
  cn: { target_country: '目标国家/地区', search_countries: '搜索国家/地区' },
  ar: { target_country: 'البلدان المستهدفة', search_countries: 'ابحث عن بلدان' },
});

/** The same in every language. */
export const fixedCountryStrings = definePack({ en: { save: 'Save' } }, { limited: true });
