/*
 * Checks that paying again after a lost answer does not charge twice. The purchase is made once
 * with its answer dropped, the member takes a different path back to the button, and the second
 * attempt must show the card with the balances unchanged.
 */
import { act, render, screen, userEvent } from '@testing-library/react-native';

import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { GiftCardsScreen } from './GiftCardsScreen';

const sandbox = setUpSandbox();

// Each row lists the buttons pressed between the two payments, by the beginning of their names.
it.each([
  ['from the other balance', ['vCVQ']],
  ['after another look at the price', ['Cancel', 'Gift card €50,00']],
])('sells a card once, although its answer was lost and it is paid again %s', async (_how, steps) => {
  await signInAs(sandbox);
  await render(<GiftCardsScreen />, { wrapper: onScreen });
  await settle(sandbox);
  const press = async (name: string | RegExp) => userEvent.press(await screen.findByRole('button', { name }));
  const pay = async () => {
    await press(/^Pay with Zwiventa balance/);
    await act(async () => device.alerts.press('Pay'));
    await settle(sandbox);
  };

  await press('Gift card €50,00');
  await sandbox.lose('POST giftcards/products/:id/buy-balance');
  await pay();
  // Read after the first payment, not before it: that one did take the money, and the second must
  // leave these figures as they are.
  const balances = await sandbox.read('ledger/balances', { username: 'ava' });
  await act(async () => device.alerts.press('OK'));
  for (const step of steps) await press(new RegExp(`^${step}`));
  await pay();
  expect(screen.getByText('Your €55,00 gift card is ready')).toBeOnTheScreen();
  expect(await sandbox.read('ledger/balances', { username: 'ava' })).toEqual(balances);
});
