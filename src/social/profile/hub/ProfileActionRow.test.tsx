/*
 * Guards the follow button against a double tap whose second press lands after the first has been
 * answered, when the same button already means unfollow.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { fetchProfile } from '@/core/store/sagas/socialListsApi';
import { memberChanges } from '@/core/user/memberChanges';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { ProfileActionRow } from './ProfileActionRow';

const sandbox = setUpSandbox();

it('follows by a double tap, however soon the answer to the first comes', async () => {
  await signInAs(sandbox, 'ava');
  const { user } = await fetchProfile({ user_id: '12' });
  await render(<ProfileActionRow user={user} />, { wrapper: withStore });
  const tap = (name: string, timestamp: number) =>
    fireEvent.press(screen.getByRole('button', { name }), { nativeEvent: { pageX: 9, pageY: 9, timestamp } });

  await tap('Follow', 1000);
  await settle(sandbox);
  // The row takes its state from the user prop, so the changed member has to be handed in before
  // the button reads as following.
  await screen.rerender(<ProfileActionRow user={memberChanges.latest(user)} />);
  // Only 150 ms after the first press and at the same spot, so it must count as the same gesture
  // and send no DELETE.
  await tap('Following ✓', 1150);
  await settle(sandbox);
  expect(await sandbox.requests('DELETE user/follow/:id')).toEqual([]);
});
