/*
 * Plays the sheet against the sandbox to show that two rooms without a name, asked for one after
 * the other, are two rooms, even when the first request got no answer.
 */
import { render, screen, waitFor } from '@testing-library/react-native';
import { noop } from 'es-toolkit';

import { loseForGood } from '@/testing/loseForGood';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { MeetRoomsSheet } from './MeetRoomsSheet';

const sandbox = setUpSandbox();
const POST = 'POST meeting/room';

it('makes another room without a name once the first one, which got no answer, is listed', async () => {
  await signInAs(sandbox, 'ava');
  await render(<MeetRoomsSheet visible onClose={noop} />, { wrapper: onScreen });
  await settle(sandbox);
  await loseForGood(sandbox, POST, 'GET meeting/rooms/active', () => press('Create room'));
  await screen.findByText('Corvanta Meet room');
  // The list has to be in before the next press, because loading it is what notes the first room
  // as seen.
  await settle(sandbox);
  await press('Create room');
  // A second request shows that the press was not taken for a repeat of the first.
  await waitFor(async () => expect(await sandbox.requests(POST)).toHaveLength(2));
  await waitFor(() => expect(screen.getAllByText('Corvanta Meet room')).toHaveLength(2));
});
