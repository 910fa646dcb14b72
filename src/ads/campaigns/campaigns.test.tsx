/*
 * Exercises store campaigns and store sponsorship against the sandbox, mostly as the seller sofia.
 * Some tests call the pure helpers, while others render a screen, press its buttons and then
 * compare toasts, alerts and the requests that were sent. Many arrange trouble first, such as a
 * lost answer, a held request, a closed store or a change made from another phone, and check that
 * no money is spent and nothing is overwritten by mistake.
 */
import { act, fireEvent, render, renderHook, screen, waitFor } from '@testing-library/react-native';

import { SponsorSheet } from '@/ads/sponsor/SponsorSheet';
import { useSponsorship } from '@/ads/sponsor/useSponsorship';
import { DAY_MS, HOUR_MS } from '@/lib/durations';
import { tickMinuteClock } from '@/lib/minuteClock';
import { losesWork } from '@/lib/useTyped';
import { device } from '@/testing/device';
import { onScreen, onScreenWith } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { isShown, lookOf, TABS } from './campaignStatus';
import { CampaignSettings } from './create/CampaignSettings';
import { Reactivatedata } from './create/Reactivatedata';
import { SelectProduct } from './create/SelectProduct';
import { renewalOf } from './create/settingsDraft';
import { fetchStoreCampaigns } from './create/storeCampaigns';
import { AdvertisStore } from './list/AdvertisStore';
import type { StoreCampaign } from './StoreCampaign';

const sandbox = setUpSandbox();
beforeEach(() => signInAs(sandbox, 'sofia'));

/** The question comes once the sheet has left. */
async function answer(text: string) {
  // Waits for exactly one open alert, so a question asked twice fails here too.
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await act(async () => device.alerts.press(text));
}

it('finds campaigns by tab and by what the server calls them', () => {
  const campaign = { id: '112', campaignName: 'Spring', status: 'Stop' } as StoreCampaign;
  // A tab's text must occur in the status: '' occurs in 'Stop' and so does 'Stop', but 'Active'
  // does not.
  expect([TABS.All, TABS.Paused, TABS.Active].map((tab) => isShown(campaign, tab, ''))).toEqual([
    true,
    true,
    false,
  ]);
  // '12' is found inside the id 112, and case does not matter. 'paused' finds nothing, because it
  // is the label on screen and not the server's word.
  expect(['12', 'STOP', 'spr', 'paused'].map((text) => isShown(campaign, '', text))).toEqual([
    true,
    true,
    true,
    false,
  ]);
  // Every plain object inherits a 'constructor'. The look must not be taken from there, but be the
  // fallback without actions.
  expect(lookOf('constructor')).toMatchObject({ label: 'active', actions: [] });
});

it.each([
  ['12.5', 12.5],
  ['12,5', 12.5],
  ['', null],
  ['a lot', null],
])('renews a campaign for a budget typed as "%s"', (budget, sent) => {
  // The repeated 'a' is dropped, and 'c', typed but not yet added, is taken along. A comma counts
  // as the decimal point, and a budget that is no number is sent as null.
  expect(renewalOf({ name: '', budget, keywords: ['a', 'b', 'a'], keyword: 'c' })).toMatchObject({
    budget: sent,
    keywords: ['a', 'b', 'c'],
  });
});

it('counts who comes and who buys while a campaign runs', async () => {
  const figures = async () => {
    const [campaign] = await sandbox.actAs<StoreCampaign[]>('sofia', 'GET', '/market/advertise?limit=1');
    return [campaign!.click, campaign!.order];
  };
  const [clicks = 0, orders = 0] = await figures();
  // Two members open the product, one of them the seller, yet the clicks may rise by one only.
  for (const member of ['ava', 'sofia']) await sandbox.actAs(member, 'GET', '/market/products/501');
  // Two pieces in one purchase count as one order.
  await sandbox.actAs('ava', 'POST', '/market/cart', { productId: 501, total_qty: 2 });
  const order = { addressId: 1, payWith: 'USDC', shippingMethods: [{}] };
  await sandbox.actAs('ava', 'POST', '/market/order', order);
  expect(await figures()).toEqual([clicks + 1, orders + 1]);
});

