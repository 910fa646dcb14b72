/*
 * Tests that the player recovers without a press once the connection returns after a playback
 * error.
 */
import { act, render, screen, waitFor } from '@testing-library/react-native';

import { line } from '@/lib/line';
import { device } from '@/testing/device';
import { onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { MovaroPlayerScreen } from './MovaroPlayerScreen';
import { samples } from './routes.samples';

const sandbox = setUpSandbox();

it('plays a film on that broke off in a tunnel, once the line is back', async () => {
  await signInAs(sandbox, 'ava');
  const { params } = samples.movaroPlayer as { params: object };
  await render(<MovaroPlayerScreen />, { wrapper: onScreenWith(params) });
  // The error swaps the player for the notice with its button.
  await act(async () => device.players.video[0]!.emit('statusChange', { status: 'error' }));
  await screen.findByRole('button', { name: 'Try again' });
  line.noteLost();
  // Hearing from the line again has to set off the retry; its new playback brings the player back,
  // and the button goes.
  await act(async () => line.noteHeard());
  await waitFor(() => expect(screen.queryByRole('button', { name: 'Try again' })).toBeNull());
});
