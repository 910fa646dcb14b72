/*
 * Runs `savePostEdit` against a sandbox server and reads back what was stored. Most cases fetch a
 * post once and go on using that copy after something else has happened, such as an edit from
 * another phone, a lost answer or a change of account. `own` plays the editor's part: it merges
 * the changes of a test into whatever newest version `savePostEdit` hands it.
 */
import { waitFor } from '@testing-library/react-native';
import { omit } from 'es-toolkit';

import { setPostList } from '@/core/store/slices/postListActions';
import { store } from '@/core/store/store';
import { notifyAccountChange } from '@/lib/accountChange';
import { ownChanges } from '@/lib/ownChanges';
import { settleLocks } from '@/social/compose/access/settleLocks';
import type { PostFields } from '@/social/compose/form/PostFields';
import { withChanges } from '@/social/compose/media/formMedia';
import { markPostEdited } from '@/social/post/actions/editedPosts';
import { fetchPost } from '@/social/post/fetchPost';
import { postChanges } from '@/social/post/postChanges';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { editableFields } from './postEditBody';
import { savePostEdit, unmeasured } from './savePostEdit';

const sandbox = setUpSandbox();

/** What the editor makes of the newest version. */
const own = (opened: PostFields, changes: Partial<PostFields>) => (newest: PostFields) =>
  ownChanges({ opened, typed: unmeasured(opened, { ...opened, ...changes }), newest });

// Both saves start from the same `post` and `opened`, so the second one knows nothing of the
// first. Its text equals `opened`, which makes it no change, and the newest text wins.
test('a new audience leaves the text as another phone has corrected it', async () => {
  await signInAs(sandbox, 'ava');
  const post = (await fetchPost('105'))!;
  const opened = editableFields(post);
  await savePostEdit(post, own(opened, { content: 'Corrected' }));

  const edited = await savePostEdit(post, own(opened, { postType: 'Private' }));
  // The form says 'Private', while the body and the stored post use lower case.
  expect(edited).toMatchObject({ content: 'Corrected', postType: 'private' });
  expect(await fetchPost('105')).toMatchObject({
    content: 'Corrected',
    postType: 'private',
    files: [{ url: post.files[0]?.url }],
  });
});

test('a photo that another phone has removed stays away, also once a video of the post has been measured', async () => {
  await signInAs(sandbox, 'ava');
  const post = (await fetchPost('118'))!;
  const opened = editableFields(post);
  await savePostEdit(post, own(opened, { media: opened.media.slice(0, 1) }));

  // Each item gets a length, as if the phone had just measured it. `unmeasured` swaps such items
  // for the opened ones, so the media count as untouched and the removal by the other phone
  // stands.
  const media = opened.media.map((item) => ({ ...item, duration: 9 }));
  expect(unmeasured(opened, { ...opened, media })).toEqual(opened);
  const edited = await savePostEdit(post, own(opened, { media, content: 'Corrected' }));
  expect([edited.content, edited.files.length]).toEqual(['Corrected', 1]);
});

test('a photo with a new filter stays, although another phone has removed it meanwhile', async () => {
  await signInAs(sandbox, 'ava');
  const post = (await fetchPost('118'))!;
  const opened = editableFields(post);
  const [photo, ...others] = opened.media;
  await savePostEdit(post, own(opened, { media: others }));

  // A new path is a real difference, unlike a measured length, so `unmeasured` keeps this item as
  // the member's change and the merge brings the photo back.
  const filtered = withChanges(photo!, { path: device.files.add('mono.jpg') });
  const edited = await savePostEdit(post, own(opened, { media: [filtered, ...others] }));
  expect(edited.files).toHaveLength(opened.media.length);
});

test.each([
  ['text', { content: 'Corrected' }],
  ['countries', { countries: ['Italy'] }],
  ['products', { taggedProducts: [{ id: '501' }] }],
])('an edit of the %s whose answer was lost is not called failed', async (_, change) => {
  await signInAs(sandbox, 'ava');
  const post = (await fetchPost('105'))!;
  const opened = editableFields(post);
  // The edit reaches the server but its answer does not come back. `savePostEdit` then fetches the
  // post and looks for a value that equals what was sent and differs from what stood before, here
  // the one in `change`.
  await sandbox.lose('PUT post/:id');
  expect(await savePostEdit(post, own(opened, change))).toMatchObject(change);
});

const PAID = { access: 'ppv', priceEur: 2.5 } as const;

