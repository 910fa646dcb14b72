import { createAction, createReducer } from '@reduxjs/toolkit';

import type { InventoryRow } from '@/seller/inventory/InventoryRow';

const initialState: { allInventory: InventoryRow[] } = { allInventory: [] };

export const setInventory = createAction<InventoryRow[]>('GET_INVENTORY');

export const inventoryReducer = createReducer(initialState, (builder) => {
  builder.addCase(setInventory, (_state, { payload }) => ({ allInventory: payload }));
});
