/*
 * Checks that the inbox screen's loader appears while a link's verification is unanswered and goes
 * once the answer is in.
 */
import { act, render, screen, waitFor } from '@testing-library/react-native';

import { magicLinkVerifyAction } from '@/accounts/session/linkLoginActions';
import { store } from '@/core/store/store';
import { onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';

import { CheckYourInbox } from './CheckYourInbox';

const sandbox = setUpSandbox();

test('whoever has tapped the link sees that it is being checked, until the answer', async () => {
  await render(<CheckYourInbox />, { wrapper: onScreenWith({ email: 'ava@example.com' }) });
  const release = await sandbox.hold('auth/magic-link/verify');
  // The promise is dropped with `void`: the request is held, so awaiting it here would block
  // before the release below.
  await act(() => void store.dispatch(magicLinkVerifyAction('spent')));
  expect(screen.getByLabelText('Loading…')).toBeVisible();
  await act(release);
  await waitFor(() => expect(screen.queryByLabelText('Loading…')).toBeNull());
});
