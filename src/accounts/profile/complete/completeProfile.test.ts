/*
 * Checks how a new member's name, username and photo are saved when the server refuses, the
 * session runs out or an answer gets lost, and how a name from Apple is used and cleared. The
 * tests sign in against a sandbox server, set up the failure, run the real submitter or upload,
 * and then compare the stored member, the toasts and the number of requests. A submitter answers
 * with the saved member, or with null when nothing was saved.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';
import axios from 'axios';

import { fetchOwnUser } from '@/accounts/profile/findEmail';
import { applyProviderKeys, readProviderKeys } from '@/accounts/saved/providerKeys';
import { appleLoginAction, googleLoginAction } from '@/accounts/session/providerLoginActions';
import { setSessionToken } from '@/core/session/sessionTokens';
import { resetSilentRefreshGuard } from '@/core/session/silentRefresh';
import { getUser } from '@/core/storage/storedUser';
import { store } from '@/core/store/store';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { createProfileSubmitter } from './createProfileSubmitter';
import { isValidUsername } from './profileForm';
import { uploadAvatar } from './uploadAvatar';
import { useNameField } from './useNameField';

const UPDATE = 'PUT user/me';
const APPLE_KEYS = { authProvider: 'apple', appleName: 'Nora Lind' };

const sandbox = setUpSandbox();

/**
 * Returns the member as stored on the device by the sign-in; the fallback only satisfies the type
 * when storage is empty.
 */
async function signInNewcomer() {
  await signInAs(sandbox, 'fw_newcomer');
  return (await getUser()) ?? { id: '' };
}

// The separators shown as valid stand singly between letters or digits. One at the start or two in
// a row make the name invalid, as does a hyphen, while digits alone are enough.
test.each([
  ['a_b.c@d', true],
  ['42', true],
  ['_ab', false],
  ['ab..cd', false],
  ['ab-cd', false],
  ['', false],
])('the username %j is valid: %s', (username, expected) => expect(isValidUsername(username)).toBe(expected));

test('a name that was sent too often is not called invalid', async () => {
  const user = await signInNewcomer();
  await sandbox.fail(UPDATE, { status: 429 });
  expect(await createProfileSubmitter()(user, 'Nora Lind', 'nora')).toBeNull();
  // The one toast says that it is almost ready and to retry in a few seconds; nothing blames the
  // name.
  expect(device.toasts).toEqual(['Quasi pronto — riprova tra qualche secondo.']);
});

test('an account that is not ready yet is tried again, and the saved member is stored', async () => {
  const user = await signInNewcomer();
  // Fails a single request, so the automatic second one gets through.
  await sandbox.fail(UPDATE, { status: 400, code: 'Forbidden' });
  await createProfileSubmitter()(user, ' Nora de Lind ', 'nora');

  expect(await sandbox.requests(UPDATE)).toHaveLength(2);
  // The outer spaces are trimmed and the name is split at its first space, which leaves "de Lind"
  // whole as the last name.
  expect(await getUser()).toMatchObject({ firstName: 'Nora', lastName: 'de Lind', username: 'nora' });
});

test('a session that has run out on the form is renewed, and no name or photo is called wrong', async () => {
  const user = await signInNewcomer();
  const photo = { uri: device.files.add('photo'), mimeType: 'image/jpeg', name: 'me.jpg' };
  // The exp claim counts seconds from 1970, so 1 is long past and the device itself can tell that
  // the token has run out.
  const runOut = () => setSessionToken(`e30.${btoa(JSON.stringify({ exp: 1, data: { id: user.id } }))}.sign`);
  await fetchOwnUser();

  await runOut();
  expect(await uploadAvatar(photo)).toBeDefined();
  // Each half of the test needs its own renewal, so the guard is reset before the second expiry.
  resetSilentRefreshGuard();
  await runOut();
  expect(await createProfileSubmitter()(user, 'Nora Lind', 'nora')).toMatchObject({ username: 'nora' });
  // A refused request would count too, so a single one shows that the session was renewed before
  // the name was sent.
  expect(await sandbox.requests(UPDATE)).toHaveLength(1);
});

test('so is one that the server ends before its time', async () => {
  const user = await signInNewcomer();
  const photo = { uri: device.files.add('photo'), mimeType: 'image/jpeg', name: 'me.jpg' };
  await fetchOwnUser();

  // Here the token's own expiry time has not come, so the end of the session shows only in the
  // server's answer.
  await sandbox.expireTokens('fw_newcomer');
  expect(await uploadAvatar(photo)).toBeDefined();
  resetSilentRefreshGuard();
  await sandbox.expireTokens('fw_newcomer');
  expect(await createProfileSubmitter()(user, 'Nora Lind', 'nora')).toMatchObject({ username: 'nora' });
});

