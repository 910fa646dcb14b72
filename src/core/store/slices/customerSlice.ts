/*
 * Holds the seller's customer rows and the last load error. A success replaces the rows and clears
 * the error, while a failure sets the error and keeps the rows from before.
 */
import { createAction, createReducer } from '@reduxjs/toolkit';

import type { CustomerRow } from '@/seller/customers/CustomerRow';

const initialState: { customers: CustomerRow[]; error: string | null } = { customers: [], error: null };

export const fetchCustomersSuccess = createAction<CustomerRow[]>('FETCH_CUSTOMERS_SUCCESS');
export const fetchCustomersFailure = createAction<string>('FETCH_CUSTOMERS_FAILURE');

export const customerReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(fetchCustomersSuccess, (_state, { payload }) => ({ customers: payload, error: null }))
    .addCase(fetchCustomersFailure, (state, { payload }) => {
      state.error = payload;
    });
});
