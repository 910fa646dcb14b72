/*
 * Checks when the story editor keeps work as a draft and when it lets go of it: on unmounting, in
 * the background, on a change of account, while publishing and after a discard. The page runs
 * against a fake device and a sandboxed server, and the outcome is mostly read from the stored
 * drafts of account `1`. A held request or an unresolved promise stops the work halfway, so that a
 * test can act in the middle of it. Saving goes on after the event that causes it, which is why
 * many checks wait.
 */
import { StackActions } from '@react-navigation/native';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { resetData } from '@/core/store/resetData';
import { updateUser } from '@/core/store/slices/appActions';
import { store } from '@/core/store/store';
import { navigationRef } from '@/navigation/navigationRef';
import { compression } from '@/platform/compression';
import { deleteStoryDraft, listStoryDrafts } from '@/social/stories/drafts/storyDrafts';
import { device } from '@/testing/device';
import { onScreenWith } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { renderCoverable } from '@/testing/renderCoverable';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { mayLeaveAccount } from '@/ui/inUse/mayLeaveAccount';

import { CreateStoryPage } from './CreateStoryPage';

const sandbox = setUpSandbox();
const media = { path: 'https://cdn.test/a.jpg', type: 'image/jpeg', mediaType: 'image' };
/**
 * The caption is empty, so `write` makes a change to this draft while `openClip` opens it with
 * none.
 */
const draft = { id: 's1', createdAt: 1, updatedAt: 1, data: { media, layers: [], strokes: [], caption: '' } };

/**
 * Returns `unmount` without calling it, so each test chooses what happens before the screen goes
 * away.
 */
async function write(caption: string) {
  await signInAs(sandbox, 'ava');
  const { unmount } = await render(<CreateStoryPage />, { wrapper: onScreenWith({ draft }) });
  await fireEvent.changeText(screen.getByPlaceholderText('Add a caption…'), caption);
  return unmount;
}

/** Opens a clip without a word from its draft. */
async function openClip() {
  await signInAs(sandbox, 'ava');
  // The clip is a file on the fake device, unlike the photo above, which has a web address.
  const clip = { path: device.files.add('clip.mp4'), type: 'video/mp4', mediaType: 'video' };
  const unchanged = { ...draft, data: { ...draft.data, media: clip } };
  return render(<CreateStoryPage />, { wrapper: onScreenWith({ draft: unchanged }) });
}

it('keeps the work as a draft when a lock or a push takes the screen away', async () => {
  // Unmounting without pressing Close plays a screen that is taken away, so no question can be
  // asked first.
  await (
    await write('Day one')
  )();
  await waitFor(async () =>
    expect(await listStoryDrafts('1')).toMatchObject([{ data: { caption: 'Day one' } }]),
  );
});

it.each([
  ['signed out', null],
  ['gone on with another account', { id: '2' }],
])('keeps the work with its author, who has %s', async (_, next) => {
  const unmount = await write('Day four');
  // The account changes before the screen goes, so at the time of the save the store no longer
  // holds the author. The draft must still land with account `1`.
  await act(async () => store.dispatch(next ? updateUser(next) : resetData()));
  await unmount();
  await waitFor(async () =>
    expect(await listStoryDrafts('1')).toMatchObject([{ data: { caption: 'Day four' } }]),
  );
  // The other half of the rule: the next account must not find the work among its own drafts.
  expect(await listStoryDrafts('2')).toEqual([]);
});

it('keeps the work when the app goes behind, until it is discarded', async () => {
  await write('Day three');
  await act(async () => device.app.setState('background'));
  await waitFor(async () =>
    expect(await listStoryDrafts('1')).toMatchObject([{ data: { caption: 'Day three' } }]),
  );
  await act(async () => device.app.setState('active'));
  await press('Close');
  await act(async () => device.alerts.press('Discard'));
  // Discarding has to undo a save that has already happened, not just prevent a new one.
  await waitFor(async () =>
    expect(await listStoryDrafts('1')).not.toMatchObject([{ data: { caption: 'Day three' } }]),
  );
});

it('keeps what is being published when the app goes behind, also a clip without a word', async () => {
  await openClip();
  // Publishing stops at this request, so the app goes behind while it is still under way.
  const release = await sandbox.hold('GET story/me');
  await press('Share story');
  await waitFor(async () => expect(await sandbox.requests('GET story/me')).toHaveLength(1));
  await act(async () => device.app.setState('background'));
  // Nothing was edited, yet the draft must be there: the publishing alone is reason enough to keep
  // it.
  await waitFor(async () => expect(await listStoryDrafts('1')).toMatchObject([{ id: draft.id }]));
  await release();
  // Once the story is out, the copy kept for safety has to go, or the story would remain as a
  // draft too.
  await waitFor(async () => expect(await listStoryDrafts('1')).toEqual([]));
  device.app.setState('active');
});

