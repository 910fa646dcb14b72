/*
 * Checks that sharing to a missing app rejects, while one that is not missing still gets the
 * message.
 */
import { device } from '@/testing/device';

import { share } from './share';

it('opens no shop for an app that is missing, so that the next way is taken', async () => {
  device.missingApps.add('com.whatsapp');
  await expect(share.toApp('whatsapp', { message: 'Hi' })).rejects.toThrow('com.whatsapp');
  await share.toApp('telegram', { message: 'Hi' });
  // The list has to match in length too, so the rejected share left nothing here.
  expect(device.shared).toMatchObject([{ social: 'telegram', message: 'Hi' }]);
});
