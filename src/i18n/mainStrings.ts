import { definePack, type StringsOf } from './definePack';
import { ar } from './tables/ar';
import { cn } from './tables/cn';
import { en } from './tables/en';
import { es } from './tables/es';
import { fr } from './tables/fr';
import { hi } from './tables/hi';
import { it } from './tables/it';
import { ru } from './tables/ru';

/** The texts that load at start. Screens read them with `useStrings`. */
export const mainStrings = definePack({ en, it, es, fr, ru, hi, cn, ar });

export type Strings = StringsOf<typeof mainStrings>;
export type StringKey = keyof Strings;