it('is still being published where its draft is opened meanwhile', async () => {
  const { unmount } = await openClip();
  // With the upload of the story held, the first page can go away and a second one open before the
  // publishing ends.
  const release = await sandbox.hold('POST story');
  await press('Share story');
  await waitFor(async () => expect(await sandbox.requests('POST story')).toHaveLength(1));
  await unmount();
  await waitFor(async () => expect(await listStoryDrafts('1')).toHaveLength(1));
  const [kept] = await listStoryDrafts('1');
  // A new page, which shares nothing with the first but the draft, has to find out that this draft
  // is being published.
  await render(<CreateStoryPage />, { wrapper: onScreenWith({ draft: kept }) });
  expect(screen.getByText('Publishing your story')).toBeVisible();
  await release();
  // The second page must also learn of the end, though the first one started the work.
  await waitFor(() => expect(screen.queryByText('Publishing your story')).toBeNull());
});

it('keeps what was refused when the screen is taken away, also a clip without a word', async () => {
  const { unmount } = await openClip();
  await sandbox.fail('POST story', { status: 422 });
  await press('Share story');
  await waitFor(() => expect(device.toasts.at(-1)).toMatch(/^Couldn't publish/));
  // Waits until the publishing is over, so that the draft checked below is kept because of the
  // refusal and not because of work still running.
  await waitFor(() => expect(screen.queryByText('Publishing your story')).toBeNull());
  await unmount();
  await waitFor(async () => expect(await listStoryDrafts('1')).toMatchObject([{ id: draft.id }]));
});

it('says when the work could not be kept, and asks before a switch of the account', async () => {
  const unmount = await write('Day five');
  // Lets one write to the drafts of account `1` fail, so the work can't be kept and the user has
  // to be asked.
  device.storage.failNext('write', 'storyDrafts:v1:1');
  // Not awaited yet: the answer comes after the alert is pressed, so waiting here would hang the
  // test.
  const leaving = mayLeaveAccount();
  await waitFor(() => expect(device.alerts.open).toMatchObject([{ title: 'Discard your changes?' }]));
  device.alerts.press('Stay');
  expect(await leaving).toBe(false);

  // The first failure was used up by the attempt above, so the save on unmounting needs one of its
  // own. With the screen gone there is no question left to ask, and a toast tells of the loss.
  device.storage.failNext('write', 'storyDrafts:v1:1');
  await unmount();
  await waitFor(() => expect(device.toasts).toEqual(["Couldn't save the draft."]));
});

it('asks before a film that was taken for it is thrown away, also while that is made smaller', async () => {
  await signInAs(sandbox, 'ava');
  await renderCoverable(CreateStoryPage);
  // Replaces the page with another screen and opens it anew on top, so that going back has
  // somewhere to lead.
  await act(async () => navigationRef.dispatch(StackActions.replace('Cover')));
  await act(async () => navigationRef.dispatch(StackActions.push('Tested')));
  // The test holds the end of the compression, so the back press below falls while the film is
  // still being made smaller.
  const compressed = Promise.withResolvers<string>();
  const compress = jest.spyOn(compression, 'compressVideo').mockReturnValue(compressed.promise);
  device.pickers.choose('clip.mp4');
  await fireEvent(screen.getByText('Camera'), 'longPress');
  await screen.findByText('Preparing the video');
  await act(async () => device.app.pressBack());
  // Staying must not stop the preparation, which goes on to deliver the film below.
  await act(async () => device.alerts.press('Stay'));

  await act(async () => compressed.resolve(device.files.add('small.mp4')));
  await press('Close');
  // The film was never edited, but it exists nowhere else in the story yet, so closing still has
  // to ask.
  expect(device.alerts.open).toMatchObject([{ title: 'Save as draft?' }]);
  await act(async () => device.alerts.press('Discard'));
  // Discarding the film leads back to the choice of a source rather than out of the page.
  expect(await screen.findByText('Camera')).toBeOnTheScreen();
  compress.mockRestore();
});

it('keeps nothing that was discarded', async () => {
  const unmount = await write('Day two');
  await press('Close');
  device.alerts.press('Discard');
  // The same unmounting that saves the work in the first test must save nothing after a discard.
  await unmount();
  // Writes take turns, so a save would be through after this.
  await deleteStoryDraft('1', 'another');
  expect(await listStoryDrafts('1')).toEqual([]);
});
