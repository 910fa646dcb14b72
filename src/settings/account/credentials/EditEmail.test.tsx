/*
 * Runs the email change inside the whole app, with codes taken from the sandbox's mailboxes. It
 * covers a change whose answer is lost, an address changed elsewhere, and a member who leaves
 * halfway.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { testHandle } from '@/app/sandbox/testHandle';
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { openAndSettle, renderApp } from '@/testing/renderApp';
import { setUpSandbox } from '@/testing/sandbox';

const sandbox = setUpSandbox();

const type = (label: string, text: string) => fireEvent.changeText(screen.getByLabelText(label), text);
/**
 * Gives an empty string when the mailbox holds nothing, so a missing mail shows up in a later step
 * and not here.
 */
const codeTo = async (address: string) => (await sandbox.mailbox(address))[0]?.code ?? '';

test('an address that changed without an answer is not said to have stayed', async () => {
  await renderApp(sandbox);
  await openAndSettle(sandbox, 'editEmail');
  // The blank at the end is intended. The two addresses are compared exactly, so it must be gone
  // before the check or the confirmation would not match.
  await type('New email', 'new@example.com ');
  await type('Confirm new email', 'new@example.com');
  await fireEvent.press(screen.getByText('Send code to my current email'));
  await screen.findByPlaceholderText('6-digit code');
  await fireEvent.changeText(screen.getByPlaceholderText('6-digit code'), await codeTo('ava@example.com'));
  await fireEvent.press(screen.getByText('Send OTP'));
  await screen.findByLabelText('OTP code');
  await type('OTP code', await codeTo('new@example.com'));

  // Set just before the last press, so only the answer to the change itself is lost. The success
  // message and the stored address must both show the new one.
  await sandbox.lose('PUT user/change-email');
  await fireEvent.press(screen.getByRole('button', { name: 'Change email' }));

  expect(await screen.findByText('Back to login')).toBeOnTheScreen();
  expect(getCurrentUser()?.email).toBe('new@example.com');
});

test.each(['editEmail', 'EditProfile', 'Getintouch'] as const)(
  'an address that was changed on another phone is the current one: %s',
  async (route) => {
    await renderApp(sandbox);
    // Changes the address on the server after the app has started, so the app's own copy is out of
    // date when the screen opens. The three routes must show the server's value.
    await sandbox.updateMember('ava', { email: 'elsewhere@example.com' });
    await openAndSettle(sandbox, route);
    expect(await screen.findByDisplayValue('elsewhere@example.com')).toBeOnTheScreen();
  },
);

test('a member who left to look for the code can still type it', async () => {
  await renderApp(sandbox);
  // The second visit asks for a code again shortly after the first. Its button must carry the
  // first-time caption again, and the field must open once more.
  for (const _visit of [1, 2]) {
    await openAndSettle(sandbox, 'editEmail');
    await fireEvent.press(screen.getByText('Send code to my current email'));
    expect(await screen.findByPlaceholderText('6-digit code')).toBeOnTheScreen();
    await act(async () => testHandle.home());
  }
});
