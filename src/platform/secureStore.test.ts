import { device } from '@/testing/device';

import { secureStore } from './secureStore';

const key = { service: 'wallet', prompt: { title: 'Unlock' } };

it('tells found, missing, cancelled and failed reads apart', async () => {
  expect(await secureStore.read(key)).toEqual({ status: 'missing' });

  await secureStore.write({ ...key, account: 'me', requireAuthentication: true }, 's3cret');
  expect(await secureStore.read(key)).toEqual({ status: 'found', account: 'me', secret: 's3cret' });
  expect(device.secureStore.prompts).toEqual(['Unlock']);

  device.secureStore.cancelNextRead();
  expect(await secureStore.read(key)).toEqual({ status: 'cancelled' });

  device.secureStore.failNext('read');
  expect(await secureStore.read(key)).toMatchObject({ status: 'failed' });
});
