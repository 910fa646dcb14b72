/*
 * Checks that a block whose answer comes after the user has gone back does not close the next
 * screen as well. It runs once for each of the two post screens, on a real native stack. The
 * sandbox holds the request, so that going back falls between the confirmation and the answer.
 */
import { NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, screen, waitFor } from '@testing-library/react-native';

import { navigationRef } from '@/navigation/navigationRef';
import { device } from '@/testing/device';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { fetchPost } from './fetchPost';
import { ViewFullPostPage } from './full/ViewFullPostPage';
import { FullscreenPost } from './fullscreen/FullscreenPost';

const sandbox = setUpSandbox();
const Stack = createNativeStackNavigator();
const Blank = () => null;

it.each([
  ['full', ViewFullPostPage],
  ['fullscreen', FullscreenPost],
])('closes no screen below when a block is answered late: %s', async (_name, component) => {
  await signInAs(sandbox);
  const post = await fetchPost('101');
  await render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name="First" component={Blank} />
        <Stack.Screen name="Second" component={Blank} />
        <Stack.Screen name="Post" component={component} />
      </Stack.Navigator>
    </NavigationContainer>,
    { wrapper: withStore },
  );
  // Second lies between First and Post so that one pop too many would show: the route would then
  // be First.
  await act(async () => navigationRef.dispatch(StackActions.push('Second')));
  await act(async () => navigationRef.dispatch(StackActions.push('Post', { post, data: post })));
  await settle(sandbox);
  await press('Post options');
  await screen.findByRole('button', { name: /^Block/ });
  // The hold is set before the alert is confirmed, or the answer could arrive while the post is
  // still open.
  const release = await sandbox.hold('POST user/block/:id');
  await act(async () => press('Block'));
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await act(async () => device.alerts.press('Block'));
  await act(async () => navigationRef.goBack());
  // Fixes the starting point for the last check: one pop has removed Post, and the answer is still
  // held.
  expect(navigationRef.getCurrentRoute()?.name).toBe('Second');
  await act(async () => release());
  // Lets the late answer take effect first. Without this wait the last check could pass too early.
  await settle(sandbox);
  expect(navigationRef.getCurrentRoute()?.name).toBe('Second');
});
