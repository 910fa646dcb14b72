import { definePack } from '@/i18n/definePack';

import { arabic } from './texts.ar';
import { chinese } from './texts.cn';
import { english } from './texts.en';
import { spanish } from './texts.es';
import { french } from './texts.fr';
import { hindi } from './texts.hi';
import { italian } from './texts.it';
import { russian } from './texts.ru';

/** What the screens say that bring the catalogue of an outside shop into a store. */
export const shopConnectorsStrings = definePack({
  en: english,
  it: italian,
  es: spanish,
  fr: french,
  ru: russian,
  hi: hindi,
  cn: chinese,
  ar: arabic,
});
