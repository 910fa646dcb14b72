import { configureStore } from '@reduxjs/toolkit';
import { persistReducer, persistStore } from 'redux-persist';

import { followLanguageSlice } from '@/i18n/appLanguage';

import { persistConfig } from './persistConfig';
import { rootReducer } from './rootReducer';

export const store = configureStore({
  reducer: persistReducer(persistConfig, rootReducer),
  // Some actions carry callbacks, and the checks would walk whole post and chat lists on every dispatch.
  middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }),
  devTools: false,
});

store.subscribe(() => followLanguageSlice(store.getState().languageReducer.language));

export const persistor = persistStore(store);
