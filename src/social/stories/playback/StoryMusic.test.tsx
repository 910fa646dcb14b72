/*
 * Checks which address StoryMusic gives to the audio player for a locked track.
 */
import { render, waitFor } from '@testing-library/react-native';

import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { StoryMusic } from './StoryMusic';

const sandbox = setUpSandbox();
const NIGHT_DRIVE = 2;

it('plays the preview of a premium track that the viewer has not unlocked', async () => {
  await signInAs(sandbox, 'ava');
  await render(<StoryMusic trackId={NIGHT_DRIVE} volume={1} paused={false} />, { wrapper: withStore });
  // The address is looked up after the first render, so the player appears only later.
  await waitFor(() => expect(device.players.audio).toHaveLength(1));
  expect(JSON.stringify(device.players.audio[0]?.source)).toContain('?preview');
});
