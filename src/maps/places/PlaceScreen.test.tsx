/*
 * Checks that PlaceScreen catches up with changed posts when the app returns to the foreground, by
 * running it against a sandbox for a signed-in member.
 */
import { act, render, screen } from '@testing-library/react-native';

import { device } from '@/testing/device';
import { onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { PlaceScreen } from './PlaceScreen';

const sandbox = setUpSandbox();

it('no longer shows a post that was taken off the place, once the member is back', async () => {
  await signInAs(sandbox, 'omar');
  await render(<PlaceScreen />, { wrapper: onScreenWith({ placeId: 'gelato-luna' }) });
  await screen.findByRole('link', { name: 'Pistachio is the only honest test' });
  const edited = {
    content: 'Pistachio',
    files: [],
    link: '',
    postType: 'public',
    tagUserIds: [],
    placeId: null,
  };
  // The edit goes straight to the sandbox, so the mounted screen isn't told about it. The switch
  // to background and back must bring the change in.
  await sandbox.actAs('omar', 'PUT', '/api/post/605', edited);
  await act(async () => device.app.setState('background'));
  await act(async () => device.app.setState('active'));
  await screen.findByText('No posts here yet');
});
