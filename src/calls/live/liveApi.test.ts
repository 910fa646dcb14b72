/*
 * Checks the live calls against a sandboxed service: what a gift does to both balances and to the
 * summary, how incomplete answers are read, and that a mute or a removal counts although its
 * answer got lost.
 */
import { codeOf } from '@/core/http/readFailure';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import {
  fetchGifts,
  fetchGiftSummary,
  fetchLiveViewers,
  kickLiveViewer,
  muteLiveViewer,
  sendGift,
  startLive,
} from './liveApi';

const sandbox = setUpSandbox();

/**
 * Reads the sandbox's ledger and not the api under test. Without a vCVQ entry the balance counts
 * as 0.
 */
const balanceOf = async (username: string) =>
  (await sandbox.read<Record<string, number>>('ledger/balances', { username })).vCVQ ?? 0;

it('charges a gift once, and hands the host four fifths', async () => {
  await signInAs(sandbox, 'ava');
  // Amounts are compared with those taken before the gift, so the starting balances do not matter.
  // A price of 100 would take 100 from ava and bring maya 80.
  const [mine, hers] = [await balanceOf('ava'), await balanceOf('maya')];
  const { gifts, balance } = await fetchGifts();
  const rocket = gifts.find(({ name }) => name === 'Rocket')!;
  const before = await fetchGiftSummary('1');

  expect(await sendGift('1', rocket.id)).toEqual({ balance: balance - rocket.price });
  expect([await balanceOf('ava'), await balanceOf('maya')]).toEqual([
    mine - rocket.price,
    hers + rocket.price * 0.8,
  ]);
  const after = await fetchGiftSummary('1');
  expect([after.gifts - before.gifts, after.earned - before.earned]).toEqual([1, rocket.price * 0.8]);
  expect(after.top.map(({ username }) => username)).toEqual(['priya', 'ava', 'omar']);

  // What the rocket leaves does not pay for a crown. The catch turns the rejection into a value,
  // so that codeOf can read it.
  const crown = gifts.find(({ name }) => name === 'Crown')!;
  expect(codeOf(await sendGift('1', crown.id).catch((error: unknown) => error))).toContain('INSUFFICIENT');
});

// An empty answer gives zero viewers, and a list that is no list gives an empty one. In the last
// row the entry without an id is dropped, while id 7 becomes '7' and gifts '12.6' becomes 12.6.
it.each([
  [{}, { count: 0, viewers: [] }],
  [
    { count: 3, viewers: 'none' },
    { count: 3, viewers: [] },
  ],
  [{ viewers: [{}, { id: 7, gifts: '12.6', corvinBadge: 'gold' }] }, { viewers: [{ id: '7', gifts: 12.6 }] }],
])('reads the viewers %j', async (data, viewers) => {
  await signInAs(sandbox, 'ava');
  await sandbox.answer('GET live/:id/viewers', { data });
  expect(await fetchLiveViewers('1')).toMatchObject(viewers);
});

it('counts a viewer as muted or removed when only the answer got lost', async () => {
  await signInAs(sandbox, 'ava');
  const { liveId } = await startLive();
  await sandbox.settle('ava', 'Send a viewer');
  const [viewer] = (await fetchLiveViewers(liveId)).viewers;
  await sandbox.lose('POST live/:id/viewers/:userId/mute');
  await muteLiveViewer(liveId, viewer!.id, true);
  expect((await fetchLiveViewers(liveId)).viewers).toMatchObject([{ muted: true }]);
  await sandbox.lose('POST live/:id/viewers/:userId/kick');
  await kickLiveViewer(liveId, viewer!.id);
  expect((await fetchLiveViewers(liveId)).viewers).toEqual([]);
});
