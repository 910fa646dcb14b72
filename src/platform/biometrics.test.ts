import { device } from '@/testing/device';

import { biometrics } from './biometrics';

it('asks for a finger once the app is in front, and can ask again', async () => {
  device.app.setState('background');
  const first = biometrics.prompt({ message: 'Unlock' });
  await Promise.resolve();
  device.app.setState('active');
  expect(await first).toBe('success');
  expect(await biometrics.prompt({ message: 'Pay' })).toBe('success');
});
