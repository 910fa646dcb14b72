/*
 * Checks what the password screen says when requests or answers get lost on the way. A used-up
 * code and a wrong code are both refused, so the screen has to weigh what happened to earlier
 * tries. Each test starts from a filled form with the OTP already requested.
 */
import { fireEvent, render, screen, waitFor } from '@testing-library/react-native';

import { device } from '@/testing/device';
import { onScreen } from '@/testing/onScreen';
import { press } from '@/testing/press';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { EditPassword } from './EditPassword';

const sandbox = setUpSandbox();

const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);

async function openWithCode() {
  await signInAs(sandbox, 'ava');
  await render(<EditPassword />, { wrapper: onScreen });
  await type('Current password', 'Corvanta#2024');
  // The fields are filled one after the other, and the OTP is asked for only when they would pass
  // the checks.
  for (const label of ['New password', 'Confirm new password']) await type(label, 'Corvanta#2025');
  await press('Send OTP');
  await screen.findByLabelText('OTP code');
}

test('a code that a lost try has used up is not called wrong', async () => {
  await openWithCode();
  await type('OTP code', (await sandbox.mailbox('ava@example.com'))[0]?.code ?? '');

  await sandbox.lose('PUT user/change-password');
  // With the login dropped as well, the screen cannot find out whether the new password already
  // holds. The first try uses up the code, so the refusal of the second proves nothing about the
  // typing.
  await sandbox.drop('auth/login-via-email');
  for (const tries of [1, 2]) {
    await press('Change password');
    // Waiting for one toast per try keeps the next press from falling into a request that is still
    // running.
    await waitFor(() => expect(device.toasts).toHaveLength(tries));
  }
  expect(device.toasts[1]).toBe('No answer came, so this may have gone through.');
});

test('a wrong code is called so in the end, also when its first try never arrived', async () => {
  await openWithCode();
  await type('OTP code', '000000');
  await sandbox.drop('PUT user/change-password');
  // The first try never reaches the server, so the code is still unused. The test fixes only the
  // third text: by then the refusal must be called a wrong code.
  for (const tries of [1, 2, 3]) {
    await press('Change password');
    await waitFor(() => expect(device.toasts).toHaveLength(tries));
  }
  expect(device.toasts[2]).toBe('Invalid OTP. Verify the code and try again');
});

test('a password whose answer got lost is known to hold', async () => {
  await openWithCode();
  await type('OTP code', (await sandbox.mailbox('ava@example.com'))[0]?.code ?? '');
  await sandbox.lose('PUT user/change-password');
  await press('Change password');
  await screen.findByText(/password has been|successfully/i);
  // Success is told in the modal, so an empty list means that the lost answer was never reported
  // as a failure.
  expect(device.toasts).toEqual([]);
});
