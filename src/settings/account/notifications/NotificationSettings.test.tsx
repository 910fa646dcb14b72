/*
 * Renders the notification settings against the sandbox and checks where the switches end up when
 * saves are refused, lost, cut off or held back. Each test lets the screen settle before it taps,
 * since the switches stay disabled until the preferences have loaded.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { NotificationSettings } from './NotificationSettings';

const sandbox = setUpSandbox();

it('shows what holds after two quick taps that were both refused', async () => {
  await signInAs(sandbox);
  await render(<NotificationSettings />, { wrapper: onScreen });
  await settle(sandbox);
  await sandbox.fail('PUT user-setting/notification', { status: 403, times: 2 });
  // The first switch mutes everything, so posts and comments are the second and third.
  const [, posts, comments] = screen.getAllByRole('switch');
  await fireEvent.press(posts!);
  await fireEvent.press(comments!);
  await settle(sandbox);
  // The second tap began with posts already shown as off. Going back to that state would leave
  // posts wrong, so the screen has to ask the server what holds.
  expect(posts).toBeChecked();
  expect(comments).toBeChecked();
});

it('reports no failure of a tap whose answer got lost on the way back', async () => {
  await signInAs(sandbox);
  await render(<NotificationSettings />, { wrapper: onScreen });
  await settle(sandbox);
  await sandbox.lose('PUT user-setting/notification');
  const [, posts] = screen.getAllByRole('switch');
  await fireEvent.press(posts!);
  await settle(sandbox);
  // The save did arrive, and the record that is read afterwards agrees with the tap.
  expect(posts).not.toBeChecked();
  expect(device.toasts).toEqual([]);
});

it('shows what a tap came to on a line that broke, once the line is back', async () => {
  await signInAs(sandbox);
  await render(<NotificationSettings />, { wrapper: onScreen });
  await settle(sandbox);
  await sandbox.lose('PUT user-setting/notification');
  // With the reads down as well, the screen cannot learn whether the tap arrived, so it shows the
  // old value and a toast.
  await sandbox.drop('GET user-setting/notification', { times: Infinity });
  const [, posts] = screen.getAllByRole('switch');
  await fireEvent.press(posts!);
  await waitFor(() => expect(device.toasts).toEqual(['Something went wrong']));
  expect(posts).toBeChecked();
  await sandbox.restore();
  // Only the reload started after the failed read can turn this off, and it may take a while to
  // get through.
  await waitFor(() => expect(posts).not.toBeChecked(), { timeout: 20_000 });
});

it('shows a tap that was still on its way when the screen was opened again', async () => {
  await signInAs(sandbox);
  const first = await render(<NotificationSettings />, { wrapper: onScreen });
  await settle(sandbox);
  const release = await sandbox.hold('PUT user-setting/notification');
  await fireEvent.press(screen.getAllByRole('switch')[1]!);
  // The save must have reached the server before the screen goes, or the test would not be about a
  // tap on its way.
  await waitFor(async () => expect(await sandbox.requests('PUT user-setting/notification')).toHaveLength(1));
  await first.unmount();

  await render(<NotificationSettings />, { wrapper: onScreen });
  // The new screen's load waits in the same queue behind the held save, so it reads the record
  // with the tap in it.
  await release();
  await settle(sandbox);
  expect(screen.getAllByRole('switch')[1]).not.toBeChecked();
});
