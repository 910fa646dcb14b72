/*
 * Runs the food screens against a sandbox server and a simulated device, and checks what the
 * member sees, what was requested and what the ledger holds. Most tests sign in, put an address
 * and a cart in the store, and render a screen. Many then make an answer late, lost or refused
 * before they tap. The recurring rule is that a meal is ordered and paid once, at the price and
 * for the place that were shown. Tests settle the sandbox so that open requests end before the
 * next step.
 */
import {
  act,
  fireEvent,
  render,
  renderHook,
  screen,
  userEvent,
  waitFor,
} from '@testing-library/react-native';

import { loadAppConfig } from '@/config/loadAppConfig';
import { emitForegroundPush } from '@/core/push/foregroundPushes';
import { notifyAccountChange } from '@/lib/accountChange';
import { MINUTE_MS } from '@/lib/durations';
import { tickMinuteClock } from '@/lib/minuteClock';
import * as navigation from '@/navigation/navigate';
import { deviceLocation } from '@/platform/location';
import { permissions } from '@/platform/permissions';
import { storage } from '@/platform/storage';
import { useCorvEatEnabled } from '@/services/switcher/serviceSwitches';
import { device } from '@/testing/device';
import { loseForGood } from '@/testing/loseForGood';
import { onScreen, onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { CorvEatCheckout } from './checkout/CorvEatCheckout';
import { CorvEatApi, noteFoodOrdersSeen, placeFoodOrder } from './CorvEatApi';
import { CorvEatError } from './corvEatService';
import { cartAdd, EMPTY_CART } from './FoodCart';
import { getCart, getFoodAddress, setCart, setFoodAddress, useCorvEatStore } from './foodStore';
import { CorvEatHomeBody } from './home/CorvEatHomeBody';
import { MyFoodOrdersScreen } from './orders/MyFoodOrdersScreen';
import { OrderBill } from './orders/OrderBill';
import { OrderTrackingScreen } from './orders/OrderTrackingScreen';
import { RestaurantScreen } from './restaurant/RestaurantScreen';

/**
 * One sandbox serves the whole suite, and the helpers below work on it.
 */
const sandbox = setUpSandbox();

const HOME = { line: 'Via Solferino 12', city: 'Milano', lat: 45.47506, lng: 9.18722 };
/**
 * The minimum of 12 lies between one pizza at 7.50 and two at 15, so the quantity alone decides
 * whether an order is accepted.
 */
const ISOLA = { id: 11, name: 'Pizza Isola', demo: false, minOrderEur: 12 };
/**
 * Without a minimum order, any quantity is enough here.
 */
const TRATTORIA = { id: 12, name: 'Trattoria del Cortile', demo: false, minOrderEur: 0 };
const PIZZA = { productId: 1101, name: 'Margherita', priceEur: 7.5 };

/**
 * It waits for the button. The name matters: /^Order · €/ fits only once there is a price, while
 * /^Order/ also fits the button that still shows an ellipsis.
 */
const press = async (name: string | RegExp) => userEvent.press(await screen.findByRole('button', { name }));
/**
 * Read from the ledger itself and not through the app, so that it tells what was really taken.
 */
const balance = async () =>
  (await sandbox.read<{ rAVUD: number }>('ledger/balances', { username: 'ava' })).rAVUD;

/** The form for two pizzas that cost €18.33, whose order stays as it is placed. */
async function openCheckout() {
  await signInAs(sandbox, 'ava');
  await sandbox.run('services/hold');
  // Address and cart are in the store before the form is rendered, so it asks for a price at once.
  setFoodAddress(HOME);
  setCart(cartAdd(EMPTY_CART, ISOLA, PIZZA, 2));
  const view = await render(<CorvEatCheckout />, { wrapper: onScreen });
  // The total stands in the button only when the quote has come. Callers can therefore tap
  // straight away, and one quote has been requested by then.
  await screen.findByText('Order · €18.33');
  return view;
}

async function comeBack() {
  // Each change gets its own act, so that the app handles going away before it handles coming
  // back.
  await act(async () => device.app.setState('background'));
  await act(async () => device.app.setState('active'));
}

/** Nobody knows whether it came. */
async function loseOrder() {
  // The order does reach the sandbox. Its answer and the list in which it could be looked up are
  // both lost, so the app cannot tell.
  await loseForGood(sandbox, 'POST corveat/orders', 'GET corveat/orders', () => press(/^Order/));
  // The alert stays open. A test that goes on using the form may first have to press its OK.
  await waitFor(() => expect(device.alerts.open.at(-1)?.title).toBe('No answer yet'));
  await settle(sandbox);
}

it('brings back the cart and the address at the next start, and to nobody else', async () => {
  const cart = cartAdd(EMPTY_CART, ISOLA, PIZZA);
  // Storage is filled before anyone signs in, as if an earlier run of the app had left it.
  await storage.setItem('@corveat_cart_v1', JSON.stringify(cart));
  await storage.setItem('@corveat_address_v1', JSON.stringify(HOME));
  await signInAs(sandbox, 'ava');
  const { result } = await renderHook(useCorvEatStore, { wrapper: withStore });
  await waitFor(() => expect(result.current).toMatchObject({ cart, address: HOME }));

  // The change of account is announced before the next member signs in, which makes the store let
  // go of what it holds.
  const moveTo = (name: string) =>
    act(async () => {
      notifyAccountChange();
      await signInAs(sandbox, name);
    });
  await moveTo('liam');
  // The second member starts with nothing, although the first one's cart is still in storage.
  expect([getCart(), getFoodAddress()]).toEqual([EMPTY_CART, undefined]);
  await moveTo('ava');
  // Coming back shows that the change of account put the cart aside and did not erase it.
  await waitFor(() => expect(result.current).toMatchObject({ cart, address: HOME }));
});

it('opens the order once it is placed', async () => {
  // The mock keeps the test on the form and records which screen would have been opened.
  const opened = jest.spyOn(navigation, 'replace').mockReturnValue(undefined);
  await openCheckout();
  await press(/^Order · €/);
  await waitFor(() => expect(opened).toHaveBeenCalledWith('CorvEatOrder', { id: expect.any(String) }));
  await settle(sandbox);
  // The spy would otherwise stay in place for the tests that follow.
  opened.mockRestore();
});

it('opens the order for whoever has left while it was sent, and come back', async () => {
  const opened = jest.spyOn(navigation, 'replace').mockReturnValue(undefined);
  const view = await openCheckout();
  // The order is held on its way, so that the form which sent it is gone before the answer comes.
  const release = await sandbox.hold('POST corveat/orders');
  await press(/^Order · €/);
  await view.unmount();
  // A new form for the same restaurant has to pick up the payment that is still running.
  await render(<CorvEatCheckout />, { wrapper: onScreen });
  await release();
  await waitFor(() => expect(opened).toHaveBeenCalledWith('CorvEatOrder', { id: expect.any(String) }));
  await settle(sandbox);
  // A toast would mean that the order was taken for an earlier one, for which the member is told
  // that the first try went through.
  expect(device.toasts).toEqual([]);
  opened.mockRestore();
});

it('tells how much is missing to the minimum order, where another try would not help', async () => {
  await signInAs(sandbox, 'ava');
  setFoodAddress(HOME);
  // One pizza costs 7.50 of the 12 that ISOLA asks, which leaves 4.50.
  setCart(cartAdd(EMPTY_CART, ISOLA, PIZZA));
  await render(<CorvEatCheckout />, { wrapper: onScreen });
  expect(await screen.findByText('Add €4.50 more to reach the minimum order')).toBeVisible();
  // The bill returns the shortage before it comes to the notice that has the button.
  expect(screen.queryByText('Try again')).toBeNull();
  await settle(sandbox);
});

it('orders once when the first answer is lost, and keeps the cart until then', async () => {
  await openCheckout();
  const before = await balance();
  // The spaces around the note are there to be trimmed: the request below must carry the bare
  // words.
  await userEvent.type(screen.getByPlaceholderText(/^Notes for the courier/), ' Ring twice ');
  await loseOrder();
  // The cart is reduced only after an order is known to be placed, so a lost answer leaves it
  // whole.
  expect(getCart().lines).toHaveLength(1);
  await settle(sandbox);

  await press(/^Order/);
  // toBe asks for the very EMPTY_CART object, not just for a cart that has no lines.
  await waitFor(() => expect(getCart()).toBe(EMPTY_CART));
  await settle(sandbox);
  // Two taps, yet one request: the second tap found the first order in the list and sent nothing.
  const [lost, ...others] = await sandbox.requests('POST corveat/orders');
  expect(others).toEqual([]);
  expect(lost?.body).toMatchObject({
    restaurantId: 11,
    items: [{ productId: 1101, qty: 2 }],
    address: { ...HOME, notes: 'Ring twice' },
    payWith: 'USDC',
  });
  // The ledger counts in rAVUD and not in euros, so the €18.33 come to 19.80 here. A second order
  // would have doubled that.
  expect(before - (await balance())).toBeCloseTo(19.8);

  // The newest order comes first in the list. Cancelling it must bring back the whole amount.
  const [order] = await CorvEatApi.myOrders();
  await CorvEatApi.cancel(order?.id ?? '');
  expect(await balance()).toBeCloseTo(before);
});

it('orders once when only the note is changed after a lost answer, and shows the note that holds', async () => {
  await openCheckout();
  // Counted before the loss, because the member may have older orders.
  const before = (await CorvEatApi.myOrders()).length;
  const note = screen.getByPlaceholderText(/^Notes for the courier/);
  await userEvent.type(note, 'Ring twice');
  await loseOrder();
  // The longer note changes what would be sent, but must not make it pass for another meal.
  await userEvent.type(note, ' at the back');
  await press(/^Order/);
  await waitFor(() => expect(getCart()).toBe(EMPTY_CART));
  await settle(sandbox);
  const orders = await CorvEatApi.myOrders();
  // One more than before, so the second tap led to the order that was already there.
  expect(orders).toHaveLength(before + 1);
  // The bill is drawn from what the server keeps, not from the form, and therefore shows the note
  // as it was first sent.
  await render(<>{orders[0] && <OrderBill order={orders[0]} />}</>, { wrapper: onScreen });
  screen.getByText('“Ring twice”');
});

it('keeps a note for the courier with the address that it was written for', async () => {
  await openCheckout();
  // A function, so that the field is looked up anew each time.
  const note = () => screen.getByPlaceholderText(/^Notes for the courier/);
  await userEvent.type(note(), 'Gate code 4471');
  await press(/Via Solferino 12/);
  await userEvent.type(await screen.findByPlaceholderText(/^Search street/), 'Stazione Nord');
  await press(/Stazione Nord/);
  // The typed note is kept under street and city. The new address has another key, under which
  // nothing was written.
  await waitFor(() => expect(note()).toHaveDisplayValue(''));
  // HOME carries no notes of its own, so the text can only come back from what was typed for that
  // street.
  await act(async () => setFoodAddress(HOME));
  expect(note()).toHaveDisplayValue('Gate code 4471');
  await settle(sandbox);
});

it('keeps a note for the courier and the chosen balance for whoever looks back at the menu or at another tab, until the order is placed', async () => {
  const opened = jest.spyOn(navigation, 'replace').mockReturnValue(undefined);
  const { unmount } = await openCheckout();
  // The form is opened again below on top of the home screen, as it would be in the app.
  await unmount();
  const home = await render(<CorvEatHomeBody />, { wrapper: onScreen });
  await screen.findByText(/^View cart/);
  const note = () => screen.getByPlaceholderText(/^Notes for the courier/);
  const first = await render(<CorvEatCheckout />, { wrapper: onScreen });
  await userEvent.type(note(), 'Gate code 4471');
  // The balances appear only with a quote, so the radio button has to be awaited.
  await userEvent.press(await screen.findByRole('radio', { name: /vCVQ/ }));
  await first.unmount();
  // Now both the form and the screen behind it are gone, and the note has to outlive them.
  await home.unmount();
  await render(<CorvEatHomeBody />, { wrapper: onScreen });
  await screen.findByText(/^View cart/);
  const second = await render(<CorvEatCheckout />, { wrapper: onScreen });
  expect(note()).toHaveDisplayValue('Gate code 4471');
  await press(/^Order · €/);
  await waitFor(() => expect(opened).toHaveBeenCalled());
  // The chosen balance survived as well: the order names its token and not the one that is sent
  // without a choice.
  expect((await sandbox.requests('POST corveat/orders'))[0]?.body).toMatchObject({ payWith: 'QVR' });
  await settle(sandbox);
  await second.unmount();

  // The same restaurant and address give the note the same key as before. If placing the order had
  // not dropped it, it would show up again here.
  await act(async () => {
    setFoodAddress(HOME);
    setCart(cartAdd(EMPTY_CART, ISOLA, PIZZA, 2));
  });
  await render(<CorvEatCheckout />, { wrapper: onScreen });
  expect(note()).toHaveDisplayValue('');
  await settle(sandbox);
  opened.mockRestore();
});

/**
 * Without a street a place is known by its position.
 */
const HERE = { ...HOME, line: '' };
/**
 * It lies 0.00444 degrees further north, about half a kilometre, which is enough to count as
 * having left.
 */
const ELSEWHERE = { ...HERE, lat: 45.4795 };

it.each([
  // The choice of a test city gives up the address.
  { name: 'an address that was given up', from: undefined, to: undefined },
  { name: 'a place without a street that the member has left', from: HERE, to: ELSEWHERE },
])('shows a note for the courier nowhere else after a look back at the menu: $name', async ({ from, to }) => {
  await signInAs(sandbox, 'ava');
  device.location.moveTo({ latitude: HOME.lat, longitude: HOME.lng });
  setFoodAddress(from);
  setCart(cartAdd(EMPTY_CART, ISOLA, PIZZA, 2));
  await render(<CorvEatHomeBody />, { wrapper: onScreen });
  await screen.findByText(/^View cart/);
  const note = () => screen.getByPlaceholderText(/^Notes for the courier/);
  const first = await render(<CorvEatCheckout />, { wrapper: onScreen });
  await userEvent.type(note(), 'Gate code 4471');
  // In the first case the note is written while there is no address. The first one chosen then
  // takes it over in its own notes.
  if (!from) {
    await press(/Choose a delivery address/);
    await press(/Via Solferino 12/);
    await waitFor(() => expect(getFoodAddress()).toMatchObject({ notes: 'Gate code 4471' }));
  }
  // The form has to be closed before the address changes. An open one would carry the note along
  // to the new position.
  await first.unmount();
  device.location.moveTo({ latitude: ELSEWHERE.lat, longitude: ELSEWHERE.lng });
  await act(async () => setFoodAddress(to));
  await render(<CorvEatCheckout />, { wrapper: onScreen });
  await settle(sandbox);
  // Neither case may show it: in the first the note went with the address that was given up, in
  // the second it is kept under the old position.
  expect(note()).toHaveDisplayValue('');
});

it('sends a note for the courier along when the phone finds its writer a little further on', async () => {
  const moveTo = ({ lat, lng }: typeof HERE) => device.location.moveTo({ latitude: lat, longitude: lng });
  await signInAs(sandbox, 'ava');
  // With every address lookup failing, the place gets no street and stays known by its position
  // alone.
  await sandbox.fail('GET geo/address', { status: 500, times: Infinity });
  moveTo(HERE);
  setFoodAddress(HERE);
  setCart(cartAdd(EMPTY_CART, ISOLA, PIZZA, 2));
  await render(<CorvEatCheckout />, { wrapper: onScreen });
  const note = screen.getByPlaceholderText(/^Notes for the courier/);
  await userEvent.type(note, 'At the fountain');
  moveTo(ELSEWHERE);
  // This tap orders nothing. The check finds that the member has moved, stores the new position
  // and tells them to look again.
  await press(/^Order · €/);
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  await settle(sandbox);
  // The new position is a new key for the note. The form still knows what was written in it, and
  // writes it there too.
  expect(note).toHaveDisplayValue('At the fountain');
  await press(/^Order · €/);
  await waitFor(() => expect(getCart()).toBe(EMPTY_CART));
  const [order] = await sandbox.requests('POST corveat/orders');
  // The second tap sends both the new position and the old note.
  expect(order?.body).toMatchObject({ address: { lat: ELSEWHERE.lat, notes: 'At the fountain' } });
  await settle(sandbox);
});

it('keeps a note that was written before there was an address', async () => {
  await signInAs(sandbox, 'ava');
  // No address is set, so the button for choosing one stands in its place.
  setCart(cartAdd(EMPTY_CART, ISOLA, PIZZA, 2));
  await render(<CorvEatCheckout />, { wrapper: onScreen });
  const note = await screen.findByPlaceholderText(/^Notes for the courier/);
  await userEvent.type(note, 'Ring twice');
  await press(/Choose a delivery address first/);
  await press(/Via Solferino 12/);
  await screen.findByText(/^Order · €/);
  // The text now comes from the address, to which it was handed over, and no longer from what was
  // typed.
  expect(note).toHaveDisplayValue('Ring twice');
});

it('orders one meal when a dish is added after a lost answer, and leaves that in the cart', async () => {
  await openCheckout();
  const before = (await CorvEatApi.myOrders()).length;
  await loseOrder();
  await act(async () => device.alerts.press('OK'));
  // The lost order was for two pizzas, and the cart now holds three.
  await act(async () => setCart(cartAdd(getCart(), ISOLA, PIZZA)));
  await settle(sandbox);
  // An answer that tells nothing is no list without the order.
  await sandbox.answer('GET corveat/orders', {});
  // The list gives no usable answer, so the app still cannot know about the first order. It must
  // say so again and not send another.
  await press(/^Order · €/);
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await act(async () => device.alerts.press('OK'));
  await settle(sandbox);
  // The button is busy until the attempt has ended, and a tap before that would do nothing.
  await waitFor(() => expect(screen.getByRole('button', { name: /^Order · €/ })).toBeEnabled());
  await press(/^Order · €/);
  await waitFor(() => expect(device.toasts.at(-1)).toMatch(/first try went through/));
  // Of the three pizzas, the two in the earlier order are taken out and one remains.
  expect(getCart().lines).toMatchObject([{ name: 'Margherita', qty: 1 }]);
  expect(await CorvEatApi.myOrders()).toHaveLength(before + 1);
  await settle(sandbox);
});

it('lists an order as it is when a push tells of it', async () => {
  const view = await openCheckout();
  await press(/^Order/);
  // The empty cart shows that the order has been placed, so the form may go.
  await waitFor(() => expect(getCart()).toBe(EMPTY_CART));
  await view.unmount();
  await render(<MyFoodOrdersScreen />, { wrapper: onScreen });
  await screen.findByText('Order sent');
  // This moves the order on at the server only. The list learns of it through the push that
  // follows.
  await sandbox.settle('ava', 'Take the order on');
  emitForegroundPush({ type: 'CORVEAT_ORDER' });
  await screen.findByText('Accepted by the restaurant');
  await settle(sandbox);
});

it('adds to the list of orders the one whose answer its buyer awaits there', async () => {
  const view = await openCheckout();
  const release = await sandbox.hold('POST corveat/orders');
  await press(/^Order/);
  // The request has to be on its way before the form closes, otherwise there would be no answer to
  // await.
  await waitFor(async () => expect(await sandbox.requests('POST corveat/orders')).toHaveLength(1));
  await view.unmount();
  await render(<MyFoodOrdersScreen />, { wrapper: onScreen });
  // An older order is on display, so the list has loaded and the missing one is not just late.
  await screen.findByText('Delivered');
  expect(screen.queryByText('Order sent')).toBeNull();
  await act(release);
  await screen.findByText('Order sent');
  await settle(sandbox);
});

// The first value only fills in the name of the test, and the second is the screen that is
// rendered.
it.each([
  ['among their orders', MyFoodOrdersScreen],
  ['by a notification', OrderTrackingScreen],
])('takes out of the cart what got no answer and its buyer then finds %s', async (_, Orders) => {
  const view = await openCheckout();
  await loseOrder();
  await view.unmount();
  // The newest order is the lost one, which did reach the server.
  const id = (await CorvEatApi.myOrders())[0]?.id;
  await render(<Orders />, { wrapper: onScreenWith({ id }) });
  // Nobody taps the order button again: seeing the order is enough to clear the cart.
  await waitFor(() => expect(getCart()).toBe(EMPTY_CART));
  await settle(sandbox);
});

// In both cases the order without an answer must not stand in for the new one.
it.each([
  ['from another restaurant', TRATTORIA, 1201],
  ['again what was cancelled meanwhile', ISOLA, 1101],
])('orders %s after a lost answer', async (_, restaurant, productId) => {
  await openCheckout();
  await loseOrder();
  await act(async () => device.alerts.press('OK'));
  // The newest comes first, so the rest are the orders from before this test.
  const [lost, ...before] = await CorvEatApi.myOrders();
  if (restaurant === ISOLA) await CorvEatApi.cancel(lost?.id ?? '');
  // For ISOLA these are the same two pizzas as in the lost order. Only its cancellation tells the
  // two apart.
  await act(async () => setCart(cartAdd(EMPTY_CART, restaurant, { ...PIZZA, productId }, 2)));
  await settle(sandbox);
  await press(/^Order · €/);
  await waitFor(() => expect(getCart()).toBe(EMPTY_CART));
  const orders = await CorvEatApi.myOrders();
  // Two more than before: the lost order and the new one.
  expect(orders).toHaveLength(before.length + 2);
  expect(orders[0]).toMatchObject({ status: 'PLACED', restaurant: { name: restaurant.name } });
  await settle(sandbox);
});

it.each([
  ['the app has forgotten the form', false],
  ['another restaurant’s order was placed and seen', true],
])('orders one meal after a lost answer when %s', async (_, isOtherPlaced) => {
  const view = await openCheckout();
  await loseOrder();
  await act(async () => device.alerts.press('OK'));
  // Counted after the loss, so the lost order is already in it.
  const before = (await CorvEatApi.myOrders()).length;
  if (isOtherPlaced) {
    // The form is still open and takes over the new cart, so it is not rendered again.
    await act(async () => setCart(cartAdd(EMPTY_CART, TRATTORIA, { ...PIZZA, productId: 1201 }, 2)));
    await settle(sandbox);
    await press(/^Order · €/);
    await waitFor(() => expect(getCart()).toBe(EMPTY_CART));
    // The other order is marked as seen under its own restaurant. That must not make the app
    // forget the one still open at ISOLA.
    noteFoodOrdersSeen([(await CorvEatApi.myOrders())[0]?.id ?? ''], TRATTORIA.name);
  } else {
    await view.unmount();
    // A change of account clears what the store holds, which is why the address is set again
    // below.
    notifyAccountChange();
    await signInAs(sandbox, 'ava');
    setFoodAddress(HOME);
  }
  // Two pizzas are exactly what the lost order holds, while three are one more.
  await act(async () => setCart(cartAdd(EMPTY_CART, ISOLA, PIZZA, isOtherPlaced ? 2 : 3)));
  if (!isOtherPlaced) await render(<CorvEatCheckout />, { wrapper: onScreen });
  await settle(sandbox);
  await press(/^Order · €/);
  // With two, nothing is left in the cart. With three, the extra pizza keeps its line.
  await waitFor(() => expect(getCart().lines).toHaveLength(isOtherPlaced ? 0 : 1));
  await settle(sandbox);
  // Only the other restaurant's order may have been added, none for ISOLA.
  expect(await CorvEatApi.myOrders()).toHaveLength(before + (isOtherPlaced ? 1 : 0));
});

it.each([
  ['one order never arrived and another got no answer', false],
  ['neither order got an answer and the buyer has seen one', true],
])('orders at each restaurant once when %s', async (_, isSeen) => {
  await signInAs(sandbox, 'ava');
  await sandbox.run('services/hold');
  const before = (await CorvEatApi.myOrders()).length;
  // It goes past the form, straight to the function that looks for earlier orders before it sends.
  const order = ({ id, name }: typeof ISOLA, productId: number) =>
    placeFoodOrder({
      restaurantId: id,
      restaurantName: name,
      items: [{ productId, qty: 2 }],
      address: HOME,
      payWith: 'USDC',
    });
  async function loseAnswer(restaurant: typeof ISOLA, productId: number) {
    let lost: Promise<unknown> = Promise.resolve();
    await loseForGood(sandbox, 'POST corveat/orders', 'GET corveat/orders', async () => {
      // The expectation is attached at once, so that the failure is handled whenever it comes. It
      // is awaited after the loss has been played through.
      lost = expect(order(restaurant, productId)).rejects.toThrow();
    });
    await lost;
  }
  if (isSeen) await loseAnswer(ISOLA, 1101);
  else {
    // A dropped request does not reach the server, unlike one whose answer is lost.
    await sandbox.drop('POST corveat/orders');
    await expect(order(ISOLA, 1101)).rejects.toThrow();
  }
  await loseAnswer(TRATTORIA, 1201);
  if (isSeen) {
    const id = (await CorvEatApi.myOrders())[0]?.id ?? '';
    // Opening its tracking screen is how the buyer sees the newest order, the one at TRATTORIA.
    await render(<OrderTrackingScreen />, { wrapper: onScreenWith({ id }) });
    await settle(sandbox);
  }
  // In the first case this places the order for the first time. In the second it must find the one
  // that got no answer.
  await order(ISOLA, 1101);
  if (!isSeen) await order(TRATTORIA, 1201);
  const orders = await CorvEatApi.myOrders();
  // Either way there is one order for each restaurant, and the repeated calls add none.
  expect(orders).toHaveLength(before + 2);
  const names = orders.slice(0, 2).map(({ restaurant }) => restaurant.name);
  // Which of the two is newer differs between the cases, so the names are sorted before they are
  // compared.
  expect(names.sort()).toEqual([ISOLA.name, TRATTORIA.name]);
});

it('shows that an order is cancelled although the answer was lost', async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.run('services/hold');
  const items = [{ productId: 1101, qty: 2 }];
  // Placed directly with a request id of its own, since only the tracking screen matters here.
  const id = await CorvEatApi.placeOrder({
    restaurantId: 11,
    items,
    address: HOME,
    payWith: 'USDC',
    requestId: 'o-1',
  });
  await render(<OrderTrackingScreen />, { wrapper: onScreenWith({ id }) });
  // The server cancels the order, but the app does not get to hear it.
  await sandbox.lose('POST corveat/orders/:id/cancel');
  await press('Cancel order');
  // The alert asks once more, with a button of the same name as the one on the screen.
  await act(async () => device.alerts.press('Cancel order'));
  await screen.findByText('Cancelled');
  await settle(sandbox);
  // Just the one toast: the lost answer is not reported as a failure.
  expect(device.toasts).toEqual(['Order cancelled']);
});

