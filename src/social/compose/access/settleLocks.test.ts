/*
 * Checks that a lock which could not reach the server is kept and sent later by `settleLocks`, and
 * that it gives way when the post has been changed since. The tests break a call in the sandbox,
 * try to lock or edit, repair the call and settle. They then compare the lock the server reports,
 * the kept locks, the requests made and the open alerts.
 */
import { waitFor } from '@testing-library/react-native';

import { savePostEdit } from '@/social/compose/editor/savePostEdit';
import type { PostFields } from '@/social/compose/form/PostFields';
import { listKeptLocks, lockPost } from '@/social/fans/postLocks';
import { fetchPost } from '@/social/post/fetchPost';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { applyFansAccess } from './applyFansAccess';
import { settleLocks } from './settleLocks';

const sandbox = setUpSandbox();
const LOCK = 'POST fans/posts/:id/lock';
const PAID = { access: 'ppv', priceEur: 2.5 } as const;
const FOR_SUBSCRIBERS = { access: 'subscribers', priceEur: null } as const;

/**
 * Reads the post anew from the server, and gives undefined both for an open post and for one that
 * is not found.
 */
const lockOf = async (postId: string) => (await fetchPost(postId))?.fanLock;
const asked = (call: string) => waitFor(async () => expect(await sandbox.requests(call)).toHaveLength(1));
/**
 * Goes to the server past this phone's own lock code, as a change made on another phone would, so
 * a kept lock here knows nothing of it.
 */
const setElsewhere = (postId: string, access: string | null) =>
  sandbox.actAs('maya', 'POST', `/api/fans/posts/${postId}/lock`, { access });

beforeEach(() => signInAs(sandbox, 'maya'));

/**
 * Leaves a kept lock behind: each try is dropped until the call has failed, and only then does the
 * line come back. `before` is the access the lock was meant to replace, which `settleLocks` later
 * compares with the post.
 */
async function lockWithoutLine(postId: string, before?: typeof FOR_SUBSCRIBERS) {
  await sandbox.drop(LOCK, { times: Infinity });
  await applyFansAccess(postId, PAID, 'Try again', { before });
  await sandbox.restore(LOCK);
}

test.each([
  ['found no line', () => lockWithoutLine('101')],
  [
    'came after too many requests',
    async () => {
      await sandbox.fail(LOCK, { status: 429, times: Infinity });
      await applyFansAccess('101', PAID, 'Try again');
      await sandbox.restore(LOCK);
    },
  ],
])(
  'a lock that %s says that it follows, and does',
  async (_, lockInVain) => {
    await lockInVain();
    // The pattern is anchored at the start because a lock that will follow is told without the
    // `failText`, here 'Try again', in front.
    expect(device.alerts.open).toMatchObject([{ message: expect.stringMatching(/^The lock isn't on yet/) }]);
    await settleLocks();
    expect(await lockOf('101')).toMatchObject(PAID);
    expect(await listKeptLocks()).toEqual([]);
  },
  15_000,
);

test('a lock waits without a word while its post cannot be read, and tells once that it is refused', async () => {
  await lockWithoutLine('101');
  device.alerts.press('OK');
  // A failed read makes `settleLocks` skip the post before it tries the lock, so neither run has
  // anything to tell.
  await sandbox.fail('GET post/101', { status: 429, times: 2 });
  await settleLocks();
  await settleLocks();
  expect(device.alerts.open).toEqual([]);
  await sandbox.fail(LOCK, { status: 403 });
  await settleLocks();
  await settleLocks();
  expect(device.alerts.open).toHaveLength(1);
}, 15_000);

test('a lock that is to follow outlives an edit of the text', async () => {
  await lockWithoutLine('101');
  const post = (await fetchPost('101'))!;
  await savePostEdit(post, (newest) => ({ ...newest, content: 'Corrected' }));
  await settleLocks();
  expect(await lockOf('101')).toMatchObject(PAID);
}, 15_000);

test('a post that its author has opened since stays open, whichever phone they did it on', async () => {
  await setElsewhere('101', 'subscribers');
  await lockWithoutLine('101', FOR_SUBSCRIBERS);
  // The post no longer has the subscribers' access that the kept lock names as its `before`, so
  // settling drops the lock instead of sending it.
  await setElsewhere('101', null);
  await settleLocks();
  expect(await lockOf('101')).toBeUndefined();

  await lockWithoutLine('101');
  const release = await sandbox.holdAnswer('GET post/101');
  const settling = settleLocks();
  // A request without a status is still unanswered. The post must be opened in just this gap, to
  // show that the kept lock is read after the post and not before it.
  await waitFor(async () => expect((await sandbox.requests('GET post/101')).at(-1)?.status).toBeUndefined());
  await lockPost('101', null, PAID);
  await release();
  await settling;
  expect(await lockOf('101')).toBeUndefined();
}, 20_000);

test('an older price is not sent again after a newer one', async () => {
  await sandbox.drop(LOCK);
  // Catching at once turns the rejection into text that can be checked later, and keeps it from
  // going unhandled while the newer price is sent.
  const older = lockPost('101', PAID).catch(String);
  await asked(LOCK);
  await lockPost('101', { ...PAID, priceEur: 5 });
  expect(await older).toContain('canceled');
  expect(await lockOf('101')).toMatchObject({ priceEur: 5 });
});

test('an edit that is called failed locks no post later', async () => {
  const post = (await fetchPost('101'))!;
  await sandbox.drop('PUT post/:id');
  const edit = (newest: PostFields) => ({ ...newest, content: 'Corrected', fansAccess: PAID });
  await expect(savePostEdit(post, edit)).rejects.toThrow();
  await settleLocks();
  expect(await sandbox.requests(LOCK)).toEqual([]);
});

test.each([
  ['found no line', () => sandbox.drop('PUT post/:id', { times: Infinity })],
  ['was refused', () => sandbox.fail('PUT post/:id', { status: 400 })],
])(
  'a lock that is to follow outlives an edit of the price that %s',
  async (_, breakLine) => {
    await lockWithoutLine('101');
    const post = (await fetchPost('101'))!;
    await breakLine();
    const edit = (newest: PostFields) => ({ ...newest, fansAccess: { ...PAID, priceEur: 5 } });
    await expect(savePostEdit(post, edit)).rejects.toThrow();
    await settleLocks();
    // The price is still 2.5 and not 5: a failed edit neither replaces the kept lock nor removes
    // it.
    expect(await lockOf('101')).toMatchObject(PAID);
  },
  15_000,
);

test('the lock of an edit that is on its way is left to the edit, which may be refused', async () => {
  const post = (await fetchPost('101'))!;
  await sandbox.fail('PUT post/:id', { status: 400 });
  const release = await sandbox.hold('PUT post/:id');
  const saving = savePostEdit(post, (newest) => ({ ...newest, fansAccess: PAID })).catch(String);
  await asked('PUT post/:id');
  // Settles while the edit is still unanswered. The second run, after the refusal, shows that the
  // edit's lock was not left behind either.
  await settleLocks();
  await release();
  await saving;
  await settleLocks();
  expect(await sandbox.requests(LOCK)).toEqual([]);
});
