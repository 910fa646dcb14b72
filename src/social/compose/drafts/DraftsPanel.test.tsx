/*
 * Runs the drafts panel against a sandboxed server and reads the result off the tab labels, where
 * a count stands for the rows behind it. Other phones are played by requests sent past the panel,
 * so each test shows what the panel learns by itself: on return, on closing the time sheet, and on
 * a publish.
 */
import { act, fireEvent, screen, waitFor } from '@testing-library/react-native';

import { store } from '@/core/store/store';
import { ImageUploadCommanFunctions } from '@/core/upload/ImageUploadCommanFunctions';
import { device } from '@/testing/device';
import { press } from '@/testing/press';
import { renderCoverable } from '@/testing/renderCoverable';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { DraftsPanel } from './DraftsPanel';
import { loadScheduled } from './scheduledPosts';

const sandbox = setUpSandbox();

test('a scheduled post that could not be withdrawn is a draft only once it has gone', async () => {
  await signInAs(sandbox, 'ava');
  const { cover, uncover } = await renderCoverable(DraftsPanel);
  await fireEvent.press(await screen.findByText('Scheduled · 1'));
  // With the list dropped too, the app can't find out whether the withdrawal took place, so the
  // draft stays marked as a copy.
  await sandbox.drop('DELETE post/:id/schedule');
  await sandbox.drop('GET post/scheduled-posts');
  await fireEvent.press(await screen.findByText('Cancel scheduling'));
  await act(async () => device.alerts.press('Cancel scheduling'));
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  expect(await screen.findByText('Cancel scheduling')).toBeTruthy();
  // The exact label, without a count, proves that the marked copy is not listed yet.
  expect(screen.getByText('Drafts')).toBeTruthy();

  const [asked] = await sandbox.requests('DELETE post/:id/schedule');
  // Now the post really goes. The return reloads the list, which settles the copy into an ordinary
  // draft.
  await sandbox.actAs('ava', 'DELETE', asked!.path);
  await cover();
  await uncover();
  expect(await screen.findByText('Drafts · 1')).toBeTruthy();
  expect(await screen.findByText('Scheduled')).toBeTruthy();
});

test('a look at the time of a scheduled post does not undo what another phone has set', async () => {
  await signInAs(sandbox, 'ava');
  await renderCoverable(DraftsPanel);
  await fireEvent.press(await screen.findByText('Scheduled · 1'));
  await fireEvent.press(await screen.findByText('Change date/time'));
  const [post] = await loadScheduled('1');
  const scheduledTime = '2090-05-17T12:00:00.000Z';
  await sandbox.actAs('ava', 'PUT', `/api/post/${post?.id}/schedule`, { scheduledTime });
  await press('Save');
  expect(await screen.findByText(/May 17|17 May/)).toBeOnTheScreen();
  // The one request is the other phone's: saving an untouched time sends nothing.
  expect(await sandbox.requests('PUT post/:id/schedule')).toHaveLength(1);
});

test('a post that is scheduled while the list is open joins it', async () => {
  await signInAs(sandbox, 'ava');
  await renderCoverable(DraftsPanel);
  // Waits for the first load, which could otherwise count the new post itself.
  await screen.findByText('Scheduled · 1');
  const post = { items: [], content: 'Later', postType: 'public', scheduledTime: '2090-05-17T12:00:00.000Z' };
  await act(() => ImageUploadCommanFunctions(post, store.dispatch));
  expect(await screen.findByText('Scheduled · 2')).toBeOnTheScreen();
});
