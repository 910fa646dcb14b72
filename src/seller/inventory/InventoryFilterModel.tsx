/*
 * Adds a group for the quantity to the shared sorting sheet and passes everything else through to
 * it.
 */
import { usePack } from '@/i18n/usePack';
import { type OnSort, SortSheet, type SortSheetProps } from '@/seller/kit/SortSheet';

import { inventoryStrings } from './inventoryStrings';

export function InventoryFilterModel({
  onSortByQuantity,
  ...sheet
}: SortSheetProps & { onSortByQuantity: OnSort }) {
  const strings = usePack(inventoryStrings);
  // The codes go into the inventory query unchanged, so they must stay as the server knows them.
  const options = [
    { code: 'biggestToSmallest', label: strings.mostFirst },
    { code: 'smallestToBigger', label: strings.leastFirst },
  ];
  return <SortSheet {...sheet} own={{ title: strings.quantity, onSort: onSortByQuantity, options }} />;
}
