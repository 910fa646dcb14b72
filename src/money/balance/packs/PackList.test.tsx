import { act, fireEvent, render, screen, userEvent, waitFor } from '@testing-library/react-native';

import { WalletOffline } from '@/money/balance/client/WalletOffline';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { PackList } from './PackList';

const sandbox = setUpSandbox();

it('says that a pack is bought whose discount code was used by a purchase without an answer', async () => {
  await signInAs(sandbox);
  const packages = await WalletOffline.packages();
  await render(<PackList packages={packages} onTopUp={jest.fn()} />, { wrapper: onScreen });
  const askForPack = async () => {
    await userEvent.press(screen.getByRole('button', { name: '10.00 rAVUD' }));
    await settle(sandbox);
  };
  await fireEvent.changeText(screen.getByPlaceholderText('Discount code (optional)'), 'SAVE20');
  await sandbox.lose('POST wallet-offline/packages/:id/buy');
  await askForPack();
  await act(async () => device.alerts.press('Buy'));
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await act(async () => device.alerts.press('OK'));

  await askForPack();
  expect(device.alerts.open).toEqual([]);
  expect(device.toasts).toEqual(['Your payment has gone through.']);
  expect(screen.getByPlaceholderText('Discount code (optional)')).toHaveDisplayValue('');
});

it('asks once more about a pack that has become dearer while its question stood open', async () => {
  await signInAs(sandbox);
  const packages = await WalletOffline.packages();
  await render(<PackList packages={packages} onTopUp={jest.fn()} />, { wrapper: onScreen });
  await userEvent.press(screen.getByRole('button', { name: '10.00 rAVUD' }));
  await settle(sandbox);
  await sandbox.answer('GET wallet-offline/packages/:id/quote', {
    data: { priceRavud: 12, originalPriceRavud: 12 },
  });
  await act(async () => device.alerts.press('Buy'));
  await settle(sandbox);
  expect(device.alerts.open).toMatchObject([{ message: '1,000 vCVQ for 12.00 rAVUD' }]);
  expect(await sandbox.requests('POST wallet-offline/packages/:id/buy')).toEqual([]);
  await act(async () => device.alerts.press('Cancel'));
});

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
  await waitFor(async () => expect(await sandbox.requests(QUOTE)).toHaveLength(2));
  await list.unmount();
  await act(release);
  await settle(sandbox);
  expect(await sandbox.requests('POST wallet-offline/packages/:id/buy')).toHaveLength(bought);
  expect(device.toasts).toEqual([told]);
});