it('shows why an order was refused until something else is ordered', async () => {
  await openCheckout();
  // The server's own sentence is shown, since the app has no wording for this refusal.
  await sandbox.fail('POST corveat/orders', { status: 400, body: { message: 'Your street is closed.' } });
  await press(/^Order/);
  await screen.findByText('Your street is closed.');
  await settle(sandbox);
  // One more pizza changes the terms of the order. The refusal was noted for the old terms and no
  // longer applies.
  await press('One more');
  expect(screen.queryByText('Your street is closed.')).toBeNull();

  await sandbox.fail('POST corveat/orders', { status: 400, code: 'DISH_GONE' });
  // Three pizzas cost 22.50 before fees, so the new total begins with €2. The old €18.33 does not
  // fit, and the tap waits for the new quote.
  await press(/^Order · €2/);
  // This refusal comes without a sentence, and the menu still has the dish, so the general text is
  // left.
  await screen.findByText("Couldn't place the order.");
  await settle(sandbox);
});

it('says beside the button that the balance does not cover the order, until it does', async () => {
  await signInAs(sandbox, 'ava');
  // An order that comes to 19.80 cannot be paid from 3. The balance is set before the form opens,
  // so the form starts out short.
  await sandbox.run('ledger/balance', { token: 'rAVUD', amount: 3 });
  await openCheckout();
  await press(/^Order/);
  // One of the two is the order error above the button. It takes the words of the shortage instead
  // of the general text.
  await waitFor(() => expect(screen.getAllByText('This balance does not cover the order.')).toHaveLength(2));
  await settle(sandbox);
  await sandbox.run('ledger/balance', { token: 'rAVUD', amount: 100 });
  await act(async () => device.app.setState('background'));
  await act(async () => device.app.setState('active'));
  await waitFor(() => expect(screen.queryByText('This balance does not cover the order.')).toBeNull());
  // With the shortage gone, the same error would fall back to this text. It stays away only
  // because covering the order also clears the refusal.
  expect(screen.queryByText("Couldn't place the order.")).toBeNull();
});

