/*
 * Runs the real store with its persistence against a simulated phone, to pin down what survives a
 * restart and how often state is written. `start` loads the store module afresh, and the tests
 * wait for `restored` before they look at restored state. The record under `root` is what one
 * start leaves for the next.
 */
import { waitFor } from '@testing-library/react-native';

import { device } from '@/testing/device';

import { setIsStoryPlaying, setUnseenChat, updateToken, updateUser } from './slices/appActions';
import { getProfileMeSuccess } from './slices/fennikUserActions';
import { showLoader } from './slices/loaderSlice';
import { setStoreLoader } from './slices/storeSlice';

const TOKEN = 'header.claims.signature';

/** A new process on the same phone. */
function start() {
  // Without this the second `require` would answer the same store, with its state still in memory.
  jest.resetModules();
  const { store, persistor }: typeof import('./store') = require('./store');
  const { storage }: typeof import('@/platform/storage') = require('@/platform/storage');
  // The persistor's first notification comes when rehydration has ended, and the promise ignores
  // later ones.
  const restored = new Promise<void>((resolve) => persistor.subscribe(resolve));
  return { store, persistor, storage, restored };
}

test('a restart brings back the user, but no token, no profile and no busy flag', async () => {
  const first = start();
  await first.restored;
  const user = { id: '1', username: 'ava' };
  for (const action of [
    updateUser(user),
    updateToken(TOKEN),
    getProfileMeSuccess({ user }),
    showLoader('Login'),
    setIsStoryPlaying(true),
    setStoreLoader(true),
  ]) {
    first.store.dispatch(action);
  }
  // Writes are throttled, so those still pending must go out before the second start reads the
  // record.
  await first.persistor.flush();
  expect(device.storage.values.get('root')).not.toContain(TOKEN);

  const second = start();
  await second.restored;
  expect(second.store.getState()).toMatchObject({
    appReducer: { user, userToken: '', isStoryPlaying: false },
    fennikUser: { profileMe: null },
    loaderReducer: { isLoading: false, screen: '' },
    storeReducer: { loader: false },
  });
  await second.persistor.flush();
});

test('the stored record wins over an early change, and gains the fields that it lacks', async () => {
  // Each slice is encoded on its own and then again within the whole record, hence the nested
  // `JSON.stringify`.
  device.storage.values.set('root', JSON.stringify({ appReducer: JSON.stringify({ unseenChat: 3 }) }));
  const { store, persistor, restored } = start();
  // Dispatched before the restore ends, so the stored 3 must replace this 9.
  store.dispatch(setUnseenChat(9));
  await restored;

  expect(store.getState().appReducer).toMatchObject({ unseenChat: 3, postList: [], theme: 'dark' });
  await persistor.flush();
});

test('a corrupt record does not stop the start', async () => {
  device.storage.values.set('root', '{');
  const log = jest.spyOn(console, 'log').mockImplementation();
  const { store, persistor, restored } = start();
  await restored;

  expect(store.getState().appReducer.user).toBeNull();
  await persistor.flush();
  log.mockRestore();
});

test('a burst of 100 changes is written at most twice', async () => {
  const { store, storage, restored } = start();
  await restored;
  const setItem = jest.spyOn(storage, 'setItem');

  // The await gives each change a microtask of its own, so that they don't all run in one
  // synchronous stretch.
  for (let count = 1; count <= 100; count += 1) await Promise.resolve(store.dispatch(setUnseenChat(count)));
  await waitFor(() => expect(device.storage.values.get('root')).toContain('\\"unseenChat\\":100'));
  expect(setItem.mock.calls.length).toBeLessThanOrEqual(2);
});
