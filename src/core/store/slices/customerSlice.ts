import { createAction, createReducer } from '@reduxjs/toolkit';

import type { Customer } from '@/seller/customers/Customer';

const initialState: { customers: Customer[]; error: string | null } = { customers: [], error: null };

export const fetchCustomersSuccess = createAction<Customer[]>('FETCH_CUSTOMERS_SUCCESS');
export const fetchCustomersFailure = createAction<string>('FETCH_CUSTOMERS_FAILURE');

export const customerReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(fetchCustomersSuccess, (_state, { payload }) => ({ customers: payload, error: null }))
    .addCase(fetchCustomersFailure, (state, { payload }) => {
      state.error = payload;
    });
});
