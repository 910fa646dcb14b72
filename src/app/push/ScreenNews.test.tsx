/*
 * Opens screens of the app against a sandbox server and checks what they do on news: a push, a
 * late or lost answer, or a return to the screen or the app. Several tests count the requests
 * before and after the news, so that a read too many fails as well as a missing one. Answers are
 * held back where the news has to fall in the middle of a request. The last group renders single
 * hooks under a news source of its own, to see that a new read keeps what the member entered.
 */
import { act, fireEvent, renderHook, screen, waitFor } from '@testing-library/react-native';
import { AxiosError } from 'axios';
import type { PropsWithChildren } from 'react';

import '@/app/startUp/prepareProcess';
import { emitForegroundPush } from '@/core/push/foregroundPushes';
import { createEmitter } from '@/lib/createEmitter';
import { HOUR_MS, MINUTE_MS } from '@/lib/durations';
import { failedSendings, lateAnswers } from '@/lib/lateAnswers';
import { RecordNews } from '@/lib/recordNews';
import { useCheckoutShippo } from '@/market/delivery/useCheckoutShippo';
import { createLocalWallet } from '@/money/keys/localWallet';
import { extraScreens } from '@/navigation/extraScreens';
import { goBack } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { push } from '@/platform/push';
import { useOriginForm } from '@/seller/stores/origin/useOriginForm';
import { device } from '@/testing/device';
import { hurryIntervals } from '@/testing/hurryIntervals';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { openAndSettle, renderApp } from '@/testing/renderApp';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { handleForegroundPush } from './handleForegroundPush';

const sandbox = setUpSandbox();

test('an open screen asks again when a push tells of its topic, and a covered one when it is seen again', async () => {
  const countOfReads = async () => (await sandbox.requests('GET relations/me')).length;
  await renderApp(sandbox);
  await openAndSettle(sandbox, screens.relationRequests);
  const before = await countOfReads();

  // This push is not about relations. If it caused a read as well, the two pushes would bring the
  // count to before + 2.
  await act(async () => emitForegroundPush({ type: '9' }));
  await act(async () => emitForegroundPush({ kind: 'relation_request' }));
  await waitFor(async () => expect(await countOfReads()).toBe(before + 1));

  await openAndSettle(sandbox, screens.legalDocument);
  await act(async () => emitForegroundPush({ kind: 'relation_request' }));
  // The covered screen has heard the push but does not read yet. The read is made up for after
  // goBack, which gives before + 2.
  expect(await countOfReads()).toBe(before + 1);
  await act(async () => goBack());
  await waitFor(async () => expect(await countOfReads()).toBe(before + 2));
});

test('money that arrives reaches whoever waits to pay with it, in every feature', async () => {
  // Changes the balance on the server alone, so the app learns of it only by reading again.
  const setBalance = (amount: number) => sandbox.run('ledger/balance', { token: 'rAVUD', amount });
  await setBalance(1);
  await renderApp(sandbox);
  await openAndSettle(sandbox, screens.profileVerification);
  expect(await screen.findByText('Top up rAVUD')).toBeOnTheScreen();

  await setBalance(100);
  await act(() => handleForegroundPush({ data: { type: '9' } }));
  expect(await screen.findByText(/^Pay [\d.]+ rAVUD$/)).toBeOnTheScreen();

  // A refund is told as news of its order or its ride.
  await openAndSettle(sandbox, screens.corvantaPayHome);
  // Every balance is a new one, so finding it on the screen proves that this very push led to a
  // read.
  for (const [balance, type] of [
    [162.64, '3'],
    [170.25, 'CORVX_RIDE'],
    [181.75, 'CORVEAT_ORDER'],
  ] as const) {
    await setBalance(balance);
    await act(() => handleForegroundPush({ data: { type } }));
    expect(await screen.findByText(new RegExp(String(balance)))).toBeOnTheScreen();
  }

  await openAndSettle(sandbox, screens.ShopifyExplore, { q: 'candle' });
  for (const button of [/Heritage Fig/, 'Buy with Corvanta']) {
    await press(button);
    await settle(sandbox);
  }
  // The last balance of the loop above, which the sheet has to show before the next push can
  // change it.
  await screen.findByText(/^Balance 181\.75/);
  await setBalance(194.25);
  await act(() => handleForegroundPush({ data: { type: 'CORVX_RIDE' } }));
  expect(await screen.findByText(/^Balance 194\.25/)).toBeOnTheScreen();
  await settle(sandbox);
});

