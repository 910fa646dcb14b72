import type { StringsOf } from '@/i18n/definePack';
import { fill, type PlaceholderValues } from '@/i18n/fill';
import { lookUp } from '@/i18n/lookUp';

import { sellerGateStrings } from './sellerGateStrings';

export type GateTextKey = keyof StringsOf<typeof sellerGateStrings>;

/** A text of the gate in the app language `lang`. An unknown key is its own text. */
export const sgText = (lang: string | undefined, key: GateTextKey, values: PlaceholderValues = {}) =>
  fill(lookUp(sellerGateStrings.in(lang), key) ?? key, values);
