/*
 * Exercises the wizard that starts an AI store draft and the page that edits, pays for and
 * publishes one, each rendered alone against a sandbox that answers its requests. A test signs a
 * member in, opens a draft by id, lets it settle and presses buttons by their visible names. Races
 * are built with hold, holdAnswer and stall: a request is started, the page is changed or left,
 * and then the returned handle lets it end. Calls through actAs change the draft behind the page's
 * back. Outcomes are read from the screen, the device's toasts and alerts, the request log and the
 * stored draft.
 */
import { act, fireEvent, render, screen, userEvent, waitFor } from '@testing-library/react-native';

import { loadAppConfig } from '@/config/loadAppConfig';
import * as navigation from '@/navigation/navigate';
import { transfer } from '@/platform/transfer';
import { deferredCalls } from '@/testing/deferred';
import { device } from '@/testing/device';
import { hurryIntervals } from '@/testing/hurryIntervals';
import { loseForGood } from '@/testing/loseForGood';
import { onScreen, onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import type { AiStoreDraft } from './client/AiStoreDraft';
import { ZibboAi } from './client/ZibboAi';
import { ZibboAiDraft } from './draft/ZibboAiDraft';
import { fetchMyStores } from './store/myStores';
import { ZibboAiWizard } from './wizard/ZibboAiWizard';

const sandbox = setUpSandbox();
const START = 'POST ai-store/draft';
const NAMES = 'POST ai-store/names';

/**
 * The query waits until at least one button matches, so a press also waits for its screen to
 * appear. The position goes to at(), where 0 takes the first match and -1 the last, which matters
 * when two buttons share a name such as Back.
 */
const press = async (name: string | RegExp, which = 0) =>
  userEvent.press((await screen.findAllByRole('button', { name })).at(which)!);

/**
 * Takes the wizard from its first screen to the payment step: one answer is sent and five
 * questions are skipped, six in total. The loop has to follow when the number of questions
 * changes, or the payment button is not reached.
 */
async function answerAll() {
  await press(/A few questions/);
  await fireEvent.changeText(screen.getByLabelText(/sell/), 'Mugs');
  await press('Send');
  for (let count = 0; count < 5; count++) await press('Skip');
  await settle(sandbox);
}

it('shows a refused start at the payment only, and what the next one costs after one that was left', async () => {
  await signInAs(sandbox, 'ava');
  await render(<ZibboAiWizard />, { wrapper: onScreen });
  await settle(sandbox);
  await answerAll();
  await sandbox.fail(START, { status: 429, code: 'AIS_LIMIT' });
  await press(/Create it for free/);
  expect(await screen.findByRole('alert')).toBeOnTheScreen();
  await settle(sandbox);
  // The last Back button goes one question back, and the single Skip below leads to the payment
  // again. The alert has to be gone in between, because it belongs to the payment step.
  await press('Back', -1);
  expect(screen.queryByRole('alert')).toBeNull();
  await press('Skip');

  // Holding the request keeps the second start in flight while the wizard is left. The count of
  // two is the refused start plus this one, and waiting for it ensures that Back is pressed after
  // the request went out.
  const release = await sandbox.hold(START);
  await press(/Create it for free/);
  await waitFor(async () => expect(await sandbox.requests(START)).toHaveLength(2));
  // The first Back button leaves the questions altogether, which is why answerAll can begin again
  // at the first screen.
  await press('Back');
  await act(() => release());
  await settle(sandbox);
  await answerAll();
  const quotes = { rAVUD: 77, vCVQ: 7700 };
  // The new quotes are set while the payment step still shows an earlier price. The press below
  // must therefore put 77 on the button and start nothing.
  await sandbox.answer('GET ai-store/status', { data: { enabled: true, configured: { llm: true }, quotes } });
  await press(/Pay .+ rAVUD and create/);
  expect(await screen.findByRole('button', { name: /Pay 77.* rAVUD and create/ })).toBeOnTheScreen();
  // The count is still two, so the press at the outdated price sent no third start.
  expect(await sandbox.requests(START)).toHaveLength(2);

  // Whoever corrects an answer still pays with what they have chosen.
  await press(/^7,?700 vCVQ$/);
  await press('Back', -1);
  await press('Skip');
  expect(await screen.findByRole('button', { name: /Pay .+ vCVQ and create/ })).toBeOnTheScreen();
});

it('opens a free store whose answer was lost, and asks for no money meanwhile', async () => {
  // With the navigation mocked, the wizard stays mounted and the test can read where it wanted to
  // go.
  const opened = jest.spyOn(navigation, 'replace').mockReturnValue(undefined);
  await signInAs(sandbox, 'ava');
  // With no rAVUD left, a wizard that took the free store for used up and asked for payment would
  // show the low balance message, which is checked for below.
  await sandbox.run('ledger/balance', { username: 'ava', token: 'rAVUD', amount: 0 });
  await render(<ZibboAiWizard />, { wrapper: onScreen });
  await settle(sandbox);
  await answerAll();
  await loseForGood(sandbox, START, 'GET ai-store/drafts', () => press(/Create it for free/));
  // The button shows while the first try still ends.
  await screen.findByRole('button', { name: 'Try again' });
  await settle(sandbox);
  await press('Try again');
  await waitFor(() => expect(opened).toHaveBeenCalledWith('ZibboAiDraft', { id: expect.any(String) }));
  expect(screen.queryByText('Your balance is too low.')).toBeNull();
  // A single start in the log shows that Try again found the draft which the first request had
  // made, instead of making a second one.
  expect(await sandbox.requests(START)).toHaveLength(1);
});

it('neither calls the builder switched off nor asks for money before it knows what a store costs', async () => {
  await signInAs(sandbox, 'ava');
  // A status without data says neither whether the builder is on nor what a store costs, so the
  // wizard offers Try again before its first choice.
  await sandbox.answer('GET ai-store/status', {});
  const { unmount } = await render(<ZibboAiWizard />, { wrapper: onScreen });
  await press('Try again');
  expect(await screen.findByRole('button', { name: /A few questions/ })).toBeOnTheScreen();
  await unmount();

  await signInAs(sandbox, 'ava');
  await loadAppConfig();
  // The configuration is loaded but the status fails. The page can show 4.99 and still must not
  // take money, so both currencies, both outside payments and the final button are disabled.
  await sandbox.fail('GET ai-store/status');
  await render(<ZibboAiDraft />, { wrapper: onScreenWith({ id: '7001' }) });
  await settle(sandbox);
  expect(screen.getByText(/4\.99/)).toBeOnTheScreen();
  for (const name of [/rAVUD/, /vCVQ/, /^Bank transfer/, /^Bitcoin/, /Pay and publish/])
    expect(screen.getByRole('button', { name })).toBeDisabled();
  // Once the status is read, the button offers to create the store without a payment, as this
  // member's free one is unused.
  await press('Try again');
  expect(await screen.findByRole('button', { name: /Create the store/ })).toBeEnabled();
});

it('leaves the receipt of a bitcoin payment on show until the seller puts it away', async () => {
  hurryIntervals();
  await signInAs(sandbox, 'ava');
  await loadAppConfig();
  // Starting another draft uses up the free store, so the page of draft 7001 asks for a payment.
  await sandbox.actAs('ava', 'POST', '/api/ai-store/draft', { mode: 'interview', lang: 'en', answers: {} });
  await render(<ZibboAiDraft />, { wrapper: onScreenWith({ id: '7001' }) });
  await settle(sandbox);
  await press(/^Bitcoin/);
  // The choice between kinds of bitcoin payment comes in a native alert, which has to be open
  // before one of its buttons can be pressed.
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await act(async () => device.alerts.press('Lightning (instant)'));
  await settle(sandbox);
  await sandbox.settle('ava', 'The payment arrives');
  // The page behind the receipt already knows of the payment, but the receipt hides it from
  // accessibility. Without the hidden option the query would not find this button.
  await screen.findByRole('button', { name: /Create the store/, hidden: true });
  await settle(sandbox);
  expect(screen.getByText('Your purchase is confirmed.')).toBeOnTheScreen();
  await press('Done');
  expect(await screen.findByText('Paid')).toBeOnTheScreen();
});

it('keeps a name that is typed while another one is checked', async () => {
  await signInAs(sandbox, 'ava');
  await render(<ZibboAiDraft />, { wrapper: onScreenWith({ id: '7001' }) });
  await settle(sandbox);
  const type = (name: string) => fireEvent.changeText(screen.getByLabelText('A name of your own'), name);
  await type('Blue House');
  // The check of Blue House is held so that Green House can be typed while it is in flight.
  const release = await sandbox.hold(NAMES);
  await press('Check');
  await waitFor(async () => expect(await sandbox.requests(NAMES)).toHaveLength(1));
  await type('Green House');
  await act(() => release());
  // The checked name appears as a text among the choices, while the field keeps its own value. The
  // two queries tell them apart: one reads rendered text, the other the content of inputs.
  expect(await screen.findByText('Blue House')).toBeOnTheScreen();
  expect(screen.getByDisplayValue('Green House')).toBeOnTheScreen();
});

it('makes no store under another name than the one that was typed', async () => {
  await signInAs(sandbox, 'ava');
  await render(<ZibboAiDraft />, { wrapper: onScreenWith({ id: '7001' }) });
  await settle(sandbox);
  await fireEvent.changeText(screen.getByLabelText('A name of your own'), 'Blue House');
  // A typed name that was never checked is not silently replaced by the chosen suggestion: the tap
  // ends in an alert that names the field. After Check the same tap goes through.
  await press(/Create the store/);
  expect(await screen.findByRole('alert')).toHaveTextContent(/A name of your own/);
  await press('Check');
  await settle(sandbox);
  await press(/Create the store/);
  expect(await screen.findByText(/Your store is here/)).toBeOnTheScreen();
  // The name is read from the seller's stores, since the screen alone would not show what the
  // store was really called.
  expect(await fetchMyStores()).toMatchObject([{ name: 'Blue House' }]);
});

it('takes a stock in the digits of any keyboard', async () => {
  await signInAs(sandbox, 'ava');
  await render(<ZibboAiDraft />, { wrapper: onScreenWith({ id: '7001' }) });
  await settle(sandbox);
  await press(/In stock/);
  const stock = screen.getByLabelText('In stock');
  // These are the Arabic-Indic digits one and two. The field has to turn them into 12 in plain
  // digits.
  await fireEvent.changeText(stock, '١٢');
  expect(stock).toHaveDisplayValue('12');
});

it('takes no other name or texts for a store that is there already', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<ZibboAiDraft />, { wrapper: onScreenWith({ id: '7005' }) });
  await settle(sandbox);
  // The store of draft 7005 exists, so its name and its return policy are fixed.
  expect(screen.getByRole('button', { name: /^The Slow Kiln/ })).toBeDisabled();
  expect(screen.getByLabelText('Returns')).toBeDisabled();
  // It is for the products that still wait.
  expect(screen.getByRole('button', { name: /^Choose a category/ })).toBeEnabled();
});

