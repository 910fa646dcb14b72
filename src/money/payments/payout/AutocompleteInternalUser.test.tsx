/*
 * Checks that a slow answer to an older user search does not replace the newer suggestions. The
 * search for `lia` is held while `may` is answered, and `liam` must not appear once the first is
 * released.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { AutocompleteInternalUser } from './AutocompleteInternalUser';

const sandbox = setUpSandbox();
const SEARCH = 'user/internal-users';

it('keeps the suggestions of the latest search when an older one answers after it', async () => {
  await signInAs(sandbox);
  const release = await sandbox.hold(SEARCH);
  // `text` stays empty, as the mock does not feed it back. The search works from the typed text
  // and not from this prop.
  await render(
    <AutocompleteInternalUser text="" onChangeText={jest.fn()} setInternalSelectedUser={jest.fn()} />,
    { wrapper: withStore },
  );
  const field = screen.getByLabelText('Enter a user name');

  await fireEvent.changeText(field, 'lia');
  // The first request must be out before the text changes, or there would be no older answer to
  // come late.
  await waitFor(async () => expect(await sandbox.requests(SEARCH)).toHaveLength(1));
  await fireEvent.changeText(field, 'may');
  await screen.findByText('maya');
  await release();
  await settle(sandbox);

  expect(screen.queryByText('liam')).toBeNull();
});
