/*
 * Runs the phone's store against a simulated device. The tests check which status each outcome of
 * a read turns into, and that whatever needs the member waits until the app is in front.
 */
import { device } from '@/testing/device';

import { secureStore } from './secureStore';

const key = { service: 'wallet', prompt: { title: 'Unlock' } };

it('tells found, missing, cancelled and failed reads apart', async () => {
  expect(await secureStore.read(key)).toEqual({ status: 'missing' });

  await secureStore.write({ ...key, account: 'me', requireAuthentication: true }, 's3cret');
  expect(await secureStore.read(key)).toEqual({ status: 'found', account: 'me', secret: 's3cret' });
  // Three calls carried the prompt, but the read that found nothing showed none. The write and the
  // read after it asked once each.
  expect(device.secureStore.prompts).toEqual(['Unlock', 'Unlock']);

  device.secureStore.cancelNextRead();
  expect(await secureStore.read(key)).toEqual({ status: 'cancelled' });

  device.secureStore.failNext('read');
  expect(await secureStore.read(key)).toMatchObject({ status: 'failed' });
});

// These are the two ways to recognise a destroyed key: by the error code, or by words within the
// message. The code of the second alone would only count as `failed`.
it.each([
  { code: 'E_AUTH_INVALIDATED' },
  {
    code: 'E_INTERNAL_ERROR',
    message: 'Decryption failed: Authentication tag verification failed. The key may be wrong.',
  },
])('calls a secret lost whose key the phone has destroyed: $code', async (failure) => {
  device.secureStore.failNext('read', key.service, failure);
  expect(await secureStore.read(key)).toEqual({ status: 'lost' });
});

it('asks the member only when the app is in front', async () => {
  const entry = { ...key, requireAuthentication: true };
  await secureStore.write(entry, 'old');
  device.secureStore.prompts.length = 0;
  device.app.setState('background');
  // Neither this read nor the write below is awaited yet: both hang until the app is active, and
  // so would the test.
  const read = secureStore.read(key);
  const written = secureStore.write({ ...entry, service: 'other' }, 's3cret');
  // Without a prompt, a read does not wait for the app, even while others do.
  expect(await secureStore.read({ service: 'session' })).toEqual({ status: 'missing' });
  expect(device.secureStore.prompts).toEqual([]);

  device.app.setState('active');
  await written;
  expect(await read).toMatchObject({ status: 'found' });
});
