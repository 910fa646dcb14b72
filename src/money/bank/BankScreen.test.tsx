/*
 * Walks through the bank screen as a member would, with a sandbox bank behind it. Many of the
 * tests follow one pattern: bring the account to a step, render, change something on the server
 * without the page knowing, and then wake the page by a push or by moving the app to the
 * background and back. What they check is that the page catches up without losing what the member
 * has typed or was told.
 */
import { act, render, screen, userEvent } from '@testing-library/react-native';
import { noop } from 'es-toolkit';

import { emitForegroundPush } from '@/core/push/foregroundPushes';
import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { BankScreen } from './BankScreen';
import { VcvqBusinessHint } from './business/VcvqBusinessHint';
import { Bank } from './client/Bank';

const sandbox = setUpSandbox();

it('moves on with the account while the member stays on the page', async () => {
  await signInAs(sandbox, 'liam');
  await sandbox.run('bank/step', { username: 'liam', step: 'pending_kyc' });
  await render(<BankScreen />, { wrapper: onScreen });
  await screen.findByText("We're verifying your identity");

  await sandbox.settle('liam', 'Accept it');
  // The first of two ways to learn of news: a push while the page is open. The return from the
  // background below is the second.
  await act(async () => emitForegroundPush({ type: '60' }));
  await screen.findByText('Activate your account');
  await settle(sandbox);

  await act(async () => device.app.setState('background'));
  await sandbox.settle('liam', 'Half of it arrives');
  await act(async () => device.app.setState('active'));
  expect(await screen.findByText(/^We've received 4,/)).toBeOnTheScreen();
  await settle(sandbox);
});

it('takes no other amount for the activation than the member has seen', async () => {
  await signInAs(sandbox, 'liam');
  await sandbox.run('bank/step', { username: 'liam', step: 'activation' });
  // The real activation is read first so that the faked answer differs from it only in the status
  // and in the amount needed.
  const { wallet, ...activation } = await Bank.activation();
  await sandbox.answer('GET bank/activation', {
    data: { ...activation, status: 'pending', wallet: { ...wallet, neededRavud: 1 } },
  });
  await render(<BankScreen />, { wrapper: onScreen });
  // The page believes that 1 rAVUD is due, while the server wants 10.80 for the 10,00 €.
  await userEvent.press(await screen.findByRole('button', { name: /^Pay 10,00 € from Wallet/ }));
  await settle(sandbox);
  expect(device.alerts.open[0]?.message).toMatch(/^We charge 10.80 rAVUD/);
  // The question is still open, so nothing may have been charged yet.
  expect(await sandbox.requests('POST bank/activation/wallet')).toEqual([]);
});

it('takes the activation without a question although the euro has moved a little since', async () => {
  await signInAs(sandbox, 'liam');
  await sandbox.run('bank/step', { username: 'liam', step: 'activation' });
  await render(<BankScreen />, { wrapper: onScreen });
  // The button is found before the rate changes, so the member has seen the old amount.
  const pay = await screen.findByRole('button', { name: /^Pay 10,00 € from Wallet/ });
  // At 10.80 rAVUD for 10,00 € the rate was 1.08. Now the same euros cost 10.801, which is too
  // small a difference to ask about.
  await sandbox.run('ledger/rates', { EUR: 1.0801 });
  await userEvent.press(pay);
  await settle(sandbox);
  expect(device.alerts.open).toEqual([]);
  expect(await sandbox.requests('POST bank/activation/wallet')).toHaveLength(1);
});

it('says that the account was asked for before when the page turns to what the bank has of that', async () => {
  await signInAs(sandbox, 'liam');
  // With no identity check required, the form can be sent once the switches are on.
  await sandbox.answer('GET bank/kyc', { data: { required: false } });
  await render(<BankScreen />, { wrapper: onScreen });
  for (const tick of await screen.findAllByRole('switch')) await userEvent.press(tick);
  // The account moves on while the form is still open, so the press below asks for one that the
  // bank already has.
  await sandbox.run('bank/step', { username: 'liam', step: 'pending_kyc' });
  await userEvent.press(screen.getByRole('button', { name: 'Open my account' }));
  await screen.findByText("We're verifying your identity");
  await settle(sandbox);
  expect(device.toasts).toEqual(['You have already asked for an account.']);
});

it('asks nobody to open a business account who has one', async () => {
  await signInAs(sandbox, 'sofia');
  const status = await Bank.status();
  // Only the exchange is switched off. The member still has a business account, which must be
  // enough to suppress the hint.
  await sandbox.answer('GET bank/status', { data: { ...status, vcvqEur: false } });
  await render(<BankScreen />, { wrapper: onScreen });
  // The tab appears only once the businesses have been read. Without this wait the hint could be
  // missing merely because nothing had loaded.
  expect(await screen.findByRole('tab', { name: 'Business' })).toBeOnTheScreen();
  await settle(sandbox);
  expect(screen.queryByText('Business account required')).toBeNull();
});

it('keeps what was typed into the opening form over a look at the business account', async () => {
  await signInAs(sandbox, 'sofia');
  await sandbox.run('bank/step', { username: 'sofia', step: 'none' });
  await render(<BankScreen />, { wrapper: onScreen });
  await userEvent.type(await screen.findByLabelText('City'), 'Torino');
  // Showing the business account unmounts the opening form, so the city must be kept somewhere
  // that outlives the form.
  await userEvent.press(await screen.findByRole('tab', { name: 'Business' }));
  await settle(sandbox);
  await userEvent.press(screen.getByRole('tab', { name: 'Personal' }));
  expect(await screen.findByDisplayValue('Torino')).toBeOnTheScreen();
  await settle(sandbox);
});

it('stays with the business account when the line breaks for a moment', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<BankScreen />, { wrapper: onScreen });
  await userEvent.press(await screen.findByRole('tab', { name: 'Business' }));
  await userEvent.type(await screen.findByLabelText('Amount (vCVQ)'), '500');
  await act(async () => device.app.setState('background'));
  // If a failed reload emptied the list of businesses, the screen would fall back to the personal
  // side, and the amount typed would be gone.
  await sandbox.drop('GET bank/business');
  await act(async () => device.app.setState('active'));
  await settle(sandbox);
  expect(screen.getByDisplayValue('500')).toBeOnTheScreen();
});