test('money that comes or goes leaves a partner’s item to be paid with what its sheet has shown', async () => {
  const setBalance = (amount: number) => sandbox.run('ledger/balance', { token: 'vCVQ', amount });
  const hearOfMoney = () => act(() => handleForegroundPush({ data: { type: '9' } }));
  const [call, quoteCall] = ['POST shopify-catalog/orders/:id/pay', 'POST shopify-catalog/orders/quote'];
  await setBalance(4010);
  await renderApp(sandbox);
  await openAndSettle(sandbox, screens.ShopifyExplore, { q: 'candle' });
  for (const button of [/Heritage Fig/, 'Buy with Corvanta']) {
    await press(button);
    await settle(sandbox);
  }
  await setBalance(94_000);
  await hearOfMoney();
  await screen.findByText(/^Balance 90,000/);
  await sandbox.run('ledger/balance', { token: 'rAVUD', amount: 60 });
  // Until now the sheet showed 90,000. With 60 rAVUD on the server it moves to that balance, and
  // the payment below is made in rAVUD.
  await hearOfMoney();
  await screen.findByText(/^Balance 60/);

  // What this very payment takes is no news for it.
  const release = await sandbox.holdAnswer(call);
  await press(/^Pay [\d.]+ rAVUD$/);
  // The payment must be under way before the news comes, since before that the sheet is meant to
  // follow the balance.
  await waitFor(async () => expect(await sandbox.requests(call)).toHaveLength(1));
  // Counted while the payment is pending. The count has to be the same at the end, so neither the
  // news nor the payment itself may fetch another quote.
  const quotes = (await sandbox.requests(quoteCall)).length;
  await hearOfMoney();
  expect(screen.getByRole('button', { name: /^Pay [\d.]+ rAVUD$/ })).toBeBusy();
  await act(release);
  await screen.findByText('Paid!');
  // Lets requests that are still running finish, so that a late quote would be counted too.
  await settle(sandbox);
  expect(await sandbox.requests(quoteCall)).toHaveLength(quotes);
});

test('whoever looks away from a payment reads of a top-up, but not that what it takes is missing', async () => {
  const call = 'POST verification/pay-ravud';
  const pay = /^Pay [\d.]+ rAVUD$/;
  const setBalance = (amount: number) => sandbox.run('ledger/balance', { token: 'rAVUD', amount });
  async function lookAway() {
    // Going to the background and back is what makes the app look at the balance again.
    for (const state of ['background', 'active'] as const) await act(async () => device.app.setState(state));
    await settle(sandbox);
  }
  await setBalance(8);
  await renderApp(sandbox);
  await openAndSettle(sandbox, screens.profileVerification);
  await press(pay);
  await settle(sandbox);
  // The question whether to pay is still open when the balance rises from 8 to 9, and the new
  // amount must be read all the same.
  await setBalance(9);
  await lookAway();
  await act(async () => device.alerts.press('Cancel'));
  await screen.findByText(/9\.00/);

  const release = await sandbox.holdAnswer(call);
  await press(pay);
  await settle(sandbox);
  await act(async () => device.alerts.press('Pay'));
  await waitFor(async () => expect(await sandbox.requests(call)).toHaveLength(1));
  // The second look away falls into the payment itself, when the balance may already lack what it
  // takes.
  await lookAway();
  // The button has to stay, busy, and not give way to the offer to top up.
  expect(screen.getByRole('button', { name: pay })).toBeBusy();
  await act(release);
  // Once the answer is in, the lower balance may show: what is left of the 9 does not pay for this
  // again.
  await screen.findByText('Top up rAVUD');
  await settle(sandbox);
});