it('announces a store by the name that another phone has opened it under', async () => {
  await signInAs(sandbox, 'sofia');
  const [store] = await fetchMyStores();
  await render(<ZibboAiDraft />, { wrapper: onScreenWith({ id: '7001' }) });
  await settle(sandbox);
  // The report names a store that the seller really has, with no products published yet. It is
  // sent after the page has settled, so the page still believes that no store was made.
  const made = { storeId: store?.id, productsPublished: 0 };
  await sandbox.actAs('sofia', 'POST', '/api/ai-store/drafts/7001/published', made);
  await press(/^The Slow Kiln/);
  await press(/Create the store/);
  // The announcement must carry the name of the store on the server, although another name was
  // tapped just before. The match is inexact because more text follows.
  expect(await screen.findByText(`${store?.name} is open! Mugs`, { exact: false })).toBeOnTheScreen();
  await settle(sandbox);
});

it('says nothing of an approval that could not be read', async () => {
  await signInAs(sandbox, 'sofia');
  // The failure is set up before the page opens, so the page knows that there is a store but not
  // whether it was verified. It must not present that as a pending review.
  await sandbox.fail('GET /market/stores');
  await render(<ZibboAiDraft />, { wrapper: onScreenWith({ id: '7005' }) });
  await settle(sandbox);
  expect(screen.getByText(/Your store is here/)).toBeOnTheScreen();
  expect(screen.queryByText(/being reviewed/)).toBeNull();
});

