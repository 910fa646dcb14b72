import {
  getEnabledBiometry,
  getSecurityPin,
  setBiometryEnabled,
  setSecurityPin,
} from '@/core/storage/appLock';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { newPasswordProblem, saveNewPassword } from './newPassword';

const sandbox = setUpSandbox();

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
  const reset = (email: string) => saveNewPassword({ email, newPassword: 'abcdef', resetPasswordToken: 't' });

  beforeEach(async () => {
    await signInAs(sandbox, 'ava');
    await Promise.all([setSecurityPin('1234'), setBiometryEnabled()]);
  });

  test.each([
    ['goes when she resets her password', 'AVA@example.com', [null, null]],
    ['stays when somebody else resets theirs', 'liam@example.com', LOCKED],
  ])('%s', async (_name, email, expected) => {
    await sandbox.answer('auth/reset-password', { data: true });
    await reset(email);
    expect(await lock()).toEqual(expected);
  });

  test('stays when the reset is refused', async () => {
    await expect(reset('ava@example.com')).rejects.toThrow('400');
    expect(await lock()).toEqual(LOCKED);
  });
});