it('blames the address for a missing price only when the server refused it', async () => {
  await signInAs(sandbox, 'ava');
  setFoodAddress(HOME);
  setCart(cartAdd(EMPTY_CART, ISOLA, PIZZA, 2));
  // An answer that cannot be read is no verdict on the order, so the general loading error has to
  // appear.
  await sandbox.garble('POST corveat/quote');
  await render(<CorvEatCheckout />, { wrapper: onScreen });
  await screen.findByText("Couldn't load CorvEat.");
  await settle(sandbox);
});

it('takes an old cart by what its restaurant asks today, which was still a test one then', async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.run('services/hold');
  setFoodAddress(HOME);
  // The stored cart differs from today's menu in three ways: it is a test cart, its minimum is 30,
  // and its pizza costs 5.
  setCart(cartAdd(EMPTY_CART, { ...ISOLA, demo: true, minOrderEur: 30 }, { ...PIZZA, priceEur: 5 }, 2));
  const menu = await render(<RestaurantScreen />, { wrapper: onScreenWith({ id: 11 }) });
  // Two pizzas at today's 7.50. The stored price would give €10.00.
  expect(await screen.findByText('€15.00')).toBeOnTheScreen();
  // 15 is enough for today's minimum of 12, but would fall short of the stored 30.
  expect(screen.queryByText(/to reach the minimum order$/)).toBeNull();
  await menu.unmount();
  await render(<CorvEatCheckout />, { wrapper: onScreen });
  // The name of the button proves it is a real order: for a test cart it would name no total.
  await press('Order · €18.33');
  await waitFor(() => expect(getCart()).toBe(EMPTY_CART));
  await settle(sandbox);
});

