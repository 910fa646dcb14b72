/*
 * Joins a property's place and its type into one line; a type without a translation is shown by
 * its raw code.
 */
import { dotted } from '@/core/format/dotted';
import { lookUp } from '@/i18n/lookUp';
import { usePack } from '@/i18n/usePack';
import { placeOf, type StayProperty } from '@/services/stays/StayProperty';
import { staysStrings } from '@/services/stays/staysStrings';

/** "Como, Lombardy, IT · Villa" */
export function usePlaceLine(property: StayProperty): string {
  const strings = usePack(staysStrings);
  const { type } = property;
  return dotted(placeOf(property), lookUp(strings, `type_${type}`) ?? type);
}
