/*
 * Checks that the late answer to a link request shows no toast once the login page is gone.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';

import { LoginPage } from './LoginPage';

const sandbox = setUpSandbox();

it('says nothing of a link that is sent after the member has cancelled', async () => {
  const view = await render(<LoginPage />, { wrapper: onScreen });
  // Holding the answer fixes the order: press, unmount, then answer.
  const release = await sandbox.hold('POST auth/magic-link/request');
  await fireEvent.changeText(screen.getByLabelText('Email'), 'liam@example.com');
  await fireEvent.press(screen.getByRole('button', { name: 'Send magic link' }));
  // The request must be out before the page goes, or the missing toast would prove nothing.
  await waitFor(async () => expect(await sandbox.requests('POST auth/magic-link/request')).toHaveLength(1));
  await view.unmount();
  await act(release);
  await settle(sandbox);
  expect(device.toasts).toEqual([]);
});
