/*
 * Checks what becomes of a code when the member moves elsewhere before the answer, and what they
 * read when it fails. The sandbox plays the service: it holds an answer back until released, loses
 * it, or fails it with a status. Two tests use that hold to push another screen in between, then
 * look at the current route. The other walks one typed code through three failures in turn.
 */
import { NavigationContainer, StackActions } from '@react-navigation/native';
import { createNativeStackNavigator } from '@react-navigation/native-stack';
import { act, fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { navigationRef } from '@/navigation/navigationRef';
import { screens } from '@/navigation/screens';
import { device } from '@/testing/device';
import { onScreenWith } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { openAndSettle, renderApp } from '@/testing/renderApp';
import { setUpSandbox } from '@/testing/sandbox';
import { withStore } from '@/testing/withStore';

import { OtpVerification } from './OtpVerification';

const sandbox = setUpSandbox();
const Stack = createNativeStackNavigator();
const Blank = () => null;
const routeName = () => navigationRef.getCurrentRoute()?.name;

it('opens the new password over no other screen, but once the member is back', async () => {
  await render(
    <NavigationContainer ref={navigationRef}>
      <Stack.Navigator>
        <Stack.Screen name={screens.otpVerification} component={OtpVerification} />
        <Stack.Screen name={screens.RESETPASSWORD} component={Blank} />
        <Stack.Screen name="Other" component={Blank} />
      </Stack.Navigator>
    </NavigationContainer>,
    { wrapper: withStore },
  );
  await sandbox.answer('auth/otp-verification', { data: { resetPasswordToken: 'token' } });
  // Holds back the answer prepared above, which leaves time to open another screen while the
  // request is under way.
  const release = await sandbox.hold('auth/otp-verification');
  await fireEvent.changeText(screen.getByLabelText('Code'), '1357');
  await press('VERIFY');
  await act(async () => navigationRef.dispatch(StackActions.push('Other')));
  await act(async () => release());
  // The spinner sits on the covered screen, so hidden elements have to be searched too. Once it is
  // gone the request has ended, and the route check below means something.
  await waitFor(() => expect(screen.queryByRole('progressbar', { includeHiddenElements: true })).toBeNull());
  // The token has arrived, yet the member is not pulled away from the screen they opened.
  expect(routeName()).toBe('Other');
  await act(async () => navigationRef.goBack());
  expect(routeName()).toBe(screens.RESETPASSWORD);
});

it('calls no code wrong that was not looked at, and tells the way to a new one', async () => {
  await render(<OtpVerification />, { wrapper: onScreenWith({ email: 'ava@example.com' }) });
  // The outcomes are used up in order: first a lost answer, then a 429. Nothing is prepared for
  // the third press, which has to read as a refused code.
  await sandbox.lose('auth/otp-verification');
  await sandbox.fail('auth/otp-verification', { status: 429 });
  await fireEvent.changeText(screen.getByLabelText('Code'), '1357');
  // A dot does not match a line break, so the last pattern spells out the one between the reason
  // and the way to a new code.
  for (const message of [
    /^No answer came.*new one/,
    /^Too many attempts/,
    /^Check the code.*\n.*go back.*new one/,
  ]) {
    await press('VERIFY');
    await waitFor(() =>
      expect(device.alerts.open).toMatchObject([{ message: expect.stringMatching(message) }]),
    );
    await act(async () => device.alerts.press('OK'));
  }
});

it('leads a verified member to the form for signing in, which they have open already', async () => {
  await renderApp(sandbox, null);
  await sandbox.answer('auth/verify-email-by-code', { data: true });
  const release = await sandbox.hold('auth/verify-email-by-code');
  await openAndSettle(sandbox, screens.verifyOTP, { email: 'ava@example.com' });
  await fireEvent.changeText(screen.getByLabelText('Code'), '135790');
  await press('VERIFY EMAIL');
  // The form for signing in is now on top, and the answer arrives behind it.
  await act(async () => navigationRef.dispatch(StackActions.push(screens.login)));
  await act(async () => release());
  await waitFor(() => expect(device.alerts.open).toHaveLength(1));
  // OK runs the reset to signing in, which must still end on that form although it was open
  // before.
  await act(async () => device.alerts.press('OK'));
  expect(routeName()).toBe(screens.login);
});