it('keeps a note for the kitchen when a tap beside its sheet only puts the keyboard away', async () => {
  await signInAs(sandbox, 'ava');
  setFoodAddress(HOME);
  await render(<RestaurantScreen />, { wrapper: onScreenWith({ id: 11 }) });
  await press(/^Margherita/);
  await userEvent.type(screen.getByPlaceholderText(/^Note for the kitchen/), 'No nuts');
  // With the keyboard up, the first tap on the backdrop must leave the sheet open, or there would
  // be no button to press next.
  await userEvent.press(screen.getByTestId('backdrop'));
  await press(/^Add 1/);
  expect(getCart().lines).toMatchObject([{ name: 'Margherita', note: 'No nuts' }]);
  await settle(sandbox);
});

it('asks before a long note for the kitchen goes with its sheet', async () => {
  await signInAs(sandbox, 'ava');
  setFoodAddress(HOME);
  await render(<RestaurantScreen />, { wrapper: onScreenWith({ id: 11 }) });
  await press(/^Margherita/);
  const note = 'No nuts, please, nor anything that was near them: an allergy';
  await userEvent.type(screen.getByPlaceholderText(/^Note for the kitchen/), note);
  // This is the event a modal gets from the system, such as from the back button on Android.
  await fireEvent(screen.getByLabelText('Margherita'), 'requestClose');
  // Whoever stays must find the whole note still in the sheet.
  await act(async () => device.alerts.press('Stay'));
  await press(/^Add 1/);
  expect(getCart().lines).toMatchObject([{ name: 'Margherita', note }]);
  await press(/^Margherita/);
  // The note went into the cart with its dish, so the next one starts without it.
  expect(screen.getByPlaceholderText(/^Note for the kitchen/)).toHaveDisplayValue('');
  await settle(sandbox);
});

