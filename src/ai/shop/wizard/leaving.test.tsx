/*
 * Follows what becomes of the answers and of a begun store when the seller leaves the wizard, the
 * start fails or the app ends. Each test begins at the payment step, with "Mugs" as the first
 * answer and the other five questions skipped. From there it goes back, covers or replaces the
 * screen, or restarts the app, and then looks at the current route, the restored fields or the
 * requests that reached the sandbox. The navigation is real, since the screens find each other
 * through navigationRef.
 */
import { NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { ZibboAiDraft } from '@/ai/shop/draft/ZibboAiDraft';
import { notifyAccountChange } from '@/lib/accountChange';
import { appLock } from '@/navigation/appLock';
import { extraScreens } from '@/navigation/extraScreens';
import { navigationRef } from '@/navigation/navigationRef';
import { device } from '@/testing/device';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { ZibboAiWizard } from './ZibboAiWizard';

const sandbox = setUpSandbox();
const Stack = createNativeStackNavigator();
/**
 * The list of drafts only has to be a place to go to.
 */
const Blank = () => null;

/**
 * Also used after a restart, so it signs in the same account and unlocks the app again.
 */
async function openWizard() {
  await signInAs(sandbox, 'ava');
  appLock.send({ type: 'unlocked' });
  await render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name={extraScreens.zibboAiWizard} component={ZibboAiWizard} />
        <Stack.Screen name={extraScreens.zibboAiDrafts} component={Blank} />
        <Stack.Screen name={extraScreens.zibboAiDraft} component={ZibboAiDraft} />
      </Stack.Navigator>
    </NavigationContainer>,
    { wrapper: withStore },
  );
  await settle(sandbox);
}

// As far as the payment.
beforeEach(async () => {
  // One "Send" and five "Skip" take the interview from position 0 to 6, where no question is left.
  // The counts of steps back in the tests start from there.
  await openWizard();
  await press(/A few questions/);
  await fireEvent.changeText(screen.getByLabelText(/sell/), 'Mugs');
  await press('Send');
  for (let count = 0; count < 5; count++) await press('Skip');
  await settle(sandbox);
});

it('offers no store again that was started beneath another screen', async () => {
  // Holding the request keeps the start under way while another screen is pushed on top.
  const release = await sandbox.hold('POST ai-store/draft');
  await press(/Create it for free/);
  await act(async () => navigationRef.dispatch(StackActions.push(extraScreens.zibboAiDrafts)));
  await release();
  await settle(sandbox);
  // The finished start must not take over the screen that the seller is looking at. It replaces
  // the wizard beneath, so going back leads to the draft and not to a second offer to pay.
  expect(navigationRef.getCurrentRoute()?.name).toBe(extraScreens.zibboAiDrafts);
  await act(async () => navigationRef.goBack());
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe(extraScreens.zibboAiDraft));
});

it('gives back the answers for a store that did not start after its seller had left', async () => {
  const release = await sandbox.hold('POST ai-store/draft');
  // The held request is going to fail, and by then the wizard has been replaced and is no longer
  // mounted. The answers must be found by a newly opened one.
  await sandbox.drop('POST ai-store/draft');
  await press(/Create it for free/);
  await act(async () => navigationRef.dispatch(StackActions.replace(extraScreens.zibboAiDrafts)));
  await release();
  await settle(sandbox);
  await act(async () => navigationRef.dispatch(StackActions.push(extraScreens.zibboAiWizard)));
  await settle(sandbox);
  await press(/A few questions/);
  expect(screen.getByLabelText(/sell/)).toHaveDisplayValue('Mugs');
});

it('gives back the answers for a store that could not be made', async () => {
  await press(/Create it for free/);
  await settle(sandbox);
  // This time the draft was started and its answers were filed under its id. "Try again" on the
  // draft's screen has to bring them back into the interview.
  await sandbox.settle('ava', 'Fail the draft');
  await fireEvent.press(await screen.findByRole('button', { name: 'Try again' }, { timeout: 5000 }));
  await settle(sandbox);
  await press(/A few questions/);
  expect(screen.getByLabelText(/sell/)).toHaveDisplayValue('Mugs');
});

/** Android ends the app without a word, and nothing that is only in memory comes back. */
async function restartApp() {
  // The account change empties the forms in memory, and the unmount ends the screens. What
  // openWizard then finds can only come from what was stored.
  await act(async () => notifyAccountChange());
  await screen.unmount();
  await openWizard();
}

it('has the answers after the app was ended in the middle, and none of a store that was begun', async () => {
  await restartApp();
  await press(/A few questions/);
  // The first restart happens before any start, so the answer comes back. After the start the
  // entry for a store not begun is cleared, and the second restart finds an empty field.
  expect(screen.getByLabelText(/sell/)).toHaveDisplayValue('Mugs');
  await press('Send');
  for (let count = 0; count < 5; count++) await press('Skip');
  await settle(sandbox);
  await press(/Create it for free/);
  await settle(sandbox);
  await restartApp();
  await press(/A few questions/);
  expect(screen.getByLabelText(/sell/)).toHaveDisplayValue('');
});

