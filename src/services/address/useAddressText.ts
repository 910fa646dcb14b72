/*
 * Sums up an address in one line, with the sheet's own texts for a missing address or one without
 * any words.
 */
import { compact } from 'es-toolkit';

import { usePack } from '@/i18n/usePack';

import { addressSheetStrings } from './addressSheetStrings';
import type { FoodAddress } from './FoodAddress';

export function useAddressText(address: FoodAddress | undefined) {
  const strings = usePack(addressSheetStrings);
  return address ? compact([address.line, address.city]).join(', ') || strings.useMine : strings.title;
}
