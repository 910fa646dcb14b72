/*
 * Loads the seller's inventory as a growing list and holds the sorts that its queries carry.
 */
import { useState } from 'react';

import { Inventory } from '@/core/api/Inventory';
import { readRows } from '@/lib/read';
import { lengthOf, useGrowingList } from '@/lib/useGrowingList';

import { readInventoryItem } from './InventoryItem';
import { inventoryQuery, type InventorySorts, NO_SORTS } from './inventoryRules';

/** A sort counts from the next load on, whichever that is. */
export function useInventory() {
  const [sorts, setSorts] = useState(NO_SORTS);
  // `round` is part of the list's key, so raising it starts a new list. `start` is how many rows
  // that one asks for first.
  const [{ round, start }, setRound] = useState<{ round: number; start?: number }>({ round: 0 });
  const source = useGrowingList(
    ['seller-inventory', round],
    async (limit, signal) =>
      readRows(await Inventory.listInventory(inventoryQuery(limit, sorts), signal), readInventoryItem),
    { start },
  );
  const begin = (length?: number) => setRound((now) => ({ round: now.round + 1, start: length }));

  return {
    source,
    // Changes one group and leaves the round alone, so picking loads nothing by itself.
    sortBy: (group: keyof InventorySorts) => (code: string) => setSorts((now) => ({ ...now, [group]: code })),
    /** Loads as much again, with the sorts chosen now. */
    saveSorts: () => begin(lengthOf(source)),
    // Without a length the list begins at its usual size.
    startOver: () => begin(),
  };
}
