/*
 * Tests buying a pack through the rendered list against a sandboxed service, with alerts and
 * toasts read from a fake device. The cases cover an unclear outcome, a price that changes while
 * the question is open, and a buyer who leaves before the answer. In each, a fault or new quote is
 * set at an exact point in the sequence, so the order of the steps is part of the test.
 */
import { act, fireEvent, render, screen, userEvent, waitFor } from '@testing-library/react-native';

import { WalletOffline } from '@/money/balance/client/WalletOffline';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { PackList } from './PackList';

const sandbox = setUpSandbox();

const BUY = 'POST wallet-offline/packages/:id/buy';

// The fourth value does two jobs: when not empty it makes another phone use the code, and it is
// also what the field must show at the end. A purchase that did go through clears the field, a
// refused code stays.
it.each([
  ['a purchase without an answer', 'lose', '', ['+1,000 vCVQ'], []],
  [
    'another phone, after one that never arrived',
    'drop',
    'SAVE20',
    [],
    [{ message: "You've already used this code." }],
  ],
] as const)(
  'tells what became of a pack whose discount code was used by %s',
  async (_, fault, code, toasts, alerts) => {
    await signInAs(sandbox);
    const packages = await WalletOffline.packages();
    await render(<PackList packages={packages} onTopUp={jest.fn()} />, { wrapper: onScreen });
    const askForPack = async () => {
      await userEvent.press(screen.getByRole('button', { name: '10.00 rAVUD' }));
      await settle(sandbox);
    };
    await fireEvent.changeText(screen.getByPlaceholderText('Discount code (optional)'), 'SAVE20');
    // The fault is set on the purchase alone, so the quote before it still succeeds and the
    // question can open.
    await sandbox[fault](BUY);
    await askForPack();
    await act(async () => device.alerts.press('Buy'));
    // Waits until the question has given way to the single message about the failed attempt.
    await waitFor(() => expect(device.alerts.open).toHaveLength(1));
    await act(async () => device.alerts.press('OK'));
    // Its request id differs from the first attempt's, so it counts as somebody else's purchase.
    if (code) await WalletOffline.buyPackage(packages[1]!.id, 'of another phone', code);

    // Asking again is what brings the first attempt's outcome to light: a toast for the pack
    // already bought, or an alert about the used code.
    await askForPack();
    expect(device.toasts).toEqual(toasts);
    expect(device.alerts.open).toMatchObject(alerts);
    expect(screen.getByPlaceholderText('Discount code (optional)')).toHaveDisplayValue(code);
  },
);

it('asks once more about a pack that has become dearer while its question stood open', async () => {
  await signInAs(sandbox);
  const packages = await WalletOffline.packages();
  await render(<PackList packages={packages} onTopUp={jest.fn()} />, { wrapper: onScreen });
  await userEvent.press(screen.getByRole('button', { name: '10.00 rAVUD' }));
  await settle(sandbox);
  // Set after the question has opened at 10.00, so the new price is met by the check that follows
  // "Buy".
  await sandbox.answer('GET wallet-offline/packages/:id/quote', {
    data: { priceRavud: 12, originalPriceRavud: 12 },
  });
  await act(async () => device.alerts.press('Buy'));
  await settle(sandbox);
  expect(device.alerts.open).toMatchObject([{ message: '1,000 vCVQ for 12.00 rAVUD' }]);
  // The yes was given to 10.00, so nothing may be bought at 12.00 without a second one.
  expect(await sandbox.requests('POST wallet-offline/packages/:id/buy')).toEqual([]);
  await act(async () => device.alerts.press('Cancel'));
});

// At 10 the price still matches the yes and one purchase is sent. At 12 it does not, and none is.
it.each([
  { price: 10, bought: 1, told: 'Your payment has gone through.' },
  { price: 12, bought: 0, told: "Your payment didn't go through." },
])('tells a buyer who leaves at once what became of their yes: $told', async ({ price, bought, told }) => {
  const QUOTE = 'GET wallet-offline/packages/:id/quote';
  await signInAs(sandbox);
  const packages = await WalletOffline.packages();
  const list = await render(<PackList packages={packages} onTopUp={jest.fn()} />, { wrapper: onScreen });
  await userEvent.press(screen.getByRole('button', { name: '10.00 rAVUD' }));
  await settle(sandbox);
  await sandbox.answer(QUOTE, { data: { priceRavud: price, originalPriceRavud: price } });
  const release = await sandbox.hold(QUOTE);
  await act(async () => device.alerts.press('Buy'));
  // The first quote came before the question, the second follows the yes. Waiting for both makes
  // sure that the list is unmounted while the second is held.
  await waitFor(async () => expect(await sandbox.requests(QUOTE)).toHaveLength(2));
  await list.unmount();
  await act(release);
  await settle(sandbox);
  expect(await sandbox.requests('POST wallet-offline/packages/:id/buy')).toHaveLength(bought);
  // The list has gone by now, so the outcome has to arrive as a toast.
  expect(device.toasts).toEqual([told]);
});
