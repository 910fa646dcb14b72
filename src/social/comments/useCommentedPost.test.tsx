/*
 * Checks when useCommentedPost leaves the comments screen. Each case covers the comments with
 * another screen, changes the post or the block on its author, and then goes back. The route that
 * ends up in front gives the answer: Comments if the hook stayed, Fennik if it went back once
 * more.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, waitFor } from '@testing-library/react-native';

import { announceBlock, blockedMembers } from '@/core/user/blockedMembers';
import { goBack } from '@/navigation/navigate';
import { navigationRef } from '@/navigation/navigationRef';
import { markPostDeleted } from '@/social/post/actions/deletedPosts';
import { fetchPost } from '@/social/post/fetchPost';
import type { Post } from '@/social/post/Post';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { useCommentedPost } from './useCommentedPost';

const sandbox = setUpSandbox();
const Stack = createNativeStackNavigator();

function Commented() {
  useCommentedPost('102');
  return null;
}

// Each case has the end of the test's name, the change made while the comments are covered, and
// the route expected afterwards.
test.each<[string, (post: Post) => void, string]>([
  ['reading on', () => {}, 'Comments'],
  ['the post was deleted', ({ id }) => markPostDeleted(id), 'Fennik'],
  ['its author was blocked', ({ createByUserId }) => announceBlock(createByUserId!), 'Fennik'],
  [
    'its author was blocked by mistake',
    ({ createByUserId }) => {
      // The hook hears of this block before it is taken back, so it has to ask again on focus
      // whether the member is still blocked.
      announceBlock(createByUserId!);
      blockedMembers.note(createByUserId!, { isGone: false });
    },
    'Comments',
  ],
])('back from a screen above the comments, after %s', async (_, change, expected) => {
  await signInAs(sandbox);
  const post = await fetchPost('102');
  // Index 2 puts VideoFeed in front, with Comments right under it and Fennik at the bottom to fall
  // back to.
  await render(
    <NavigationContainer
      ref={navigationRef}
      initialState={{ index: 2, routes: [{ name: 'Fennik' }, { name: 'Comments' }, { name: 'VideoFeed' }] }}
    >
      <Stack.Navigator>
        <Stack.Screen name="Comments" component={Commented} />
        {['Fennik', 'VideoFeed'].map((name) => (
          <Stack.Screen key={name} name={name}>
            {() => null}
          </Stack.Screen>
        ))}
      </Stack.Navigator>
    </NavigationContainer>,
    { wrapper: withStore },
  );
  // The hook compares a blocked member with the post's author, so the post has to be loaded before
  // the change.
  await settle(sandbox);
  await act(async () => change(post!));
  // The change alone must not navigate. Going back without focus would close the screen above
  // instead of the comments.
  expect(navigationRef.getCurrentRoute()?.name).toBe('VideoFeed');
  await act(async () => goBack());
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe(expected));
});
