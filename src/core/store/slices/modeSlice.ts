/*
 * Keeps whether the app is in buyer or seller mode, starting as buyer; switchMode carries the
 * wanted mode and does not toggle.
 */
import { createAction, createReducer } from '@reduxjs/toolkit';

export const BUYER_MODE = 0;
export const SELLER_MODE = 1;
export type Mode = typeof BUYER_MODE | typeof SELLER_MODE;

const initialState: { mode: Mode } = { mode: BUYER_MODE };

export const switchMode = createAction<Mode>('CHANGE_MODE');

export const modeChanageReducer = createReducer(initialState, (builder) => {
  builder.addCase(switchMode, (state, { payload }) => {
    state.mode = payload;
  });
});