it('opens the store that was begun as the app ended, and pays for no second one', async () => {
  // Unlike hold, this lets the request arrive and keeps back only its answer: the store is begun,
  // but the app ends without knowing.
  const release = await sandbox.holdAnswer('POST ai-store/draft');
  await press(/Create it for free/);
  await waitFor(async () => expect(await sandbox.requests('POST ai-store/draft')).toHaveLength(1));
  await restartApp();
  await press(/A few questions/);
  await press('Send');
  for (let count = 0; count < 5; count++) await press('Skip');
  // Matches the button by its sign alone, whether it offers a free generation or a paid one.
  await press(/^✨/);
  await waitFor(() => expect(navigationRef.getCurrentRoute()?.name).toBe(extraScreens.zibboAiDraft));
  // The repeated start must lead to the store that was begun, so the count of requests stays at
  // one.
  expect(await sandbox.requests('POST ai-store/draft')).toHaveLength(1);
  await release();
});

it('has no answers after a restart that the seller gave up', async () => {
  // Six steps lead back to the first question and the seventh leaves the mode, which gives up the
  // answers for good.
  for (let count = 0; count < 7; count++) await act(async () => void device.app.pressBack());
  await screen.findByRole('button', { name: /A few questions/ });
  await restartApp();
  await press(/A few questions/);
  expect(screen.getByLabelText(/sell/)).toHaveDisplayValue('');
});

it.each([
  ['the phone', async () => void device.app.pressBack()],
  ['the arrow at the top', () => fireEvent.press(screen.getAllByRole('button', { name: 'Back' })[0]!)],
])('goes back one question at a time with %s, and keeps the answers', async (_, goBack) => {
  // Five steps from position 6 lead to the second question, where "Mugs" stands as a bubble above.
  // Two more pass the first question and reach the list of modes, without a dialog for this single
  // answer.
  for (let count = 0; count < 5; count++) await act(goBack);
  expect(await screen.findByText('Mugs')).toBeOnTheScreen();
  for (let count = 0; count < 2; count++) await act(goBack);
  expect(await screen.findByRole('button', { name: /A few questions/ })).toBeOnTheScreen();
});

it('forgets the answers to several questions only once the seller has agreed', async () => {
  const goBack = () => act(async () => void device.app.pressBack());
  for (let count = 0; count < 5; count++) await goBack();
  await fireEvent.changeText(screen.getByLabelText('Who is it for?'), 'Potters');
  await press('Send');
  // With "Potters" there are two answers. From position 2, two steps reach the first question and
  // the third asks before leaving.
  for (let count = 0; count < 3; count++) await goBack();
  await act(async () => device.alerts.press('Stay'));
  // "Stay" keeps the interview open, and the next step back asks again.
  expect(screen.getByLabelText(/sell/)).toBeOnTheScreen();
  await goBack();
  await act(async () => device.alerts.press('Leave'));
  expect(await screen.findByRole('button', { name: /A few questions/ })).toBeOnTheScreen();
});

it('keeps the later answers while an earlier one is corrected, except one that is emptied', async () => {
  const goBack = async (count: number) => {
    for (let step = 0; step < count; step++) await act(async () => void device.app.pressBack());
  };
  const audience = () => screen.getByLabelText('Who is it for?');
  await goBack(5);
  await fireEvent.changeText(audience(), 'Potters');
  await press('Send');
  await press('Elegant');
  await press('€20 to €50');
  // Typed but never sent. It must survive the way back all the same.
  await fireEvent.changeText(screen.getByLabelText(/country/), 'Ital');
  await goBack(4);
  await fireEvent.changeText(screen.getByLabelText(/sell/), 'Cups');
  await press('Send');
  expect(audience()).toHaveDisplayValue('Potters');
  // Skipping a question that was answered before keeps its answer.
  await press('Skip');
  expect(screen.getByRole('button', { name: 'Elegant' })).toBeSelected();
  await press('Skip');
  // An emptied field is different: skipping it clears the earlier answer, which is why priceRange
  // is expected to be empty below.
  await fireEvent.changeText(screen.getByDisplayValue('€20 to €50'), '');
  await press('Skip');
  expect(screen.getByLabelText(/country/)).toHaveDisplayValue('Ital');
  await press('Send');
  await press('Skip');
  await press(/Create it for free/);
  await settle(sandbox);
  const [started] = await sandbox.requests('POST ai-store/draft');
  // The corrected, kept, emptied and merely typed answers all have to arrive in the one request.
  expect(started?.body).toMatchObject({
    answers: { what: 'Cups', audience: 'Potters', style: 'Elegant', priceRange: '', country: 'Ital' },
  });
});