/** Opens a store whose products of these kinds are not on sale yet. Goods lack their photo. */
async function openWithWaiting(kinds = ['digital']) {
  await signInAs(sandbox, 'sofia');
  const { result } = await ZibboAi.draft('7005');
  // A null publishedProductId marks a product as waiting. Products of other kinds keep their id
  // and so count as on sale. The photo is cleared as well, which holds back physical goods but not
  // digital ones.
  const products = result?.products.map((product) =>
    kinds.includes(product.kind) ? { ...product, publishedProductId: null, photoUrl: null } : product,
  );
  // The changed draft is stored before the page is rendered, so that its first read already finds
  // the waiting products.
  await sandbox.actAs('sofia', 'PUT', '/api/ai-store/drafts/7005', { result: { ...result, products } });
  await render(<ZibboAiDraft />, { wrapper: onScreenWith({ id: '7005' }) });
  await settle(sandbox);
}

it('says why products still wait that publishing again would not put on sale', async () => {
  await openWithWaiting(['physical']);
  // The physical products have lost their photo in the setup, so another run would skip them. The
  // page has to give that reason and a number.
  expect(screen.getByText(/^Products without a price or a usable picture: \d/)).toBeOnTheScreen();
});

it('tells a seller which product went on sale without the file that its buyers pay for', async () => {
  await openWithWaiting();
  // The missing file is not mentioned before the sale. The notice is the result of publishing,
  // which the next press starts.
  expect(screen.queryByText(/No file yet/)).toBeNull();
  await press('Publish the products');
  expect(await screen.findByText(/^Glazing at home, a guide No file yet/)).toBeOnTheScreen();
  await settle(sandbox);
});

it('still tells it after another tap, which publishes nothing more', async () => {
  // The physical goods are needed here: without a photo they keep waiting, so the button is still
  // there for a second tap after the digital product went on sale.
  await openWithWaiting(['digital', 'physical']);
  // The loop presses twice. The second run has nothing to publish and must not replace the notice
  // of the first with an empty result.
  for (const _ of ['first', 'second']) {
    await press('Publish the products');
    await settle(sandbox);
  }
  expect(screen.getByText(/^Glazing at home, a guide No file yet/)).toBeOnTheScreen();
});