it('names the dish of an old cart that is off the menu, and does not blame the address', async () => {
  await signInAs(sandbox, 'ava');
  setFoodAddress(HOME);
  // The sandbox's menu has no dish with this id.
  const special = { productId: 9999, name: 'Monday special', priceEur: 8 };
  setCart(cartAdd(cartAdd(EMPTY_CART, ISOLA, { ...PIZZA, priceEur: 6 }, 2), ISOLA, special));
  await render(<CorvEatCheckout />, { wrapper: onScreen });
  await screen.findByText('No longer on the menu: Monday special');
  // The special is there once. The pizzas, of which there are two, have no button of this name, so
  // the match is unique.
  await press('Remove');
  // The same total as for a fresh cart, so the pizzas count at 7.50 and not at the stored 6.
  await screen.findByText('Order · €18.33');
  // Of the dish, and the subtotal.
  expect(screen.getAllByText('€15.00')).toHaveLength(2);
  await settle(sandbox);
});

it('blames no address where the restaurant of an old cart has gone', async () => {
  await signInAs(sandbox, 'ava');
  setFoodAddress(HOME);
  // No restaurant has this id, so both the menu and the price come back as gone.
  setCart(cartAdd(EMPTY_CART, { ...ISOLA, id: 999 }, PIZZA, 2));
  await render(<CorvEatCheckout />, { wrapper: onScreen });
  await screen.findByText('No longer available');
  // The hook offers no new try for what is gone.
  expect(screen.queryByRole('button', { name: 'Try again' })).toBeNull();
  await settle(sandbox);
});

