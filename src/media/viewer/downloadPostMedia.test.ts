/*
 * Checks which files a post offers to a member, and what the member is told while they are saved.
 * The table calls `downloadsOf` alone on variations of one post. The tests after it run whole
 * downloads and read the outcome from the test device's toasts and saved files.
 */
import { waitFor } from '@testing-library/react-native';

import { env } from '@/env';
import { notifyAccountChange } from '@/lib/accountChange';
import { readPost } from '@/social/post/readPost';
import { device } from '@/testing/device';
import { setUpSandbox } from '@/testing/sandbox';

import { downloadsOf } from './canDownloadPost';
import { downloadPostMedia } from './downloadPostMedia';

const sandbox = setUpSandbox();

/**
 * The two addresses differ, so a result shows which of them was chosen.
 */
const video = {
  url: 'https://m.example/a.mp4',
  originalUrl: 'https://m.example/raw.mp4',
  mimetype: 'video/mp4',
};
/**
 * The author's id is the number 1, while the cases pass '1' as text: both must count as the same
 * member.
 */
const post = { id: 42, createByUser: { id: 1 }, canDownload: true, files: [video] };

// Each row holds a name, the fields laid over the base post, the member's id and the expected
// downloads. A plain repost takes its files from the parent but its name from its own id: post 7
// showing post 42 gives `corvanta_7_1.mp4`.
it.each([
  ['the original for its owner', { canDownload: false }, '1', [{ url: video.originalUrl }]],
  ['the published file for others', {}, '2', [{ url: video.url, name: 'corvanta_42_1.mp4' }]],
  ['nothing that the author withholds', { canDownload: false }, '2', []],
  ['nothing behind a paywall', { fanLock: { locked: true } }, '1', []],
  ['the source of a plain repost', { id: 7, files: [], parent: post }, '2', [{ name: 'corvanta_7_1.mp4' }]],
  ['nothing from a quoted post', { content: 'Look', files: [], parent: post }, '2', []],
  ['no local file', { files: [{ ...video, url: '/data/app/secrets.db' }] }, '2', []],
  ['no local original', { files: [{ ...video, originalUrl: 'file:///secrets' }] }, '1', [{ url: video.url }]],
  [
    'the public address of an internal one',
    { files: [{ url: `${env.internalStorageOrigin}:9000/a.MOV?v=1` }] },
    '2',
    [{ url: `${env.mediaOrigin}/a.MOV?v=1`, type: 'video' }],
  ],
])('offers %s', (_, change, userId, downloads) => {
  // `toMatchObject` compares only the fields that a row lists, but the arrays must be equally
  // long, so `[]` means no download at all.
  expect(downloadsOf(readPost({ ...post, ...change }), userId)).toMatchObject(downloads);
});

/**
 * The id is made of the names, so different albums count as different posts. Requests under way
 * are told apart by post id.
 */
const albumOf = (...names: string[]) =>
  readPost({
    ...post,
    id: names.join(),
    files: names.map((name) => ({ url: `${env.mediaOrigin}/seed/photos/${name}.jpg` })),
  });

// The first call notes the post's id before it first awaits, so the second finds it there and
// returns without a toast. The missing file is skipped and the loop goes on, hence 2 of 3.
it('skips a missing file, and ignores a second request meanwhile', async () => {
  const album = albumOf('latte', 'missing', 'pizza');
  await Promise.all([downloadPostMedia(album, '2'), downloadPostMedia(album, '2')]);

  expect(device.toasts).toMatchObject(['Downloading…', '2 of 3 saved. Try again for the rest.']);
});

// Two different posts both get saved, and the queue keeps them in the order they were asked for.
it('saves another post after the one that is under way', async () => {
  await Promise.all(['latte', 'pizza'].map((name) => downloadPostMedia(albumOf(name), '2')));
  expect(device.pickers.saved).toEqual(['latte', 'pizza'].map((name) => expect.stringContaining(name)));
});

it('saves again after an account switch that came in the middle of a download', async () => {
  await sandbox.hold('/files/*');
  // Not awaited, because a transfer that an account switch overtakes may never settle.
  void downloadPostMedia(albumOf('latte'), '2');
  // This toast comes just before the transfer takes its turn in the queue, so the switch falls
  // into a download that has begun. The next one needs the new account's own queue, or it would
  // wait behind the first for good.
  await waitFor(() => expect(device.toasts).toEqual(['Downloading…']));
  notifyAccountChange();
  await downloadPostMedia(albumOf('pizza'), '3');
  expect(device.toasts.at(-1)).toBe('Saved to your gallery');
});
