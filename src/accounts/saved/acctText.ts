/*
 * Looks up an account text by its key and fills its placeholders with the given values.
 */
import { fill, type PlaceholderValues } from '@/i18n/fill';
import type { StringKey } from '@/i18n/mainStrings';
import { getStrings } from '@/i18n/useStrings';

export function acctText(key: StringKey & `acct${string}`, values?: PlaceholderValues): string {
  return fill(getStrings()[key], values);
}
