/*
 * Checks that a deletion answered late still reaches the tab on screen by then.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { device } from '@/testing/device';
import { onScreenWith } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { Notifications } from './Notifications';

const sandbox = setUpSandbox();

it('takes a deleted notification also off the tab that was chosen meanwhile', async () => {
  await signInAs(sandbox);
  await render(<Notifications />, { wrapper: onScreenWith({}) });
  await settle(sandbox);
  await fireEvent(screen.getByText(/Missed video call/), 'longPress');
  // The hold must be in place before "Delete" is pressed, or the answer could arrive before the
  // change of tab.
  const release = await sandbox.hold('DELETE notification/:id');
  await act(async () => device.alerts.press('Delete'));
  await press('Fennik');
  // Waiting for the row on the new tab keeps the last check from passing on a list that has not
  // loaded.
  await screen.findByText(/Missed video call/);
  await release();
  await waitFor(() => expect(screen.queryByText(/Missed video call/)).toBeNull());
  await settle(sandbox);
});
