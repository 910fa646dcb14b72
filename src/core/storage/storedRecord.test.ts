/*
 * Checks that a stored record tells its read outcomes apart, that updates of one key take turns,
 * and that a failed read is not followed by a write.
 */
import { readList, readText } from '@/lib/read';
import { storage } from '@/platform/storage';

import { storedRecord } from './storedRecord';

/**
 * Builds a new handle at each call, so the tests also rely on the queue being shared by key.
 */
const drafts = () => storedRecord('drafts', (json) => readList(json, readText));
const add = (draft: string) => drafts().update((all = []) => [...all, draft]);

beforeEach(() => drafts().remove());

it('tells missing, corrupt and unreadable apart', async () => {
  expect(await drafts().read()).toEqual({ state: 'missing' });
  await storage.setItem('drafts', '["cut off');
  expect(await drafts().read()).toEqual({ state: 'corrupt' });
  jest.spyOn(storage, 'getItem').mockRejectedValueOnce('disk');
  expect(await drafts().read()).toEqual({ state: 'unreadable', error: 'disk' });
});

it('loses none of several updates made at once', async () => {
  // All three are called before any has written. Without turns, each could read the empty record
  // and the last write would keep a single draft.
  await Promise.all(['a', 'b', 'c'].map(add));
  expect(await drafts().readOr([])).toEqual(['a', 'b', 'c']);
});

it('does not save over a record that it could not read', async () => {
  await add('kept');
  jest.spyOn(storage, 'getItem').mockRejectedValueOnce('disk');
  // Only one read fails. The next update must still get its turn and find "kept" in place.
  await expect(add('refused')).rejects.toBe('disk');
  expect(await add('later')).toEqual(['kept', 'later']);
});
