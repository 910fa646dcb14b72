/*
 * Checks three parts of the social import: the text for an error, the step that an account link
 * asks for, and the status kept for the signed-in account.
 */
import { loadAppConfig } from '@/config/loadAppConfig';
import { CodedError } from '@/core/http/CodedError';
import { notifyAccountChange } from '@/lib/accountChange';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { linkStep } from './accounts/linkStep';
import { getSocialImportMe } from './importStatus';
import { importStrings } from './importStrings';
import { socialImportError } from './socialImportError';

const sandbox = setUpSandbox();
const strings = importStrings.in('en');

// Every row is asked with tiktok: the busy row names x in its args and gets X, while the missing
// profile names no platform and falls back to TikTok.
test.each([
  ['X_SOCIAL_BUSY_2', {}, strings.simErrBusy],
  ['SOCIAL_BUSY', { reason: 'bio_network', platform: 'x' }, 'X is not answering.'],
  ['SOCIAL_NOT_OWNER', { author: 'a' }, strings.simErrNotOwner],
  ['SOCIAL_NOT_OWNER', { author: 'a', expected: 'b' }, 'by @a, but your account is @b'],
  ['SOCIAL_NEED_POST_LINK', { reason: 'bio_blocked' }, strings.simErrBioBlockedTiktok],
  ['SOCIAL_NEED_POST_LINK', { reason: 'other' }, strings.simErrNeedLink],
  ['SOCIAL_PROFILE_NOT_FOUND', {}, 'profile on TikTok'],
  ['BOOM', {}, strings.simErrGeneric],
])('%s with %j', (code, args, text) => {
  expect(
    socialImportError(new CodedError(code, { status: 400, body: { args } }), strings, 'tiktok'),
  ).toContain(text);
});

// Every row passes verified as false, so the last one shows that status decides. A pending code
// that ended in 2001 leads back to the username.
test.each([
  ['pending', '2999-01-01', 'code'],
  ['pending', '2001-01-01', 'username'],
  ['revoked', '2999-01-01', 'username'],
  ['verified', undefined, 'none'],
])('a %s link whose code ends on %s asks for: %s', (status, codeExpiresAt, step) => {
  expect(
    linkStep(
      { platform: 'x', username: 'ava', verified: false, code: 'CV-1', status, codeExpiresAt },
      Date.now(),
    ),
  ).toBe(step);
});

test('the status needs the flag, outlasts a failure, and never reaches the next account', async () => {
  await signInAs(sandbox, 'amara');
  // Null, as the app config has not been loaded yet.
  expect(await getSocialImportMe(true)).toBeNull();
  await loadAppConfig();
  await getSocialImportMe();

  await sandbox.fail('GET social-import/me');
  // The call fails, so this is the status from the call before.
  expect(await getSocialImportMe(true)).toMatchObject({ links: [{ username: 'amara.bakes' }] });
  notifyAccountChange();
  await sandbox.fail('GET social-import/me');
  // The same failure gives null once the account has changed, as nothing is kept from amara.
  expect(await getSocialImportMe()).toBeNull();
});
