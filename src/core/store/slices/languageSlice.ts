/*
 * Holds the language of the app, which is 'en' until changeLanguageApp brings another; the payload
 * is stored as it comes.
 */
import { createAction, createReducer } from '@reduxjs/toolkit';

import type { Language } from '@/i18n/languages';

const initialState: { language: Language } = { language: 'en' };

export const changeLanguageApp = createAction<Language>('CHANGE_LANGUAGE');

export const languageReducer = createReducer(initialState, (builder) => {
  builder.addCase(changeLanguageApp, (state, { payload }) => {
    state.language = payload;
  });
});
