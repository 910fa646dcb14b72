/*
 * Runs the accounts screen against a sandboxed service, signed in as a member and with the app
 * config loaded before the first render. The tests break the status request at chosen moments, and
 * expect the cards to appear or to go on working all the same.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { loadAppConfig } from '@/config/loadAppConfig';
import { device } from '@/testing/device';
import { hurryIntervals } from '@/testing/hurryIntervals';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { SocialAccountsScreen } from './SocialAccountsScreen';

const sandbox = setUpSandbox();

test('importing is open also after one failed look', async () => {
  hurryIntervals();
  await signInAs(sandbox, 'ava');
  await loadAppConfig();
  await sandbox.drop('GET social-import/me');
  await render(<SocialAccountsScreen />, { wrapper: onScreen });
  await screen.findAllByLabelText('Username');
});

test('whoever has published the code elsewhere sees their account verified, also after a return on a bad line', async () => {
  await signInAs(sandbox, 'ava');
  await loadAppConfig();
  await render(<SocialAccountsScreen />, { wrapper: onScreen });
  const [username] = await screen.findAllByLabelText('Username');
  await fireEvent.changeText(username!, 'ava.studio');
  await fireEvent.press(screen.getAllByRole('button', { name: 'Get code' })[0]!);
  await screen.findByRole('button', { name: 'Verify' });
  // The member leaves to publish the code. The failure is set up before the app is active again,
  // so it meets the reload that the return sets off, and Verify must still be there afterwards.
  await act(async () => device.app.setState('background'));
  await sandbox.fail('GET social-import/me');
  await act(async () => device.app.setState('active'));
  await settle(sandbox);
  await press('Verify');
  await screen.findByRole('button', { name: 'Import a post' });
});
