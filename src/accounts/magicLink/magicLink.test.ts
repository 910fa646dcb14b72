/*
 * Checks the path of a sign-in link against a sandbox server: finding the token in a URL, asking
 * for a mail, and verifying with retries, refusals and reports. The sandbox records the requests,
 * and its fail, drop and answer calls set outcomes in advance, so they must come before the code
 * under test.
 */
import { waitFor } from '@testing-library/react-native';

import { storePendingRefCode } from '@/core/referral/pendingRefCode';
import { setUpSandbox } from '@/testing/sandbox';

import { parseMagicLinkTokenFromUrl } from './parseMagicLinkTokenFromUrl';
import { requestMagicLink } from './requestMagicLink';
import { verifyMagicLink } from './verifyMagicLink';

const REQUEST = 'auth/magic-link/request';
const VERIFY = 'auth/magic-link/verify';
const email = 'ava@example.com';

const sandbox = setUpSandbox();
const bodiesOf = async (target: string) => (await sandbox.requests(target)).map(({ body }) => body);

/**
 * Goes through the real request, mailbox and parser; a missing mail gives an empty token, which
 * verifyMagicLink refuses without a request.
 */
async function mailedToken() {
  await requestMagicLink({ email });
  const [mail] = await sandbox.mailbox(email);
  return parseMagicLinkTokenFromUrl(mail?.link ?? '') ?? '';
}

// The fourth row has an empty token in its query and falls back to the path, where the decoded
// spaces are trimmed. The token %zz cannot be decoded, and a path that begins with /post is no
// sign-in link.
test.each([
  ['corvanta:auth/magic-link?token=abc', 'abc'],
  ['corvanta://auth/magic-link/abc', 'abc'],
  ['https://any.test/auth/magic-link/path?a=1&token=abc#x', 'abc'],
  ['https://any.test/auth/magic-link/%20abc%20?token=', 'abc'],
  ['any.test/auth/magic-link?a=1&token=abc', 'abc'],
  ['https://any.test/auth/magic-link?token=%zz', null],
  ['https://any.test/auth/other?token=abc', null],
  ['https://any.test/post/auth/magic-link?token=abc', null],
  ['corvanta://auth/magic-link', null],
  ['', null],
])('the token of "%s" is %s', (url, token) => {
  expect(parseMagicLinkTokenFromUrl(url)).toBe(token);
});

test('a token may have 4096 characters and no more', () => {
  const parse = (length: number) =>
    parseMagicLinkTokenFromUrl(`corvanta://auth/magic-link/${'a'.repeat(length)}`);
  expect([parse(4096)?.length, parse(4097)]).toEqual([4096, null]);
});

test('a request that comes too soon is a result with the server’s moment, and any other failure rejects', async () => {
  const { resendAvailableAt } = await requestMagicLink({ email: ` ${email} `, ref: 'liam' });
  // Sent right after the first, so the moment returned is still the one of the first link.
  expect(await requestMagicLink({ email, ref: '' })).toMatchObject({ ok: false, resendAvailableAt });
  expect(await bodiesOf(REQUEST)).toEqual([
    { email, context: 'mobile', ref: 'liam' },
    { email, context: 'mobile' },
  ]);

  await sandbox.fail(REQUEST);
  await expect(requestMagicLink({ email })).rejects.toThrow('500');
});

describe('verifying', () => {
  test.each([
    [400, { kind: 'expired' }],
    [404, { kind: 'expired' }],
    [422, { kind: 'unknown', status: 422 }],
    [429, { kind: 'rate_limited' }],
    [503, { kind: 'unknown', status: 503 }],
  ])('a refusal with %i is not tried again', async (status, error) => {
    await sandbox.fail(VERIFY, { status });
    expect(await verifyMagicLink('abc')).toMatchObject({ ok: false, error });
    // One request shows that an answer with an error status, even 503, ends the attempts.
    expect(await bodiesOf(VERIFY)).toHaveLength(1);
  });

  test('a referral code that the server refuses is dropped, and the link works once', async () => {
    const token = await mailedToken();
    await storePendingRefCode('nobody');
    expect(await verifyMagicLink(token)).toMatchObject({ ok: true, data: { user: { email } } });
    // The first post carries the code and is refused, the second goes without it.
    expect(await bodiesOf(VERIFY)).toEqual([{ token, ref: 'nobody' }, { token }]);
    // The token was used up by the successful second post.
    expect(await verifyMagicLink(token)).toMatchObject({ error: { kind: 'expired' } });
  });

  test('network failures get three attempts in all', async () => {
    // Infinity keeps the connection failing through all three attempts; the waits between them
    // come to 800 + 1600 = 2400 ms.
    await sandbox.drop(VERIFY, { times: Infinity });
    expect(await verifyMagicLink('abc')).toMatchObject({ error: { kind: 'unknown' } });
    expect(await bodiesOf(VERIFY)).toHaveLength(3);
  }, 15_000);

  test('a missing user is looked up, a second time after a network failure', async () => {
    const { accessToken } = await sandbox.signIn('liam');
    // The answer has a token but no user, which sends readSession to hydrateUserMe; the drop below
    // makes its first lookup fail.
    await sandbox.answer(VERIFY, { data: { token: accessToken } });
    await sandbox.drop('GET user/me');
    expect(await verifyMagicLink('abc')).toMatchObject({ ok: true, data: { user: { username: 'liam' } } });
  });

  test('the report of a malformed answer holds none of its tokens', async () => {
    await sandbox.answer(VERIFY, { data: { refreshToken: 'hush-1', firebaseToken: 'hush-2', hint: 'kept' } });
    expect(await verifyMagicLink('hush-3')).toMatchObject({
      error: { message: 'Malformed verify response.' },
    });

    const reports = async () => JSON.stringify(await sandbox.calls('crashReporter'));
    // Waiting for the harmless hint first proves that a report was made; otherwise the check for
    // hush would also pass with no report at all.
    await waitFor(async () => expect(await reports()).toContain('kept'));
    expect(await reports()).not.toContain('hush');
  });
});
