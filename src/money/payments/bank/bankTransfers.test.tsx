import { act, render, renderHook, screen, waitFor } from '@testing-library/react-native';

import { Cart } from '@/core/api/Cart';
import { device } from '@/testing/device';
import { loseForGood } from '@/testing/loseForGood';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { bankTransfers } from './bankTransfers';
import { BankOrdersScreen } from './list/BankOrdersScreen';
import { useBankTransfer } from './useBankTransfer';

const sandbox = setUpSandbox();
const CREATE = 'POST bank-orders/topup';

it('makes a new order once the member was shown the one whose answer got lost', async () => {
  await signInAs(sandbox);
  const order = () => bankTransfers.begin()({ kind: 'topup', body: { amount: 25 } });
  let first: Promise<unknown> = Promise.resolve();
  await loseForGood(sandbox, CREATE, 'GET bank-orders', async () => {
    first = expect(order()).rejects.toThrow();
  });
  await first;

  await render(<BankOrdersScreen />, { wrapper: onScreen });
  await screen.findByText('Waiting for your transfer');
  await press('Bank details');
  await order();
  expect(await sandbox.requests(CREATE)).toHaveLength(2);
});

it('orders anew for a cart that has changed since the order whose answer got lost', async () => {
  await signInAs(sandbox, 'ava');
  const agree = async () => {
    const { result } = await renderHook(() => useBankTransfer(), { wrapper: onScreen });
    let ordered: Promise<{ order: { amountEur: number } } | null> | undefined;
    await act(async () => void (ordered = result.current.start('zibbo', { shippingMethods: [{}] })));
    await waitFor(() => expect(device.alerts.open).toHaveLength(1));
    await act(async () => device.alerts.press('Continue'));
    return () => act(async () => (await ordered)?.order.amountEur);
  };
  const add = () => Cart.addToCart({ productId: '523', total_qty: 1 });
  await add();
  let first: (() => Promise<unknown>) | undefined;
  await loseForGood(sandbox, 'POST bank-orders/zibbo', 'GET bank-orders', async () => {
    first = await agree();
  });
  expect(await first?.()).toBeUndefined();
  await act(async () => device.alerts.press('OK'));

  await add();
  expect(await (await agree())()).toBe(16);
});
