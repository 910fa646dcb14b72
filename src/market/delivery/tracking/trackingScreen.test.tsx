/*
 * Checks that a failed or empty reload does not take a loaded delivery off the screen. The first
 * load succeeds, then the endpoint's answer is replaced and a push sets off the second.
 */
import { act, render, screen } from '@testing-library/react-native';

import { emitForegroundPush } from '@/core/push/foregroundPushes';
import { onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { ZibboDriveTrackingScreen } from './ZibboDriveTrackingScreen';

const sandbox = setUpSandbox();

const orderId = '72c6afce-1b4f-cb16-8c51-86484ac8e86c';

it.each([
  ['the service is switched off', { status: 403, body: { code: 'ZIBBO_DRIVE_DISABLED' } }],
  ['an answer says nothing', { status: 200, body: { data: {} } }],
])('keeps the courier and the code in view when %s on the way', async (_what, answer) => {
  await signInAs(sandbox, 'ava');
  await render(<ZibboDriveTrackingScreen />, { wrapper: onScreenWith({ orderId }) });
  await screen.findByText('On its way to you');
  // Has to come after the first load, or there would be no delivery to keep.
  await sandbox.fail('GET zibbo-drive/orders/:id', answer);
  await act(async () => emitForegroundPush({ type: 'ZIBBO', kind: 'zibbo_drive_order', orderId }));
  await settle(sandbox);
  // Two requests prove that the push did reload; without this the code could be in view merely
  // because nothing was asked again.
  expect(await sandbox.requests('GET zibbo-drive/orders/:id')).toHaveLength(2);
  expect(screen.getByText('Delivery code')).toBeOnTheScreen();
});
