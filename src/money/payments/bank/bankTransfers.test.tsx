/*
 * Checks what a member gets on ordering again after an order was made but its answer got lost.
 * Each test loses the create call together with the list of orders that could have told of it,
 * then tries once more. The same purchase must lead back to the order that exists, so that nobody
 * pays twice; a changed cart, or an order the member has already been shown, must lead to a new
 * one. Some tests call `bankTransfers` directly, others go through the hook and its alerts.
 */
import { act, render, renderHook, screen, waitFor } from '@testing-library/react-native';

import { Cart } from '@/core/api/Cart';
import { readId, readList, readRecord } from '@/lib/read';
import { device } from '@/testing/device';
import { loseForGood } from '@/testing/loseForGood';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { BankOrders, packOrderBody } from './BankOrders';
import { bankTransfers } from './bankTransfers';
import { BankOrdersScreen } from './list/BankOrdersScreen';
import { useBankTransfer } from './useBankTransfer';

const sandbox = setUpSandbox();
const CREATE = 'POST bank-orders/topup';

it('makes a new order once the member was shown the one whose answer got lost', async () => {
  await signInAs(sandbox);
  // Calls `begin` anew each time, so the second order is a fresh attempt and not a repeat within
  // the first.
  const order = () => bankTransfers.begin()({ kind: 'topup', body: { amount: 25 } });
  let first: Promise<unknown> = Promise.resolve();
  await loseForGood(sandbox, CREATE, 'GET bank-orders', async () => {
    // The expectation is attached at once, so the rejection is never without a handler, but it is
    // awaited only after the loss is over.
    first = expect(order()).rejects.toThrow();
  });
  await first;

  await render(<BankOrdersScreen />, { wrapper: onScreen });
  await screen.findByText('Waiting for your transfer');
  // By now the member has seen the order in the list and opened its details, so a further order is
  // meant as another one.
  await press('Bank details');
  await order();
  // One request for the lost order and one for the new; finding the old order again would have
  // left it at one.
  expect(await sandbox.requests(CREATE)).toHaveLength(2);
});

it('shows each of two carts at the same price its own order after lost answers', async () => {
  await signInAs(sandbox);
  const body = { amount: 25 };
  // Both agreements carry this one price, which leaves only the item's name to tell the two orders
  // apart.
  const { amountEur } = await BankOrders.quote('topup', body);
  const order = (itemName: string) =>
    bankTransfers.begin()({ kind: 'topup', body, agreed: { itemName, amountEur } });
  for (const name of ['A kite', 'A map']) {
    let lost: Promise<unknown> = Promise.resolve();
    await loseForGood(sandbox, CREATE, 'GET bank-orders', async () => {
      lost = expect(order(name)).rejects.toThrow();
    });
    await lost;
  }

  // The newest order comes first in the list, so the one for the kite is second.
  const [second, first] = (await BankOrders.mine()).orders;
  expect(await order('A kite')).toMatchObject({ id: first?.id });
  expect(await order('A map')).toMatchObject({ id: second?.id });
});

it('orders anew for a cart that has changed since the order whose answer got lost', async () => {
  await signInAs(sandbox, 'ava');
  // Starts an order through the hook, agrees to the alert and gives back a function that waits for
  // the outcome. A promise returned from an async function would be awaited along with it, and
  // `agree` would then not finish before the order does.
  const agree = async () => {
    const { result } = await renderHook(() => useBankTransfer(), { wrapper: onScreen });
    let ordered: Promise<{ order: { itemName?: string } } | null> | undefined;
    await act(async () => void (ordered = result.current.start('zibbo', { shippingMethods: [{}] })));
    await waitFor(() => expect(device.alerts.open).toHaveLength(1));
    await act(async () => device.alerts.press('Continue'));
    return () => act(async () => (await ordered)?.order.itemName);
  };
  const add = (productId: string, total_qty = 1) => Cart.addToCart({ productId, total_qty });
  await add('523');
  await add('526');
  let first: (() => Promise<unknown>) | undefined;
  await loseForGood(sandbox, 'POST bank-orders/zibbo', 'GET bank-orders', async () => {
    first = await agree();
  });
  // `start` gives null for the lost order instead of throwing, so there is no name to read. The
  // alert that is up has to be dismissed, or the next wait for exactly one open alert would meet
  // the old one.
  expect(await first?.()).toBeUndefined();
  await act(async () => device.alerts.press('OK'));

  // Others at the same price.
  const { cartdata } = readRecord(await Cart.getCart());
  // A quantity of 0 takes a line out, so nothing of the first cart is left to match.
  for (const { id, productId } of readList(cartdata, readRecord))
    await Cart.removeItemCart({ productId: readId(productId)!, cartItemId: readId(id)!, total_qty: 0 });
  await add('525', 2);
  // The name is that of the new product, which shows that the earlier order was not handed back.
  expect(await (await agree())()).toBe('A Field Guide to Mist');
});

it('shows the order for each pack whose answer got lost, and makes no second one', async () => {
  await signInAs(sandbox);
  const { result } = await renderHook(() => useBankTransfer(), { wrapper: onScreen });
  const order = async (pack: string) => {
    // The price is asked for first, so that the hook's own quote can be answered with the right
    // amount and nothing else.
    const { amountEur } = await BankOrders.quote('vcvq', packOrderBody(pack));
    // A quote may leave out the name that the order has.
    await sandbox.answer('POST bank-orders/vcvq/quote', { data: { amountEur } });
    let ordered: ReturnType<typeof result.current.start> | undefined;
    await act(async () => void (ordered = result.current.start('vcvq', pack)));
    await waitFor(() => expect(device.alerts.open).toHaveLength(1));
    await act(async () => device.alerts.press('Continue'));
    return () => act(async () => (await ordered)?.order.itemName);
  };
  // Both orders are lost before either is asked for again, so two candidates exist when the packs
  // have to be told apart.
  for (const pack of ['2', '1']) {
    let lost: (() => Promise<unknown>) | undefined;
    await loseForGood(sandbox, 'POST bank-orders/vcvq', 'GET bank-orders', async () => {
      lost = await order(pack);
    });
    expect(await lost?.()).toBeUndefined();
    await act(async () => device.alerts.press('OK'));
  }

  // Pack 2 was ordered first and is asked for first, so its order has to be found although the one
  // for pack 1 is newer.
  expect([await (await order('2'))(), await (await order('1'))()]).toEqual(['Plus', 'Starter']);
  // One request for each pack, both from the lost attempts; asking again sent none.
  expect(await sandbox.requests('POST bank-orders/vcvq')).toHaveLength(2);
});
