/*
 * Checks what becomes of a form or a tap when the member moves to another screen before the server
 * has answered. Each test mounts a small stack with the real screens under test and blank ones for
 * the places they lead to, holds or delays a call in the sandbox, navigates through navigationRef,
 * and then lets the answer arrive. What counts is the route shown at the end and whether a newly
 * opened form is empty or filled.
 */
import { NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, userEvent, waitFor } from '@testing-library/react-native';

import { fetchPrivateRoom } from '@/chat/embed/roomsApi';
import { appLock } from '@/navigation/appLock';
import { navigationRef } from '@/navigation/navigationRef';
import { screens } from '@/navigation/screens';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { EditExperienceScreen } from './entries/EditExperienceScreen';
import { CorvInJobApplicantsScreen } from './recruiting/CorvInJobApplicantsScreen';
import { CorvInPostJobScreen } from './recruiting/CorvInPostJobScreen';

const sandbox = setUpSandbox();
// Signs in and unlocks the app before each test, so that the screens start from the same state.
beforeEach(async () => {
  await signInAs(sandbox, 'ava');
  appLock.send({ type: 'unlocked' });
});

const Stack = createNativeStackNavigator();
const Blank = () => null;

/**
 * Starts with two routes, so the screen under test has Below under it and going back has somewhere
 * to land.
 */
async function open(name: string, params = {}) {
  await render(
    <NavigationContainer ref={navigationRef} initialState={{ routes: [{ name: 'Below' }, { name, params }] }}>
      <Stack.Navigator>
        <Stack.Screen name="Below" component={Blank} />
        <Stack.Screen name={screens.corvinPostJob} component={CorvInPostJobScreen} />
        <Stack.Screen name={screens.corvinEditExperience} component={EditExperienceScreen} />
        <Stack.Screen name={screens.corvinJobApplicants} component={CorvInJobApplicantsScreen} />
        <Stack.Screen name={screens.chatMessages} component={Blank} />
        <Stack.Screen name={screens.corvinCompany} component={Blank} />
        <Stack.Screen name={screens.corvinJob} component={Blank} />
      </Stack.Navigator>
    </NavigationContainer>,
    { wrapper: withStore },
  );
  await settle(sandbox);
}

/** Sends the form, and looks at another screen until it has been answered. */
async function sendAndLookElsewhere(call: string, button: string) {
  // The hold has to be in place before the press, or the answer could arrive while the form is
  // still in front.
  const release = await sandbox.hold(call);
  await press(button);
  await act(async () => navigationRef.dispatch(StackActions.push(screens.corvinCompany)));
  await release();
  await settle(sandbox);
  // The answer has come by now, but the form beneath must not have moved the member off the screen
  // in front. Only after going back may it leave.
  expect(navigationRef.getCurrentRoute()?.name).toBe(screens.corvinCompany);
  await act(async () => navigationRef.goBack());
}

const title = () => screen.getByLabelText('Job title');

async function writeJob() {
  await userEvent.type(screen.getByLabelText('Company'), 'terra');
  // Typing alone is not enough here: the company is picked from what the search finds.
  await userEvent.press(await screen.findByText('Terra Ceramics'));
  await fireEvent.changeText(title(), 'Glazer');
  await fireEvent.changeText(screen.getByLabelText('Description'), 'You glaze.');
}

it('offers no job again that was published beneath another screen', async () => {
  await open(screens.corvinPostJob);
  await writeJob();
  await sendAndLookElsewhere('POST corvin/jobs', 'Publish');
  // Back on the form, the member is taken on to the published job instead of seeing a form that
  // could be sent twice.
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe(screens.corvinJob));

  // A second, new form shows whether anything was kept from the first. After a success its title
  // has to be empty.
  await act(async () => navigationRef.dispatch(StackActions.push(screens.corvinPostJob, {})));
  expect(title()).toHaveDisplayValue('');
});

it('gives back a job post that failed after its writer had left', async () => {
  await open(screens.corvinPostJob);
  await writeJob();
  const release = await sandbox.hold('POST corvin/jobs');
  await sandbox.fail('POST corvin/jobs', { status: 500, times: 2 });
  await press('Publish');
  // The form is popped while its call is still held, so the failure arrives when the screen is
  // gone.
  await act(async () => navigationRef.goBack());
  await release();
  await settle(sandbox);

  // What was written has to survive the screen that it was written on, so the new form starts with
  // the old title.
  await act(async () => navigationRef.dispatch(StackActions.push(screens.corvinPostJob, {})));
  expect(title()).toHaveDisplayValue('Glazer');
});

it('offers no entry again that was saved beneath another screen', async () => {
  await open(screens.corvinEditExperience);
  await fireEvent.changeText(screen.getByLabelText('Company'), 'Pier Works');
  await fireEvent.changeText(screen.getByLabelText('Role'), 'Welder');
  await sendAndLookElsewhere('POST corvin/me/experiences', 'Save');
  // A saved entry has no page of its own to open, so the form closes and uncovers the screen below
  // it.
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe('Below'));
});

it('opens the chat with the applicant who was tapped last, though another one’s room comes first', async () => {
  const asked = () => sandbox.requests('POST conversation/private');
  await open(screens.corvinJobApplicants, { jobId: '2' });
  const [first, last] = await screen.findAllByRole('button', { name: 'Message' });
  // The first room takes 100 ms and the second 400 ms, so the answer to the earlier tap comes
  // while the later one is still awaited.
  await sandbox.delay('POST conversation/private', 100);
  await sandbox.delay('POST conversation/private', 400);
  await fireEvent.press(first!);
  // Waits until the first request is out, which fixes the order: the first delay belongs to the
  // first tap, and the second request in the list to the last tap.
  await waitFor(async () => expect(await asked()).toHaveLength(1));
  await fireEvent.press(last!);
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe(screens.chatMessages));
  // The second request names the applicant tapped last, and the open chat must be the room of that
  // member.
  const { userId } = (await asked())[1]!.body as { userId: string };
  expect(navigationRef.getCurrentRoute()?.params).toEqual({ idRoom: (await fetchPrivateRoom(userId))?.id });
});
