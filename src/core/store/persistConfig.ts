import { createTransform, type PersistConfig } from 'redux-persist';

import { storage } from '@/platform/storage';

import { rootReducer, type RootState } from './rootReducer';

/** One changed slice is serialised per tick, and the record is written when none is left. */
const WRITE_TICK_MS = 25;

const initialState = rootReducer(undefined, { type: '@@INIT' });

/**
 * Fields that every run starts afresh: the token copy, which belongs in the secure store alone, and
 * busy flags, which nothing would lower after a restart.
 */
const UNSTORED_FIELDS: { [Slice in keyof RootState]?: readonly (keyof RootState[Slice])[] } = {
  appReducer: ['userToken', 'isStoryPlaying'],
  loaderReducer: ['isLoading', 'screen'],
  bankingReducer: ['payTransactionLoading', 'payTransactionsLoading'],
  productReducer: ['loader'],
  storeReducer: ['loader'],
  chatUser: ['chatUserLoading'],
};

function storedFields(slice: object, key: keyof RootState): object {
  const unstored: readonly string[] = UNSTORED_FIELDS[key] ?? [];
  return Object.fromEntries(Object.entries(slice).filter(([field]) => !unstored.includes(field)));
}

export const persistConfig: PersistConfig<RootState> = {
  key: 'root',
  keyPrefix: '',
  storage,
  blacklist: ['fennikUser', 'fennikReducer'] satisfies (keyof RootState)[],
  transforms: [
    createTransform<object, object, RootState, RootState>(
      storedFields,
      // A record from an older version lacks the newer fields.
      (slice, key) => ({ ...initialState[key], ...storedFields(slice, key) }),
    ),
  ],
  throttle: WRITE_TICK_MS,
  // Giving up on a slow read would save the initial values over the stored record.
  timeout: 0,
};