it('names the dish that has run out since the price was asked for', async () => {
  await openCheckout();
  // The menu must hold some other dish: with an empty one, the app does not call anything gone.
  const salads = [{ items: [{ productId: 1, name: 'Salad', priceEur: 6 }] }];
  const [restaurant] = await CorvEatApi.restaurants({ near: HOME });
  await sandbox.answer('GET corveat/restaurants/:id', { data: { restaurant, menu: salads } });
  // The quote fails twice, once when it is checked before the order and once when it is asked for
  // again after the refusal.
  for (const call of ['quote', 'orders'])
    await sandbox.fail(`POST corveat/${call}`, { status: 404, code: 'DISH_GONE', times: 2 });
  await press(/^Order/);
  await screen.findByText('No longer on the menu: Margherita');
  await settle(sandbox);
});

it.each([
  ['tries again', () => press('Try again')],
  ['comes back to the app', comeBack],
])('calls a restaurant closed only until its buyer %s', async (_, askAnew) => {
  // The form opens with a good price, and only then does the restaurant close.
  await openCheckout();
  for (const call of ['quote', 'orders'])
    await sandbox.fail(`POST corveat/${call}`, {
      status: 400,
      body: { message: 'The restaurant is closed.' },
      times: Infinity,
    });
  await press(/^Order/);
  // Once in the bill, for the price that was refused, and once above the button, for the order.
  await waitFor(() => expect(screen.getAllByText('The restaurant is closed.')).toHaveLength(2));
  await sandbox.restore();
  await askAnew();
  await screen.findByText(/^Order · €\d/);
  // The order itself was not tried again. Its error goes because there is a price once more.
  expect(screen.queryByText('The restaurant is closed.')).toBeNull();
  await settle(sandbox);
});

