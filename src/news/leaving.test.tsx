import { NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { navigationRef } from '@/navigation/navigationRef';
import { screens } from '@/navigation/screens';
import { storage } from '@/platform/storage';
import { device } from '@/testing/device';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { CorvNewsComposer } from './composer/CorvNewsComposer';
import { CorvNewsSafety } from './composer/CorvNewsSafety';
import { GroupChatScreen } from './groups/chat/GroupChatScreen';
import { HiddenGroupsScreen } from './groups/list/HiddenGroupsScreen';
import { createHiddenGroup } from './groups/store/hiddenGroups';

const sandbox = setUpSandbox();
beforeEach(() => signInAs(sandbox));

const Stack = createNativeStackNavigator();
const Blank = () => null;

/** Opens these screens above each other. */
async function open(...names: string[]) {
  await render(
    <NavigationContainer
      ref={navigationRef}
      initialState={{ routes: ['Below', ...names].map((name) => ({ name })) }}
    >
      <Stack.Navigator>
        <Stack.Screen name="Below" component={Blank} />
        <Stack.Screen name={screens.corvNewsComposer} component={CorvNewsComposer} />
        <Stack.Screen name={screens.corvNewsSafety} component={CorvNewsSafety} />
        <Stack.Screen name={screens.corvNewsGroups} component={HiddenGroupsScreen} />
        <Stack.Screen name={screens.corvNewsGroupChat} component={GroupChatScreen} />
      </Stack.Navigator>
    </NavigationContainer>,
    { wrapper: withStore },
  );
  await settle(sandbox);
}

const shown = () => navigationRef.getCurrentRoute()?.name;

it('closes only the safety guide, however often it is accepted', async () => {
  await open(screens.corvNewsComposer, screens.corvNewsSafety);
  const writing = Promise.withResolvers<void>();
  jest.spyOn(storage, 'setItem').mockReturnValueOnce(writing.promise).mockReturnValueOnce(writing.promise);
  await press('I understand');
  await press('I understand');
  await act(async () => writing.resolve());
  expect(shown()).toBe(screens.corvNewsComposer);
});

it('offers no article again that was published beneath another screen', async () => {
  await open(screens.corvNewsComposer);
  await fireEvent.changeText(screen.getByPlaceholderText('Titolo'), 'Harbour lights');
  await fireEvent.changeText(screen.getByPlaceholderText('Racconta i fatti…'), 'They are on again.');
  const release = await sandbox.hold('POST corvnews/anonymous');
  await press('Pubblica');
  await act(async () => navigationRef.dispatch(StackActions.push(screens.corvNewsSafety)));
  await release();
  await settle(sandbox);
  await press('I understand');
  await waitFor(() => expect(shown()).toBe('Below'));
});

it('changes nothing of an article that is on its way', async () => {
  await open(screens.corvNewsComposer);
  const title = () => screen.getByPlaceholderText('Titolo');
  await fireEvent.changeText(title(), 'Harbour lights');
  await fireEvent.changeText(screen.getByPlaceholderText('Racconta i fatti…'), 'They are on again.');
  device.pickers.choose('a.jpg');
  await press(/Aggiungi/);
  const release = await sandbox.hold('POST corvnews/anonymous');
  await press('Pubblica');
  await press(/Foto 1/);
  await fireEvent.changeText(title(), 'Harbour lights, and more');
  // The photo goes out with it, so it must not look as if it had been taken off.
  expect(screen.getByRole('button', { name: /Foto 1/ })).toBeOnTheScreen();
  expect(title()).toHaveDisplayValue('Harbour lights');
  await Promise.all([release(), settle(sandbox)]);
});

it('leaves no copy of a picked photo on the phone that is not published', async () => {
  await open(screens.corvNewsComposer);
  for (const name of ['a.jpg', 'b.jpg']) {
    device.pickers.choose(name);
    await press(/Aggiungi/);
  }
  await press(/Foto 1/);
  await waitFor(() => expect(device.files.uris()).toEqual([expect.stringContaining('b.jpg')]));
  await act(async () => navigationRef.goBack());
  await waitFor(() => expect(device.files.uris()).toEqual([]));
});

it('shares no invite above the screen that the member went on to', async () => {
  const { groupPublicId } = await createHiddenGroup('Pier');
  await open(screens.corvNewsGroups);
  await act(async () =>
    navigationRef.dispatch(StackActions.push(screens.corvNewsGroupChat, { groupPublicId })),
  );
  await settle(sandbox);
  const release = await sandbox.hold('POST corvnews/groups/invite');
  await press('Invite');
  await act(async () => navigationRef.goBack());
  await release();
  await settle(sandbox);
  expect(device.shared).toEqual([]);
});

it('opens no new group above the screen that the member went on to', async () => {
  await open(screens.corvNewsGroups);
  await press('New group');
  await fireEvent.changeText(screen.getByPlaceholderText('Group name'), 'Pier');
  const release = await sandbox.hold('POST corvnews/groups');
  await press('Create');
  await act(async () => navigationRef.goBack());
  await release();
  await settle(sandbox);
  expect(shown()).toBe('Below');
});
