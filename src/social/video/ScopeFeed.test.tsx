/*
 * Renders the feed of one scope with a mocked list and checks taps, pulling for new videos, and
 * which posts are left out. `watch` does the common part: it mocks the request, mounts the feed
 * and gives the pager a size. The last test also uses the sandbox's own posts, to follow a hidden
 * one from the options menu to the server and back into a feed.
 */
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { Fennik } from '@/core/api/Fennik';
import { fetchPost } from '@/social/post/fetchPost';
import type { Post } from '@/social/post/Post';
import { postChanges } from '@/social/post/postChanges';
import { readPost } from '@/social/post/readPost';
import { onScreen } from '@/testing/onScreen';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { ScopeFeed } from './ScopeFeed';
import { videoOptionsFor } from './videoOptionsFor';

const sandbox = setUpSandbox();
/**
 * A post in the server's form. Tests that need a `Post`, as for `leading`, pass it through
 * `readPost` first.
 */
const video = (id: number, content: string) => ({
  id,
  content,
  files: [{ url: `https://media.example/${id}.mp4`, mimetype: 'video/mp4' }],
});

beforeEach(() => signInAs(sandbox, 'ava'));

/**
 * `list` is what the server answers and `leading` what the member had open before. The first file
 * of the first leading post counts as the tapped one.
 */
async function watch(list: unknown[], leading: Post[] = []) {
  // The array is copied at each call, so a test can change `list` later and the next request will
  // see it, while answers already given stay as they were.
  jest.spyOn(Fennik, 'getPost').mockImplementation(async () => ({ data: { list: [...list] } }));
  await render(
    <ScopeFeed
      scope="for-you"
      leading={leading}
      tappedUrl={leading[0]?.files[0]?.url}
      hiddenPostIds={new Set()}
      isCleared={false}
      bottomInset={0}
      onClear={jest.fn()}
      onHidden={jest.fn()}
    />,
    { wrapper: onScreen },
  );
  const pager = await screen.findByTestId('video-pager');
  // No real layout happens in a test, so the pager is told its height by hand.
  await fireEvent(pager, 'layout', { nativeEvent: { layout: { height: 800, width: 360 } } });
}

test('a double tap leaves the video playing', async () => {
  await watch([video(1, 'Old')]);
  // Two presses at one point, 200 ms apart. The name matches both labels because the first press
  // may already have changed it.
  for (const timestamp of [1000, 1200])
    await fireEvent.press(await screen.findByRole('button', { name: /^(Pause|Play) video$/ }), {
      nativeEvent: { pageX: 180, pageY: 400, timestamp },
    });
  expect(screen.getByRole('button', { name: 'Pause video' })).toBeVisible();
});

test('a pull shows the video that is new', async () => {
  const list = [video(1, 'Old')];
  await watch(list);
  await screen.findByText('Old');

  // Changes the very array that the mock reads, so the refresh below gets the new video first.
  list.unshift(video(2, 'New'));
  await act(async () => screen.getByTestId('video-pager').props.refreshControl.props.onRefresh());
  await settle(sandbox);
  expect(await screen.findByText('New')).toBeVisible();
  expect(screen.queryByText('Old')).toBeNull();
});

// Each case makes a post odd in one way. The tapped one must open all the same, while the others
// with that oddity, from the feed or from the opening list, must not push "Next" away.
test.each<[string, object]>([
  ['was hidden', { alreadyHidden: true }],
  ['has no type', { files: [{ url: 'https://media.example/2.mp4' }] }],
])('a tapped video that %s opens, and the feed leaves out others like it', async (_, fields) => {
  const odd = (id: number, content: string) => readPost({ ...video(id, content), ...fields })!;
  await watch([odd(4, 'Of the feed'), video(1, 'Next')], [odd(2, 'Tapped'), odd(3, 'Under it')]);
  expect(await screen.findByText('Tapped')).toBeVisible();
  await fireEvent(screen.getByTestId('video-pager'), 'touchStart');
  // "Next" is not the page in view, so hidden elements have to be searched as well.
  expect(await screen.findByText('Next', { includeHiddenElements: true })).toBeOnTheScreen();
});

test('a video that the member does not want is hidden in the other lists too', async () => {
  const post = (await fetchPost('104'))!;
  const onHidden = jest.fn();
  const options = videoOptionsFor(post, { isOwn: false, onHidden });
  // If the option were absent, `?.` would press nothing and the expectation on `onHidden` would
  // fail.
  await options.find(({ key }) => key === 'notinterested')?.onPress();
  expect(onHidden).toHaveBeenCalledWith('104');
  // The server only toggles, so a second tap there would bring it back.
  expect(postChanges.latest(post).alreadyHidden).toBe(true);
  // The local change is there at once, but the server's copy may follow later, so it is asked
  // until it agrees.
  await waitFor(async () => expect((await fetchPost('104'))?.alreadyHidden).toBe(true));

  // They may say so again of one that they have tapped since.
  const hidden = (await fetchPost('104'))!;
  // This copy already comes as hidden from the server. Pressing the option again must leave it
  // hidden and not toggle it back.
  await videoOptionsFor(hidden, { isOwn: false, onHidden })
    .find(({ key }) => key === 'notinterested')
    ?.onPress();
  expect(postChanges.latest(hidden).alreadyHidden).toBe(true);

  // Nor does it come back from the list that they opened the feed from.
  await watch([], [readPost(video(5, 'Tapped'))!, post]);
  // `post` was read before it was hidden, so the feed has to learn of the change from elsewhere
  // than the server's first answer.
  expect(await screen.findByText('Tapped')).toBeVisible();
  await fireEvent(screen.getByTestId('video-pager'), 'touchStart');
  // Searching hidden elements too makes sure that the post is not waiting on a page out of view.
  expect(screen.queryByText(/Twelve knots/, { includeHiddenElements: true })).toBeNull();
});
