/*
 * Checks that the form for a new channel reads the requirements again when the member returns, so
 * that a photo added meanwhile enables the button without the screen being opened anew.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';

import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { CreateChannel } from './CreateChannel';

const sandbox = setUpSandbox();

it('lets whoever lacked a photo begin as soon as they are back with one', async () => {
  await sandbox.updateMember('ava', { avatarFileKey: '' });
  await signInAs(sandbox, 'ava');
  await render(<CreateChannel />, { wrapper: onScreen });
  await fireEvent.changeText(screen.getByLabelText('Name'), 'Owls at night');
  await settle(sandbox);
  // The name is long enough by now, so the missing photo is what holds the button back.
  expect(screen.getByRole('button', { name: 'Create channel' })).toBeDisabled();

  await act(async () => device.app.setState('background'));
  await sandbox.updateMember('ava', { avatarFileKey: 'seed/ava.jpg' });
  await act(async () => device.app.setState('active'));
  await settle(sandbox);
  expect(screen.getByRole('button', { name: 'Create channel' })).toBeEnabled();
});
