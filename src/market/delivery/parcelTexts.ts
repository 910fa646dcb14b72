/*
 * Turns a parcel's optional size and weight into display text, with a dash for a missing value. A
 * size that has no `pkg_` text of its own is shown as it came.
 */
import type { StringsOf } from '@/i18n/definePack';
import { fill } from '@/i18n/fill';
import { lookUp } from '@/i18n/lookUp';

import type { zibboDriveStrings } from './zibboDriveStrings';

type Strings = StringsOf<typeof zibboDriveStrings>;

const UNKNOWN = '—';

/** "Medium". */
export const sizeText = (strings: Strings, size: string | undefined) =>
  size ? (lookUp(strings, `pkg_${size}`) ?? size) : UNKNOWN;

/** "2.5 kg". */
export const weightText = (strings: Strings, kg: number | undefined) =>
  kg === undefined ? UNKNOWN : fill(strings.kg, { n: kg });