// The two moments differ in what is still to come: in the first the lock has not been asked for
// yet, in the second its call is under way.
test.each([
  ['the edit', 'holdAnswer', 'PUT post/:id'],
  ['the lock', 'stall', 'POST fans/posts/:id/lock'],
] as const)('a post is locked once its author is back, when they left during %s', async (_, hold, call) => {
  await signInAs(sandbox, 'maya');
  const post = (await fetchPost('101'))!;
  const opened = editableFields(post);
  const release = await sandbox[hold](call);
  void savePostEdit(post, own(opened, { fansAccess: PAID }));
  // The request has to be out before the account changes. With an earlier change `savePostEdit`
  // would stop at its first check of the member, and no edit would be sent at all.
  await waitFor(async () => expect(await sandbox.requests(call)).toHaveLength(1));
  await signInAs(sandbox, 'liam');
  await release();
  await settleLocks();
  // Settling while somebody else is signed in must leave the author's post without a lock.
  expect((await fetchPost('101'))?.fanLock).toBeUndefined();

  await signInAs(sandbox, 'maya');
  await settleLocks();
  expect((await fetchPost('101'))?.fanLock).toMatchObject(PAID);
  // Once the lock is set, nothing may be left to settle, so another round must add no request.
  const locks = await sandbox.requests('POST fans/posts/:id/lock');
  await settleLocks();
  expect(await sandbox.requests('POST fans/posts/:id/lock')).toEqual(locks);
});

test('a lock that fails as another member signs in tells them nothing', async () => {
  await signInAs(sandbox, 'maya');
  const post = (await fetchPost('101'))!;
  const opened = editableFields(post);
  await sandbox.drop('POST fans/posts/:id/lock');
  const saving = savePostEdit(post, own(opened, { fansAccess: { access: 'subscribers', priceEur: null } }));
  // By now the edit itself has been accepted, since the lock is asked for after it. The
  // cancellation below therefore comes from the second check of the member.
  await waitFor(async () => expect(await sandbox.requests('POST fans/posts/:id/lock')).toHaveLength(1));
  notifyAccountChange();
  // This is the default message of axios's `CanceledError`, not that of the failed lock call.
  await expect(saving).rejects.toThrow('canceled');
  expect(device.alerts.open).toEqual([]);
});

test('a promoted post is marked as one in the feed alone, wherever it is edited', async () => {
  await signInAs(sandbox, 'ava');
  const onProfile = (await fetchPost('105'))!;
  const inFeed = { ...onProfile, promoKey: 'spring', isAd: true };
  store.dispatch(setPostList([inFeed]));
  // The feed's copy is edited first, then the profile's, which lacks the marks. Each answer has
  // the marks of the copy it was given, and the second must not wipe those in the feed.
  for (const [content, post] of Object.entries({ Corrected: inFeed, Again: onProfile })) {
    const opened = editableFields(post);
    const edited = await savePostEdit(post, own(opened, { content }));
    expect(edited).toMatchObject({ content, promoKey: post.promoKey, isAd: post.isAd });
    markPostEdited(edited);
    expect(store.getState().appReducer.postList).toMatchObject([{ content, promoKey: 'spring', isAd: true }]);
    expect(postChanges.latest(inFeed)).toMatchObject({ content, promoKey: 'spring', isAd: true });
    expect(postChanges.latest(onProfile)).toMatchObject({ content, promoKey: undefined, isAd: undefined });
  }
});

test.each([
  ['a photo and a text', {}],
  ['only a photo', { content: '' }],
  ['only a text', { files: [] }],
])('a garbled answer empties no post with %s that is edited', async (_, fields) => {
  await signInAs(sandbox, 'ava');
  const { content, files } = (await fetchPost('105'))!;
  // `fields` comes last so that a row can empty one part: `{ files: [] }` leaves a post with only
  // its text.
  const body = { content, files, postType: 'public', link: '', tagUserIds: [], ...fields };
  await sandbox.actAs('ava', 'PUT', '/api/post/105', body);
  const post = (await fetchPost('105'))!;
  const opened = editableFields(post);
  await sandbox.scramble('GET post/105');
  // The newest version cannot be read, so the save has to fail before it sends anything. Going on
  // with empty fields would wipe the post.
  await expect(savePostEdit(post, own(opened, { postType: 'Private' }))).rejects.toThrow();
  expect(await fetchPost('105')).toEqual(post);

  // One that lacks a single field.
  await sandbox.answer('GET post/:id', { data: { post: omit(post, [post.content ? 'content' : 'files']) } });
  // A field missing from the answer is taken from the given post, as `fetchNewest` passes those
  // that each edit sends. Without that, a changed audience would also send an empty text or no
  // files.
  await savePostEdit(post, own(opened, { postType: 'Private' }));
  const { files: kept, ...edited } = (await fetchPost('105'))!;
  expect(edited).toMatchObject({ content: post.content, postType: 'private' });
  expect(kept.map(({ url }) => url)).toEqual(post.files.map(({ url }) => url));
});
