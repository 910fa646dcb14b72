/*
 * Runs the sponsorship sheet against the sandbox, from opening it to the alert, toast or text that
 * follows a payment. The cases are a raised price, a second purchase after a lost answer, money
 * that arrives while the app is in the background, and a bitcoin payment. Where it matters that
 * nothing was bought, or only once, the requests to the service are counted, since the screen
 * alone would not prove it.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { delay } from 'es-toolkit';

import { loadAppConfig } from '@/config/loadAppConfig';
import { DOUBLE_TAP_MS } from '@/lib/lastTap';
import { ZibboSponsor } from '@/market/home/sponsored/ZibboSponsor';
import { device } from '@/testing/device';
import { hurryIntervals } from '@/testing/hurryIntervals';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { SponsorSheet } from './SponsorSheet';

const sandbox = setUpSandbox();

it('shows a price that was raised since the sheet was opened before anything is paid', async () => {
  await signInAs(sandbox, 'sofia');
  await sandbox.run('ledger/balance', { username: 'sofia', token: 'rAVUD', amount: 100 });
  // Read before the prices go up, so the sheet opens with the old ones.
  const status = await ZibboSponsor.status('1');
  await render(<SponsorSheet visible storeId="1" status={status} onClose={jest.fn()} />, {
    wrapper: onScreen,
  });
  await settle(sandbox);
  // Each plan costs 5 more, so the read before paying finds 15 where the button said 10.
  const plans = status.plans.map((plan) => ({ ...plan, priceRavud: plan.priceRavud + 5 }));
  await sandbox.answer('GET store-sponsor/:id', { ...status, plans });
  await press('Pay 10 rAVUD');
  expect(await screen.findByRole('button', { name: 'Pay 15 rAVUD' })).toBeOnTheScreen();
  expect(device.toasts).toEqual(['The price has changed. Check it, then confirm again.']);
  // The payment has to stop before `send`, so there may be no purchase request at all.
  expect(await sandbox.requests('POST store-sponsor/:id')).toEqual([]);
});

it('sponsors a store once more for whoever opens the sheet again after a lost answer', async () => {
  await signInAs(sandbox, 'sofia');
  await sandbox.run('ledger/balance', { username: 'sofia', token: 'rAVUD', amount: 100 });
  const status = await ZibboSponsor.status('1');
  // Only `visible` differs between renders, so a new purchase can come from nothing but the new
  // opening.
  const sheet = (visible: boolean) => (
    <SponsorSheet visible={visible} storeId="1" status={status} onClose={jest.fn()} />
  );
  const { rerender } = await render(sheet(true), { wrapper: onScreen });
  await settle(sandbox);
  await sandbox.lose('POST store-sponsor/:id');
  await press('Pay 10 rAVUD');
  await settle(sandbox);
  await act(async () => device.alerts.press('OK'));
  // The end date after the first attempt. If the second payment were taken for a repeat of the
  // first, it would stay the same.
  const { endsAt } = await ZibboSponsor.status('1');

  for (const visible of [false, true]) await rerender(sheet(visible));
  await settle(sandbox);
  await press('Pay 10 rAVUD');
  await settle(sandbox);
  expect(device.alerts.open).toMatchObject([{ title: 'Store sponsored' }]);
  expect((await ZibboSponsor.status('1')).endsAt).not.toBe(endsAt);
});

it('can be paid with what has arrived while the seller was in another app', async () => {
  await signInAs(sandbox, 'sofia');
  await sandbox.run('ledger/balance', { username: 'sofia', token: 'rAVUD', amount: 1 });
  await render(<SponsorSheet visible storeId="1" onClose={jest.fn()} />, { wrapper: onScreen });
  // A balance of 1 against a price of 10 makes the button offer a top-up.
  await screen.findByRole('button', { name: 'Top up wallet' });
  await act(async () => device.app.setState('background'));
  await sandbox.run('ledger/balance', { username: 'sofia', token: 'rAVUD', amount: 100 });
  await act(async () => device.app.setState('active'));
  expect(await screen.findByRole('button', { name: 'Pay 10 rAVUD' })).toBeOnTheScreen();

  // A finger on its way to "Top up wallet" finds it in the same place.
  const tap = (name: string) =>
    fireEvent.press(screen.getByRole('button', { name }), { nativeEvent: { pageX: 200, pageY: 500 } });
  // Comes too soon after the button turned from topping up to paying, so it must send nothing.
  await tap('Pay 10 rAVUD');
  await settle(sandbox);
  expect(await sandbox.requests('POST store-sponsor/:id')).toEqual([]);
  // After this pause the same tap at the same place counts, and sends exactly one request.
  await act(() => delay(DOUBLE_TAP_MS));
  await tap('Pay 10 rAVUD');
  await settle(sandbox);
  expect(await sandbox.requests('POST store-sponsor/:id')).toHaveLength(1);
});

it('says until when the store is sponsored once its bitcoin payment is confirmed', async () => {
  hurryIntervals();
  await signInAs(sandbox, 'sofia');
  await loadAppConfig();
  const status = await ZibboSponsor.status('1');
  await render(<SponsorSheet visible storeId="1" status={status} onClose={jest.fn()} />, {
    wrapper: onScreen,
  });
  await settle(sandbox);
  // Not sponsored yet, so the text found at the end must come from the payment.
  expect(screen.queryByText(/Active until/)).toBeNull();
  await press(/^Bitcoin/);
  // The bitcoin option asks in an alert how to pay, and its button can be pressed only once that
  // is open.
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await act(async () => device.alerts.press('Lightning (instant)'));
  await settle(sandbox);
  await sandbox.settle('sofia', 'The payment arrives');
  await screen.findByText('Your purchase is confirmed.');
  expect(await screen.findByText(/Active until/)).toBeOnTheScreen();
});
