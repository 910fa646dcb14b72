import { fill } from '@/i18n/fill';
import { deviceInfo } from '@/platform/deviceInfo';

import { searchStrings } from './searchStrings';

/** The search is in English whatever the member's language. */
export const searchTexts = searchStrings.in('en');

export const productCountText = (count: number) =>
  fill(searchTexts.productCount, { n: count.toLocaleString(deviceInfo.locale()) });
