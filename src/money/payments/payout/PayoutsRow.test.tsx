/*
 * Walks through payouts from the menu row to the progress dialog against a sandbox server,
 * pressing and typing as a member would. `fillIn` goes as far as the summary, and `payOut`
 * confirms from there. The cases are about what goes wrong or comes late on the way: lost answers,
 * a price service that is down, a slow vesting figure, and a balance that changes in the
 * background.
 */
import { act, fireEvent, render, screen, userEvent } from '@testing-library/react-native';

import { HOUR_MS } from '@/lib/durations';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { PayoutsRow } from './PayoutsRow';

const sandbox = setUpSandbox();
/**
 * Names the route both for losing its answers and for reading back what was requested.
 */
const SEND = 'POST user/transfer-token';

/**
 * Waits for the button, since most of them appear only after a sheet has opened or a list has
 * loaded.
 */
const press = async (name: string | RegExp) => userEvent.press(await screen.findByRole('button', { name }));

/**
 * Types part of the name and then presses the full one, because only a pick from the list sets the
 * member. The last press is the form's button and leads to the summary.
 */
async function fillIn() {
  await press(/^Pay out/);
  await settle(sandbox);
  await press(/^Token/);
  await userEvent.press(await screen.findByText('USDT'));
  await fireEvent.changeText(screen.getByLabelText('Amount'), '12');
  await fireEvent.changeText(screen.getByLabelText('Enter a user name'), 'lia');
  await press('liam');
  await press('Next');
}

/**
 * The summary's button has the same label as the form's, so this second "Next" is the one that
 * sends.
 */
async function payOut() {
  await fillIn();
  await press('Next');
  await settle(sandbox);
}

// Losing answers without end makes sure that no repeated request gets through before `restore`.
it('pays the same out again hours after a payout without an answer', async () => {
  await signInAs(sandbox);
  await render(<PayoutsRow />, { wrapper: onScreen });
  await sandbox.lose(SEND, { times: Infinity });
  await payOut();
  await act(async () => device.alerts.press('OK'));
  await press('Close');
  await settle(sandbox);

  await sandbox.restore();
  // The spy still calls through while its argument is worked out, so this is the real time plus
  // two hours. The clock then stands still there until the mocks are restored.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 2 * HOUR_MS);
  await payOut();
  jest.restoreAllMocks();
  expect(await screen.findByText('Payout for 12 USDT')).toBeOnTheScreen();
  // Counts ids, not requests: any sent again under the same id fall together in the set, and the
  // two payouts must leave exactly two.
  const ids = (await sandbox.requests(SEND)).map(({ body }) => (body as { requestId: string }).requestId);
  expect(new Set(ids).size).toBe(2);
});

it('goes back from the summary to what was entered', async () => {
  await signInAs(sandbox);
  await render(<PayoutsRow />, { wrapper: onScreen });
  await fillIn();
  await fireEvent(screen.getByLabelText('Payout Summary'), 'requestClose');
  expect(screen.getByLabelText('Amount')).toHaveDisplayValue('12');
  // The chosen name, not the typed "lia": the form starts its search text from the draft's member.
  expect(screen.getByLabelText('Enter a user name')).toHaveDisplayValue('liam');
});

it('offers what can be paid out while the outside price service is down', async () => {
  await signInAs(sandbox);
  await sandbox.fail('/ext/prices/*', { times: Infinity });
  await render(<PayoutsRow />, { wrapper: onScreen });
  await press(/^Pay out/);
  expect(await screen.findByRole('button', { name: /^Token/ })).toBeOnTheScreen();
  await settle(sandbox);
});

// The sandbox holds back the vesting figure, so the time before it is known can be looked at.
it('tells what vCVQ can be paid out only once it knows how much is still vesting', async () => {
  await signInAs(sandbox);
  await sandbox.run('ledger/balance', { token: 'vCVQ', amount: 4500 });
  const release = await sandbox.hold('user/me/vcvq-balance');
  await render(<PayoutsRow />, { wrapper: onScreen });
  await press(/^Pay out/);
  await press(/^Token/);
  await userEvent.press(await screen.findByText('USDT'));
  // Waiting for the USDT hint proves that the balances are in. A missing hint for vCVQ can then
  // only be due to the vesting figure.
  await screen.findByText(/^Available/);
  await press(/^Token/);
  await userEvent.press(await screen.findByText('vCVQ'));
  expect(screen.queryByText(/^Available/)).toBeNull();
  await act(async () => release());
  await screen.findByText('Available: 500 vCVQ');
});

// The balance changes while the app is in the background, so the new figure has to come from the
// return to it. Of the 4500 only 500 are free to send.
it('names what has arrived while the member was in another app', async () => {
  await signInAs(sandbox);
  await sandbox.run('ledger/balance', { token: 'vCVQ', amount: 0 });
  await render(<PayoutsRow />, { wrapper: onScreen });
  await press(/^Pay out/);
  await screen.findByText('Available: 0 vCVQ');
  await act(async () => device.app.setState('background'));
  await sandbox.run('ledger/balance', { token: 'vCVQ', amount: 4500 });
  await act(async () => device.app.setState('active'));
  await screen.findByText('Available: 500 vCVQ');
  await settle(sandbox);
});
