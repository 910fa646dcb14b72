import { render, screen, waitFor } from '@testing-library/react-native';

import { MemberProfile } from '@/social/profile/hub/MemberProfile';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { BlockedUser } from './BlockedUser';

const sandbox = setUpSandbox();

test.each([
  ['the list', () => <BlockedUser />],
  ['their profile', () => <MemberProfile userId="3" />],
])(
  '%s calls nobody blocked who was unblocked on a line that broke, once the line is back',
  async (_, Page) => {
    await signInAs(sandbox, 'ava');
    await sandbox.actAs('ava', 'POST', '/api/user/block/3', {});
    await render(<Page />, { wrapper: onScreen });
    await screen.findByText('@sofia');
    await sandbox.lose('DELETE user/block/:id');
    await sandbox.drop('GET user/block');
    await press('Unblock');
    await waitFor(() => expect(screen.queryByRole('button', { name: 'Unblock' })).toBeNull());
  },
);
