/*
 * Tests the page that edits a published post, mostly where the page, the server and another phone
 * disagree. A test hands the page a post that may be out of date, changes the server's version
 * through requests of its own, and then looks at the screen or fetches the post again. Dropped,
 * lost and held answers set the order in which the page hears of things.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { fetchPost } from '@/social/post/fetchPost';
import type { Post } from '@/social/post/Post';
import { device } from '@/testing/device';
import { loseForGood } from '@/testing/loseForGood';
import { onScreenWith } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { EditPostPage } from './EditPostPage';

const sandbox = setUpSandbox();

/**
 * A caller that passes an older post gets a page that starts out behind the server. Without one,
 * post 105 is fetched fresh.
 */
async function open(known?: Post | null) {
  const post = known ?? (await fetchPost('105'));
  await render(<EditPostPage />, { wrapper: onScreenWith({ post }) });
  await settle(sandbox);
}

test('an edit that could not be saved is still there when its author comes back, and goes once it is', async () => {
  await signInAs(sandbox, 'ava');
  await open();
  await fireEvent.changeText(screen.getByLabelText('Post text'), 'Corrected');
  await sandbox.drop('PUT post/:id');
  await press('Save');
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  await press('Back');
  // Leaving asks nothing, because the edit is kept.
  expect(device.alerts.open).toEqual([]);
  await screen.unmount();

  // A new page with a fresh post: the text can only come from the kept edit.
  await open();
  expect(screen.getByText('Corrected')).toBeOnTheScreen();
  await press('Save');
  await waitFor(async () => expect(await fetchPost('105')).toMatchObject({ content: 'Corrected' }));
  await settle(sandbox);
  await screen.unmount();

  // The text differs from the saved one, so an edit that was still kept after its save would show
  // up here.
  const post = await fetchPost('105');
  await sandbox.actAs('ava', 'PUT', '/api/post/105', { ...post, content: 'From another phone' });
  await open();
  expect(screen.getByText('From another phone')).toBeOnTheScreen();
});

test('shows what another phone has written since the post was loaded, but not over what is typed', async () => {
  await signInAs(sandbox, 'ava');
  const known = await fetchPost('105');
  const write = (content: string) => sandbox.actAs('ava', 'PUT', '/api/post/105', { ...known, content });
  await write('From the tablet');
  await open(known);
  expect(screen.getByText('From the tablet')).toBeOnTheScreen();
  await screen.unmount();

  // Holding the answer lets the typing come first. The late answer carries the tablet's text,
  // which must not replace it.
  const release = await sandbox.holdAnswer('GET post/:id');
  await render(<EditPostPage />, { wrapper: onScreenWith({ post: known }) });
  await fireEvent.changeText(screen.getByLabelText('Post text'), 'Typed at once');
  await act(release);
  await settle(sandbox);
  expect(screen.getByText('Typed at once')).toBeOnTheScreen();
});

test('a photo and music that were taken off on another phone are not offered again', async () => {
  await signInAs(sandbox, 'ava');
  const known = (await fetchPost('118'))!;
  // Only the post handed to the page has this music; the server's version has none, and lacks the
  // first photo as well.
  const files = known.files.map((file) => ({ ...file, music: { trackId: 1, title: 'Sunday Market' } }));
  await sandbox.actAs('ava', 'PUT', '/api/post/118', { ...known, files: known.files.slice(1) });
  await open({ ...known, files });
  expect(screen.getAllByLabelText('Remove')).toHaveLength(1);
  expect(screen.queryByText('Sunday Market')).not.toBeOnTheScreen();
});

test('what another phone does to the photos stays, whatever is done to them here', async () => {
  await signInAs(sandbox, 'ava');
  const known = (await fetchPost('118'))!;
  // The query alone makes four different files out of one photo.
  const [one, two, three, four] = ['one', 'two', 'three', 'four'].map((name) => ({
    ...known.files[0],
    url: `${known.files[0]?.url}?${name}`,
  }));
  const write = (...files: unknown[]) => sandbox.actAs('ava', 'PUT', '/api/post/118', { ...known, files });
  await write(one, two, three);
  const listed = await fetchPost('118');

  // Before the newest version has loaded.
  await write(two, three, four);
  const release = await sandbox.holdAnswer('GET post/:id');
  await render(<EditPostPage />, { wrapper: onScreenWith({ post: listed }) });
  // The page still lists one, two and three, so the second button takes off two.
  await fireEvent.press(screen.getAllByLabelText('Remove')[1]!);
  await act(release);
  await settle(sandbox);
  // Three and four are left: the newest list without the photo removed here. One went on the other
  // phone.
  expect(screen.getAllByLabelText('Remove')).toHaveLength(2);

  // After it has, and before the author is back at an edit that was not saved.
  await write(two, three);
  // The removal of two is not saved, and has to outlast the page.
  await sandbox.drop('PUT post/:id');
  await press('Save');
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  await screen.unmount();
  // Two is still on the server and one is back, at the end.
  await write(two, three, one);
  await open(await fetchPost('118'));
  await press('Save');
  await settle(sandbox);
  // The kept edit is a removal, not a whole list: two goes, while the other phone's loss of four
  // and its return of one both stand.
  expect((await fetchPost('118'))?.files.map(({ url }) => url)).toEqual([three?.url, one?.url]);
});

test('a text can be taken back after a save that nobody heard of', async () => {
  await signInAs(sandbox, 'ava');
  const before = await fetchPost('105');
  await open();
  await fireEvent.changeText(screen.getByLabelText('Post text'), 'Corrected');
  // Neither the save nor the check after it gets an answer, so the server may hold the new text
  // while the page can't tell.
  await loseForGood(sandbox, 'PUT post/:id', 'GET post/:id', () => press('Save'));
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  // This is the text the page began with. Taking it for unchanged and sending nothing would leave
  // "Corrected" on the server.
  await fireEvent.changeText(screen.getByLabelText('Post text'), String(before?.content));
  await press('Save');
  await settle(sandbox);
  expect(await fetchPost('105')).toMatchObject({ content: before?.content });
});

test('the music that plays with a post is named, and can be taken off', async () => {
  await signInAs(sandbox, 'ava');
  const post = await fetchPost('105');
  // The same track goes on every file of the post, and one press has to take it off them all.
  const files = post?.files.map((file) => ({ ...file, music: { trackId: 1, title: 'Sunday Market' } }));
  await sandbox.actAs('ava', 'PUT', '/api/post/105', { ...post, files });
  await open();
  await press('Remove Sunday Market');
  await press('Save');
  await settle(sandbox);
  const saved = await fetchPost('105');
  // The files themselves must come through the save, in the same order.
  expect(saved?.files.map(({ url, music }) => [url, music])).toEqual(
    files?.map(({ url }) => [url, undefined]),
  );
});

test('says that another phone has deleted the post', async () => {
  await signInAs(sandbox, 'ava');
  await open();
  // Deleted after the page has loaded, so the save is the first to find out.
  await sandbox.actAs('ava', 'DELETE', '/api/post/105');
  await press('Save');
  await waitFor(() => expect(device.toasts).toEqual(['This Post is deleted by user']));
});

test('does not call the post deleted where only a product that it names is gone', async () => {
  await signInAs(sandbox, 'ava');
  await open();
  // The status is that of a missing post, and only the code tells the two apart. The general
  // message is expected, as the post still exists.
  await sandbox.fail('PUT post/:id', { status: 404, code: 'PRODUCT_NOT_FOUND' });
  await press('Save');
  await waitFor(() => expect(device.toasts).toEqual(['Something went wrong. Try again.']));
});
