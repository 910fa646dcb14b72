/*
 * Checks what becomes of drafts, picked files, pending requests and the screen stack when a member
 * leaves, publishes, creates or joins. `open` builds a navigator with the named screens stacked
 * over a blank one; the tests then press labels and read the outcome from the current route, the
 * alerts, the files on the device and the requests that the sandbox recorded. Several tests hold a
 * request, act while it is pending and then release it, so the order of hold, press and release is
 * what they are about. Signing in and unlocking come before each test, ahead of the first render.
 */
import { NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { appLock } from '@/navigation/appLock';
import { navigationRef } from '@/navigation/navigationRef';
import { screens } from '@/navigation/screens';
import { storage } from '@/platform/storage';
import { device } from '@/testing/device';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';
import { toast } from '@/ui/toast';

import { CorvNewsArticleScreen } from './article/CorvNewsArticleScreen';
import { CorvNewsChannel } from './channel/CorvNewsChannel';
import { CorvNewsComposer } from './composer/CorvNewsComposer';
import { CorvNewsSafety } from './composer/CorvNewsSafety';
import { GroupChatScreen } from './groups/chat/GroupChatScreen';
import { HiddenGroupsScreen } from './groups/list/HiddenGroupsScreen';
import { createHiddenGroup, createInviteCode } from './groups/store/hiddenGroups';

/**
 * One sandbox serves all the tests below. They steer its answers with `hold`, `fail` and `lose`,
 * and read back with `requests` what the app has asked for.
 */
const sandbox = setUpSandbox();
beforeEach(async () => {
  await signInAs(sandbox);
  // The lock is kept outside the component tree, so it can be opened before anything has been
  // rendered.
  appLock.send({ type: 'unlocked' });
});

const Stack = createNativeStackNavigator();
/**
 * Lies at the bottom of the stack so that the screens above it have somewhere to go back to. When
 * `shown()` gives 'Below', everything above it has closed.
 */
const Blank = () => null;

/** Opens these screens above each other. */
async function open(...names: string[]) {
  // The last name is the screen on show: `open(a, b)` starts with the routes Below, a and b, and
  // going back once leads to a. With no names only the blank screen is there.
  await render(
    <NavigationContainer
      ref={navigationRef}
      initialState={{ routes: ['Below', ...names].map((name) => ({ name })) }}
    >
      <Stack.Navigator>
        <Stack.Screen name="Below" component={Blank} />
        <Stack.Screen name={screens.corvNewsTab} component={CorvNewsChannel} />
        <Stack.Screen name={screens.corvNewsArticle} component={CorvNewsArticleScreen} />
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

/**
 * The name of the focused route, read afresh at each call, so it can be polled within `waitFor`.
 */
const shown = () => navigationRef.getCurrentRoute()?.name;

// Both presses are waiting on storage when it answers. If each of them closed one screen, the
// second would take the composer too and the route would end as Below.
it('closes only the safety guide, however often it is accepted', async () => {
  await open(screens.corvNewsComposer, screens.corvNewsSafety);
  const writing = Promise.withResolvers<void>();
  // Two writes get the same unresolved promise, one for each press. Further calls to `setItem`
  // would reach the real method again, because only these two answers are queued.
  jest.spyOn(storage, 'setItem').mockReturnValueOnce(writing.promise).mockReturnValueOnce(writing.promise);
  await press('I understand');
  await press('I understand');
  await act(async () => writing.resolve());
  expect(shown()).toBe(screens.corvNewsComposer);
});

/**
 * Fills in both text fields of the composer, which must already be on show. The title is what the
 * tests look for later, in the list or in a reopened composer.
 */
async function write(title = 'Harbour lights') {
  await fireEvent.changeText(screen.getByPlaceholderText('Title'), title);
  await fireEvent.changeText(screen.getByPlaceholderText('Tell the facts…'), 'They are on again.');
}

// Runs once for each way of leaving. Both must lead to the same question, and only the answer
// "Leave" may close the composer.
it.each([
  ["the phone's button", async () => void device.app.pressBack()],
  ['"Cancel"', () => press('Cancel')],
])('throws no article away unasked: %s', async (_way, leave) => {
  await open();
  await act(async () => navigationRef.dispatch(StackActions.push(screens.corvNewsComposer)));
  await write();
  await act(leave);
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await act(async () => device.alerts.press('Stay'));
  expect(screen.getByPlaceholderText('Title')).toHaveDisplayValue('Harbour lights');
  // Having answered "Stay" once must not count as leave to go: the second attempt has to ask
  // again.
  await act(leave);
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await act(async () => device.alerts.press('Leave'));
  await waitFor(() => expect(shown()).toBe('Below'));
});

// The stack goes from Below, composer, guide to Below, guide while the guide is on top, and
// accepting the guide then uncovers Below. Were the published composer still there, its article
// could be sent twice.
it('offers no article again that was published beneath another screen', async () => {
  await open(screens.corvNewsComposer);
  await write();
  // The hold has to be in place before "Publish" is pressed, or the answer could arrive before the
  // guide covers the composer.
  const release = await sandbox.hold('POST corvnews/anonymous');
  await press('Publish');
  await act(async () => navigationRef.dispatch(StackActions.push(screens.corvNewsSafety)));
  await release();
  await settle(sandbox);
  await press('I understand');
  await waitFor(() => expect(shown()).toBe('Below'));
});

// An anonymous article must not be tied to its writer by what the app asks for next. A request
// with an authorization header names the member, so listing and opening the new article must add
// none.
it('lists and opens a new anonymous article without a request that would tell who wrote it', async () => {
  await open(screens.corvNewsTab, screens.corvNewsComposer);
  await write();
  const ofMember = async () => (await sandbox.requests()).filter(({ headers }) => headers.authorization);
  // Taken after the channel and the composer were opened, so their own requests are in both lists
  // and only what follows "Publish" can make the lists differ.
  const before = await ofMember();
  await press('Publish');
  await waitFor(() => expect(shown()).toBe(screens.corvNewsTab));
  await press('Harbour lights');
  await waitFor(() => expect(shown()).toBe(screens.corvNewsArticle));
  await settle(sandbox);
  expect(await ofMember()).toEqual(before);
});

// The held request keeps the article under way while its photo, "Cancel" and its title are tried
// in turn. None of them may have an effect.
it('changes nothing of an article that is on its way', async () => {
  await open(screens.corvNewsComposer);
  const title = () => screen.getByPlaceholderText('Title');
  await write();
  device.pickers.choose('a.jpg');
  await press(/Add/);
  const release = await sandbox.hold('POST corvnews/anonymous');
  await press('Publish');
  await press(/Photo 1/);
  // It can no longer be taken back, so nothing may look as if it could.
  await press('Cancel');
  expect(shown()).toBe(screens.corvNewsComposer);
  await fireEvent.changeText(title(), 'Harbour lights, and more');
  // The photo goes out with it, so it must not look as if it had been taken off.
  expect(screen.getByRole('button', { name: /Photo 1/ })).toBeOnTheScreen();
  expect(title()).toHaveDisplayValue('Harbour lights');
  // Lets the held answer through before the test ends, so that no publishing is left running into
  // the next one.
  await Promise.all([release(), settle(sandbox)]);
});

// "Publish" is pressed while the picker has yet to deliver, so publishing has to wait for the file
// instead of sending the text alone.
it('publishes an article with the video that was still being fetched', async () => {
  await open(screens.corvNewsComposer);
  await write();
  const fetched = device.pickers.chooseLate('a.mp4');
  await press(/Add/);
  await press('Publish');
  await act(async () => fetched());
  await waitFor(() => expect(shown()).toBe('Below'));
  const [sent] = await sandbox.requests('POST corvnews/anonymous');
  // `toMatchObject` compares the length of arrays, so `[{}]` asks for exactly one file, whatever
  // its fields are.
  expect(sent?.body).toMatchObject({ files: [{}] });
});

// The counterpart of the late video: here the pick that publishing waits for fails. The member is
// told, and no request goes out with the text alone.
it('publishes no article without the video that could not be fetched', async () => {
  await open(screens.corvNewsComposer);
  await write();
  const { promise, reject } = Promise.withResolvers<never>();
  // Queues a promise of the test's own as the picker's answer, so that it can be rejected after
  // "Publish" has been pressed.
  device.pickers.answers.push(promise);
  await press(/Add/);
  await press('Publish');
  await act(async () => reject(new Error('No space left')));
  await settle(sandbox);
  expect(device.toasts).toEqual(['Something went wrong']);
  expect(await sandbox.requests('POST corvnews/anonymous')).toEqual([]);
});

it('leaves no copy of a picked photo on the phone that is not published', async () => {
  await open(screens.corvNewsComposer);
  for (const name of ['a.jpg', 'b.jpg']) {
    device.pickers.choose(name);
    await press(/Add/);
  }
  // Pressing a picked photo takes it off the article. Its copy must go at once, without waiting
  // for the composer to close, so of the two files only that of b.jpg is left.
  await press(/Photo 1/);
  await waitFor(() =>
    expect(device.files.uris().map((uri) => String(device.files.read(uri)))).toEqual(['image of b.jpg']),
  );
  // Leaving the composer has to clear away the copies that were still attached.
  await act(async () => navigationRef.goBack());
  await waitFor(() => expect(device.files.uris()).toEqual([]));
});

// The writer is gone when the error arrives, so a toast has to tell them. The text and the photo
// must outlast the closed composer until the writer comes back and discards them.
it('gives back an article that failed after its writer had left, and keeps no position', async () => {
  await open(screens.corvNewsComposer);
  await write();
  device.pickers.choose('a.jpg');
  await press(/Add/);
  jest.spyOn(toast, 'show');
  const release = await sandbox.hold('POST corvnews/anonymous');
  // Works together with the hold above: the request first waits, and once released it is answered
  // with status 500.
  await sandbox.fail('POST corvnews/anonymous', { status: 500 });
  await press('Publish');
  // Goes back only once the request is out, so that it is the answer, not the sending, that falls
  // after the leaving.
  await waitFor(async () => expect(await sandbox.requests('POST corvnews/anonymous')).toHaveLength(1));
  await act(async () => navigationRef.goBack());
  await Promise.all([release(), settle(sandbox)]);
  await waitFor(() => expect(toast.show).toHaveBeenCalledWith('Publishing failed. Try again.', toast.LONG));
  // The copy of the photo must still be there, since the returned article needs it for another
  // try.
  expect(device.files.uris().map((uri) => device.files.read(uri).toString())).toEqual(['image of a.jpg']);

  await act(async () => navigationRef.dispatch(StackActions.push(screens.corvNewsComposer)));
  expect(screen.getByPlaceholderText('Title')).toHaveDisplayValue('Harbour lights');
  // Discarding the returned article is what finally ends the life of the photo's copy.
  await press('Cancel');
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  await act(async () => device.alerts.press('Leave'));
  await waitFor(() => expect(device.files.uris()).toEqual([]));
});

// A real-name article uploads its photo before it is posted. If publishing carried on after the
// change of member, the post would go out under the session of liam.
it('publishes nothing in the name of the next member', async () => {
  await open(screens.corvNewsComposer);
  await write();
  await press(/Real name/);
  device.pickers.choose('a.jpg');
  await press(/Add/);
  const release = await sandbox.hold('PUT /files/*');
  await press('Publish');
  // Makes sure that the upload has begun under the first member before the second one signs in.
  await waitFor(async () => expect(await sandbox.requests('PUT /files/*')).toHaveLength(1));
  await act(async () => navigationRef.goBack());
  await act(async () => {
    await signInAs(sandbox, 'liam');
  });
  await release();
  await settle(sandbox);
  expect(await sandbox.requests('POST corvnews')).toEqual([]);
  // The abandoned article must not leave its photo on the phone for the next member either.
  expect(device.files.uris()).toEqual([]);
});

// The invite is asked for in the chat, but its answer comes when the list is on show again. The
// share sheet must then stay closed.
it('shares no invite above the screen that the member went on to', async () => {
  // The group is made before the screens open, so that the chat finds it when it is pushed.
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

// An alert alone would not prove that the poll is kept, so the form is read once more after the
// failure and must still hold the question.
it('says that a poll was not sent, and keeps it', async () => {
  const { groupPublicId } = await createHiddenGroup('Pier');
  await open(screens.corvNewsGroups);
  await act(async () =>
    navigationRef.dispatch(StackActions.push(screens.corvNewsGroupChat, { groupPublicId })),
  );
  await settle(sandbox);
  await press('Attach');
  await press('Poll');
  await fireEvent.changeText(await screen.findByLabelText('Question'), 'Where?');
  for (const option of screen.getAllByLabelText(/^Option/)) await fireEvent.changeText(option, 'Pier');
  await sandbox.fail('POST corvnews/groups/:id/messages');
  await press('Create poll');
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  expect(screen.getByLabelText('Question')).toHaveDisplayValue('Where?');
});

it('opens a new group', async () => {
  await open(screens.corvNewsGroups);
  await press('New group');
  await fireEvent.changeText(screen.getByPlaceholderText('Group name'), 'Pier');
  await press('Create');
  await waitFor(() => expect(shown()).toBe(screens.corvNewsGroupChat));
});

// After the first "Join" the member learns only that no answer came, and tries the same code
// again. The second attempt must say that a new invite is needed, not repeat the first message.
it('tells whoever joins again after a lost answer that they need a new invite', async () => {
  const { groupPublicId } = await createHiddenGroup('Pier');
  const code = await createInviteCode(groupPublicId);
  await open(screens.corvNewsGroups);
  await press('Use a code');
  await fireEvent.changeText(screen.getByPlaceholderText('Paste the invite code or link'), code);
  await sandbox.lose('POST corvnews/groups/redeem');
  await press('Join');
  await screen.findByText(/^No answer came/);
  await press('Join');
  expect(await screen.findByText(/Ask for a new one/)).toBeOnTheScreen();
});

// The group may well be created, but the member has gone back before the answer. Opening its chat
// then would cover the screen they chose, so the route must remain Below.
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