it('orders what was agreed to, and lets nobody change it meanwhile', async () => {
  await openCheckout();
  const release = await sandbox.hold('POST corveat/orders');
  await press(/^Order/);
  // The order has left, so the tap that follows comes too late to be part of it.
  await waitFor(async () => expect(await sandbox.requests('POST corveat/orders')).toHaveLength(1));
  await press('One more');
  await release();
  // Only what was ordered is taken out of the cart. Had the extra pizza got in, it would still be
  // there.
  await waitFor(() => expect(getCart()).toBe(EMPTY_CART));
  await settle(sandbox);
});

it('shows which restaurants have opened while the app was behind others, and keeps them without a line', async () => {
  await signInAs(sandbox, 'ava');
  setFoodAddress(HOME);
  await sandbox.answer('corveat/restaurants', { data: { items: [{ ...ISOLA, open: false }] } });
  await render(<CorvEatHomeBody />, { wrapper: onScreen });
  await screen.findByText('Closed');
  await sandbox.answer('corveat/restaurants', { data: { items: [ISOLA] } });
  // Coming back to the app is what makes the list load again.
  await comeBack();
  await waitFor(() => expect(screen.queryByText('Closed')).toBeNull());
  // This time the reload fails, and the restaurants already on screen have to stay.
  await sandbox.drop('corveat/restaurants');
  await comeBack();
  await settle(sandbox);
  expect(screen.getByText('Pizza Isola')).toBeVisible();
});

it('brings the food to where the member is by now when the address was “my current location”', async () => {
  await signInAs(sandbox, 'ava');
  // An address without a street follows the phone, which is somewhere else by now.
  setFoodAddress({ line: '', city: '', lat: 45.1, lng: 9.1, notes: 'The green door' });
  device.location.moveTo({ latitude: HOME.lat, longitude: HOME.lng });
  await render(<CorvEatHomeBody />, { wrapper: onScreen });
  await screen.findByText('Pizza Isola');
  expect(getFoodAddress()).toMatchObject({ lat: HOME.lat, lng: HOME.lng });
  // The note described the old place and must not travel to the new one.
  expect(getFoodAddress()).not.toHaveProperty('notes');
  await settle(sandbox);
});

it('orders no food to where the member was, while the phone is still looking for where they are', async () => {
  await signInAs(sandbox, 'ava');
  device.location.moveTo({ latitude: HOME.lat, longitude: HOME.lng });
  setFoodAddress({ ...HOME, line: '' });
  setCart(cartAdd(EMPTY_CART, ISOLA, PIZZA, 2));
  await render(<CorvEatCheckout />, { wrapper: onScreen });
  await screen.findByText(/^Order · €/);
  await settle(sandbox);
  await act(() => device.app.setState('background'));
  device.location.moveTo({ latitude: 45.4795, longitude: 9.1905 });
  // The lookup of the new address is held, so that the tap comes while the app is still looking.
  const find = await sandbox.hold('geo/address');
  await act(() => device.app.setState('active'));
  await press(/^Order · €/);
  await act(find);
  // The order waited for the lookup, found another place, and asked the member to look again.
  await waitFor(() => expect(device.toasts).toEqual([expect.stringMatching(/^The price has changed/)]));
  await settle(sandbox);
  expect(await sandbox.requests('POST corveat/orders')).toEqual([]);
  expect(getFoodAddress()).toMatchObject({ lat: 45.4795 });
});

it('asks to know where the member is by now when the phone was allowed to look only once', async () => {
  await signInAs(sandbox, 'ava');
  // Only the check is refused. Asking again still succeeds, so the new position can be found after
  // all.
  const check = jest.spyOn(permissions, 'check').mockResolvedValue('denied');
  device.location.moveTo({ latitude: 45.4795, longitude: 9.1905 });
  setFoodAddress({ ...HOME, line: '' });
  setCart(cartAdd(EMPTY_CART, ISOLA, PIZZA, 2));
  await render(<CorvEatCheckout />, { wrapper: onScreen });
  await press(/^Order · €/);
  await waitFor(() => expect(device.toasts).toEqual([expect.stringMatching(/^The price has changed/)]));
  await settle(sandbox);
  check.mockRestore();
  expect(await sandbox.requests('POST corveat/orders')).toEqual([]);
  expect(getFoodAddress()).toMatchObject({ lat: 45.4795 });
});

it('orders no food to “my current location” when the phone may not tell where that is', async () => {
  await signInAs(sandbox, 'ava');
  const check = jest.spyOn(permissions, 'check').mockResolvedValue('denied');
  // Here asking is refused as well, so there is no position to compare with.
  const ask = jest.spyOn(permissions, 'request').mockResolvedValue('denied');
  setFoodAddress({ ...HOME, line: '' });
  setCart(cartAdd(EMPTY_CART, ISOLA, PIZZA, 2));
  await render(<CorvEatCheckout />, { wrapper: onScreen });
  await press(/^Order · €/);
  await waitFor(() => expect(device.toasts).toEqual(['Allow location to use your current position.']));
  await settle(sandbox);
  check.mockRestore();
  ask.mockRestore();
  // An unknown position stops the order just as a changed one does.
  expect(await sandbox.requests('POST corveat/orders')).toEqual([]);
});

