/*
 * Tests how attachments come and go on the device: which files closing a visit removes, that a
 * prepared photo outlives a wipe of the cache, and when a size limit holds back another request.
 */
import { wipeDecryptedCache } from '@/news/groups/store/groupFiles';
import { createHiddenGroup, uploadGroupMedia } from '@/news/groups/store/hiddenGroups';
import { prepareMedia } from '@/news/groups/store/prepareMedia';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { createMediaCopies } from './mediaCopies';

const sandbox = setUpSandbox();
beforeEach(() => signInAs(sandbox));

it('takes only its own pictures along when it closes above another chat', async () => {
  const { groupPublicId } = await createHiddenGroup('Photos');
  const media = await uploadGroupMedia(
    groupPublicId,
    await prepareMedia({ uri: device.files.add('pier.jpg') }),
  );
  const before = device.files.uris();
  // Two visits to the same group each download their own file of the same picture.
  const [below, above] = [createMediaCopies(groupPublicId), createMediaCopies(groupPublicId)];
  for (const chat of [below, above]) {
    chat.open();
    await chat.load(media);
  }
  // The visit below is still open, so this removes one file but does not wipe the shared folder.
  above.close();
  expect(device.files.uris()).toEqual([...before, below.copyOf(media).get().uri]);
  below.close();
  expect(device.files.uris()).toEqual(before);
});

it('lets a photo reach the server although the chat has closed', async () => {
  const { groupPublicId } = await createHiddenGroup('Photos');
  const photo = await prepareMedia({ uri: device.files.add('pier.jpg') });
  // The same wipe that closing the last open chat sets off.
  await wipeDecryptedCache();
  expect(await uploadGroupMedia(groupPublicId, photo)).toHaveProperty('blob');
});

it('asks once for a picture that is larger than its sender said, until it is tapped', async () => {
  const { groupPublicId } = await createHiddenGroup('Photos');
  const photo = await prepareMedia({ uri: device.files.add('pier.jpg') });
  const media = await uploadGroupMedia(groupPublicId, photo);
  const copies = createMediaCopies(groupPublicId);
  // Without this the downloaded file would be removed again and the copy would never become ready.
  copies.open();
  // The first limit of 5 bytes fails as too big, the second returns without a request, and no
  // limit, as on a tap, loads the file. Hence two requests.
  for (const maxBytes of [5, 5, undefined]) await copies.load(media, maxBytes);
  expect(copies.copyOf(media).get().status).toBe('ready');
  expect(await sandbox.requests('GET corvnews/groups/:id/blobs/:blob')).toHaveLength(2);
  copies.close();
});
