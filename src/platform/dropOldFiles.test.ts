/*
 * Puts files into the fake device and moves only the clock, to either side of the 30 days that
 * dropOldFiles keeps: at 29 all three remain, at 31 just the document outside the cache.
 */
import { device } from '@/testing/device';

import { dropOldFiles } from './dropOldFiles';

const DAY_MS = 24 * 60 * 60_000;

it('removes what was picked or filmed a month ago, and leaves the rest', () => {
  const document = 'file:///documents/draft.jpg';
  device.files.put(document);
  for (const name of ['ImagePicker/a.jpg', 'Camera/a.mp4']) device.files.put(`file:///cache/${name}`);
  const start = Date.now();
  jest.spyOn(Date, 'now').mockReturnValue(start + 29 * DAY_MS);
  dropOldFiles();
  expect(device.files.uris()).toHaveLength(3);
  jest.spyOn(Date, 'now').mockReturnValue(start + 31 * DAY_MS);
  dropOldFiles();
  expect(device.files.uris()).toEqual([document]);
});
