import { configureStore, type Middleware } from '@reduxjs/toolkit';
import { once } from 'es-toolkit';
import { persistReducer, persistStore } from 'redux-persist';
import createSagaMiddleware from 'redux-saga';

import { followLanguageSlice } from '@/i18n/appLanguage';
import { isRecord } from '@/lib/read';

import { persistConfig } from './persistConfig';
import { rootReducer } from './rootReducer';
import { watch } from './sagas/watch';

const sagas = createSagaMiddleware();
const startSagas = once(() => sagas.run(watch));

/** The sagas serve social actions alone, which carry `data`. The first of these starts them. */
const startSagasInTime: Middleware = () => (next) => (action) => {
  if (isRecord(action) && 'data' in action) startSagas();
  return next(action);
};

// Written inside `configureStore`, this would make the state's type `any`.
const reducer = persistReducer(persistConfig, rootReducer);

export const store = configureStore({
  reducer,
  // Some actions carry callbacks, and the checks would walk whole post and chat lists on every dispatch.
  middleware: (defaults) =>
    defaults({ serializableCheck: false, immutableCheck: false }).prepend(startSagasInTime, sagas),
  devTools: false,
});

store.subscribe(() => followLanguageSlice(store.getState().languageReducer.language));

export const persistor = persistStore(store);
