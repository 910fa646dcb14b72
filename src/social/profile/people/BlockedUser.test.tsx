import { render, screen, waitFor } from '@testing-library/react-native';

import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { BlockedUser } from './BlockedUser';

const sandbox = setUpSandbox();

test('whoever was unblocked on a line that broke is not listed as blocked once the line is back', async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.actAs('ava', 'POST', '/api/user/block/3', {});
  await render(<BlockedUser />, { wrapper: onScreen });
  await screen.findByText('@sofia');
  await sandbox.lose('DELETE user/block/:id');
  await sandbox.drop('GET user/block');
  await press('Unblock');
  await waitFor(() => expect(screen.queryByText('@sofia')).toBeNull());
});
