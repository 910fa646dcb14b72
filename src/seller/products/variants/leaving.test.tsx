/*
 * Checks where the seller ends up when the answer to the sent sizes comes after they have left the
 * screen. Both cases start with `sendSizes`, which puts AddVariant above a blank route, holds the
 * request and hands back its release. Each then moves away, releases the answer, and reads the
 * current route from `navigationRef`.
 */
import { NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, render, waitFor } from '@testing-library/react-native';

import { appLock } from '@/navigation/appLock';
import { navigationRef } from '@/navigation/navigationRef';
import { screens } from '@/navigation/screens';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { AddVariant } from './AddVariant';

const sandbox = setUpSandbox();

const Stack = createNativeStackNavigator();
const Blank = () => null;

/** Sends the sizes, and answers what lets the server answer. */
async function sendSizes() {
  await signInAs(sandbox, 'sofia');
  appLock.send({ type: 'unlocked' });
  const params = { productId: '501', scr: 2 };
  await render(
    <NavigationContainer
      ref={navigationRef}
      initialState={{ routes: [{ name: 'Below' }, { name: screens.addVariant, params }] }}
    >
      <Stack.Navigator screenOptions={{ headerShown: false }}>
        <Stack.Screen name="Below" component={Blank} />
        <Stack.Screen name={screens.addVariant} component={AddVariant} />
        <Stack.Screen name={screens.variantList} component={Blank} />
      </Stack.Navigator>
    </NavigationContainer>,
    { wrapper: withStore },
  );
  await press('L');
  // The hold has to stand before Next is pressed, or the answer could come before the test has
  // moved away.
  const release = await sandbox.hold('POST products/variant');
  await press('Next');
  return release;
}

it('opens no list of variants above the screen that the seller went back to', async () => {
  const release = await sendSizes();
  // This takes AddVariant off the stack, so its late answer must not lead anywhere.
  await press('Back');
  await release();
  await settle(sandbox);
  expect(navigationRef.getCurrentRoute()?.name).toBe('Below');
});

it('leads on to the variants once the seller is back from another screen', async () => {
  const release = await sendSizes();
  // Pushing leaves AddVariant in the stack beneath, so its step to the list is put off and not
  // dropped.
  await act(async () => navigationRef.dispatch(StackActions.push('Below')));
  await release();
  await settle(sandbox);
  // The answer is in by now, but the list must wait until AddVariant is in front again.
  expect(navigationRef.getCurrentRoute()?.name).toBe('Below');
  await act(async () => navigationRef.goBack());
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe(screens.variantList));
});
