/*
 * Drives the gift-card store inside a navigator, or on a screen that can be covered, to check what
 * a member finds after leaving it in the middle of something. Two tests follow a vCVQ balance that
 * can't pay to the wallet's packages. The others hold a request, move the member away, let the
 * answer come and check that nothing opens over the other screen. Settling between the steps
 * matters, because a press can only reach a sheet or alert that has already opened.
 */
import { NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen, userEvent, waitFor } from '@testing-library/react-native';

import { appLock } from '@/navigation/appLock';
import { goBack } from '@/navigation/navigate';
import { navigationRef } from '@/navigation/navigationRef';
import { screens } from '@/navigation/screens';
import { device } from '@/testing/device';
import { press } from '@/testing/press';
import { renderCoverable } from '@/testing/renderCoverable';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { GiftCards } from './GiftCards';
import { GiftCardsScreen } from './store/GiftCardsScreen';

const sandbox = setUpSandbox();
const Stack = createNativeStackNavigator();
const Blank = () => null;

/**
 * Store comes first in the stack and is therefore the initial route. The shared navigationRef lets
 * a test navigate from outside the components and read the current route.
 */
const storeAndWallet = (
  <NavigationContainer ref={navigationRef}>
    <Stack.Navigator>
      <Stack.Screen name="Store" component={GiftCardsScreen} />
      <Stack.Screen name={screens.corvantaPayHome} component={Blank} />
    </Stack.Navigator>
  </NavigationContainer>
);

// The product sheet has to survive the trip to the wallet with vCVQ still chosen, so that the way
// back ends at a button that can now pay.
it('keeps the balance to pay from while the member tops it up', async () => {
  await signInAs(sandbox);
  appLock.send({ type: 'unlocked' });
  // 4,000 of them are locked.
  await sandbox.run('ledger/balance', { token: 'vCVQ', amount: 6000 });
  await render(storeAndWallet, { wrapper: withStore });
  await settle(sandbox);
  await press('Gift card €50,00');
  await settle(sandbox);
  await press(/^vCVQ/);
  await press(/^Not enough vCVQ/);
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.params).toEqual({ action: 'packages' }));
  await act(async () => goBack());
  expect(await screen.findByRole('button', { name: /^Pay with .* vCVQ$/ })).toBeOnTheScreen();
  await settle(sandbox);
});

it('leads to the top-up whoever is refused because the vCVQ is locked', async () => {
  await signInAs(sandbox);
  await sandbox.run('ledger/balance', { token: 'vCVQ', amount: 9000 });
  // The balance call fails for the whole test, so the store can't warn beforehand. The button
  // still offers to pay, and the refusal comes after the member has confirmed.
  await sandbox.fail('user/me/vcvq-balance', { times: Infinity });
  await render(storeAndWallet, { wrapper: withStore });
  await settle(sandbox);
  await press('Gift card €50,00');
  await settle(sandbox);
  await press(/^vCVQ/);
  await press(/^Pay with .* vCVQ$/);
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await act(async () => device.alerts.press('Pay'));
  await settle(sandbox);
  await act(async () => device.alerts.press('Top up'));
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.params).toEqual({ action: 'packages' }));
});

it('opens no sheet over a screen that the member has moved on to', async () => {
  await signInAs(sandbox);
  const { cards } = await GiftCards.mine();
  const share = await GiftCards.share(cards[0]?.id ?? '', '');
  await render(storeAndWallet, { wrapper: withStore });
  await settle(sandbox);
  await userEvent.type(screen.getByPlaceholderText('Paste the code or link'), share?.code ?? '');

  // Both holds stand before the presses, so neither the quote nor the preview can be answered
  // until the wallet has been pushed.
  const releases = [
    await sandbox.hold('GET giftcards/products/:id/quote'),
    await sandbox.hold('GET giftcards/shares/:token'),
  ];
  await press('Gift card €50,00');
  await press('Open');
  await act(async () => navigationRef.dispatch(StackActions.push(screens.corvantaPayHome)));
  await act(async () => Promise.all(releases.map((release) => release())));
  await settle(sandbox);
  // The store stays mounted under the pushed screen. Without includeHiddenElements the query would
  // find nothing there even if a sheet had opened.
  expect(screen.queryByText(/^Pay with Zwiventa balance/, { includeHiddenElements: true })).toBeNull();
  expect(screen.queryByText(/^This is your own card/, { includeHiddenElements: true })).toBeNull();
});

it('asks for no payment over a screen that the member has moved on to', async () => {
  await signInAs(sandbox);
  const { cover } = await renderCoverable(GiftCardsScreen);
  await settle(sandbox);
  await press('Gift card €50,00');
  await settle(sandbox);
  // The hold comes after the sheet has loaded its own quote, so it catches the second one, which
  // is asked for when the member presses the pay button.
  const release = await sandbox.hold('GET giftcards/products/:id/quote');
  await press(/^Pay with Zwiventa balance/);
  await cover();
  await act(async () => release());
  await settle(sandbox);
  expect(device.alerts.open).toEqual([]);
});

it('shows a bank order that is ready late once the member is back in the store', async () => {
  await signInAs(sandbox);
  const { cover, uncover } = await renderCoverable(GiftCardsScreen);
  await settle(sandbox);
  await press('Gift card €50,00');
  await settle(sandbox);
  const release = await sandbox.hold('POST giftcards/products/:id/bank-order');
  await press('Pay by bank transfer (EUR)');
  await cover();
  await act(async () => release());
  await settle(sandbox);
  // The order exists by now but must wait for the member's return. Hidden elements are searched
  // too, or being covered would be enough to pass.
  expect(screen.queryByText('Transfer €50,00', { includeHiddenElements: true })).toBeNull();
  await uncover();
  expect(await screen.findByText('Transfer €50,00')).toBeOnTheScreen();
});