it('sells no day of a campaign to a store that buyers cannot see, nor to its products', async () => {
  // Store 1 is Terra Ceramics, and the mug looked for at the end must vanish with it.
  await sandbox.actAs('sofia', 'PUT', '/market/stores/1/close');
  const view = await render(<SelectProduct />, { wrapper: onScreenWith({ type: 1 }) });
  await fireEvent.press(await screen.findByRole('checkbox', { name: 'Terra Ceramics' }));
  expect(device.toasts).toEqual([expect.stringMatching(/^Buyers can’t see this store/)]);
  // The press is answered with a toast and leaves the box unticked, while the open store can still
  // be chosen.
  expect(screen.getByRole('checkbox', { name: 'Terra Ceramics' })).not.toBeChecked();
  await fireEvent.press(screen.getByRole('checkbox', { name: 'Casa Luce' }));
  expect(screen.getByRole('checkbox', { name: 'Casa Luce' })).toBeChecked();

  await view.unmount();
  await render(<SelectProduct />, { wrapper: onScreenWith({ type: 0 }) });
  // Waits for another product first; before the list has loaded, the mug would be missing in any
  // case.
  await screen.findByText('Dome table lamp');
  expect(screen.queryByText('Stoneware mug')).toBeNull();
});

it('offers what each status allows, and shows the new one', async () => {
  await render(<AdvertisStore />, { wrapper: onScreen });
  await screen.findByText(/Cups for every day$/);
  await press(/Campaign actions: Cups for every day/);
  // A running campaign can be cancelled or stopped. Deleting is offered once it is paused.
  expect(screen.queryByText('Delete campaign')).toBeNull();
  // The answer to the stop gets lost, yet the seller must be told that it worked.
  await sandbox.lose('PUT advertise/:id/stop');
  await press('Stop campaign');
  await waitFor(() => expect(device.toasts).toEqual(['Campaign stopped successfully']));
  await waitFor(() => expect(screen.getAllByText('Paused')).toHaveLength(3));

  await sandbox.lose('DELETE /market/advertise');
  await press(/Campaign actions: Cups for every day/);
  await press('Delete campaign');
  await answer('Cancel');
  // Backing out of the question must send nothing, so the lost answer is still in store for the
  // real deletion.
  expect(await sandbox.requests('DELETE /market/advertise')).toEqual([]);
  await press(/Campaign actions: Cups for every day/);
  await press('Delete campaign');
  await answer('Delete');
  await waitFor(() => expect(screen.queryByText(/Cups for every day$/)).toBeNull());
  expect(device.toasts.at(-1)).toBe('Campaign deleted successfully');
});

it("writes the days of a campaign that runs again the phone's way, so that none is a month off", async () => {
  device.phone.locale = 'en-GB';
  // The fifth of March, because 5 and 3 both pass for a month and a swap would show. Noon UTC
  // keeps the day the same in time zones less than twelve hours off.
  const productData = { ...(await fetchStoreCampaigns())[0], endDate: '2027-03-05T12:00:00Z' };
  await render(<Reactivatedata />, { wrapper: onScreenWith({ productData }) });
  expect(screen.getByRole('button', { name: 'End date: 05/03/2027' })).toBeOnTheScreen();
});

it('takes no money for a campaign whose end has passed since the form was opened, and says that one runs again although the answer was lost', async () => {
  const completed = (await fetchStoreCampaigns()).find(({ status }) => status === 'Completed');
  // Ending today is still allowed, so the form opens without a complaint.
  const productData = { ...completed, endDate: new Date().toISOString() };
  await render(<Reactivatedata />, { wrapper: onScreenWith({ productData }) });
  expect(screen.queryByRole('alert')).toBeNull();
  // The clock now stands a day ahead, which puts the chosen end in the past while the form stays
  // open.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(Date.now() + DAY_MS);
  // Makes the form look at the time again without waiting for the minute to pass.
  await act(async () => tickMinuteClock());
  expect(screen.getByRole('alert')).toHaveTextContent(/^That day has passed/);
  await press('Save');
  await press('Launch Campaign');
  // One refusal for each of the two presses. splice also empties the list, so the check further
  // down sees later toasts alone.
  expect(device.toasts.splice(0)).toEqual(Array(2).fill(expect.stringMatching(/^That day has passed/)));
  expect(await sandbox.requests('PUT advertise/:id/reactive')).toEqual([]);
  // Back in the present the end date is valid again, and the same form can be sent.
  clock.mockRestore();
  await act(async () => tickMinuteClock());
  await sandbox.lose('PUT advertise/:id/reactive');
  await press('Save');
  await settle(sandbox);
  expect(device.toasts).toEqual(['Campaign created successfully']);
  expect(device.alerts.open).toEqual([]);
});