/** Opens a draft with the name of a store that the seller has already. */
async function openForExisting() {
  await signInAs(sandbox, 'sofia');
  const [{ name } = { name: '' }] = await fetchMyStores();
  const { result } = await ZibboAi.draft('7001');
  // The draft gets the name of the seller's own store and loses its suggestions, so creating the
  // store leads its products into the existing one.
  await sandbox.actAs('sofia', 'PUT', '/api/ai-store/drafts/7001', {
    result: { ...result, name, names: [] },
  });
  await render(<ZibboAiDraft />, { wrapper: onScreenWith({ id: '7001' }) });
  await settle(sandbox);
}

it('tells it also when the products go into a store that the seller has already', async () => {
  await openForExisting();
  // A draft is saved also when the answer says no more than that.
  await sandbox.shorten('PUT ai-store/drafts/:id', { times: 9 });
  await press(/Create the store/);
  expect(await screen.findByText(/^Glazing at home, a guide No file yet/)).toBeOnTheScreen();
  await settle(sandbox);
});

it('gives a store the logo that was still being drawn', async () => {
  const download = jest.spyOn(transfer, 'download');
  await signInAs(sandbox, 'ava');
  await render(<ZibboAiDraft />, { wrapper: onScreenWith({ id: '7001' }) });
  await settle(sandbox);
  // The hold comes before the tap on Make again, so the logo is still being drawn when the store
  // is created.
  const release = await sandbox.hold('POST ai-store/images');
  await press('Logo: Make again');
  await press(/Create the store/);
  await waitFor(async () => expect(await sandbox.requests('POST ai-store/images')).toHaveLength(1));
  await act(() => release());
  await settle(sandbox);
  // The draft is read again after everything has settled, because the new drawing has changed the
  // logo's address. Creating the store must have downloaded that one and not the logo shown at the
  // tap.
  const { result } = await ZibboAi.draft('7001');
  expect(download).toHaveBeenCalledWith(result?.logo?.url, expect.anything(), expect.anything());
});

it('sells a product with the picture that was still being drawn', async () => {
  await openWithWaiting();
  // This copy is taken before the redraw, so it holds the address of the old picture, which must
  // not be downloaded at the end.
  const { result } = await ZibboAi.draft('7005');
  const guide = result?.products.find(({ kind }) => kind === 'digital');
  await press(/Glazing at home, a guide €/);
  const release = await sandbox.hold('POST ai-store/images');
  const download = jest.spyOn(transfer, 'download');
  await press('Glazing at home, a guide: Make again');
  await press('Publish the products');
  await waitFor(async () => expect(await sandbox.requests('POST ai-store/images')).toHaveLength(1));
  await act(() => release());
  expect(await screen.findByText(/^Glazing at home, a guide No file yet/)).toBeOnTheScreen();
  await settle(sandbox);
  expect(download).not.toHaveBeenCalledWith(guide?.illustrationUrl, expect.anything(), expect.anything());
});

// Both ways of putting products on sale are covered. Creating the store also announces the store
// itself, so that case expects one toast before the one about the file.
it.each([
  { open: openWithWaiting, tap: 'Publish the products', before: [] },
  { open: openForExisting, tap: /Create the store/, before: ['Your store is here'] },
])(
  'tells a seller who has left after "$tap" which product went on sale without its file',
  async ({ open, tap, before }) => {
    await open();
    const release = await sandbox.holdAnswer('POST products');
    await press(tap);
    await waitFor(async () => expect(await sandbox.requests('POST products')).toHaveLength(1));
    // The page is left while the product's answer is held back. There is no screen to show the
    // notice on, so it has to come as a toast.
    await screen.unmount();
    await release();
    // The whole list is compared, so a missing, repeated or misplaced toast fails the test too.
    await waitFor(() =>
      expect(device.toasts).toEqual([
        ...before,
        expect.stringMatching(/^Glazing at home, a guide\sNo file yet/),
      ]),
    );
  },
);

it.each([
  { open: openForExisting, id: '7001', tap: /Create the store/ },
  { open: openWithWaiting, id: '7005', tap: 'Publish the products' },
])('puts nothing on sale again that another phone has put there since, by "$tap"', async (shop) => {
  await shop.open();
  const [{ id: storeId } = { id: 0 }] = await fetchMyStores();
  const { result } = await ZibboAi.draft(shop.id);
  // Any id that is not null marks a product as on sale. The page was opened earlier and still
  // takes these products for waiting.
  const products = result?.products.map((product) => ({ ...product, publishedProductId: -1 }));
  const draft = `/api/ai-store/drafts/${shop.id}`;
  await sandbox.actAs('sofia', 'PUT', draft, { result: { ...result, products } });
  await sandbox.actAs('sofia', 'POST', `${draft}/published`, { storeId, productsPublished: 4 });
  await press(shop.tap);
  // The run reads the draft before it sends products, finds nothing left to sell and drops its
  // button. The empty request log below proves that no product was sent twice.
  await waitFor(() => expect(screen.queryByRole('button', { name: shop.tap })).toBeNull());
  expect(screen.getByText(/Your store is here/)).toBeOnTheScreen();
  await settle(sandbox);
  expect(await sandbox.requests('POST products')).toEqual([]);
});

