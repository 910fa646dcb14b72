/*
 * Runs the picture uploads against a sandbox server whose answers can be scripted, lost, stalled,
 * held back or refused, and checks which picture the stored user ends up with. Before each test a
 * member is signed in and a file is written at the one address that the uploads share. The tests
 * about order start one upload, wait until the sandbox has seen its request, run a second one to
 * its end and then let the first go on. Without that wait the second upload could be the one to
 * meet the stalled or held answer.
 */
import { waitFor } from '@testing-library/react-native';
import { noop, pick } from 'es-toolkit';

import { uploadAvatar } from '@/accounts/profile/complete/uploadAvatar';
import { fetchOwnUser } from '@/accounts/profile/findEmail';
import { updateProfile } from '@/accounts/session/profileActions';
import { getUser } from '@/core/storage/storedUser';
import { store } from '@/core/store/store';
import { memberChanges } from '@/core/user/memberChanges';
import { files } from '@/platform/files';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { uploadCoverImage, uploadProfilePhoto } from './profilePictures';

const sandbox = setUpSandbox();
const photo = { uri: files.uriIn('cache', 'me.jpg'), name: 'me.jpg', mimeType: 'image/jpeg' };

beforeEach(async () => {
  // Comes first because the tests compare with the user that is stored by signing in.
  await signInAs(sandbox, 'ava');
  await files.write(photo.uri, 'picture');
});

it('keeps the old photo when the answer has no address', async () => {
  const before = await getUser();
  // The user in this answer has an id but no `avatarUrl`, so the upload throws before it stores
  // anything.
  await sandbox.answer('PUT user/avatar', { data: { user: { id: 1 } } });

  await expect(uploadProfilePhoto('1', photo)).rejects.toThrow('no address');
  expect(await getUser()).toEqual(before);
});

it('shows the new photo itself, also over films, until the server has made a small one', async () => {
  const avatarUrl = 'https://media.example/new.jpg';
  // A thumbnail address that ends in `null` stands for a thumbnail that does not exist yet, so it
  // has to be read as undefined.
  const user = { id: 1, avatarUrl, avatarThumbnailUrl: 'https://media.example/null' };
  await sandbox.answer('PUT user/avatar', { data: { user } });

  await uploadProfilePhoto('1', photo);
  // The member passed in still carries an old thumbnail. The recorded change has to clear it, or
  // lists would go on showing the old photo beside the new `avatarUrl`.
  const shown = memberChanges.latest({ id: '1', avatarThumbnailUrl: 'https://media.example/old.jpg' });
  expect(shown).toMatchObject({ avatarUrl, avatarThumbnailUrl: undefined });
});

it('takes over a picture whose answer got lost', async () => {
  const before = await getUser();
  // The uploads below must still resolve, although the first answer to each request does not
  // arrive.
  await sandbox.lose('PUT user/avatar');
  await sandbox.lose('PUT user/photo-cover');

  await uploadProfilePhoto('1', photo);
  await uploadCoverImage('1', photo);
  const now = await getUser();
  expect(now?.avatarUrl).not.toBe(before?.avatarUrl);
  expect(now?.photoCoverUrl).not.toBe(before?.photoCoverUrl);
});

it('never puts an older picture over a newer one', async () => {
  const cut = await sandbox.stall('PUT user/avatar');
  // The older upload may reject once it is overtaken or cut. Catching that here keeps it from
  // failing the test, which is about the stored picture.
  const older = uploadProfilePhoto('1', photo).catch(() => undefined);
  await waitFor(async () => expect(await sandbox.requests('PUT user/avatar')).toHaveLength(1));
  await uploadProfilePhoto('1', photo);
  const newest = (await getUser())?.avatarUrl;

  // The older request ends after the newer photo was stored, which is the moment when it could
  // overwrite it.
  await cut();
  await older;
  expect((await getUser())?.avatarUrl).toBe(newest);
});

it('keeps the first photo where a second one is refused while it is still on its way', async () => {
  const before = (await getUser())?.avatarUrl;
  const answer = await sandbox.holdAnswer('PUT user/avatar');
  const first = uploadProfilePhoto('1', photo);
  await waitFor(async () => expect(await sandbox.requests('PUT user/avatar')).toHaveLength(1));
  // Set up after the first request has arrived, so the refusal meets the second one.
  await sandbox.fail('PUT user/avatar', { status: 413 });
  await expect(uploadProfilePhoto('1', photo)).rejects.toThrow();
  await answer();
  await first;
  const now = (await getUser())?.avatarUrl;
  expect(now).not.toBe(before);
  // The server's own user is compared as well, so the app and the server must agree on the first
  // photo.
  expect((await fetchOwnUser())?.avatarUrl).toBe(now);
});

it('keeps the newest photo and cover, whatever the order of the answers', async () => {
  const answerAvatar = await sandbox.holdAnswer('PUT user/avatar');
  const releaseCover = await sandbox.hold('PUT user/file-upload');
  // The older photo goes through `uploadAvatar` and the newer one through `uploadProfilePhoto`, so
  // the two ways of setting an avatar are tested against each other. The older cover is held at
  // its file upload, before its `user/photo-cover` request.
  const older = [uploadAvatar(photo), uploadCoverImage('1', photo)].map((upload) => upload.catch(noop));
  await waitFor(async () => expect(await sandbox.requests('PUT user/avatar')).toHaveLength(1));
  await waitFor(async () => expect(await sandbox.requests('PUT user/file-upload')).toHaveLength(1));
  await uploadProfilePhoto('1', photo);
  await uploadCoverImage('1', photo);
  const newest = pick((await getUser()) ?? { id: '' }, ['avatarUrl', 'photoCoverUrl']);

  await Promise.all([answerAvatar(), releaseCover()]);
  await Promise.all(older);
  expect(await getUser()).toMatchObject(newest);
  expect(await fetchOwnUser()).toMatchObject(newest);
});

it('takes back nothing newer with a late answer about the cover or the name', async () => {
  // Both held answers are about something other than the avatar, which changes while they are on
  // their way.
  const answers = [await sandbox.holdAnswer('PUT user/photo-cover'), await sandbox.holdAnswer('PUT user/me')];
  const older = [uploadCoverImage('1', photo), store.dispatch(updateProfile({ firstName: 'Eve' }))];
  await waitFor(async () => expect(await sandbox.requests('PUT user/photo-cover')).toHaveLength(1));
  await waitFor(async () => expect(await sandbox.requests('PUT user/me')).toHaveLength(1));
  await uploadProfilePhoto('1', photo);
  const newest = (await getUser())?.avatarUrl;

  // Reversed, the answer about the name comes first and the one about the cover second.
  for (const answer of answers.toReversed()) await answer();
  // Nothing is caught here: these two changes have no newer rival and must succeed.
  await Promise.all(older);
  expect(await getUser()).toMatchObject({ avatarUrl: newest, firstName: 'Eve' });
});
