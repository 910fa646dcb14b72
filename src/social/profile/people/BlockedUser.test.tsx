/*
 * Shows each page that offers an unblock to a member who has blocked user 3, then breaks both the
 * unblock and the reading of the block list. The button has to go all the same. The pages differ
 * in the presses that lead to it, which stand in the table's third column.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { MemberProfile } from '@/social/profile/hub/MemberProfile';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { BlockedUser } from './BlockedUser';

const sandbox = setUpSandbox();

const Profile = () => <MemberProfile userId="3" />;

test.each([
  ['the list', () => <BlockedUser />, []],
  ['their profile', Profile, []],
  ["their profile's menu", Profile, ['More']],
])(
  '%s calls nobody blocked who was unblocked on a line that broke, once the line is back',
  async (_, Page, way) => {
    await signInAs(sandbox, 'ava');
    await sandbox.actAs('ava', 'POST', '/api/user/block/3', {});
    await render(<Page />, { wrapper: onScreen });
    await screen.findByText('@sofia');
    for (const name of way) await press(name);
    await sandbox.lose('DELETE user/block/:id');
    await sandbox.drop('GET user/block');
    // A page may show more than one such button, so the last is taken.
    await fireEvent.press(screen.getAllByRole('button', { name: 'Unblock' }).at(-1)!);
    await waitFor(() => expect(screen.queryByRole('button', { name: 'Unblock' })).toBeNull());
  },
);