it.each([
  { open: openForExisting, tap: /Create the store/ },
  { open: openWithWaiting, tap: 'Publish the products' },
])(
  'sells at the price that stood there at the tap on "$tap", not at one that is half typed',
  async (shop) => {
    await shop.open();
    await press(/Glazing at home, a guide €/);
    // The run reads the draft again first. Holding that read leaves time to see that the price is
    // already locked from the tap on, before anything is sent.
    const release = await sandbox.hold('GET ai-store/drafts/:id');
    await press(shop.tap);
    expect(screen.getByLabelText('Price')).toBeDisabled();
    await act(() => release());
    expect(await screen.findByText(/^Glazing at home, a guide No file yet/)).toBeOnTheScreen();
    await settle(sandbox);
    // What is added now waits for the next run.
    expect(screen.getByRole('button', { name: 'Add a product' })).toBeEnabled();
  },
);

it('lets nobody type a price while the new store waits for its products', async () => {
  await openForExisting();
  await press(/Glazing at home, a guide €/);
  const noted = 'POST ai-store/drafts/:id/published';
  // The store exists by now, but the answer to noting it on the draft is held back, so its
  // products are not sent yet.
  const release = await sandbox.holdAnswer(noted);
  await press(/Create the store/);
  await waitFor(async () => expect(await sandbox.requests(noted)).toHaveLength(1));
  // Going to the background and back makes the page read the draft again. It then shows the store
  // as made while the first run still waits, and that must not unlock the price.
  await act(async () => device.app.setState('background'));
  await act(async () => device.app.setState('active'));
  expect(await screen.findByText(/Your store is here/)).toBeOnTheScreen();
  expect(screen.getByLabelText('Price')).toBeDisabled();
  await act(() => release());
  await settle(sandbox);
});

it('says why the marketplace takes no more products, and asks for the address that the store lacks', async () => {
  await openWithWaiting();
  await sandbox.fail('POST products', { status: 400, body: { message: 'SELLER_PRODUCT_LIMIT' } });
  await press('Publish the products');
  // Closing the prompt must leave the reason on the page as an alert.
  await press('Not now');
  expect(screen.getByRole('alert')).toHaveTextContent("You've reached the 5-product limit");

  await sandbox.fail('POST products', { status: 400, body: { message: 'STORE_ADDRESS_REQUIRED' } });
  await press('Publish the products');
  // A missing address can be repaired on the spot: saving it has to take the notice away.
  await press('Add address');
  await settle(sandbox);
  await press('Save address');
  await waitFor(() => expect(screen.queryByText(/needs an address/)).toBeNull());
});

it.each([
  { open: openForExisting, request: 'POST stores', tap: /Create the store/ },
  { open: openWithWaiting, request: 'POST products', tap: 'Publish the products' },
])('tells a suspended seller why $request was refused', async ({ open, request, tap }) => {
  await open();
  // With an empty store list, even the draft named after an existing store has to ask for a new
  // one. As the gate fails as well, the suspension has to be learned from the refused request
  // itself.
  await sandbox.answer('GET /market/stores', [], { times: Infinity });
  await sandbox.fail('GET stores/seller-gate');
  await sandbox.fail(request, { status: 400, body: { message: 'SELLER_SUSPENDED' } });
  await press(tap);
  expect((await screen.findAllByText(/^Your account is suspended/)).length).toBeGreaterThan(0);
  // Another attempt would be refused again, so the message must not suggest one.
  expect(screen.queryByText(/try again/)).toBeNull();
  await settle(sandbox);
});

it('tells a seller who has left that a product was not published', async () => {
  await openWithWaiting();
  // The handle ends the request as a failure. It is called after the page is gone, so the error
  // has to reach the seller as a toast that begins with the name of the action.
  const fail = await sandbox.stall('POST products');
  await press('Publish the products');
  await waitFor(async () => expect(await sandbox.requests('POST products')).toHaveLength(1));
  await screen.unmount();
  await fail();
  await waitFor(() => expect(device.toasts).toEqual([expect.stringMatching(/^Publish the products: /)]));
});

