/*
 * Checks what the suggestions show after a private member was asked and after a block that was
 * made outside the list.
 */
import { act, render, screen } from '@testing-library/react-native';

import { blockUser } from '@/social/safety/safetyApi';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { SuggestedUser } from './SuggestedUser';

const sandbox = setUpSandbox();

test('a private member who was asked reads so', async () => {
  await signInAs(sandbox, 'ava');
  // The entry has no firstName at all. That is undefined and not null, so fetchSuggestedUsers
  // keeps it.
  await sandbox.answer('GET user/suggestion-users', { data: { list: [{ id: 6, username: 'elena' }] } });
  await render(<SuggestedUser />, { wrapper: onScreen });
  await screen.findByText('@elena');
  await press('Follow');
  expect(await screen.findByRole('button', { name: 'Requested' })).toBeDisabled();
});

test('whoever is blocked on the profile that the list led to is not suggested any more', async () => {
  await signInAs(sandbox, 'ava');
  await render(<SuggestedUser />, { wrapper: onScreen });
  await screen.findByText('@elena');
  // Calls the API while the list stays mounted, as a profile opened on top of it would. Noah's row
  // shows that the rest of the list is left alone.
  await act(() => blockUser('6'));
  expect(screen.queryByText('@elena')).toBeNull();
  expect(screen.getByText('@noah')).toBeOnTheScreen();
});
