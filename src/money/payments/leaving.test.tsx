/*
 * Checks what becomes of a payment when the member leaves, is replaced by another member or sends
 * the app to the background while it is under way. The components run against a sandbox server,
 * and `sandbox.hold` keeps an answer back until the returned function is called, so that the
 * interruption falls between request and answer. Questions to the member are read and answered
 * through `device.alerts`.
 */
import { NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen, waitFor } from '@testing-library/react-native';

import { loadAppConfig } from '@/config/loadAppConfig';
import { OfflineWalletScreen } from '@/money/balance/wallet/OfflineWalletScreen';
import { BankPayOption } from '@/money/payments/bank/BankPayOption';
import { BtcPayOption } from '@/money/payments/bitcoin/BtcPayOption';
import { navigationRef } from '@/navigation/navigationRef';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { renderCoverable } from '@/testing/renderCoverable';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

const sandbox = setUpSandbox();
const Stack = createNativeStackNavigator();
const Blank = () => null;

// Both ways of leaving happen while the quote is held back. It is answered after that, and no
// question may open then.
it.each([
  ['closed the sheet', () => press('Close')],
  ['moved on', () => navigationRef.dispatch(StackActions.push('Other'))],
])('asks for no payment once the member has %s', async (_how, leave) => {
  await signInAs(sandbox);
  await loadAppConfig();
  await render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="Wallet" component={OfflineWalletScreen} />
        <Stack.Screen name="Other" component={Blank} />
      </Stack.Navigator>
    </NavigationContainer>,
    { wrapper: withStore },
  );
  await settle(sandbox);
  await press('Top up');
  await settle(sandbox);

  // This has to come before the press, or the quote could be answered before the member has left.
  const release = await sandbox.hold('POST bank-orders/:kind/quote');
  await press('Bank transfer (SEPA)');
  await act(async () => leave());
  // The closing must be over before the answer arrives, so that the quote meets a sheet that is
  // gone and not one still on its way out.
  await waitFor(() => expect(screen.queryByTestId('leaving-overlay')).toBeNull());
  await act(async () => release());
  // Gives a late question the time to open; without it the empty list below would prove nothing.
  await settle(sandbox);
  expect(device.alerts.open).toEqual([]);
});

// Each row holds the pay option, the label to press, the answer that agrees to pay, and the
// request that must then not be sent.
it.each([
  [BankPayOption, /^Bank transfer/, 'Continue', 'POST bank-orders/verify'],
  [BtcPayOption, /^Bitcoin/, 'On-chain', 'POST btc/invoices'],
])(
  'orders nothing for whoever has signed in since the question, case %#',
  async (Option, row, yes, create) => {
    await signInAs(sandbox);
    await loadAppConfig();
    await render(<Option kind="verify" body={() => ({ weeks: 2 })} />, { wrapper: onScreen });
    await settle(sandbox);
    await press(row);
    await waitFor(() => expect(device.alerts.open).toHaveLength(1));
    // The question was put to the first member and is still open when `liam` signs in. The yes
    // that follows comes under another account, so it must not create an order there.
    await act(async () => {
      await signInAs(sandbox, 'liam');
    });
    await act(async () => device.alerts.press(yes));
    await settle(sandbox);
    expect(await sandbox.requests(create)).toEqual([]);
  },
);

it('shows an order that is ready late once the member is back at its screen', async () => {
  await signInAs(sandbox);
  await loadAppConfig();
  const { cover, uncover } = await renderCoverable(() => (
    <BankPayOption kind="topup" body={() => ({ amount: 25 })} />
  ));
  await settle(sandbox);
  await press(/^Bank transfer/);
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  // Held before "Continue" is pressed, so that the order is still being created when the screen
  // gets covered.
  const release = await sandbox.hold('POST bank-orders/topup');
  await act(async () => device.alerts.press('Continue'));
  await cover();
  await act(async () => release());
  await settle(sandbox);
  // A covered screen can count as hidden, and a plain query would skip it. With this option the
  // check also fails if the sheet opened underneath.
  expect(screen.queryByText('My bank transfers', { includeHiddenElements: true })).toBeNull();
  await uncover();
  expect(await screen.findByText('My bank transfers')).toBeOnTheScreen();
});

it('asks for no transfer any more once the member comes back from paying it', async () => {
  await signInAs(sandbox);
  await loadAppConfig();
  await render(<BankPayOption kind="topup" body={() => ({ amount: 25 })} />, { wrapper: onScreen });
  await settle(sandbox);
  await press(/^Bank transfer/);
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await act(async () => device.alerts.press('Continue'));
  expect(await screen.findByText('Waiting')).toBeTruthy();

  // The money arrives while the app is in the background, as it would when the member pays in a
  // banking app. Coming back has to be enough for the waiting order and its payment details to
  // disappear.
  await act(async () => device.app.setState('background'));
  await sandbox.settle('ava', 'The money arrives');
  await act(async () => device.app.setState('active'));
  await waitFor(() => expect(screen.queryByText('Waiting')).toBeNull());
  expect(screen.queryByText(/^Send exactly this amount/)).toBeNull();
});