it('keeps the address that is chosen while an order waits for where the phone is', async () => {
  await signInAs(sandbox, 'ava');
  setFoodAddress({ ...HOME, line: '' });
  device.location.moveTo({ latitude: HOME.lat, longitude: HOME.lng });
  setCart(cartAdd(EMPTY_CART, ISOLA, PIZZA, 2));
  const view = await render(<CorvEatCheckout />, { wrapper: onScreen });
  await screen.findByText(/^Order · €/);
  await settle(sandbox);
  // A real reading is taken before the mock, to be handed out later.
  const here = await deviceLocation.current({ timeoutMs: 1000 });
  const { promise, resolve } = Promise.withResolvers<typeof here>();
  const look = jest.spyOn(deviceLocation, 'current').mockReturnValue(promise);
  await press(/^Order · €/);
  // The order must already be waiting for the position before the member leaves and picks a
  // street.
  await waitFor(() => expect(look).toHaveBeenCalled());
  await view.unmount();
  setFoodAddress(HOME);
  resolve(here);
  // The form that would open the order is gone, so a toast tells that it went through.
  await waitFor(() => expect(device.toasts).toEqual(['Your payment has gone through.']));
  look.mockRestore();
  // The late position must not overwrite the address chosen meanwhile.
  expect(getFoodAddress()).toEqual(HOME);
});

it('takes no more tokens than were shown once their rate has fallen', async () => {
  await openCheckout();
  const shown = await screen.findByText(/^[\d,.]+ vCVQ$/);
  await userEvent.press(shown);
  await sandbox.run('ledger/rates', { VCVQ: 0.005 });
  // The clock now stands two minutes ahead, so that the rates the app already holds have aged.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 2 * MINUTE_MS);
  await press(/^Order · €/);
  // The total in euros is unchanged. What stops the order is that more tokens would be needed than
  // were shown.
  await waitFor(() => expect(device.toasts).toEqual([expect.stringMatching(/^The price has changed/)]));
  jest.restoreAllMocks();
  expect(await sandbox.requests('POST corveat/orders')).toEqual([]);
  // The second tap agrees to the amount that is now on display.
  await press(/^Order · €/);
  await waitFor(() => expect(getCart()).toBe(EMPTY_CART));
  await settle(sandbox);
});

it('charges no other price than the one that was shown', async () => {
  await openCheckout();
  // The next quote, which is the check after the tap, is dearer than the one on the button.
  await sandbox.answer('POST corveat/quote', { data: { totalEur: 21.5 } });
  await press('Order · €18.33');
  // The form takes over the checked price, so the next tap would agree to €21.50.
  await screen.findByText('Order · €21.50');
  expect(device.toasts).toEqual([expect.stringMatching(/^The price has changed/)]);
  expect(await sandbox.requests('POST corveat/orders')).toEqual([]);
});

it('orders once when the buyer leaves while the price is checked, comes back and taps again', async () => {
  const view = await openCheckout();
  const before = (await CorvEatApi.myOrders()).length;
  // The first tap is stopped at its price check, before any order is sent.
  const release = await sandbox.hold('POST corveat/quote');
  await press(/^Order · €/);
  await view.unmount();
  await render(<CorvEatCheckout />, { wrapper: onScreen });
  // The three are the opening quote, the check of the first tap, and the quote of the second form.
  await waitFor(async () => expect(await sandbox.requests('POST corveat/quote')).toHaveLength(3));
  // The check of the second tap is kept back, so that the first tap's order goes through before
  // it.
  const releaseLater = await sandbox.holdAnswer('POST corveat/quote');
  await press(/^Order · €/);
  await release();
  await waitFor(() => expect(getCart()).toBe(EMPTY_CART));
  await releaseLater();
  await settle(sandbox);
  // Both checks have ended by now, and still there is one order only.
  expect(await CorvEatApi.myOrders()).toHaveLength(before + 1);
});

it('orders nothing at a price that could not be checked', async () => {
  await openCheckout();
  // A lost connection is no refusal. A refusal would let the order go ahead and tell the reason,
  // but this stops it.
  await sandbox.drop('POST corveat/quote');
  await press('Order · €18.33');
  await screen.findByText(/^Corvanta is updating or unreachable/);
  expect(await sandbox.requests('POST corveat/orders')).toEqual([]);
});

it('switches the service off when the server ends it, until the next configuration', async () => {
  await signInAs(sandbox, 'ava');
  await loadAppConfig();
  const { result } = await renderHook(useCorvEatEnabled);
  expect(result.current).toBe(true);

  // This code means that the service has ended, not just that one request was refused.
  await sandbox.fail('corveat/orders', { status: 403, code: 'CORVEAT_DISABLED' });
  await act(() => expect(CorvEatApi.myOrders()).rejects.toThrow(CorvEatError));
  expect(result.current).toBe(false);
  // Loading the configuration again sets the switch back on.
  await act(() => loadAppConfig());
  expect(result.current).toBe(true);
});

it('counts the time of arrival from the last answer, also when the buyer comes back on a dead line', async () => {
  await signInAs(sandbox, 'ava');
  const order = { id: 1, status: 'PREPARING', etaMinutes: 25 };
  await sandbox.answer('GET corveat/orders/:id', { data: order }, { times: Infinity });
  // The real clock is kept aside, so that the mock can add to it without calling itself.
  const { now } = Date;
  let passed = 0;
  jest.spyOn(Date, 'now').mockImplementation(() => now() + passed);
  await render(<OrderTrackingScreen />, { wrapper: onScreenWith({ id: '1' }) });
  const arrival = () => screen.getByText(/^Arrives around/).props.children;
  await screen.findByText(/^Arrives around/);
  const first = arrival();

  const release = await sandbox.hold('GET corveat/orders/:id');
  // Twenty minutes pass while the new answer is held, and the screen is made to draw again.
  passed = 20 * MINUTE_MS;
  await act(async () => tickMinuteClock());
  await comeBack();
  // Without a new answer the 25 minutes still count from the first one. Counted from now, the
  // arrival would have moved by twenty minutes.
  expect(arrival()).toBe(first);
  await act(release);
  // The new answer says 25 minutes again, but counted from twenty minutes later.
  await waitFor(() => expect(arrival()).not.toBe(first));
  await settle(sandbox);
});
