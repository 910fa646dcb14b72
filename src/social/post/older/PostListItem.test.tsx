/*
 * Runs the older card against a sandboxed server, mainly to see what happens when a request fails:
 * a like is taken back, a delete can be tried again, a block reports its error. A test renders a
 * fetched post, makes a route fail, presses buttons by their accessible names and then checks the
 * screen, the toasts or the owner's callbacks.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { blockAuthor } from '@/social/post/actions/blockAuthor';
import { isPostDeleted } from '@/social/post/actions/deletedPosts';
import { fetchPost } from '@/social/post/fetchPost';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { PostListItem } from './PostListItem';

const sandbox = setUpSandbox();
const Stack = createNativeStackNavigator();
/**
 * Waits for the button to appear, so a test can press something that the previous step is still
 * opening.
 */
const press = async (name: string) => fireEvent.press(await screen.findByRole('button', { name }));

beforeEach(() => signInAs(sandbox));

/**
 * The navigator is needed because the card asks whether its screen is focused. The returned mocks
 * stand for the owner, so tests can check what it was told.
 */
async function renderCard(postId: string) {
  const post = await fetchPost(postId);
  const owner = { callBack: jest.fn(), changeLikeByPostId: jest.fn() };
  await render(
    <NavigationContainer>
      <Stack.Navigator>
        <Stack.Screen name="Comments">{() => post && <PostListItem item={post} {...owner} />}</Stack.Screen>
      </Stack.Navigator>
    </NavigationContainer>,
    { wrapper: withStore },
  );
  return owner;
}

test('a failed like is taken back, for the owner too', async () => {
  const { changeLikeByPostId } = await renderCard('102');
  // Set after the card is rendered, so loading the post is not affected and only the reaction
  // fails.
  await sandbox.fail('POST post/:id/react');
  await press('Like');
  // The owner hears true before the request is sent and false once it has failed. The wait is
  // needed since a like is held back 100 ms to merge quick presses.
  await waitFor(() =>
    expect(changeLikeByPostId.mock.calls).toEqual([
      ['102', true],
      ['102', false],
    ]),
  );
  expect(screen.getByRole('button', { name: 'Like', selected: false })).toBeOnTheScreen();
});

test('a post that was hidden before can be brought back', async () => {
  // The post is hidden before it is fetched, so the card starts out in its hidden form.
  await sandbox.actAs('ava', 'POST', '/api/post/104/hide');
  await renderCard('104');
  expect(await screen.findByText('Post Hidden')).toBeVisible();
  await press('Undo');
  expect(await screen.findByRole('button', { name: 'Like' })).toBeVisible();
});

test('a failed delete keeps the confirmation open for another try', async () => {
  const { callBack } = await renderCard('105');
  await press('Post options');
  await press('Delete post');
  // The menu entry and the confirming button share the name 'Delete post'. Waiting for the
  // question makes sure the next press meets the confirmation.
  await screen.findByText('Do you want to delete your post?');

  // The second press below is expected to succeed without any reset, so the failure has to cover
  // one request only.
  await sandbox.fail('DELETE post/:id');
  await press('Delete post');
  await waitFor(() => expect(device.toasts).toEqual(["The post couldn't be deleted. Please try again."]));
  expect(isPostDeleted('105')).toBe(false);

  await press('Delete post');
  await waitFor(() => expect(callBack).toHaveBeenCalled());
  expect(isPostDeleted(105)).toBe(true);
});

test('a failed block says so', async () => {
  await sandbox.fail('POST user/block/:id');
  // Not awaited yet: the promise settles only after the alert is answered, so awaiting here would
  // hang the test.
  const outcome = blockAuthor({ id: '2', username: 'liam' });
  device.alerts.press('Block');
  expect(await outcome).toBe(false);
  expect(device.toasts).toEqual(['block erorr']);
});
