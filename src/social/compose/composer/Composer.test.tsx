/*
 * Runs the whole page for a new post against the sandbox and checks what reaches the server and
 * what stays in the drafts. Leaving the page is played by unmounting it, after which the drafts
 * are read from storage. Failures are set up just before the step that should meet them, because
 * they are used up by the calls that come first.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { listDrafts } from '@/social/compose/drafts/postDrafts';
import { device } from '@/testing/device';
import { onScreen, onScreenWith } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';
import { mayLeaveAccount } from '@/ui/inUse/mayLeaveAccount';

import { CreatePostPage } from './CreatePostPage';

const sandbox = setUpSandbox();

test('a post goes to everybody only with a yes when the default audience could not be read', async () => {
  await signInAs(sandbox, 'ava');
  // Without these settings the default audience is unknown, which is what makes the composer ask
  // before it shares.
  await sandbox.fail('GET user/me/content-settings');
  const { unmount } = await render(<CreatePostPage />, { wrapper: onScreen });
  await fireEvent.changeText(await screen.findByLabelText('Post text'), 'Note to self');
  await settle(sandbox);

  await press('Share');
  expect(device.alerts.open).toMatchObject([{ message: 'Public: Anyone on Corvanta' }]);
  await act(async () => device.alerts.press('Cancel'));
  expect(await sandbox.requests('POST post')).toEqual([]);

  await unmount();
  await waitFor(async () => expect(await listDrafts('1')).toMatchObject([{ content: 'Note to self' }]));
  // The type was neither chosen by the member nor read as their default, so the draft must not
  // pass it off as their own.
  expect((await listDrafts('1'))[0]).not.toHaveProperty('postType');
});

test('a switch of the account asks about a post that a full phone cannot keep, and about no other', async () => {
  await signInAs(sandbox, 'ava');
  const { unmount } = await render(<CreatePostPage />, { wrapper: onScreen });
  await fireEvent.changeText(await screen.findByLabelText('Post text'), 'Waves');
  // The text can be stored here, so the switch may go ahead without a question.
  expect(await mayLeaveAccount()).toBe(true);
  for (const answer of ['Stay', 'Leave']) {
    // Set again for each answer, since one failure covers a single write.
    device.storage.failNext('write', 'postDrafts:v1:1');
    const leaving = mayLeaveAccount();
    await waitFor(() => expect(device.alerts.open).toMatchObject([{ title: 'Discard your changes?' }]));
    device.alerts.press(answer);
    expect(await leaving).toBe(answer === 'Leave');
  }
  // Here the page itself closes, and a failed save must not bring up the question that belongs to
  // the switch of account.
  device.storage.failNext('write', 'postDrafts:v1:1');
  await unmount();
  await settle(sandbox);
  expect(device.alerts.open).toEqual([]);
});

test('a scheduled video that was refused keeps its time and the choice of subtitles in its draft', async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.fail('POST post', { status: 400 });
  const files = [{ url: 'https://files.example/launch.mp4', mimetype: 'video/mp4' }];
  const { unmount } = await render(<CreatePostPage />, { wrapper: onScreenWith({ paramsData: { files } }) });
  await fireEvent.press(await screen.findByText('Add subtitles'));
  await settle(sandbox);
  await press('Schedule');
  await press('Schedule post');
  await waitFor(() => press('Schedule post'));
  // The toast shows that the refusal has arrived, so the draft is again the member's when the page
  // closes.
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  await unmount();

  const [draft] = await listDrafts('1');
  await render(<CreatePostPage />, { wrapper: onScreenWith({ draftId: draft!.id }) });
  await settle(sandbox);
  // One press is enough now, as the reopened draft already has its time.
  await press('Schedule post');
  await waitFor(async () => expect(await sandbox.requests('POST post')).toHaveLength(2));
  const [first, second] = await sandbox.requests('POST post');
  expect(first!.body).toMatchObject({ scheduledTime: expect.any(String) });
  expect(second!.body).toEqual(first!.body);
  // Two posts were sent but only the accepted one gets subtitles, hence a single request.
  await waitFor(async () => expect(await sandbox.requests('POST post/:id/subtitles')).toHaveLength(1));
});