it('takes no money to run the campaign of a store again that buyers cannot see', async () => {
  // Picks a cancelled campaign that is for a store. It is read before the store closes, so the
  // form itself holds nothing that tells of the closing.
  const productData = (await fetchStoreCampaigns()).find(({ status, store }) => store && status === 'Cancel');
  await sandbox.actAs('sofia', 'PUT', '/market/stores/1/close');
  await render(<Reactivatedata />, { wrapper: onScreenWith({ productData }) });
  await press('Save');
  await waitFor(() => expect(device.toasts).toEqual([expect.stringMatching(/^Buyers can’t see this store/)]));
  // The refusal comes before the paid request, not as an answer to it.
  expect(await sandbox.requests('PUT advertise/:id/reactive')).toEqual([]);
});

it('deletes no campaign that another phone has started again since the list was loaded', async () => {
  await render(<AdvertisStore />, { wrapper: onScreen });
  await screen.findByText(/A shop to browse$/);
  const paused = (await fetchStoreCampaigns()).find(({ status }) => status === 'Stop');
  // The list on screen is now out of date: it still shows the campaign as paused and so still
  // offers to delete it.
  await sandbox.actAs('sofia', 'PUT', `/market/advertise/${paused?.id}/active`);
  await press(/Campaign actions: A shop to browse/);
  await press('Delete campaign');
  await answer('Delete');
  await waitFor(() => expect(device.toasts).toEqual([expect.stringMatching(/^This has changed meanwhile/)]));
  await settle(sandbox);
  // The campaign survives, the same as before except for its status.
  expect(await fetchStoreCampaigns()).toContainEqual({ ...paused, status: 'Active' });
});

it('leaves the terms of a campaign that another phone has run again since the form was opened', async () => {
  const completed = (await fetchStoreCampaigns()).find(({ status }) => status === 'Completed');
  await render(<Reactivatedata />, { wrapper: onScreenWith({ productData: completed }) });
  const terms = { campaignName: 'Spring glazes', budget: '20', keywords: ['vase'] };
  // The other phone starts the campaign with its own terms while this form still holds the
  // completed one.
  await sandbox.actAs('sofia', 'PUT', `/market/advertise/${completed?.id}/reactive`, terms);
  await press('Save');
  await settle(sandbox);
  expect(device.toasts).toEqual([expect.stringMatching(/^This has changed meanwhile/)]);
  // Reads the campaign afresh: the budget of 20 and the keyword must be the other phone's.
  const now = (await fetchStoreCampaigns()).find(({ id }) => id === completed?.id);
  expect(now).toMatchObject({ budget: 20, keywords: ['vase'] });
});

it('words a refused launch, and keeps what was typed', async () => {
  // The toast has to be the app's own sentence for this code.
  await sandbox.fail('POST advertise', { status: 400, code: 'BALANCE_NOT_ENOUGH' });
  await render(<CampaignSettings />, { wrapper: onScreenWith({ selectedProducts: ['501'] }) });
  await fireEvent.changeText(screen.getByLabelText('Name of the campaign'), 'Spring');
  await press('Launch Campaign');
  await waitFor(() => expect(device.toasts.at(-1)).toMatch(/^Your balance is too low/));
  expect(screen.getByDisplayValue('Spring')).toBeTruthy();
});

it('has more than a word to lose in new terms for a campaign that runs again', async () => {
  const completed = (await fetchStoreCampaigns()).find(({ status }) => status === 'Completed');
  await render(<Reactivatedata />, { wrapper: onScreenWith({ productData: completed }) });
  await fireEvent.changeText(screen.getByLabelText('Name of the campaign'), 'Spring');
  // A changed name alone is not worth a warning; together with a new budget it is.
  expect(losesWork(['store-campaign', completed?.id])).toBe(false);
  await fireEvent.changeText(screen.getByLabelText(/budget/i), '35');
  expect(losesWork(['store-campaign', completed?.id])).toBe(true);
});

