/*
 * Runs the seller's push sheet against a sandbox service and checks sending, buying and what
 * becomes of a draft. A test first sets how the service behaves, with answers that are replaced,
 * held back, lost or failing. It then presses buttons and alerts, and looks at the screen, the
 * toasts, the open alerts and the requests that arrived. The member is signed in before each test.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { SellerPushSheet } from '@/ads/embed/SellerPushSheet';
import { loadAppConfig } from '@/config/loadAppConfig';
import { DAY_MS } from '@/lib/durations';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { pushErrorText } from './pushErrorText';
import { pushStrings } from './pushStrings';

const sandbox = setUpSandbox();
const en = pushStrings.in('en');

beforeEach(() => signInAs(sandbox, 'sofia'));

const open = (props: { initialTitle?: string; initialBody?: string; initialPlan?: string } = {}) =>
  render(<SellerPushSheet visible storeId="1" onClose={jest.fn()} {...props} />, { wrapper: onScreen });

const sendButton = () => screen.getByRole('button', { name: en.zpushSend });

it('words a refusal by the first code that the service names', () => {
  expect(pushErrorText({ message: 'Refused: PUSH_NO_LINKS (title)' }, en)).toBe(en.zpushErrLinks);
  // PAYMENT_PENDING wins although it stands second in the message, so the place in the text does
  // not decide.
  expect(pushErrorText({ message: 'PUSH_DAILY_LIMIT, PAYMENT_PENDING' }, en)).toBe(en.zpushErrPending);
  expect(pushErrorText({ message: 'Network Error' }, en)).toBe(en.zpushErrGeneric);
});

it('sends one campaign a day, and keeps what was typed when it is refused', async () => {
  // The title is 20 letters too long and has to arrive cut to 50. The web address in the body is
  // there to be refused.
  await open({ initialTitle: 'a'.repeat(70), initialBody: 'See www.example.com' });
  expect(screen.getByDisplayValue('a'.repeat(50))).toBeTruthy();
  // The button waits for the store's status, so a press before this would do nothing.
  await waitFor(() => expect(sendButton()).toBeEnabled());

  await press(en.zpushSend);
  device.alerts.press('Send');
  await waitFor(() => expect(device.toasts).toEqual([en.zpushErrLinks]));
  // The fields are locked until the store's status has come again.
  await waitFor(() => expect(sendButton()).toBeEnabled());
  // Finding the field by the refused text shows that the refusal did not empty it.
  await fireEvent.changeText(screen.getByDisplayValue('See www.example.com'), 'Thirty new cups');
  await waitFor(() => expect(sendButton()).toBeEnabled());
  // The push goes out but its answer does not come back, so the number in the toast below has to
  // come from the store's campaigns.
  await sandbox.lose('POST store-push/store/:id/send');
  await press(en.zpushSend);
  device.alerts.press('Send');
  expect(await screen.findByText(en.zpushAlreadySent)).toBeTruthy();
  expect(device.toasts.at(-1)).toMatch(/^Sent to \d+ people/);
  expect(screen.queryByDisplayValue('Thirty new cups')).toBeNull();
  // A sent campaign shows its date and then its body, hence the match on the end of the line only.
  expect(screen.getByText(/Thirty new cups$/)).toBeTruthy();
});

it('lets a seller who comes back the next day send another one', async () => {
  // Replaces one answer only. The next reading of the status gets the sandbox's own, which allows
  // sending.
  await sandbox.answer('GET store-push/store/:id', { data: { credits: 5, canSendToday: false } });
  await open();
  await screen.findByText(en.zpushAlreadySent);
  // Coming back to the foreground is what makes the sheet read the status again.
  await act(async () => device.app.setState('background'));
  await act(async () => device.app.setState('active'));
  await settle(sandbox);
  expect(screen.queryByText(en.zpushAlreadySent)).toBeNull();
});

it('keeps what was written for a store while the sheet is closed, or its seller is elsewhere', async () => {
  const sheet = await open({ initialTitle: 'Suggested' });
  await fireEvent.changeText(screen.getByDisplayValue('Suggested'), 'Thirty new cups');
  // Closes and reopens the sheet while it stays mounted. The suggested title is passed again and
  // must not replace what was typed.
  for (const visible of [false, true])
    await sheet.rerender(
      <SellerPushSheet visible={visible} storeId="1" initialTitle="Suggested" onClose={jest.fn()} />,
    );
  expect(screen.getByDisplayValue('Thirty new cups')).toBeTruthy();
  // Now the sheet goes away altogether, so the draft has to outlive the component.
  await sheet.unmount();
  await open({ initialTitle: 'Suggested' });
  expect(screen.getByDisplayValue('Thirty new cups')).toBeTruthy();
  await settle(sandbox);
});

it('tells a seller who has left that the push is sent, and of no payment', async () => {
  const sheet = await open({ initialTitle: 'Thirty new cups', initialBody: 'In ash and moss.' });
  await waitFor(() => expect(sendButton()).toBeEnabled());
  // Holds the answer back, so that the seller can leave while the push is under way.
  const release = await sandbox.hold('POST store-push/store/:id/send');
  await press(en.zpushSend);
  device.alerts.press('Send');
  // The sheet may go only once the request has arrived; otherwise the test could leave before
  // anything was sent.
  await waitFor(async () => expect(await sandbox.requests('POST store-push/store/:id/send')).toHaveLength(1));
  await sheet.unmount();
  await release();
  // The seller gets the form's own wording for a finished send, once, and not the toast with the
  // number of people.
  await waitFor(() => expect(device.toasts).toEqual([en.zpushAlreadySent]));
});

it('keeps a push that failed after its seller had left', async () => {
  const sheet = await open();
  await fireEvent.changeText(screen.getByPlaceholderText(en.zpushTitlePh), 'Thirty new cups');
  await fireEvent.changeText(screen.getByPlaceholderText(en.zpushBodyPh), 'Come and see');
  await waitFor(() => expect(sendButton()).toBeEnabled());
  // The request hangs until fail() is called, which then lets it fail.
  const fail = await sandbox.stall('POST store-push/store/:id/send');
  await press(en.zpushSend);
  device.alerts.press('Send');
  await waitFor(async () => expect(await sandbox.requests('POST store-push/store/:id/send')).toHaveLength(1));
  await sheet.unmount();
  await fail();
  // With the sheet gone, the failure is told in an alert, which has to be closed before the sheet
  // is opened again.
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  device.alerts.press('OK');

  await open();
  // Only a push that was sent empties the draft, so the body is still there.
  expect(screen.getByDisplayValue('Come and see')).toBeTruthy();
  await settle(sandbox);
});

it('buys a package once while the sheet is open, although its answer is lost, and anew from the next one', async () => {
  const buy = async () => {
    await press(/^Buy: Starter/);
    // The question comes after the package has been read anew, so the press is tried until the
    // alert is there.
    await waitFor(() => device.alerts.press('Buy'));
  };
  const BUY = 'POST store-push/store/:id/buy';
  // Covers both attempts of the loop below; the third purchase gets its answer.
  await sandbox.lose(BUY, { times: 2 });
  const sheet = await open();
  await screen.findByText('Starter');
  for (const _try of [1, 2]) {
    await buy();
    await waitFor(() => expect(device.alerts.open).toMatchObject([{ title: 'No answer yet' }]));
    await act(async () => device.alerts.press('OK'));
    await settle(sandbox);
  }
  // Leaving ends the life of the request id, so the purchase after it counts as a new one.
  await sheet.unmount();

  await open();
  await screen.findByText('Starter');
  await buy();
  await waitFor(() => expect(device.toasts).toEqual([en.zpushBought]));
  const [first, again, next] = (await sandbox.requests(BUY)).map(({ body }) => body);
  // Equal bodies mean equal request ids, by which the service charges once for the two attempts.
  // The third body differs, although package and token are the same.
  expect(again).toEqual(first);
  expect(next).not.toEqual(first);
});

it('asks for today’s price of a package, also once the question has stood open overnight', async () => {
  await open();
  await screen.findByText('Starter');
  // In the first round no alert is open, so the package is pressed and the question names 77. In
  // the second the price is 88 and a day has passed: the yes to the old question buys nothing and
  // brings up a new one with 88.
  for (const vusdc of [77, 88]) {
    const plan = { id: '5', label: 'Starter', credits: 500, creditsVcvq: 550, vusdc, vcvq: 77 };
    await sandbox.answer('store-push/plans', { data: { plans: [plan] } });
    if (device.alerts.open.length === 0) await press(/^Buy: Starter/);
    else {
      // Stops the clock one day ahead, as if the question had stood open overnight.
      jest.spyOn(Date, 'now').mockReturnValue(Date.now() + DAY_MS);
      await act(async () => device.alerts.press('Buy'));
    }
    await settle(sandbox);
    expect(device.alerts.open).toMatchObject([{ message: expect.stringContaining(`for ${vusdc} rAVUD`) }]);
  }
  // Neither round may have bought anything, as the yes was given to a price that no longer held.
  expect(await sandbox.requests('POST store-push/store/:id/buy')).toEqual([]);
  await act(async () => device.alerts.press('Cancel'));
});

it('asks once about a package whose price in tokens follows a rate that never stands still', async () => {
  await open();
  await screen.findByText('Starter');
  const plan = { id: '5', label: 'Starter', credits: 5, creditsVcvq: 5, vcvq: 1100 };
  // Queues one answer for each reading: the question is built with 11.87, and the reading after
  // the yes gets 11.88. That cent must not lead to a second question.
  for (const vusdc of [11.87, 11.88, 11.89])
    await sandbox.answer('store-push/plans', { data: { plans: [{ ...plan, vusdc }] } });
  await press(/^Buy: Starter/);
  await settle(sandbox);
  await act(async () => device.alerts.press('Buy'));
  await settle(sandbox);
  expect(device.toasts).toEqual([en.zpushBought]);
});

it('asks about the package that was pressed last, and nobody who has left', async () => {
  const sheet = await open();
  await screen.findByText('Starter');
  // Presses the packages while the answers with the plans are held back, and waits until each
  // press has made its request. The function returned lets the answers go. Requests made earlier,
  // such as the one on opening, are counted first and added to the number expected.
  const pressSlowly = async (...names: RegExp[]) => {
    const before = (await sandbox.requests('store-push/plans')).length;
    const release = await sandbox.hold('store-push/plans', { times: names.length });
    for (const name of names) await press(name);
    await waitFor(async () =>
      expect(await sandbox.requests('store-push/plans')).toHaveLength(before + names.length),
    );
    return () => act(release);
  };
  const answerBoth = await pressSlowly(/^Buy: Starter/, /^Buy: Growth/);
  await answerBoth();
  await settle(sandbox);
  // Both readings have been answered, yet only the package pressed last may ask. An alert's title
  // is the label of its package.
  expect(device.alerts.open).toMatchObject([{ title: 'Growth' }]);
  await act(async () => device.alerts.press('Cancel'));

  const answer = await pressSlowly(/^Buy: Starter/);
  await sheet.rerender(<SellerPushSheet visible={false} storeId="1" onClose={jest.fn()} />);
  // The sheet has to be gone before the answer comes, or the question would rightly appear.
  await waitFor(() => expect(screen.queryByText('Starter')).toBeNull());
  await answer();
  await settle(sandbox);
  expect(device.alerts.open).toEqual([]);
});

it('sells nothing from the wallet while a payment in bitcoin is being prepared', async () => {
  await loadAppConfig();
  await open();
  await screen.findByText('Starter');
  await settle(sandbox);
  // Holding the quote keeps the bitcoin payment in preparation while the other buttons are
  // checked.
  const release = await sandbox.hold('POST btc/push/quote');
  await press(/^Buy: Starter/);
  // This button closes the package's question and opens a second alert with the other ways to pay.
  await waitFor(() => device.alerts.press('Other payment methods'));
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  device.alerts.press('Bitcoin (BTC)');
  // Looks at a package that was not pressed: the wait holds for the whole list.
  await waitFor(() => expect(screen.getByRole('button', { name: /^Buy: Growth/ })).toBeDisabled());

  await release();
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  // Turning the quote down ends the bitcoin payment, and the packages can be bought from the
  // wallet again.
  device.alerts.press('Not now');
  await waitFor(() => expect(screen.getByRole('button', { name: /^Buy: Growth/ })).toBeEnabled());
});