it('asks for the price of a store once the free one was used up elsewhere', async () => {
  await signInAs(sandbox, 'ava');
  await render(<ZibboAiDraft />, { wrapper: onScreenWith({ id: '7001' }) });
  await settle(sandbox);
  // The free store is used up after the page has settled, so the page still offers to create one
  // for nothing. The tap must bring up the price instead of a store.
  await sandbox.actAs('ava', 'POST', '/api/ai-store/draft', { mode: 'interview' });
  await press(/Create the store/);
  expect(await screen.findByRole('button', { name: /^[\d.]+ rAVUD$/ })).toBeOnTheScreen();
  await settle(sandbox);
  const countCharges = async () => (await sandbox.requests('POST ai-store/charge')).length;
  // Comparing with an earlier count shows that the press made while the price is unknown sent no
  // charge.
  const before = await countCharges();
  // Nobody can tell what it costs by now.
  await sandbox.fail('GET ai-store/status', { times: Infinity });
  await press(/Pay and publish/);
  await settle(sandbox);
  expect(await countCharges()).toBe(before);
  await sandbox.restore('GET ai-store/status');
  // It has become dearer since.
  const quotes = { rAVUD: 77, vCVQ: 7700 };
  // The price is now 77. The first press may only show it, and the second one agrees to it and
  // pays.
  await sandbox.answer('GET ai-store/status', { data: { enabled: true, quotes } });
  await press(/Pay and publish/);
  expect(await screen.findByRole('button', { name: /^77.* rAVUD$/ })).toBeOnTheScreen();
  expect(screen.queryByText(/being reviewed/)).toBeNull();
  await press(/Pay and publish/);
  expect(await screen.findByText(/being reviewed/)).toBeOnTheScreen();
  await settle(sandbox);
});

it('makes one store for a seller who leaves, comes back and chooses another name meanwhile', async () => {
  await signInAs(sandbox, 'ava');
  // The request for the store is held across both visits, so the second page meets a creation that
  // is still going on.
  const release = await sandbox.hold('POST stores');
  const { unmount } = await render(<ZibboAiDraft />, { wrapper: onScreenWith({ id: '7001' }) });
  await settle(sandbox);
  await press(/Create the store/);
  await waitFor(async () => expect(await sandbox.requests('POST stores')).toHaveLength(1));
  await unmount();
  await render(<ZibboAiDraft />, { wrapper: onScreenWith({ id: '7001' }) });
  // This takes the last suggestion whose label says that it is free or not checked, so the second
  // tap asks for a different name than the first.
  await press(/not checked|free/i, -1);
  await press(/Create the store/);
  await act(() => release());
  expect(await screen.findByText(/Your store is here/)).toBeOnTheScreen();
  // Two taps with two names still leave one store, so the second visit joined the creation in
  // progress.
  expect(await fetchMyStores()).toHaveLength(1);
});

