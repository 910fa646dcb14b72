/*
 * Runs the verification screen against the sandbox server, signed in as ava, and checks what is
 * asked, sent and shown around a payment. Server answers are swapped after the screen has loaded,
 * so that the price on the button and the price on the server differ. The alerts are read and
 * pressed through the fake device, and the payments are read back from the sandbox's recorded
 * requests.
 */
import { act, render, screen, waitFor } from '@testing-library/react-native';

import { loadAppConfig } from '@/config/loadAppConfig';
import { DAY_MS } from '@/lib/durations';
import { device } from '@/testing/device';
import { hurryIntervals } from '@/testing/hurryIntervals';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { VerificationScreen } from './VerificationScreen';

const sandbox = setUpSandbox();

test('a price that was raised since the page was loaded is shown before it is paid', async () => {
  await signInAs(sandbox, 'ava');
  await render(<VerificationScreen />, { wrapper: onScreen });
  await settle(sandbox);
  // The screen is not reloaded, so its button still says 5.39; the 7.50 in the question can only
  // come from the fresh read made when the button is pressed.
  await sandbox.answer('GET verification/config', { data: { priceUsdc: 7.5, priceEur: 6.9 } });
  await press('Pay 5.39 rAVUD');
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  expect(device.alerts.open[0]?.message).toContain('7.50 rAVUD');

  // Raised again while the question stands open overnight.
  await sandbox.answer('GET verification/config', { data: { priceUsdc: 9, priceEur: 8.3 } });
  // A day passes before the question is answered. Pressing Pay must then bring up a new question
  // with 9.00 instead of sending a payment on the old consent.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + DAY_MS);
  await act(async () => device.alerts.press('Pay'));
  await settle(sandbox);
  expect(device.alerts.open).toMatchObject([{ message: expect.stringContaining('9.00 rAVUD') }]);
  expect(await sandbox.requests('POST verification/pay-ravud')).toEqual([]);
});

test('nothing is paid while the price cannot be read', async () => {
  await signInAs(sandbox, 'ava');
  await render(<VerificationScreen />, { wrapper: onScreen });
  await settle(sandbox);
  // Without a priceUsdc the price falls back to 0, which makes the read before the question throw.
  await sandbox.answer('GET verification/config', { data: {} });
  await press('Pay 5.39 rAVUD');
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  // An array must match in length too, so OK is the sole button and there is no way to pay from
  // here.
  expect(device.alerts.open[0]?.buttons).toMatchObject([{ text: 'OK' }]);
});

test('a later visit adds weeks again, also after a lost answer', async () => {
  await signInAs(sandbox, 'ava');
  const PAY = 'POST verification/pay-ravud';
  await sandbox.lose(PAY);
  for (const _visit of [1, 2]) {
    const { unmount } = await render(<VerificationScreen />, { wrapper: onScreen });
    await settle(sandbox);
    await press('Pay 5.39 rAVUD');
    await waitFor(() => device.alerts.press('Pay'));
    await settle(sandbox);
    // An alert left over from the payment is closed, so that the next visit meets its own
    // question.
    if (device.alerts.open.length > 0) await act(async () => device.alerts.press('OK'));
    await unmount();
  }
  const [first, next] = (await sandbox.requests(PAY)).map(({ body }) => body);
  // Both visits buy one week, so the bodies can differ in the requestId alone. Equal bodies would
  // mean that the second purchase repeats the id of the first.
  expect(next).not.toEqual(first);
});

test('the tick is there once its bitcoin payment is confirmed', async () => {
  hurryIntervals();
  await signInAs(sandbox, 'ava');
  await loadAppConfig();
  await render(<VerificationScreen />, { wrapper: onScreen });
  await settle(sandbox);
  await press(/^Bitcoin/);
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await act(async () => device.alerts.press('Lightning (instant)'));
  await settle(sandbox);
  // Not the imported settle: this is the sandbox's own method, which takes the member and the name
  // of an event.
  await sandbox.settle('ava', 'The payment arrives');
  await screen.findByText('Your purchase is confirmed.');
  // The test does not render the screen again, so the new status has to come from a reload.
  expect(await screen.findByText('Verification active')).toBeOnTheScreen();
});
