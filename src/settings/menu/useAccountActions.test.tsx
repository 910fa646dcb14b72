/*
 * Checks what becomes of a saved account when the answer to its deletion is lost or late, or the
 * request never arrives. Each test signs in liam and then ava, deletes ava through the hook, and
 * compares the toasts and the saved accounts. In the sandbox, `lose` lets the server act but loses
 * the answer, while `drop` keeps the request from arriving. A later refusal must count as proof of
 * the deletion only where the session cannot simply have run out.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import { noop } from 'es-toolkit';

import { fetchOwnUser } from '@/accounts/profile/findEmail';
import { peekAccounts } from '@/accounts/saved/archiveStore';
import { forgetAllAccounts } from '@/accounts/saved/forgetAllAccounts';
import { installAccountWatcher } from '@/accounts/saved/installAccountWatcher';
import { switchAccount } from '@/accounts/saved/switchAccount';
import { syncActiveAccount } from '@/accounts/saved/syncActiveAccount';
import { configureHttpClient } from '@/core/http/configureHttpClient';
import { httpClient } from '@/core/http/httpClient';
import { endSession } from '@/core/session/endSession';
import { DAY_MS } from '@/lib/durations';
import { device } from '@/testing/device';
import { renderRootStack } from '@/testing/renderRootStack';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';
import { withStore } from '@/testing/withStore';

import { useAccountActions } from './useAccountActions';

const REFRESH = 'auth/access-refresh-token';

const sandbox = setUpSandbox();

// Saved accounts outlive their session, so ending the session alone would leave liam and ava on
// the phone for the next test.
afterEach(async () => {
  jest.restoreAllMocks();
  await endSession('test');
  await forgetAllAccounts();
});

/**
 * Syncs after each sign-in, because that saves only the account active at that moment. Ava comes
 * last and is therefore the one that the hook deletes.
 */
async function openWithTwoAccounts() {
  installAccountWatcher();
  configureHttpClient();
  await renderRootStack();
  for (const name of ['liam', 'ava']) {
    await signInAs(sandbox, name);
    await syncActiveAccount();
  }
  return renderHook(useAccountActions, { wrapper: withStore });
}

it('takes a deleted account off the phone for good, also when the answer got lost', async () => {
  const { result } = await openWithTwoAccounts();
  await sandbox.lose('DELETE user/delete');
  await act(async () => result.current.handleDeleteAccount());
  await waitFor(() => expect(device.toasts).toEqual(['Account Deleted', 'Logged out of @ava']));
  expect(peekAccounts()).toMatchObject([{ username: 'liam', needsReauth: false }]);
});

it.each([
  ['the next request', () => fetchOwnUser().catch(noop)],
  [
    'a refusal after an answer that everybody gets',
    () => httpClient.get('app-config').then(fetchOwnUser).catch(noop),
  ],
  ['the next try', undefined],
])('does so with %s when the line was gone as well', async (_what, ask) => {
  const { result } = await openWithTwoAccounts();
  await sandbox.lose('DELETE user/delete');
  await sandbox.drop('user/me');
  await act(async () => result.current.handleDeleteAccount());
  await waitFor(() => expect(device.toasts).toEqual(['No answer came, so this may have gone through.']));
  // The last case has no request to make and taps delete a second time instead. Either way the
  // first toast stays, which is why the next check skips it.
  await act(async () => (ask ? void ask() : result.current.handleDeleteAccount()));
  await waitFor(() => expect(device.toasts.slice(1)).toEqual(['Account Deleted', 'Logged out of @ava']));
  expect(peekAccounts()).toMatchObject([{ username: 'liam', needsReauth: false }]);
});

it('never reads as an expired session while its answer is still on the way', async () => {
  const { result } = await openWithTwoAccounts();
  const release = await sandbox.holdAnswer('DELETE user/delete');
  await act(async () => result.current.handleDeleteAccount());
  await waitFor(async () => expect(await sandbox.requests('DELETE user/delete')).toHaveLength(1));
  await act(async () => void fetchOwnUser().catch(noop));
  // The server has already deleted ava, so the request above is refused and leads to a token
  // refresh. Waiting until that has ended puts the refusal before the held answer.
  await waitFor(async () => expect(await sandbox.requests(REFRESH)).toMatchObject([{ isInWork: false }]));
  await release();
  await waitFor(() => expect(device.toasts).toEqual(['Account Deleted', 'Logged out of @ava']));
  expect(peekAccounts()).toMatchObject([{ username: 'liam' }]);
});

it('takes it off as well when another account is in use by then', async () => {
  const { result } = await openWithTwoAccounts();
  await sandbox.lose('DELETE user/delete');
  await sandbox.drop('user/me');
  await act(async () => result.current.handleDeleteAccount());
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  // Here '2' is liam and '1' is ava. Switching back to ava must fail, and that is when her
  // deletion comes to light.
  await act(() => switchAccount('2'));
  await waitFor(() => expect(device.toasts).toHaveLength(2));
  expect(await act(() => switchAccount('1'))).toBe(false);
  expect(device.toasts).toContain('Account Deleted');
  expect(peekAccounts()).toMatchObject([{ username: 'liam' }]);
});

it('never tells of a deletion that a session which had run out could not bring about', async () => {
  const { result } = await openWithTwoAccounts();
  for (const target of ['DELETE user/delete', 'user/me']) await sandbox.drop(target);
  await act(async () => result.current.handleDeleteAccount());
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  await sandbox.revokeTokens();
  // A year later the session may have run out by age, so a refusal no longer proves that the
  // account was deleted.
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 365 * DAY_MS);
  await act(async () => void fetchOwnUser().catch(noop));
  await waitFor(() => expect(device.toasts[1]).toMatch('The session of @ava has expired'));
});

it('keeps an account whose deletion never arrived when its session ends later', async () => {
  const { result } = await openWithTwoAccounts();
  for (const target of ['DELETE user/delete', 'user/me']) await sandbox.drop(target);
  await act(async () => result.current.handleDeleteAccount());
  await waitFor(() => expect(device.toasts).toHaveLength(1));
  // A successful read proves that the account still exists. That clears `deletionSent`, so the
  // refusal further down counts as an expired session and the account stays, marked for a new
  // sign-in.
  await fetchOwnUser();
  await waitFor(() => expect(peekAccounts()[1]?.deletionSent).toBe(false));
  await sandbox.revokeTokens();
  await act(async () => void fetchOwnUser().catch(noop));
  await waitFor(() => expect(device.toasts[1]).toMatch('The session of @ava has expired'));
  expect(peekAccounts()).toMatchObject([{ username: 'liam' }, { username: 'ava', needsReauth: true }]);
});