test('of two photos that are chosen after that the newer one holds', async () => {
  await signInNewcomer();
  await fetchOwnUser();
  await sandbox.expireTokens('fw_newcomer');
  const choose = (file: string) =>
    uploadAvatar({ uri: device.files.add(file), mimeType: 'image/jpeg', name: 'me.jpg' });
  // Both uploads start together on an expired session, the older one first.
  await Promise.all([choose('older'), choose('newer')]);
  // Downloads the picture that the account now points to, since its content tells which upload
  // won.
  expect(await axios.get(String((await fetchOwnUser())?.avatarUrl))).toMatchObject({ data: 'newer' });
});

test('a taken username is not retried, and the third failure offers help', async () => {
  const user = await signInNewcomer();
  // One submitter serves all three calls because it keeps the count of failures; a new one would
  // start again.
  const submit = createProfileSubmitter();
  // Each entry is the number of open alerts expected after that failure.
  for (const alerts of [0, 0, 1]) {
    expect(await submit(user, 'Nora', 'ava')).toBeNull();
    expect(device.alerts.open).toHaveLength(alerts);
  }
  // Three submits make three requests, so none was repeated on its own.
  expect(await sandbox.requests(UPDATE)).toHaveLength(3);
  expect(device.toasts.at(-1)).toBe('Username non disponibile. Prova un altro.');
});

test('an uploaded photo is stored also when the answer names no member, or got lost', async () => {
  await signInNewcomer();
  const photo = { uri: device.files.add('photo'), mimeType: 'image/jpeg', name: 'me.jpg' };
  // The member in this answer has no id, yet its avatarUrl must still reach the stored user.
  await sandbox.answer('PUT user/avatar', { data: { user: { avatarUrl: 'https://a.test/me.jpg' } } });
  expect(await uploadAvatar(photo)).toBe('https://a.test/me.jpg');
  expect((await getUser())?.avatarUrl).toBe('https://a.test/me.jpg');

  // With no member in the answer there is no address to return, but the upload does not reject.
  await sandbox.answer('PUT user/avatar', { data: {} });
  expect(await uploadAvatar(photo)).toBeUndefined();

  await sandbox.lose('PUT user/avatar');
  // The upload is awaited before the stored member is read, so the comparison uses the address
  // stored afterwards.
  expect(await uploadAvatar(photo)).toBe((await getUser())?.avatarUrl);
});

test('a name whose answer got lost is not called unsaved', async () => {
  const user = await signInNewcomer();
  // The server saves the name but its answer does not arrive, so the submitter has to find out
  // that the save worked.
  await sandbox.lose(UPDATE);
  expect(await createProfileSubmitter()(user, 'Nora Lind', 'nora')).toMatchObject({ username: 'nora' });
  expect(device.toasts).toEqual([]);
});

test('the page of a gateway is not taken for a saved name or photo', async () => {
  const user = await signInNewcomer();
  await sandbox.garble(UPDATE);
  expect(await createProfileSubmitter()(user, 'Nora Lind', 'nora')).toBeNull();
  // Infinity spoils every answer, so a repeated upload cannot succeed either and the promise must
  // reject.
  await sandbox.garble('PUT user/avatar', { times: Infinity });
  const photo = { uri: device.files.add('photo'), mimeType: 'image/jpeg', name: 'me.jpg' };
  await expect(uploadAvatar(photo)).rejects.toThrow();
});

test('the name field hides for a name that Apple gave, but not for one being typed', async () => {
  await applyProviderKeys(APPLE_KEYS);
  const given = await renderHook(() => useNameField(''));
  // The Apple name is read from storage asynchronously, so the hook shows it only after a moment.
  await waitFor(() =>
    expect(given.result.current).toMatchObject({ fullName: 'Nora Lind', isNameHidden: true }),
  );

  // Without a stored name the field must stay visible while text is entered, or it would vanish
  // after the first letters.
  await applyProviderKeys({ ...APPLE_KEYS, appleName: null });
  const typed = await renderHook(() => useNameField(''));
  await act(async () => typed.result.current.setFullName('No'));
  expect(typed.result.current.isNameHidden).toBe(false);
});

test('the Apple name does not pass to a member who signs in another way', async () => {
  await applyProviderKeys(APPLE_KEYS);
  await store.dispatch(appleLoginAction({ token: 'sandbox-apple:nora@example.com', isApp: true }));
  // Signing in with Apple keeps the stored name, which sets the start for the change of provider
  // below.
  expect(await readProviderKeys()).toEqual(APPLE_KEYS);

  await store.dispatch(
    googleLoginAction({
      googleToken: 'sandbox-google:tom@example.com',
      email: 'tom@example.com',
      fcmToken: '',
    }),
  );
  // Both keys are cleared, so the next member is not offered the earlier one's name.
  expect(await readProviderKeys()).toEqual({ authProvider: null, appleName: null });
});
