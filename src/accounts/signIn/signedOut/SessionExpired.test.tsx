/*
 * Presses the resend button twice. The first press must navigate to the inbox screen with the
 * route's email; the second must not navigate, because the screen is unmounted while its request
 * is still held.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import * as navigation from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { onScreenWith } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';

import { SessionExpired } from './SessionExpired';

const sandbox = setUpSandbox();

test('a new link leads to the inbox, but nobody who has gone on to sign in as somebody else', async () => {
  const navigate = jest.spyOn(navigation, 'navigate').mockReturnValue();
  const params = { email: 'ava@example.com' };
  const view = await render(<SessionExpired />, { wrapper: onScreenWith(params) });
  await fireEvent.press(screen.getByText('SEND ME A NEW LINK'));
  await waitFor(() =>
    expect(navigate).toHaveBeenCalledWith(screens.checkInbox, expect.objectContaining(params)),
  );

  // Forgets the first navigation, so the last check judges the second press alone.
  navigate.mockClear();
  const release = await sandbox.hold('POST auth/magic-link/request');
  await fireEvent.press(screen.getByText('SEND ME A NEW LINK'));
  // The count includes the first press's request. Waiting for two makes the unmount fall while the
  // second is under way.
  await waitFor(async () => expect(await sandbox.requests('POST auth/magic-link/request')).toHaveLength(2));
  await view.unmount();
  await act(release);
  await settle(sandbox);
  expect(navigate).not.toHaveBeenCalled();
});
