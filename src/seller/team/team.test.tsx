/*
 * Runs the team, sales, follower and customer order screens against a sandbox server, mostly by
 * pressing what a user would press. A test signs somebody in, renders a screen with its route
 * parameters and then checks texts, alerts or the requests that were sent. Several tests make a
 * request fail or lose its answer first, to check what the app concludes from that.
 */
import { act, render, screen, userEvent, waitFor } from '@testing-library/react-native';

import { Order } from '@/core/api/Order';
import { readOrderData } from '@/market/orders/MarketOrder';
import * as navigation from '@/navigation/navigate';
import { device } from '@/testing/device';
import { onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { amountsByToken } from './customerOrders/amountsByToken';
import { CustomerOrder } from './customerOrders/CustomerOrder';
import { FollowerStore } from './followers/FollowerStore';
import { StoreTeamScreen } from './members/StoreTeamScreen';
import { StoreSalesScreen } from './sales/StoreSalesScreen';
import { StoreTeam } from './StoreTeam';
import { teamError } from './teamError';

const sandbox = setUpSandbox();

/**
 * The route parameters of the store that the team and sales tests use, with a number as id, which
 * the screens turn into a string.
 */
const CASA_LUCE = { storeId: 7 };

/**
 * Looks once and throws when the button is missing, so it suits buttons that are already drawn;
 * those that appear later are awaited with findByRole.
 */
const button = (name: string | RegExp) => screen.getByRole('button', { name });

it('lets the owner add a Manager, with one search for a typed handle', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<StoreTeamScreen />, { wrapper: onScreenWith(CASA_LUCE) });
  const user = userEvent.setup();

  // The leading space and the sign are typed on purpose: both have to be stripped before the
  // search.
  await user.type(await screen.findByPlaceholderText('Search by @username or name'), ' @hana');
  await user.press(await screen.findByRole('button', { name: /Hana Kim/ }));
  // The letters arrive one at a time, yet the debounce lets just the finished term through, hence
  // a single request.
  expect(await sandbox.requests('GET store-team/:id/search-users')).toHaveLength(1);
  await user.press(button('Manager'));
  await user.press(button('Add Manager'));

  expect(await screen.findByPlaceholderText('Search by @username or name')).toHaveDisplayValue('');
  // She is found again after the form was reset, so this button is her row in the reloaded team.
  expect(await screen.findByRole('button', { name: /Hana Kim/ })).toBeOnTheScreen();
  // The sign and the trailing space still lead to the same person, and asking for another role
  // does not turn a second add into a role change.
  await expect(StoreTeam.add('7', '@hana ', 'SELLER')).rejects.toMatchObject({ code: 'ALREADY_MEMBER' });
});

it('says that somebody is in the team already, and shows whom another phone has added', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<StoreTeamScreen />, { wrapper: onScreenWith(CASA_LUCE) });
  await userEvent.type(await screen.findByPlaceholderText('Search by @username or name'), 'hana');
  await userEvent.press(await screen.findByRole('button', { name: /Hana Kim/ }));
  // The same add is carried out ahead of the app's own, as if from another phone, so the app's
  // request meets a person who is already a member.
  await sandbox.doFirst('POST store-team/:id');
  await userEvent.press(button('Add Seller'));
  await waitFor(() => expect(device.alerts.open[0]?.message).toBe('This person is already in the team.'));
  // The row appears although the add failed, because the error path of useNewMember calls onAdded
  // too.
  expect(await screen.findByRole('button', { name: /Hana Kim.*Seller/ })).toBeOnTheScreen();
});

it('lets a Manager add only Sellers, and tells outsiders apart from a broken line', async () => {
  await signInAs(sandbox, 'liam');
  const { unmount } = await render(<StoreTeamScreen />, { wrapper: onScreenWith(CASA_LUCE) });
  // Disabled because nobody has been picked yet.
  expect(await screen.findByRole('button', { name: 'Add Seller' })).toBeDisabled();
  // A Manager gets no choice of role, so the button that selects it must be missing altogether.
  expect(screen.queryByRole('button', { name: 'Manager' })).toBeNull();
  // The first screen is taken down so that the next member's checks do not find its texts.
  await unmount();

  await signInAs(sandbox, 'maya');
  await render(<StoreTeamScreen />, { wrapper: onScreenWith(CASA_LUCE) });
  expect(await screen.findByText("You don't have access to this store's team.")).toBeOnTheScreen();
  // Here the request itself breaks, so the sales screen has to offer another try instead of saying
  // that access is missing.
  await sandbox.fail('GET store-team/:id/sales');
  await render(<StoreSalesScreen />, { wrapper: onScreenWith(CASA_LUCE) });
  expect(await screen.findByRole('button', { name: 'Try again' })).toBeOnTheScreen();
});

it('takes a removed member off the list, also when that cannot load again', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<StoreTeamScreen />, { wrapper: onScreenWith(CASA_LUCE) });
  await userEvent.press(await screen.findByRole('button', { name: /Ava Moretti/ }));
  // Set after the team has loaded, so it hits the reload that follows the removal. The row can
  // then vanish only through the edit made to the loaded list.
  await sandbox.fail('GET store-team/:id');
  await act(async () => device.alerts.press('Remove from team'));
  await waitFor(() => expect(screen.queryByRole('button', { name: /Ava Moretti/ })).toBeNull());
});

