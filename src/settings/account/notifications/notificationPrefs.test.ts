/*
 * Tries the preference helpers as plain functions first, then loading and saving against the
 * sandbox, and finally what a switched-off kind does to the inbox.
 */
import { Fennik } from '@/core/api/Fennik';
import { WalletTransfers } from '@/money/balance/client/WalletTransfers';
import { fetchInbox, itemsOf } from '@/notifications/inbox/fetchInbox';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import {
  isMuted,
  kindToggled,
  loadNotificationPrefs,
  muteToggled,
  saveNotificationPrefs,
} from './notificationPrefs';

const sandbox = setUpSandbox();

it('is muted only with every kind off, and switches both mentions together', () => {
  const muted = muteToggled({});
  // An empty record has every kind wanted, and follower alone being on is enough to end the mute.
  expect([{}, muted, { ...muted, follower: true }].map(isMuted)).toEqual([false, true, false]);
  // Leaving the mute writes all ten kinds out as true instead of dropping them.
  expect(Object.values(muteToggled(muted))).toEqual(Array(10).fill(true));
  // The missing postTag counts as on and decides for both, so storyTag stays off and is not
  // flipped by itself.
  expect(kindToggled({ storyTag: false }, 'postTag')).toEqual({ postTag: false, storyTag: false });
});

it('takes an answer without a record as empty, and one with an error as a failure', async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.answer('GET user-setting/notification', { data: {} });
  expect(await loadNotificationPrefs()).toEqual({});
  // If these passed for an empty record, a server in trouble would show every kind as switched on.
  for (const status of [503, 429]) {
    await sandbox.fail('GET user-setting/notification', { status });
    await expect(loadNotificationPrefs()).rejects.toThrow();
  }

  // An error without a record is what makes the save throw.
  await sandbox.answer('PUT user-setting/notification', { error: 'NO' });
  await expect(saveNotificationPrefs({ postLike: false })).rejects.toThrow('refused');
});

it('keeps what is switched off out of the inbox, and tells the rest', async () => {
  const { user: noah } = await signInAs(sandbox, 'noah');
  await saveNotificationPrefs({ follower: false });
  await signInAs(sandbox, 'sofia');
  await Fennik.followUnFollow(noah.id, 'POST');
  await WalletTransfers.send('noah', 'rAVUD', 1);

  await signInAs(sandbox, 'noah');
  // An array must match in length too, so this one entry from the transfer also proves that the
  // follow left none.
  expect(itemsOf(await fetchInbox('all', 10))).toMatchObject([{ type: 23, byUser: { username: 'sofia' } }]);
});
