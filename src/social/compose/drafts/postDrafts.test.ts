/*
 * Tests the stored drafts together with the cancelling of scheduled posts, on a fake device and a
 * sandboxed server. The first tests follow the copied files and a storage that fails. The others
 * cancel post 451 under different answers and check two things: what the member is told, and
 * whether a draft is left.
 */
import { fromHandedFile } from '@/social/compose/media/formMedia';
import { readPost } from '@/social/post/readPost';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { newDraftId } from './PostDraft';
import { deleteDraft, listDrafts, saveDraft } from './postDrafts';
import { cancelToDraft, scheduleFailureKey } from './scheduledPosts';

const sandbox = setUpSandbox();
const photo = (name: string) => fromHandedFile({ url: device.files.add(name), mimetype: 'image/jpeg' });
const copies = () => device.files.uris().filter((uri) => uri.includes('/post-drafts/'));

it('copies each file once, and drops the copies that a draft no longer needs', async () => {
  const id = newDraftId();
  const [kept, removed] = [photo('photo 7.jpg'), photo('other.jpg')];
  // The same photo twice makes one source, so the counters are 0 for it and 1 for the other. The
  // second save no longer names the other, and its copy is deleted.
  await saveDraft('1', { id, media: [kept, kept, removed] });
  const saved = await saveDraft('1', { id, media: [kept] });
  expect(copies()).toEqual([expect.stringMatching(/-0-photo_7\.jpg$/)]);
  expect(saved.media?.[0]?.path).toBe(copies()[0]);

  // The saved draft now points at the copy itself, which must be recognised as its own and not
  // copied again.
  await saveDraft('1', saved);
  expect(copies()).toEqual([saved.media?.[0]?.path]);
  expect(await listDrafts('2')).toEqual([]);

  await deleteDraft('1', id);
  expect([await listDrafts('1'), copies()]).toEqual([[], []]);
});

it('writes nothing when the list cannot be read', async () => {
  await saveDraft('1', { id: 'first', content: 'Mine' });
  // Holds for one read, so it is set again before the delete. Both calls reject before they write.
  device.storage.failNext('read', 'postDrafts:v1:1');
  await expect(saveDraft('1', { id: 'second' })).rejects.toThrow('Could not read');
  device.storage.failNext('read', 'postDrafts:v1:1');
  await expect(deleteDraft('1', 'first')).rejects.toThrow('Could not read');
  expect(await listDrafts('1')).toMatchObject([{ id: 'first' }]);
});

describe('cancelling a scheduled post', () => {
  // Gives undefined on success and the key of the message on failure.
  async function cancel(id: number) {
    // In the server's form, so the reading is tested too: a ratio of 0.5625 at height 1000 gives
    // 562.5, rounded to a width of 563, and the number in the file name becomes the job id.
    const post = readPost({
      id,
      link: 'https://music.example/track/7',
      files: [
        {
          url: 'https://cdn.test/a.mp4',
          mimetype: 'video/mp4',
          filename: 'corvanta-ai-8001.mp4',
          aspectedRatio: 0.5625,
          speed: 2,
        },
      ],
      fanLock: { locked: false, access: 'ppv', priceEur: 2.5 },
      taggedProducts: [{ id: 501 }],
    });
    return post && cancelToDraft('1', post).catch(scheduleFailureKey);
  }
  beforeEach(() => signInAs(sandbox, 'ava'));

  it('keeps the whole post as a draft, even when the answer is lost', async () => {
    // The server does withdraw it. The list and the lookup by id then confirm that, which counts
    // as success.
    await sandbox.lose('DELETE post/:id/schedule');
    expect(await cancel(451)).toBeUndefined();
    expect(await listDrafts('1')).toMatchObject([
      {
        id: 'scheduled-451',
        postType: 'Friend',
        media: [{ mediaType: 'video', width: 563, height: 1000, speed: 2, aiVideoJobId: '8001' }],
        spotifyTrack: { name: 'Spotify' },
        fansAccess: { access: 'ppv', priceEur: 2.5 },
        taggedProducts: [{ id: '501' }],
      },
    ]);
  });

  it('keeps the draft, too, of one that another phone has withdrawn first', async () => {
    // The app's own request comes too late, but a refusal is checked as well, and the post proves
    // to be withdrawn.
    await sandbox.actAs('ava', 'DELETE', '/api/post/451/schedule');
    expect(await cancel(451)).toBeUndefined();
    expect(await listDrafts('1')).toMatchObject([{ id: 'scheduled-451' }]);
  });

  it('is not taken as done while the post still waits', async () => {
    await sandbox.drop('DELETE post/:id/schedule');
    // A 404 by id is not enough: the scheduled list still holds the post, and that is asked first.
    await sandbox.fail('GET post/:id', { status: 404 });
    expect(await cancel(451)).toBe('pdActionFailed');
  });

  it('leaves no draft of a post that is out already', async () => {
    // A plain refusal at the first try: the copy written just before is deleted again.
    await sandbox.fail('DELETE post/:id/schedule', { status: 409, code: 'POST_NOT_SCHEDULED' });
    expect(await cancel(451)).toBe('pdAlreadyOut');
    expect(await listDrafts('1')).toEqual([]);
  });

  it('keeps one draft of several tries without an answer, also when the last is refused', async () => {
    // A 504 leaves the outcome open, so the first try's draft stays and the second finds it under
    // the same id. The refusal at the third must not delete it, since an earlier try may have
    // withdrawn the post.
    await sandbox.fail('DELETE post/:id/schedule', { status: 504, times: 2 });
    await cancel(451);
    await cancel(451);
    await sandbox.fail('DELETE post/:id/schedule', {
      status: 400,
      body: { message: ['Too late', 'POST_NOT_SCHEDULED'] },
    });
    expect(await cancel(451)).toBe('pdAlreadyOut');
    expect(await listDrafts('1')).toHaveLength(1);
  });
});