test('money that arrives leaves a creator’s offers there, also when these cannot be looked up again', async () => {
  const call = 'GET fans/creators/:id';
  await renderApp(sandbox);
  await openAndSettle(sandbox, screens.profileHubView, { userId: '7' });
  const before = (await sandbox.requests(call)).length;
  await sandbox.fail(call, { status: 503 });
  await act(() => handleForegroundPush({ data: { type: '9' } }));
  // Waits for the read that fails. Without it the offers would still be there simply because
  // nobody had asked.
  await waitFor(async () => expect(await sandbox.requests(call)).toHaveLength(before + 1));
  await settle(sandbox);
  expect(screen.getByRole('button', { name: /^1 month/ })).toBeOnTheScreen();
});

test('whoever comes back after minutes, to the screen or to the app, sees how things stand by now', async () => {
  const countOfReads = async () => (await sandbox.requests('GET family/children/:id/overview')).length;
  // Kept before the spy is set. Calling Date.now inside the replacement would make it call itself
  // without end.
  const now = Date.now;
  const clock = jest.spyOn(Date, 'now');
  // The shift counts from the real time and replaces the one before, so the shifts do not add up.
  // The clock goes on running.
  const wait = (ms: number) => clock.mockImplementation(() => now() + ms);
  await renderApp(sandbox);
  await openAndSettle(sandbox, screens.familyChild, { childId: '16', linkId: '1', username: 'zoe' });
  const before = await countOfReads();

  await openAndSettle(sandbox, screens.legalDocument);
  wait(MINUTE_MS);
  await act(async () => goBack());
  await settle(sandbox);
  // A minute away is too short for the screen to ask again.
  expect(await countOfReads()).toBe(before);

  await openAndSettle(sandbox, screens.legalDocument);
  // The shift goes from 1 to 10 minutes, so the screen was covered for about nine.
  wait(10 * MINUTE_MS);
  await act(async () => goBack());
  await waitFor(async () => expect(await countOfReads()).toBe(before + 1));
  await settle(sandbox);

  await act(async () => device.app.setState('background'));
  // From 10 minutes to an hour, so about fifty pass in the background.
  wait(HOUR_MS);
  await act(async () => device.app.setState('active'));
  await waitFor(async () => expect(await countOfReads()).toBe(before + 2));
});

test('a late or lost answer reaches the open screen, but nobody joins, is asked or told again, nor on their return', async () => {
  const countOf = async (call: string) => (await sandbox.requests(call)).length;
  device.permissions.set('CAMERA', 'denied');
  await renderApp(sandbox);
  for (const [name, call] of [
    [screens.relationRequests, 'GET relations/me'],
    [screens.blockedUser, 'GET user/block'],
  ] as const) {
    await openAndSettle(sandbox, name);
    const reads = await countOf(call);
    await act(async () => lateAnswers.emit());
    await waitFor(async () => expect(await countOf(call)).toBe(reads + 1));
    // The error carries no response, as when the connection is lost and nobody knows whether the
    // sending arrived.
    await act(async () => failedSendings.emit(new AxiosError('Network Error')));
    await waitFor(async () => expect(await countOf(call)).toBe(reads + 2));
  }

  // Opening one of these screens does something that must not happen twice, and each entry counts
  // that one thing: a join, a list of suggestions, a question for permission or a toast.
  for (const [name, countDone, params] of [
    [screens.liveViewer, () => countOf('POST live/:id/join'), { liveId: '1' }],
    [screens.corvantaFund, () => countOf('POST fund/join')],
    // Whoever was followed would leave the list, and the next tap would meet somebody else.
    [screens.fennikSearch, () => countOf('GET user/suggestion-users')],
    [screens.fennikReelCapture, () => device.permissions.questions.length],
    [screens.createPost, () => device.toasts.length, { draftId: 'gone' }],
  ] as const) {
    await openAndSettle(sandbox, name, params);
    const done = await countDone();
    // Without this, a screen that never does its thing would pass, with 0 before and 0 after.
    expect(done).toBeGreaterThan(0);
    await act(async () => lateAnswers.emit());
    // Covering the screen and coming back is the other moment at which a screen that missed news
    // would ask again.
    await openAndSettle(sandbox, screens.legalDocument);
    await act(async () => goBack());
    await settle(sandbox);
    expect(await countDone()).toBe(done);
  }
});

