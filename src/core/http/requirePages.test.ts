/*
 * Checks that `requirePages` joins the pages in order and fails as a whole when one of them lacks
 * its list.
 */
import { readId } from '@/lib/read';

import { requirePages } from './requirePages';

const page = (list: unknown, lastPage?: number) => ({ data: { list, pagination: { lastPage } } });

test.each([
  { pages: [page([1, 2], 2), page([3], 2)], read: ['1', '2', '3'] },
  { pages: [{ list: [1] }], read: ['1'] },
  { pages: [page([])], read: [] },
])('reads all pages of $pages', async ({ pages, read }) => {
  expect(await requirePages(async (number) => pages[number - 1], readId)).toEqual(read);
});

// The last case has a good first page that promises a second, whose `{}` holds no list: the items
// already read are not returned.
test.each([[{}], [null], [''], [page(null)], [page([1], 2)]])(
  '%j is no list without the rest',
  async (body) => {
    await expect(requirePages(async (number) => (number === 1 ? body : {}), readId)).rejects.toThrow();
  },
);
