import { device } from '@/testing/device';

import { dropOldFiles } from './dropOldFiles';

it('removes what was picked days ago, and leaves the rest', () => {
  const document = 'file:///documents/draft.jpg';
  device.files.put(document);
  device.files.put('file:///cache/ImagePicker/a.jpg');
  dropOldFiles();
  expect(device.files.uris()).toHaveLength(2);
  jest.spyOn(Date, 'now').mockReturnValue(Date.now() + 3 * 24 * 60 * 60_000);
  dropOldFiles();
  expect(device.files.uris()).toEqual([document]);
});
