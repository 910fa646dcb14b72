/*
 * Runs firebaseDocuments against a mocked Firestore library whose writes never resolve, as happens
 * without a line. Each write leaves its path in the shared mockDatabase, which also holds the
 * newest listener and its options, so a test can play the database: refuse a write, or hand a
 * snapshot to a live query.
 */
import { firebaseDocuments } from './firebaseDocuments';

/** The database as it is without a line: it answers from the phone, and keeps writes until it has one. */
const mockDatabase = {
  listener: (_snapshot: object) => {},
  options: {},
  writes: [] as string[],
  refusal: undefined as Error | undefined,
  refuseLast: (_reason: Error) => {},
};

function mockWrite(path: string) {
  mockDatabase.writes.push(path);
  if (mockDatabase.refusal) return Promise.reject(mockDatabase.refusal);
  // Stays pending until a test rejects it, so only the time limit in untilRefused can end the
  // wait. Each new write replaces refuseLast, which therefore belongs to the latest one.
  return new Promise<void>((_, reject) => (mockDatabase.refuseLast = reject));
}

// Jest lifts this call above the imports, and lets the factory use outer variables only if their
// names begin with mock.
jest.mock('@react-native-firebase/firestore', () => ({
  getFirestore: () => ({}),
  collection: (_database: object, path: string) => ({ path }),
  // Given the database and a path it keeps the path; given a collection alone it makes up an id,
  // as in rooms/new.
  doc: ({ path = '' }, given?: string) => ({ path: given ?? `${path}/new`, id: 'new' }),
  query: (target: object) => target,
  Timestamp: class {},
  setDoc: ({ path }: { path: string }) => mockWrite(path),
  getDocsFromServer: () => Promise.reject(new Error('unavailable')),
  writeBatch() {
    const paths: string[] = [];
    const add = ({ path }: { path: string }) => void paths.push(path);
    return { set: add, update: add, commit: () => mockWrite(paths.join(' ')) };
  },
  onSnapshot(_query: object, options: object, listener: typeof mockDatabase.listener) {
    Object.assign(mockDatabase, { options, listener });
    // Silences whichever listener is current, so a watch that listened anew before stopping its
    // old listener would hear nothing more.
    return () => (mockDatabase.listener = () => {});
  },
}));

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

test('what is written without a line counts as done, and a refusal rejects', async () => {
  const writing = Promise.all([
    firebaseDocuments.add('rooms', { name: 'Hikers' }),
    firebaseDocuments.commit([
      { set: 'a/1', data: {} },
      { update: 'b/2', data: {} },
    ]),
  ]);
  // As long as untilRefused waits; with fake timers the writes would otherwise hang.
  await jest.advanceTimersByTimeAsync(3000);
  const [id, { arrival }] = await writing;
  expect(id).toBe('new');
  expect(mockDatabase.writes).toEqual(['rooms/new', 'a/1 b/2']);

  // With a line again.
  mockDatabase.refuseLast(new Error('not-found'));
  // The batch was written last, so the refusal hits it, and arrival still reports it after commit
  // has answered.
  await expect(arrival).rejects.toThrow('not-found');

  mockDatabase.refusal = new Error('permission-denied');
  await expect(firebaseDocuments.set('a/1', {})).rejects.toBe(mockDatabase.refusal);
});

test('that the phone knows nothing is no answer', async () => {
  await expect(firebaseDocuments.query({ collection: 'rooms' })).rejects.toThrow('unavailable');

  const onResult = jest.fn();
  firebaseDocuments.watchQuery({ collection: 'rooms' }, onResult);
  const read = jest.fn(() => ({ name: 'Hikers' }));
  const room = { id: '1', data: read };
  const tell = (docs: object[], fromCache: boolean, changed: object[] = docs) =>
    mockDatabase.listener({
      docs,
      empty: docs.length === 0,
      metadata: { fromCache },
      docChanges: () => changed.map((doc) => ({ type: 'added', doc })),
    });
  // Empty and from the cache, so the watch stops and listens again, now with metadata changes.
  tell([], true);
  // Only then would it tell that the server knows nothing either.
  expect(mockDatabase.options).toEqual({ includeMetadataChanges: true });
  tell([], true);
  expect(onResult).not.toHaveBeenCalled();
  tell([], false);
  expect(onResult).toHaveBeenLastCalledWith({ documents: [], changes: [] });
  tell([room, room], true, [room]);
  // The server confirms what was already told; without changes that is swallowed, and the count
  // stays at two.
  tell([room, room], false, []);
  expect(onResult).toHaveBeenCalledTimes(2);
  expect(read).not.toHaveBeenCalled();
  // Reading data decodes the snapshot once and keeps the result for later reads.
  expect(onResult.mock.lastCall[0].changes[0].document.data).toEqual({ name: 'Hikers' });
  expect(read).toHaveBeenCalledTimes(1);
});

test('a long list that the phone holds is not handed over again for each message that arrives', () => {
  firebaseDocuments.watchQuery({ collection: 'rooms' }, jest.fn());
  const docs = [{ id: '1', data: () => ({}) }];
  mockDatabase.listener({ docs, empty: false, metadata: { fromCache: true }, docChanges: () => [] });
  expect(mockDatabase.options).toEqual({ includeMetadataChanges: false });
});
