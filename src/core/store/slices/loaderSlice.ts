import { createAction, createReducer } from '@reduxjs/toolkit';

/** One full-screen loader is on at a time; `screen` is the route name of the screen that draws it. */
const initialState = { isLoading: false, screen: '' };

export const showLoader = createAction('SHOW_LOADER', (screen: string = '') => ({ payload: screen }));
export const hideLoader = createAction('HIDE_LOADER', () => ({ payload: '' }));

export const loaderReducer = createReducer(initialState, (builder) => {
  builder
    .addCase(showLoader, (_state, { payload }) => ({ isLoading: true, screen: payload }))
    .addCase(hideLoader, () => initialState);
});
