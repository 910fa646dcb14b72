import { definePack } from '@/i18n/definePack';

import { english } from './texts.en';

/** What the screens say that bring the catalogue of an outside shop into a store. */
export const shopConnectorsStrings = definePack({ en: english }, { limited: true });
