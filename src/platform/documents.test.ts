/*
 * Exercises `documents` against a sandbox server, from merging and querying to live results and
 * writes made under bad network conditions. Each query test starts from the same rooms, and
 * `idsOf` joins the found ids into one text, so that "bac" checks both the selection and its
 * order. The later tests steer the server's answers to see what live queries show before a write
 * is settled and after.
 */
import { waitFor } from '@testing-library/react-native';
import axios from 'axios';

import { setUpSandbox } from '@/testing/sandbox';

import { documents } from './documents';
import { documentPath } from './documents/documentPath';
import type { DocumentQuery, QueryResult } from './documents/Documents';
import { addToList, removeFromList } from './documents/ListChange';

const sandbox = setUpSandbox();

const idsOf = async (query: Partial<DocumentQuery>) =>
  (await documents.query({ collection: 'rooms', ...query })).map(({ id }) => id).join('');

async function seedRooms() {
  await documents.set('rooms/a', { members: [1, 2], at: new Date(2000), owner: 1 });
  await documents.set('rooms/b', { members: [2], at: new Date(1000), owner: null });
  await documents.set('rooms/c', { members: [1], at: new Date(2000), owner: 3 });
  // Lacks `at` and `owner`, so neither the sorted query nor `!= null` may find it.
  await documents.set('rooms/d', { members: [] });
  // Lies in a collection below a room. It lists member 1 too, so it would show up as an extra "x"
  // if a query on `rooms` reached into nested collections.
  await documents.set('rooms/a/notes/x', { members: [1] });
}

it('merges into nested fields, while an update replaces them and needs the document', async () => {
  await documents.set('people/1', { name: 'Ava', seen: { at: new Date(5), by: 2 }, unset: undefined });
  await documents.set('people/1', { seen: { by: 3 } }, { merge: true });
  // The strict comparison also fails on a key that is present but undefined, so `unset` must be
  // gone altogether.
  expect((await documents.get('people/1'))?.data).toStrictEqual({
    name: 'Ava',
    seen: { at: new Date(5), by: 3 },
  });

  await documents.update('people/1', { seen: { by: 4 } });
  expect((await documents.get('people/1'))?.data).toEqual({ name: 'Ava', seen: { by: 4 } });
  await expect(documents.update('people/2', { name: 'Liam' })).rejects.toThrow();
  expect(await documents.get('people/2')).toBeNull();
});

it('loses none of the list changes made at once', async () => {
  const id = await documents.add('rooms', { members: [1, 2] });
  // Both updates start from [1, 2]. Adding 2 and 3 appends only the 3, and the other takes out the
  // 1, so either order ends in [2, 3].
  await Promise.all(
    [addToList(2, 3), removeFromList(1)].map((members) => documents.update(`rooms/${id}`, { members })),
  );
  expect((await documents.get(`rooms/${id}`))?.data.members).toEqual([2, 3]);
});

it.each<[Partial<DocumentQuery>, string]>([
  [{ where: [['members', 'array-contains', 1]] }, 'ac'],
  [{ where: [['owner', '!=', null]] }, 'ac'],
  [{ where: [['owner', 'in', [3, 4]]] }, 'c'],
  [{ where: [['at', '==', new Date(1000)]] }, 'b'],
  [{ orderBy: { field: 'at', direction: 'asc' } }, 'bac'],
])('answers the query %j', async (query, ids) => {
  await seedRooms();
  expect(await idsOf(query)).toBe(ids);
});

it('pages past documents with the same time', async () => {
  await seedRooms();
  const orderBy = { field: 'at', direction: 'desc' } as const;
  // Descending by time, `a` and `c` tie at 2000 and the id breaks the tie in the same direction,
  // giving c, a, b. The page after `c` must therefore still hold `a`, which a cursor on the time
  // alone would skip.
  const [startAfter] = await documents.query({ collection: 'rooms', orderBy, limit: 1 });
  expect(await idsOf({ orderBy, startAfter })).toBe('ab');
});

it('tells a live query what was added, modified and removed', async () => {
  await seedRooms();
  const results: QueryResult[] = [];
  const stop = documents.watchQuery(
    { collection: 'rooms', where: [['members', 'array-contains', 1]] },
    (result) => results.push(result),
  );
  // The first result has to be in before the writes start, or they would blend into its "added"
  // entries.
  await waitFor(() => expect(results).toHaveLength(1));

  // Room `d` has no member 1, so this write must not cause a result. Only the three expected ones
  // may arrive.
  await documents.update('rooms/d', { owner: 9 });
  await documents.update('rooms/a', { owner: 2 });
  await documents.delete('rooms/c');
  await waitFor(() => expect(results).toHaveLength(3));
  stop();

  const changes = results.map((result) =>
    result.changes.map(({ type, document }) => `${type} ${document.id}`),
  );
  expect(changes).toEqual([['added a', 'added c'], ['modified a'], ['removed c']]);
});

it('keeps what it cannot send, shows it at once, and takes back what the server refuses', async () => {
  const texts: string[] = [];
  const stop = documents.watchQuery({ collection: 'notes' }, (result) =>
    texts.push(result.documents.map(({ data }) => data.text).join()),
  );
  await documents.set('notes/a', { text: 'Old' });
  // The two writes meet different fates: the `set` of `notes/b` finds no line, and the `update` of
  // `notes/a` is refused with 403.
  await sandbox.drop('PUT /ext/documents/*');
  await sandbox.fail('PATCH /ext/documents/*', { status: 403 });
  const writing = documents.set('notes/b', { text: 'New' });
  const refused = documents.update('notes/a', { text: 'Mine' });
  // Both writes show before the server has accepted either.
  await waitFor(() => expect(texts.at(-1)).toBe('Mine,New'));
  expect((await documents.get('notes/b'))?.data).toEqual({ text: 'New' });

  await writing;
  await expect(refused).rejects.toThrow();
  // Only the refused write is taken back, to the "Old" it had covered, while "New" stays.
  await waitFor(() => expect(texts.at(-1)).toBe('Old,New'));
  stop();
});

it('shows what another phone wrote over a write whose answer comes late', async () => {
  const texts: unknown[] = [];
  const stop = documents.watch('notes/a', (document) => texts.push(document?.data.text));
  const release = await sandbox.holdAnswer('PUT /ext/documents/*');
  const writing = documents.set('notes/a', { text: 'Mine' });
  // The server already holds "Mine" although its answer is still held back, so the next write is
  // certain to be the newer one.
  await waitFor(async () => expect(await sandbox.countRecords('Mine')).toBe(1));
  // Goes straight to the server, past `documents`, as a write from another phone would.
  await axios.put(`${sandbox.url}/ext/documents/notes/a`, { text: 'Theirs' });
  await release();
  await writing;
  await waitFor(() => expect(texts.at(-1)).toBe('Theirs'));
  stop();
});

// The last id would lead into a nested collection instead of naming one user.
it.each(['', '..', '1/archives/2'])('refuses the id "%s" in a path', (id) => {
  expect(() => documentPath('users', id)).toThrow();
});
