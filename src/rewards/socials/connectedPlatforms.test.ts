/*
 * Checks the requests behind linked accounts against the sandbox: connecting and disconnecting,
 * falling back to the older list, and reading the results of shares. A member is signed in before
 * each test, and failures are set up again before each call that should meet them.
 */
import { plainHttp } from '@/core/http/plainHttp';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import {
  adaptConnectedPlatforms,
  connectPlatform,
  crossSharePost,
  disconnectPlatform,
  getConnectedPlatforms,
} from './connectedPlatforms';

const sandbox = setUpSandbox();
const LIST = 'GET social/platforms';
const OLDER = 'GET user/me/social-platforms';
beforeEach(() => signInAs(sandbox, 'ava'));

const connected = async () =>
  (await getConnectedPlatforms())?.filter((row) => row.connected).map(({ platform }) => platform);

it('connects through the platform’s own page, and disconnects', async () => {
  const { authUrl } = await connectPlatform('x');
  // Stands in for the member who grants access on the platform's page.
  await plainHttp.get(`${authUrl.replace('authorize', 'answer')}&status=success`);
  expect(await connected()).toEqual(['x', 'telegram']);
  await disconnectPlatform('telegram');
  expect(await connected()).toEqual(['x']);
});

it('asks the older list only when there is no newer one', async () => {
  // A 500 does not mean that the list is missing, so the older one must not hide it.
  await sandbox.fail(LIST, { status: 500 });
  await expect(getConnectedPlatforms()).rejects.toThrow();
  await sandbox.fail(LIST, { status: 404 });
  await sandbox.answer(OLDER, { data: { twitter: true, twitter_handle: '@ava' } });
  // X is second in the fixed order, and its older name "twitter" is read as "x".
  expect((await getConnectedPlatforms())?.[1]).toMatchObject({
    platform: 'x',
    connected: true,
    handle: '@ava',
  });
  await sandbox.fail(LIST, { status: 404 });
  await sandbox.fail(OLDER, { status: 404 });
  expect(await getConnectedPlatforms()).toBeNull();
  // A false under "x" is an answer, so "twitter" is not looked at.
  expect(adaptConnectedPlatforms({ x: false, twitter: true })[1]).toMatchObject({ connected: false });
});

it('tells which shares went out', async () => {
  // A clear `success` outweighs `status`; without one, `status` decides.
  const results = [
    { platform: 'x', success: false, status: 'success', message: 'Expired' },
    { platform: 'facebook', status: 'success' },
  ];
  await sandbox.answer('POST social/cross-share', { data: { results } });
  expect(await crossSharePost('101', ['x', 'facebook'])).toEqual({
    succeeded: ['facebook'],
    failed: [{ platform: 'x', reason: 'Expired' }],
  });
});
