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
  const [below, above] = [createMediaCopies(groupPublicId), createMediaCopies(groupPublicId)];
  for (const chat of [below, above]) {
    chat.open();
    await chat.load(media);
  }
  above.close();
  expect(device.files.uris()).toEqual([...before, below.copyOf(media).get().uri]);
  below.close();
  expect(device.files.uris()).toEqual(before);
});