it('tells of no failure where a member was added, promoted or removed without an answer', async () => {
  await signInAs(sandbox, 'sofia');
  const memberOf = async () =>
    (await StoreTeam.list('7')).members.find(({ username }) => username === 'hana');
  // With lose the server does the work and its answer goes missing. The add must still resolve,
  // and the member's id is read from the list afterwards.
  await sandbox.lose('POST store-team/:id');
  await StoreTeam.add('7', '@hana', 'SELLER');
  const { id = '' } = (await memberOf()) ?? {};
  await sandbox.lose('PUT store-team/:id/:id');
  await StoreTeam.changeRole('7', id, 'MANAGER');
  // With drop the removal does not take place, so here the call has to reject. The next step loses
  // just the answer, and the same call resolves.
  await sandbox.drop('DELETE store-team/:id/:id');
  await expect(StoreTeam.remove('7', id)).rejects.toThrow();
  await sandbox.lose('DELETE store-team/:id/:id');
  await StoreTeam.remove('7', id);
  expect(await memberOf()).toBeUndefined();
  // Tapped again while the first removal was on its way.
  await StoreTeam.remove('7', id);
});

it('leaves a team whose answer got lost', async () => {
  await signInAs(sandbox, 'liam');
  // Watches goBack, which useTeam calls once leaving is done.
  const back = jest.spyOn(navigation, 'goBack');
  await render(<StoreTeamScreen />, { wrapper: onScreenWith(CASA_LUCE) });
  await userEvent.press(await screen.findByText(/^Leave/));
  // Set before the confirmation is pressed, as the removal is sent right after it. The app then
  // has to learn from the member's own stores that it worked.
  await sandbox.lose('DELETE store-team/:id/:id');
  await act(async () => device.alerts.press('Leave'));
  await waitFor(() => expect(back).toHaveBeenCalledTimes(1));
  // No alert may be left, neither the confirmation nor an error about the lost answer.
  expect(device.alerts.open).toEqual([]);
});

it('writes to a follower in the name of the store that is shown', async () => {
  await signInAs(sandbox, 'sofia');
  // The screen starts with store 1, so that the later switch to store 7 can be told apart in the
  // request.
  const store = { id: '1', name: 'Terra Ceramics', userId: '3', numberOfFollower: 8 };
  await render(<FollowerStore />, { wrapper: onScreenWith({ store }) });
  const user = userEvent.setup();
  expect(await screen.findByText('Ava Moretti')).toBeOnTheScreen();

  await user.type(screen.getByPlaceholderText('Search a customer'), 'MAR');
  // Checked without waiting: a name that does not contain "mar" in any case has to leave the list
  // at once.
  expect(screen.queryByText('Ava Moretti')).toBeNull();
  await user.press(await screen.findByRole('button', { name: 'Terra Ceramics' }));
  await user.press(await screen.findByText('Casa Luce'));
  expect(await screen.findByText('3 followers')).toBeOnTheScreen();
  await waitFor(() => expect(screen.queryByText('Diego Navarro')).toBeNull());

  await user.press(await screen.findByRole('button', { name: 'Write to Marco Bellini' }));
  // The storeId and name must be those of the store switched to, not of the one in the route
  // parameters.
  await waitFor(async () =>
    expect(await sandbox.requests('POST conversation/zibbo')).toMatchObject([
      { body: { storeId: '7', name: 'Casa Luce', userId: '13' } },
    ]),
  );
  expect(device.toasts).toEqual([]);
});

// The first case joins two codes in one string, and the text for the user who was not found wins.
// The last is no known code and gets the general text.
test.each([
  ['USER_NOT_FOUND, NOT_ALLOWED', /^No Zibbo user/],
  ['CANNOT_ADD_SELF', /^You can't add yourself/],
  ['timeout of 20000ms exceeded', /^Something went wrong/],
])('words %s', (code, text) => expect(teamError(code)).toMatch(text));

it('shows a customer’s order without the product that was cancelled of it', async () => {
  // The loop awaits each request, so both products are in the cart before the order is placed.
  for (const productId of [501, 542])
    await sandbox.actAs('ava', 'POST', '/market/cart', { productId, total_qty: 1 });
  await sandbox.actAs('ava', 'POST', '/market/order', { payWith: 'USDC', addressId: 1 });
  await signInAs(sandbox, 'sofia');
  const [order] = readOrderData(await Order.getCustomerOrders('1'));
  // Cancels the first product alone, which leaves an order with one product to show.
  await Order.deleteOrder(order?.id ?? '', { productOrderIds: [order?.productOrder?.[0]?.id ?? ''] });
  await render(<CustomerOrder />, { wrapper: onScreenWith({ customerId: 1 }) });
  expect((await screen.findAllByText(/ items?$/))[0]).toHaveTextContent('1 item');
  // The amount has to be that of the remaining product; waitFor allows for a figure that is filled
  // in after the first drawing.
  await waitFor(() => expect(screen.getAllByText(/USDC/)[0]).toHaveTextContent('22.68 USDC'));
});

it('calls a customer without a name anonymous', async () => {
  await signInAs(sandbox, 'sofia');
  // The name is a text made of two missing parts, not a null value, so a plain check for an empty
  // name would let it through.
  await sandbox.answer('GET order/buyer/:id', { orderData: [{ id: 'a-1', customer: 'null null' }] });
  await render(<CustomerOrder />, { wrapper: onScreenWith({ customerId: 1 }) });
  expect(await screen.findByText('Anonymous')).toBeOnTheScreen();
});

it('sums what was paid in each token', () => {
  const line = (currency: string, price: number, discount = 0) => ({
    currency,
    price,
    discount,
    isCancelled: false,
  });
  // A price above 0 is what counts, so the discount of 9 is left out and QVR comes to 3 + 1 = 4.
  // With a price of 0 the discount is taken instead, which gives USDC 5 + 0 = 5.
  expect(amountsByToken([line('', 3, 9), line('USDC', 0, 5), line('QVR', 1), line('USDC', 0)])).toEqual([
    { code: 'QVR', dollars: 4 },
    { code: 'USDC', dollars: 5 },
  ]);
});
