import { configureStore } from '@reduxjs/toolkit';
import { persistReducer, persistStore } from 'redux-persist';
import createSagaMiddleware from 'redux-saga';

import { followLanguageSlice } from '@/i18n/appLanguage';

import { persistConfig } from './persistConfig';
import { rootReducer } from './rootReducer';
import { watch } from './sagas/watch';

const sagas = createSagaMiddleware();

// Written inside `configureStore`, this would make the state's type `any`.
const reducer = persistReducer(persistConfig, rootReducer);

export const store = configureStore({
  reducer,
  // Some actions carry callbacks, and the checks would walk whole post and chat lists on every dispatch.
  middleware: (defaults) => defaults({ serializableCheck: false, immutableCheck: false }).prepend(sagas),
  devTools: false,
});

store.subscribe(() => followLanguageSlice(store.getState().languageReducer.language));

export const persistor = persistStore(store);

sagas.run(watch);
