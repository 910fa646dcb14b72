/*
 * Renders FeedList in a navigation container with the app's store and checks what a member would
 * notice: how many cards are mounted and redrawn, which video plays, whether the reading flag is
 * reset and whether the footer offers another try. Each test signs in and makes its own session,
 * while the store and readingOn are shared by all of them.
 */
import { NavigationContainer } from '@react-navigation/native';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';
import { range } from 'es-toolkit';

import { setPostList } from '@/core/store/slices/postListActions';
import { store } from '@/core/store/store';
import { getStrings } from '@/i18n/useStrings';
import { readList } from '@/lib/read';
import { postChanges } from '@/social/post/postChanges';
import { readPost } from '@/social/post/readPost';
import { device } from '@/testing/device';
import { noteCount } from '@/testing/noteCount';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { FeedList } from './FeedList';
import { createFeedSession } from './FeedSession';
import { readingOn } from './readingOn';

const sandbox = setUpSandbox();
const videoPost = (id: number) => ({
  id,
  files: [{ url: `https://media.example/${id}.mp4`, mimetype: 'video/mp4' }],
});
const cards = () => screen.getAllByTestId(/^post-\d+$/);
/**
 * Fills the store without a request. Going through readList and readPost gives the posts the app's
 * own shape, in which the number 2 has become the id '2'.
 */
const load = (count: number) =>
  act(() =>
    store.dispatch(
      setPostList(
        readList(
          range(count).map((n) => ({ id: n + 1, content: 'Hello' })),
          readPost,
        ),
      ),
    ),
  );

test('a long feed mounts no more cards than a short one, and a like redraws one of them', async () => {
  await signInAs(sandbox);
  const session = createFeedSession({ isFriendsMode: false, isHomepage: false });
  await load(100);
  await render(
    <NavigationContainer>
      <FeedList topKey={0} session={session} header={null} onRefresh={jest.fn()} />
    </NavigationContainer>,
    { wrapper: withStore },
  );
  await settle(sandbox);
  // The count for 100 posts is the ceiling for 5000, so the test doesn't depend on how many cards
  // the list keeps mounted.
  const mounted = cards().length;
  await load(5000);
  await settle(sandbox);
  expect(cards().length).toBeLessThanOrEqual(mounted);

  // A card that renders again gets new child elements, while one that is skipped keeps its old
  // ones. Comparing the children by identity therefore tells which were redrawn.
  const before = new Set(cards().map(({ props }) => props.children));
  await act(() => postChanges.note('2', { alreadyLiked: true }));
  const redrawn = cards()
    .filter(({ props }) => !before.has(props.children))
    .map(({ props }) => props.testID);
  noteCount('cards', redrawn.length);
  expect(redrawn).toEqual(['post-2']);
});

test('a post that comes in above takes the place in view, and plays', async () => {
  await signInAs(sandbox);
  const session = createFeedSession({ isFriendsMode: false, isHomepage: false });
  const answerPosts = (...ids: number[]) =>
    sandbox.answer('GET post', { data: { list: ids.map(videoPost) } });
  const playing = () =>
    device.players.video.filter((player) => player.playing).map(({ source }) => JSON.stringify(source));

  await answerPosts(1, 2);
  await render(
    <NavigationContainer>
      <FeedList topKey={0} session={session} header={null} onRefresh={jest.fn()} />
    </NavigationContainer>,
    { wrapper: withStore },
  );
  await act(async () => void session.feed.reload());
  await settle(sandbox);
  await waitFor(() => expect(playing()).toEqual([expect.stringContaining('1.mp4')]));

  // Post 3 arrives above the others while the list stands at its top, so index 0 now belongs to
  // it. Its row has to start and that of post 1 has to stop, as the expected list has a single
  // player.
  await answerPosts(3, 1, 2);
  await act(async () => void session.feed.tick());
  await settle(sandbox);
  await waitFor(() => expect(playing()).toEqual([expect.stringContaining('3.mp4')]));
});

test('the create button is back for the next feed, wherever the member left the last one', async () => {
  await signInAs(sandbox);
  const session = createFeedSession({ isFriendsMode: false, isHomepage: false });
  const { unmount } = await render(
    <NavigationContainer>
      <FeedList topKey={0} session={session} header={null} onRefresh={jest.fn()} />
    </NavigationContainer>,
    { wrapper: withStore },
  );
  // The height must not be 0, because FeedList ignores scroll events from a list without a size.
  // The offset of 900 lies well past its reading limit of 120.
  const size = { height: 800, width: 360 };
  await fireEvent.scroll(screen.getByTestId('feed'), {
    nativeEvent: { contentOffset: { x: 0, y: 900 }, layoutMeasurement: size, contentSize: size },
  });
  expect(readingOn.get()).toBe(true);
  await unmount();
  // The flag outlives the component, so without the reset on unmount the next feed would begin as
  // if it were scrolled down.
  expect(readingOn.get()).toBe(false);
});

test('whoever has reached the end during a pull in vain can ask for more there', async () => {
  await signInAs(sandbox);
  const session = createFeedSession({ isFriendsMode: false, isHomepage: false });
  const { feed } = session;
  await render(
    <NavigationContainer>
      <FeedList topKey={0} session={session} header={null} onRefresh={jest.fn()} />
    </NavigationContainer>,
    { wrapper: withStore },
  );
  await act(() => feed.reload());
  await sandbox.fail('GET post');
  // The end is reached while the pull is still running, and the pull fails only afterwards. The
  // footer's message needs both, the noted end and the error, whichever comes first.
  await act(async () => {
    const pull = feed.refresh();
    await fireEvent(screen.getByTestId('feed'), 'endReached');
    await pull;
  });
  expect(screen.getByText(getStrings().loadMoreFailed)).toBeOnTheScreen();
  await settle(sandbox);
});
