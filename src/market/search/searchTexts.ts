import { phoneNumber } from '@/core/format/phoneNumber';
import { fill } from '@/i18n/fill';

import { searchStrings } from './searchStrings';

/** The search is in English whatever the member's language. */
export const searchTexts = searchStrings.in('en');

export const productCountText = (count: number) => fill(searchTexts.productCount, { n: phoneNumber(count) });