test('what is done to a row also shows on the page that was opened from its list meanwhile', async () => {
  await renderApp(sandbox);
  await openAndSettle(sandbox, screens.corvinConnections);
  await fireEvent.press(screen.getByRole('tab', { name: /^Requests/ }));
  // Held so that the accepting is still under way when the page of the same person opens.
  const release = await sandbox.hold('POST corvin/connections/:id/accept');
  await fireEvent.press((await screen.findAllByRole('button', { name: 'Accept' }))[0]!);
  await press(/^Priya Raman/);
  await screen.findByText('Download CV');
  // Accept was pressed in the list, yet the button on the page has to be busy too, or it could be
  // pressed a second time.
  expect(screen.getByRole('button', { name: 'Accept' })).toBeBusy();
  await act(() => release());
  // The answer to the request from the list also changes the page, without a press there.
  expect(await screen.findByRole('button', { name: 'Connected' })).toBeOnTheScreen();
  await settle(sandbox);
});

test('a price that is no longer held for a transfer or in bitcoin is asked for again, so that the next try works', async () => {
  async function readAndPress(message: RegExp, button: string) {
    // Waits for the expected alert first, so that the button is not pressed on another one.
    await waitFor(() => expect(device.alerts.open[0]?.message).toMatch(message));
    await act(async () => device.alerts.press(button));
    await settle(sandbox);
  }
  await renderApp(sandbox);
  await openAndSettle(sandbox, screens.ShopifyExplore, { q: 'candle' });
  for (const button of [/Heritage Fig/, 'Buy with Corvanta']) {
    await press(button);
    await settle(sandbox);
  }
  // The price runs out before the first try. That try fails, and the second can succeed only with
  // a price asked for since.
  await sandbox.passTime(HOUR_MS);
  await press(/^Bank transfer/);
  await readAndPress(/^Couldn't create/, 'OK');
  await press(/^Bank transfer/);
  await readAndPress(/: pay €/, 'Not now');
  await press(/^Bitcoin/);
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  // Here the hour passes while the alert is open, so the price lapses between being shown and
  // being chosen.
  await sandbox.passTime(HOUR_MS);
  await readAndPress(/: pay €/, 'On-chain');
  await readAndPress(/^Something went wrong/, 'OK');
  await press(/^Bitcoin/);
  // The next press gets as far as the amount again, which shows that the failure before has
  // brought a new price.
  await readAndPress(/: pay €/, 'Not now');
});

test('what a screen leaves out after a failure, with no button to ask for it again, is there a little later', async () => {
  // Shortens the wait for the timers, as nothing is pressed here to make the screen ask again.
  hurryIntervals();
  await renderApp(sandbox);
  // Two requests fail, so one more try is not enough if it meets the second failure. The screen
  // has to go on asking.
  await sandbox.fail('GET wallet-offline/balances', { status: 503, times: 2 });
  await openAndSettle(sandbox, extraScreens.bankingHome);
  await screen.findByText(/248.50 · 12,400$/);
});

test('an open list asks again after a push that came, or was tapped, while the member was in another app', async () => {
  const countOfReads = async () => (await sandbox.requests('GET user/me/onchain-history')).length;
  // Set before the app renders, so that it records the handler that the app registers for taps.
  const onOpened = jest.spyOn(push, 'onOpened');
  await renderApp(sandbox);
  await openAndSettle(sandbox, screens.walletTxHistory);
  const shownBefore = device.notifications.shown.length;
  await act(async () => device.app.setState('background'));
  const payment = { receiverId: 1, token: 'vCVQ', amount: 200, requestId: 'a' };
  await sandbox.actAs('liam', 'POST', '/api/user/transfer-token', payment);
  // The push must have arrived while the app is still in the background, or the return would have
  // nothing to make up for.
  await waitFor(() => expect(device.notifications.shown).toHaveLength(shownBefore + 1));
  await act(async () => device.app.setState('active'));
  await screen.findByText('RECEIVED 199 VCVQ');

  await settle(sandbox);
  const before = await countOfReads();
  // Calls the recorded handler as a tap on a push would.
  await act(async () => onOpened.mock.lastCall?.[0]({ data: { type: '9' } }));
  await waitFor(async () => expect(await countOfReads()).toBe(before + 1));
  await settle(sandbox);
});

it('asks nobody to unlock the recovery phrase again', async () => {
  await renderApp(sandbox);
  await act(() => createLocalWallet());
  await openAndSettle(sandbox, screens.walletBackupMnemonic, { mode: 'view' });
  // Taken after the phrase was opened, so the prompts for that are already in it. Reading the
  // phrase again on news would add another.
  const before = device.secureStore.prompts.length;
  await act(async () => emitForegroundPush({ type: '9' }));
  await settle(sandbox);
  expect(device.secureStore.prompts).toHaveLength(before);
});

describe('what the member typed and chose', () => {
  // An emitter of their own stands in for the app's news, so these hooks need no whole app around
  // them.
  const news = createEmitter();
  const wrapper = ({ children }: PropsWithChildren) =>
    onScreen({ children: <RecordNews value={news.subscribe}>{children}</RecordNews> });

  async function hearNews(call: string) {
    const before = (await sandbox.requests(call)).length;
    await act(async () => news.emit());
    // Proves that the news led to a read. Otherwise the member's choice would be kept simply
    // because nothing had been loaded over it.
    await waitFor(async () => expect(await sandbox.requests(call)).toHaveLength(before + 1));
    await act(() => settle(sandbox));
  }

  it('keeps the carrier, also at a new price', async () => {
    const call = 'GET shipment/shippo/quote';
    const answerAt = (priceUsd: number) => {
      const options = ['a', 'b'].map((key) => ({ key, priceUsd }));
      // The server proposes carrier a in every answer, also after the member has chosen b.
      return sandbox.answer(call, { available: true, stores: [{ storeId: '1', proposedKey: 'a', options }] });
    };
    await signInAs(sandbox);
    await answerAt(5);
    const { result } = await renderHook(() => useCheckoutShippo({ addressId: '1', skip: false }), {
      wrapper,
    });
    // The proposal has to be there first, so that the choice of b is a real change from it.
    await waitFor(() => expect(result.current.payload()).toEqual({ 1: 'a' }));
    await act(async () => result.current.choose('1', 'b'));

    await answerAt(6);
    await hearNews(call);
    // The choice comes from the member and the price from the new answer: still b, now at 6
    // instead of 5.
    expect(result.current.optionOf('1')).toMatchObject({ key: 'b', priceUsd: 6 });
  });

  it('keeps a store’s new address', async () => {
    await signInAs(sandbox, 'sofia');
    const useForm = () => useOriginForm({ storeId: 1, isOpened: true, onSaved: () => undefined });
    const { result } = await renderHook(useForm, { wrapper });
    // Typing starts only after the stored address has loaded, so the one later read is that of the
    // news.
    await waitFor(() => expect(result.current.isLoading).toBe(false));
    await act(async () => result.current.change({ address: 'New Street 5' }));
    await hearNews('GET shipment/origin/:id');
    // The second read brings the stored address again, and it must not replace what was typed but
    // not yet saved.
    expect(result.current.fields.address).toBe('New Street 5');
  });
});
