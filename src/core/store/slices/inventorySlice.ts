/*
 * Holds the seller's inventory; setInventory delivers the rows and replaces the earlier ones,
 * although its type text reads like a request.
 */
import { createAction, createReducer } from '@reduxjs/toolkit';

import type { InventoryItem } from '@/seller/inventory/InventoryItem';

const initialState: { allInventory: InventoryItem[] } = { allInventory: [] };

export const setInventory = createAction<InventoryItem[]>('GET_INVENTORY');

export const inventoryReducer = createReducer(initialState, (builder) => {
  builder.addCase(setInventory, (_state, { payload }) => ({ allInventory: payload }));
});
