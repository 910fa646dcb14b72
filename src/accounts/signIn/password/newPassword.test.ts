/*
 * Checks the rules for a new password and what a reset does to the app lock on the phone. The lock
 * tests begin with ava signed in and a PIN stored, reset a password through `saveNewPassword` and
 * read the lock back. It has to go when the account in use is reset, and stay when the reset is
 * somebody else's or fails. The sandbox plays the server, including requests and answers that get
 * lost.
 */
import { isLockSetUp } from '@/accounts/lock/enterAppOrLock';
import { peekAccounts } from '@/accounts/saved/archiveStore';
import { isReady } from '@/accounts/saved/SavedAccount';
import { syncActiveAccount } from '@/accounts/saved/syncActiveAccount';
import { Auth } from '@/core/api/Auth';
import {
  getEnabledBiometry,
  getSecurityPin,
  setBiometryEnabled,
  setSecurityPin,
} from '@/core/storage/appLock';
import { readRecord, readText, unwrapData } from '@/lib/read';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { newPasswordProblem, saveNewPassword } from './newPassword';

const sandbox = setUpSandbox();

/**
 * Goes through the forgot and verify steps to get a token that the sandbox has issued, with the
 * code read from its mailbox.
 */
async function provenBy(email: string) {
  await Auth.forgotPassword({ email });
  const otp = (await sandbox.mailbox(email))[0]?.code ?? '';
  return readText(readRecord(unwrapData(await Auth.verifyotp({ email, otp }))).resetPasswordToken) ?? '';
}

// An empty entry is reported before a short one, so 'abc' without a confirmation gets the first
// message. Spaces count: 'abcdef ' does not match 'abcdef'.
test.each([
  ['abc', '', 'Fill in both fields.'],
  ['abcde', 'abcde', 'Password must be at least 6 characters.'],
  ['abcdef', 'abcdef ', "Those passwords don't match."],
  ['abcdef', 'abcdef', undefined],
])('"%s" and "%s": %s', (password, confirmation, problem) => {
  expect(newPasswordProblem(password, confirmation)).toBe(problem);
});

describe('the lock on Ava’s phone', () => {
  const LOCKED = ['1234', 'false'];
  const lock = () => Promise.all([getSecurityPin(), getEnabledBiometry()]);
  // 't' is not a token the sandbox issued: tests that need a success set the answer first, and the
  // last one counts on the refusal.
  const reset = (email: string) => saveNewPassword({ email, newPassword: 'abcdef', resetPasswordToken: 't' });

  beforeEach(async () => {
    await signInAs(sandbox, 'ava');
    await Promise.all([setSecurityPin('1234'), setBiometryEnabled()]);
  });

  // The capitals in the first address show that it is matched to her account whatever its case.
  test.each([
    ['goes when she resets her password', 'AVA@example.com', [null, null]],
    ['stays when somebody else resets theirs', 'liam@example.com', LOCKED],
  ])('%s', async (_name, email, expected) => {
    await sandbox.answer('auth/reset-password', { data: true });
    await reset(email);
    expect(await lock()).toEqual(expected);
  });

  test('takes her session with it when somebody who signed in over her resets theirs', async () => {
    await syncActiveAccount();
    await signInAs(sandbox, 'liam');
    // Both accounts are saved by now, so the list below can show that only ava's stops being
    // ready.
    await syncActiveAccount();
    await sandbox.answer('auth/reset-password', { data: true });
    await reset('liam@example.com');

    expect(await lock()).toEqual([null, null]);
    expect(peekAccounts().map((account) => [account.username, isReady(account)])).toEqual([
      ['ava', false],
      ['liam', true],
    ]);
  });

  test('can be taken off, and accounts saved again, after a move to a new phone', async () => {
    await syncActiveAccount();
    device.secureStore.loseKeys();
    // The lock still counts as set up after the keys are lost, so the reset has to be able to
    // clear it.
    expect(await isLockSetUp()).toBe(true);

    await sandbox.answer('auth/reset-password', { data: true });
    await reset('ava@example.com');
    expect(await isLockSetUp()).toBe(false);
  });

  test('goes as well when the answer got lost, but not when the request did', async () => {
    // A real token is needed here, because the login that settles a lost answer works only if the
    // password has truly changed.
    const resetPasswordToken = await provenBy('ava@example.com');
    const save = () =>
      saveNewPassword({ email: 'ava@example.com', newPassword: 'Corvanta#2025', resetPasswordToken });
    // The request itself is lost, so the password is unchanged, the login with the new one fails
    // as well and the save throws.
    await sandbox.drop('auth/reset-password');
    await expect(save()).rejects.toThrow();
    expect(await lock()).toEqual(LOCKED);

    // Only the answer is lost: the password has changed, the login with it succeeds and the lock
    // goes.
    await sandbox.lose('auth/reset-password');
    await save();
    expect(await lock()).toEqual([null, null]);
  });

  test('stays when the reset is refused', async () => {
    await expect(reset('ava@example.com')).rejects.toThrow('400');
    expect(await lock()).toEqual(LOCKED);
  });
});