it('says so when the movements of the business account cannot be read on return', async () => {
  await signInAs(sandbox, 'sofia');
  await render(<BankScreen />, { wrapper: onScreen });
  await userEvent.press(await screen.findByRole('tab', { name: 'Business' }));
  await settle(sandbox);
  await act(async () => device.app.setState('background'));
  // Only the movements fail here, not the list of businesses, so the dashboard stays and has to
  // report the failure itself.
  await sandbox.drop('GET bank/business/:id/transactions');
  await act(async () => device.app.setState('active'));
  expect(await screen.findByRole('alert')).toBeOnTheScreen();
  await settle(sandbox);
});

it('goes on pointing to the business account when the balance cannot be read again', async () => {
  await signInAs(sandbox);
  // Rendered on its own, because here the hint depends on the balance it reads and not on the
  // screen around it.
  await render(<VcvqBusinessHint hasBiz={false} onGoBusiness={noop} />, { wrapper: onScreen });
  await screen.findByText('Business account required');
  await act(async () => device.app.setState('background'));
  await sandbox.drop('GET wallet-offline/balances');
  await act(async () => device.app.setState('active'));
  await settle(sandbox);
  expect(screen.getByText('Business account required')).toBeOnTheScreen();
});

it('no longer says that the balance is too low for the activation once it has been topped up', async () => {
  await signInAs(sandbox, 'liam');
  await sandbox.run('bank/step', { username: 'liam', step: 'activation' });
  await sandbox.run('ledger/balance', { username: 'liam', token: 'rAVUD', amount: 500 });
  await render(<BankScreen />, { wrapper: onScreen });
  await screen.findByRole('button', { name: /^Pay .* from Wallet/ });
  // The balance falls after the page has read 500, so the button is still offered and the payment
  // is refused only when pressed.
  await sandbox.run('ledger/balance', { username: 'liam', token: 'rAVUD', amount: 1 });
  await press(/^Pay .* from Wallet/);
  await settle(sandbox);
  expect(screen.getByRole('alert')).toBeOnTheScreen();
  await act(async () => device.app.setState('background'));
  await sandbox.run('ledger/balance', { username: 'liam', token: 'rAVUD', amount: 500 });
  await act(async () => device.app.setState('active'));
  await settle(sandbox);
  expect(screen.getByRole('button', { name: /^Pay .* from Wallet/ })).toBeOnTheScreen();
  // The alert belonged to the old balance. It must go with the reload, without another press.
  expect(screen.queryByRole('alert')).toBeNull();
});