// In the first case the charge goes through but its answer comes after the seller has left. In the
// second the making of the store fails then. Both leave a store that is not online.
it.each([
  { while: 'it is paid', request: 'POST ai-store/charge', hold: 'holdAnswer' },
  { while: 'it is made', request: 'POST stores', hold: 'stall' },
] as const)('tells a seller who leaves while $while that their store is not online', async (way) => {
  await signInAs(sandbox, 'ava');
  // The free one is used up.
  await sandbox.actAs('ava', 'POST', '/api/ai-store/draft', { mode: 'interview' });
  // The row names the sandbox method to call. Its table is declared as const so that this lookup
  // keeps the type of a method name instead of any string.
  const release = await sandbox[way.hold](way.request);
  const { unmount } = await render(<ZibboAiDraft />, { wrapper: onScreenWith({ id: '7001' }) });
  await settle(sandbox);
  await press(/Pay and publish/);
  await waitFor(async () => expect(await sandbox.requests(way.request)).toHaveLength(1));
  await unmount();
  await release();
  await waitFor(() => expect(device.toasts).toEqual([expect.stringMatching(/^Your store isn't online yet/)]));
});

it('tells a seller who comes back that a picture failed meanwhile', async () => {
  await signInAs(sandbox, 'ava');
  const open = async () => {
    await render(<ZibboAiDraft />, { wrapper: onScreenWith({ id: '7001' }) });
    await settle(sandbox);
  };
  await open();
  const fail = await sandbox.stall('POST ai-store/images');
  await press('Logo: Make again');
  await waitFor(async () => expect(await sandbox.requests('POST ai-store/images')).toHaveLength(1));
  await screen.unmount();
  await fail();
  // Waiting until the request is no longer in work ensures that the failure came in while no page
  // was mounted to show it.
  await waitFor(async () =>
    expect(await sandbox.requests('POST ai-store/images')).toMatchObject([{ isInWork: false }]),
  );
  // Another phone goes on with the store.
  const { result } = await ZibboAi.draft('7001');
  // The draft changes elsewhere between the visits. The page that opens next has to show both the
  // remembered failure and the newer tagline.
  await sandbox.actAs('ava', 'PUT', '/api/ai-store/drafts/7001', {
    result: { ...result, tagline: 'Warm clay' },
  });
  await open();
  expect(await screen.findByText(/^Something went wrong/)).toBeOnTheScreen();
  expect(screen.getByDisplayValue('Warm clay')).toBeOnTheScreen();
});

it('saves what was typed as soon as the seller leaves the app, which may never come back', async () => {
  await signInAs(sandbox, 'ava');
  await render(<ZibboAiDraft />, { wrapper: onScreenWith({ id: '7001' }) });
  await settle(sandbox);
  await fireEvent.changeText(screen.getByLabelText('Returns'), 'Within thirty days');
  await act(async () => device.app.setState('background'));
  // One second is a tight limit on purpose: leaving the app has to save at once and not wait for
  // the pause that follows typing.
  await waitFor(async () => expect(await sandbox.requests('PUT ai-store/drafts/:id')).toHaveLength(1), {
    timeout: 1000,
  });
  await settle(sandbox);
});

it('undoes nothing that was changed on another phone meanwhile, and no edit of its own', async () => {
  await signInAs(sandbox, 'ava');
  await render(<ZibboAiDraft />, { wrapper: onScreenWith({ id: '7001' }) });
  await settle(sandbox);
  const { result } = await ZibboAi.draft('7001');
  // The write sends the full result with some fields replaced, as another phone would that knows
  // nothing of this page.
  const write = (fields: object) =>
    sandbox.actAs('ava', 'PUT', '/api/ai-store/drafts/7001', { result: { ...result, ...fields } });
  const comeBack = async () => {
    await act(async () => device.app.setState('background'));
    await act(async () => device.app.setState('active'));
  };
  const type = (text: string) => fireEvent.changeText(screen.getByLabelText('Returns'), text);
  await write({ tagline: 'Warm clay' });
  // Rubbish empties nothing either.
  await sandbox.scramble('GET ai-store/drafts/:id');
  await comeBack();
  expect(await screen.findByDisplayValue('Warm clay')).toBeOnTheScreen();

  // What was asked for before the edit is older than it.
  const release = await sandbox.holdAnswer('GET ai-store/drafts/:id');
  await comeBack();
  await type('Within thirty days');
  // The edit has to be saved before the old answer is let go, or the test would not show that a
  // late answer cannot undo a saved edit.
  await waitFor(async () => expect(await sandbox.requests('PUT ai-store/drafts/:id')).toHaveLength(2), {
    timeout: 3000,
  });
  await act(() => release());
  await settle(sandbox);
  expect(screen.getByDisplayValue('Within thirty days')).toBeOnTheScreen();
  // The stored draft holds both changes, so saving the return policy did not send back the tagline
  // that the page had first read.
  expect((await ZibboAi.draft('7001')).result).toMatchObject({
    tagline: 'Warm clay',
    policies: { returns: 'Within thirty days' },
  });
});

// The app forgets with an account what it forgets when it ends.
it.each([
  ['it could not save before', []],
  ['was not saved before another account was used', ['liam', 'ava']],
])('saves what %s, and undoes nothing that another phone has saved since', async (_, accounts) => {
  await signInAs(sandbox, 'ava');
  const open = async () => {
    await render(<ZibboAiDraft />, { wrapper: onScreenWith({ id: '7001' }) });
    await settle(sandbox);
  };
  await open();
  await fireEvent.changeText(screen.getByLabelText('Returns'), 'Within ten days');
  // The save on leaving does not get through, so the edit must be remembered beyond the page.
  await sandbox.drop('PUT ai-store/drafts/:id');
  await screen.unmount();
  await settle(sandbox);
  const { result } = await ZibboAi.draft('7001');
  await sandbox.actAs('ava', 'PUT', '/api/ai-store/drafts/7001', {
    result: { ...result, tagline: 'Warm clay' },
  });
  // The second case signs in another member and then the first one again, so the edit has to
  // survive a change of accounts. The first case has an empty list and skips this.
  for (const member of accounts) await signInAs(sandbox, member);
  await open();
  expect(screen.getByDisplayValue('Warm clay')).toBeOnTheScreen();
  // Leaving once more saves the remembered edit. It has to be merged into the newer draft, which
  // keeps the other phone's tagline.
  await screen.unmount();
  await settle(sandbox);
  expect((await ZibboAi.draft('7001')).result).toMatchObject({
    tagline: 'Warm clay',
    policies: { returns: 'Within ten days' },
  });
});

it.each(['on leaving', 'on return'])('takes back an edit whose answer was lost, %s', async (when) => {
  await signInAs(sandbox, 'ava');
  const open = async () => {
    await render(<ZibboAiDraft />, { wrapper: onScreenWith({ id: '7001' }) });
    await settle(sandbox);
  };
  const leave = async () => {
    await screen.unmount();
    await settle(sandbox);
  };
  await open();
  const returns = (await ZibboAi.draft('7001')).result?.policies.returns ?? '';
  // The server takes this edit but the page never hears of it, so the page cannot know which text
  // is stored.
  await sandbox.lose('PUT ai-store/drafts/:id');
  await fireEvent.changeText(screen.getByLabelText('Returns'), 'Within ten days');
  expect(await screen.findByRole('button', { name: 'Try again' }, { timeout: 4000 })).toBeOnTheScreen();
  // The field is back at the text the page first read. Comparing with that alone would find
  // nothing to save and leave the lost edit on the server.
  await fireEvent.changeText(screen.getByLabelText('Returns'), returns);
  // Here the correction on leaving fails too, so it has to be made up for on the next visit.
  if (when === 'on return') await sandbox.drop('PUT ai-store/drafts/:id');
  await leave();
  if (when === 'on return') {
    await open();
    await leave();
  }
  expect((await ZibboAi.draft('7001')).result?.policies.returns).toBe(returns);
});

it('holds back a second payment while a transfer for a store is open', async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.actAs('ava', 'POST', '/api/ai-store/draft', { mode: 'interview' });
  await loadAppConfig();
  // An open bank order for this draft makes the page ask before it takes a second payment.
  await sandbox.actAs('ava', 'POST', '/api/bank-orders/aistore', { draftId: '7001' });
  await render(<ZibboAiDraft />, { wrapper: onScreenWith({ id: '7001' }) });
  await screen.findByRole('button', { name: 'Pay anyway' });
  expect(await screen.findByRole('button', { name: /^Bitcoin/ })).toBeDisabled();
  // The member is back from the bank's app.
  await sandbox.settle('ava', 'The money arrives');
  // The draft is held so that the list of transfers is answered first. For a moment the page knows
  // that no transfer is open but not yet that the store is paid.
  const release = await sandbox.hold('GET ai-store/drafts/:id');
  await act(async () => device.app.setState('background'));
  await act(async () => device.app.setState('active'));
  const asked = () => sandbox.requests('GET bank-orders');
  // Two finished reads of the orders are needed, one from opening the page and one from coming
  // back. Requests still in work are left out of the count.
  await waitFor(async () => expect((await asked()).filter(({ isInWork }) => !isInWork)).toHaveLength(2));
  // In that gap the page must not offer to pay, or the seller could pay twice.
  expect(screen.queryByRole('button', { name: /Pay and publish/ })).toBeNull();
  await release();
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Pay anyway' })).toBeNull());
  expect(await screen.findByRole('button', { name: /Create the store/ })).toBeOnTheScreen();
  await settle(sandbox);
});

it('begins one payment for a store at a time, and asks again before each', async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.actAs('ava', 'POST', '/api/ai-store/draft', { mode: 'interview' });
  await loadAppConfig();
  await render(<ZibboAiDraft />, { wrapper: onScreenWith({ id: '7001' }) });
  await settle(sandbox);
  // While the quote for the transfer is held, the other ways to pay are locked, so two payments
  // cannot begin side by side.
  const release = await sandbox.hold('POST bank-orders/:kind/quote');
  await press(/^Bank transfer/);
  expect(screen.getByRole('button', { name: /^Bitcoin/ })).toBeDisabled();
  expect(screen.getByRole('button', { name: /Pay and publish/ })).toBeDisabled();
  await act(() => release());
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await act(async () => device.alerts.press('Continue'));
  await settle(sandbox);

  // This consent covers the next payment alone. Once the bitcoin order has begun, the same
  // question is back.
  await press('Pay anyway');
  await press(/^Bitcoin/);
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await act(async () => device.alerts.press('On-chain'));
  await settle(sandbox);
  expect(screen.getByRole('button', { name: 'Pay anyway' })).toBeOnTheScreen();
});

it('pays for no store before it knows that no transfer pays for it', async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.actAs('ava', 'POST', '/api/ai-store/draft', { mode: 'interview' });
  await loadAppConfig();
  await sandbox.actAs('ava', 'POST', '/api/bank-orders/aistore', { draftId: '7001' });
  const release = await sandbox.hold('GET bank-orders');
  await render(<ZibboAiDraft />, { wrapper: onScreenWith({ id: '7001' }) });
  await screen.findByRole('button', { name: /^[\d.]+ rAVUD$/ });
  // The price is known but the list of transfers is not. The press must wait for that list, which
  // then reveals the open order and stops the payment.
  await press(/Pay and publish/);
  await act(() => release());
  expect(await screen.findByRole('button', { name: 'Pay anyway' })).toBeOnTheScreen();
  expect(screen.queryByText(/being reviewed/)).toBeNull();
  await press('Pay anyway');
  await press(/Pay and publish/);
  expect(await screen.findByText(/being reviewed/)).toBeOnTheScreen();
  await settle(sandbox);
});

it('shows no older state of a draft than it has shown', async () => {
  await signInAs(sandbox, 'ava');
  // Each read of the draft is left open until the test resolves or rejects it by its position in
  // calls, which lets answers arrive in any order.
  const { fn, calls } = deferredCalls<AiStoreDraft, [string]>();
  jest.spyOn(ZibboAi, 'draft').mockImplementation(fn);
  const draft = { id: '1', error: '', charged: '', productsPublished: 0 };
  await render(<ZibboAiDraft />, { wrapper: onScreenWith({ id: '1' }) });
  await act(async () => calls[0]?.reject(new Error('Offline')));
  // The first read has failed, so two taps start the second and third reads, and both are open at
  // once.
  for (const _ of [1, 2]) await press('Try again');
  await waitFor(() => expect(calls).toHaveLength(3));
  // The third read is answered before the second. The page must keep failed and ignore the older
  // running, or it would show a store in the making that has already failed.
  await act(async () => calls[2]?.resolve({ ...draft, status: 'failed' }));
  await act(async () => calls[1]?.resolve({ ...draft, status: 'running' }));
  expect(screen.queryByText(/is being made/)).toBeNull();
});