it('words it when the money for running a campaign again is missing', async () => {
  const productData = (await fetchStoreCampaigns()).find(({ status }) => status === 'Completed');
  // Empties the wallet after the campaign was read, so the refusal must come from the balance.
  await sandbox.run('ledger/balance', { username: 'sofia', token: 'rAVUD', amount: 0 });
  await render(<Reactivatedata />, { wrapper: onScreenWith({ productData }) });
  await press('Save');
  await waitFor(() => expect(device.toasts).toEqual([expect.stringMatching(/^Your balance is too low/)]));
});

it('sends a seller without enough money to the wallet, and sells to one with an unread balance', async () => {
  // Half a rAVUD short of the price of 10.
  await sandbox.run('ledger/balance', { username: 'sofia', token: 'rAVUD', amount: 9.5 });
  const status = await render(<SponsorSheet visible storeId="1" onClose={jest.fn()} />, {
    wrapper: onScreen,
  });
  // Waits until the button has appeared, then presses it by the same text.
  await press(await screen.findByText('Top up wallet').then(() => 'Top up wallet'));
  expect(device.alerts.open.at(-1)?.title).toBe('Not enough rAVUD');
  await act(() => device.alerts.press('Cancel'));
  expect(await sandbox.requests('POST store-sponsor/:id')).toEqual([]);
  await status.unmount();

  await sandbox.run('ledger/balance', { username: 'sofia', token: 'rAVUD', amount: 20 });
  // The balance is enough but cannot be read. The sheet must offer the purchase all the same
  // instead of asking for a top-up.
  await sandbox.fail('GET wallet-offline/balances');
  const onClose = jest.fn();
  await render(<SponsorSheet visible storeId="1" storeName="Terra" onClose={onClose} />, {
    wrapper: onScreen,
  });
  await press('Pay 10 rAVUD');
  await waitFor(() => expect(onClose).toHaveBeenCalled());
  expect(device.alerts.open.at(-1)).toMatchObject({ title: 'Store sponsored' });
});

it('sponsors a store again hours after a purchase without an answer', async () => {
  const BUY = 'POST store-sponsor/:id';
  const sheet = (visible: boolean) => <SponsorSheet visible={visible} storeId="1" onClose={jest.fn()} />;
  await sandbox.run('ledger/balance', { username: 'sofia', token: 'rAVUD', amount: 50 });
  // The purchase is sent but its answer never arrives, so the sheet cannot tell how it ended.
  await sandbox.lose(BUY);
  const { rerender } = await render(sheet(true), { wrapper: onScreen });
  await press('Pay 10 rAVUD');
  await settle(sandbox);
  await act(() => device.alerts.press('OK'));

  await rerender(sheet(false));
  // Moves the clock on by two hours while the sheet is closed, so it reopens at the later time.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 2 * HOUR_MS);
  await rerender(sheet(true));
  await press('Pay 10 rAVUD');
  await settle(sandbox);
  jest.restoreAllMocks();
  // Two different ids show that the later press counts as a new purchase and not as a repeat of
  // the first.
  const ids = (await sandbox.requests(BUY)).map(({ body }) => (body as { requestId: string }).requestId);
  expect(new Set(ids).size).toBe(2);
});

it('opens the sponsorship of the store that was asked for last', async () => {
  const { result } = await renderHook(useSponsorship, { wrapper: onScreen });
  // Holds back the answer for store 1, so that store 2, asked for later, is answered first.
  const release = await sandbox.hold('GET store-sponsor/1');
  await act(() => result.current.sponsor({ id: '1', name: 'Terra', status: 'Active' }));
  await act(() => result.current.sponsor({ id: '2', name: 'Forma', status: 'Active' }));
  await waitFor(() => expect(result.current.sheet?.key).toBe('2'));
  // The late answer for store 1 arrives now and must not replace the open sheet.
  await act(release);
  await settle(sandbox);
  expect(result.current.sheet?.key).toBe('2');
});
