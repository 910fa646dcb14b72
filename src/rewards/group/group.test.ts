/*
 * Runs the group loader, the invite link, the community sums and the inviter calls against the
 * sandbox, with the same member signed in before each test. The loader tests take a loader through
 * scripted answers and read its store. Where retries matter, the number of requests shows how many
 * tries were made.
 */
import { waitFor } from '@testing-library/react-native';

import { notifyAccountChange } from '@/lib/accountChange';
import { storage } from '@/platform/storage';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { buildInviteLink } from './buildInviteLink';
import { createGroupLoader } from './createGroupLoader';
import { fetchInviter, saveInviter } from './inviter';
import { communityOf } from './LevelTreeCard';

const sandbox = setUpSandbox();
const REFERRALS = 'GET me/referrals';
/**
 * Two waits of zero allow two further tries after the first without slowing the test.
 */
const NO_WAITS = [0, 0];

// Returns the promise, so Jest waits for the sign-in before the test starts.
beforeEach(() => signInAs(sandbox, 'ava'));

it('loads the group, shares the code of the rewards API and keeps what a later load lacks', async () => {
  const loader = createGroupLoader('1');
  await loader.refresh();
  expect(loader.state.get()).toMatchObject({
    sync: 'idle',
    link: { fullUrl: 'https://corvanta.example/join?ref=ava', signups: 5 },
    snapshot: { rank: { rank: { name: 'Builder' } }, network: { levels: { length: 7 } } },
  });

  // This load brings no rank, so the name checked below must come from the first load.
  await sandbox.fail('GET me/rank', { status: 404 });
  await loader.refresh();
  expect(loader.state.get().snapshot?.rank?.rank?.name).toBe('Builder');

  // The next page draws it before any answer.
  expect(createGroupLoader('1').state.get().snapshot?.referrals.directs).toHaveLength(5);
  // Another id finds nothing, so the cached snapshot belongs to one user.
  expect(createGroupLoader('2').state.get().snapshot).toBeNull();
});

it('notes why a group came without the rewards, so that the page asks for them again', async () => {
  const loader = createGroupLoader('34');
  // The lost request does not cost the group: the snapshot arrives with `vcvq` null and the reason
  // in `missed`. The next refresh gets through and clears it.
  await sandbox.drop('GET me/vcvq');
  await loader.refresh();
  expect(loader.state.get()).toMatchObject({ snapshot: { vcvq: null }, missed: expect.any(Error) });
  await loader.refresh();
  expect(loader.state.get().missed).toBeUndefined();
});

it('shows the last counts of the invite link while the rewards service is down, and none that it does not know', async () => {
  // Each call makes a new loader and reads its first state, so the clicks can only come from the
  // kept `lastOlderLink`, never from a refresh.
  const clicks = () => createGroupLoader('1').state.get().link?.clicks;
  await createGroupLoader('1').refresh();
  const known = clicks();
  expect(known).toBeGreaterThan(0);
  // Signing in again empties the account store, even for the same member, so the counts are
  // unknown once more.
  await signInAs(sandbox, 'ava');
  expect(clicks()).toBeUndefined();

  const loader = createGroupLoader('1');
  // With the referrals held, `refresh` cannot reach its final steps, so the counts must come from
  // `showOlderLink`, which runs beside it. That works because the cached snapshot already gave a
  // link; without one the older link would not be shown yet.
  const release = await sandbox.hold(REFERRALS);
  void loader.refresh();
  await waitFor(() => expect(loader.state.get().link?.clicks).toBe(known));
  await release();
});

it('reads a group that an older version stored as it came', async () => {
  // The stored form has a numeric id, null names and a null in place of a direct.
  const direct = { userId: 5, displayName: null, username: null, rank: null };
  const stored = {
    referrals: { uplineId: null, directs: [direct, null] },
    network: { levels: [] },
    rank: null,
  };
  await storage.setItem('mygroup.v3.snapshot.v1:33', JSON.stringify(stored));
  const loader = createGroupLoader('33');
  await loader.showStored();
  // `toMatchObject` compares the length of arrays, so this also shows that the null entry was
  // dropped. The id has become a string and the missing name an empty one.
  const referrals = { uplineId: undefined, directs: [{ userId: '5', displayName: '' }] };
  expect(loader.state.get().snapshot).toMatchObject({ referrals, rank: null });
});

it('tries again while the service is down, unless it is asked over and over, and gives up at once on a refusal', async () => {
  const loader = createGroupLoader('31', NO_WAITS);
  // Two failures and then a success make three requests, one for the first try and one after each
  // wait.
  await sandbox.fail(REFERRALS, { status: 503, times: 2 });
  await loader.refresh();
  expect(loader.state.get().sync).toBe('idle');
  expect(await sandbox.requests(REFERRALS)).toHaveLength(3);

  await sandbox.fail(REFERRALS, { status: 503 });
  // An empty list of waits replaces the loader's own, so this adds a single request and the total
  // is 4.
  await loader.refresh([]);
  expect(loader.state.get().sync).toBe('failed');
  expect(await sandbox.requests(REFERRALS)).toHaveLength(4);

  // The loader's two waits apply again here, yet the total rises only to 5, because a 404 is not
  // tried again. The group read earlier stays on show beside the failed state.
  await sandbox.fail(REFERRALS, { status: 404 });
  await loader.refresh();
  expect(loader.state.get()).toMatchObject({ sync: 'failed', snapshot: { referrals: {} } });
  expect(await sandbox.requests(REFERRALS)).toHaveLength(5);
});

it('never saves the next member’s group as this one’s', async () => {
  const loader = createGroupLoader('32', NO_WAITS);
  const release = await sandbox.hold(REFERRALS);
  void loader.refresh();
  // Puts the account change in the middle of the refresh, after it noted the account and before
  // the answer comes.
  await waitFor(async () => expect(await sandbox.requests(REFERRALS)).toHaveLength(1));
  notifyAccountChange();
  await release();
  // One more round trip gives the released answer time to reach the loader; without it the check
  // for null could pass too early.
  await fetchInviter();
  expect(loader.state.get().snapshot).toBeNull();
});

// A code is escaped for the query, an address is shared as it came, and with neither the result is
// the older link, which is null here.
test.each([
  [{ referralCode: 'a b/c' }, 'https://corvanta.example/join?ref=a%20b%2Fc'],
  [{ referralUrl: 'http://x.example/i' }, 'http://x.example/i'],
  [{}, undefined],
])('%j shares %s', (referrals, url) => expect(buildInviteLink(referrals, null)?.fullUrl).toBe(url));

it('sums the community, from the older count when the network has no levels', () => {
  const older = { perLevel: { 1: 2, 3: 4 }, activePerLevel: { 1: 1 } };
  // Level 1 gives direct 2, and level 3 adds 4 for a total of 6. Level 3 has no active entry and
  // counts as zero, so 1 active member remains.
  expect(communityOf([], older)).toMatchObject({
    direct: { count: 2, activeCount: 1 },
    total: { count: 6, activeCount: 1 },
  });
  const levels = [{ level: 3, count: 4, activeCount: 1, qv: '0' }];
  // A single network level is enough to set the older count aside: level 1 is absent, so direct is
  // 0 and not the older 2.
  expect(communityOf(levels, older)).toMatchObject({ direct: { count: 0 }, extended: { count: 4 } });
});

it('has saved an inviter although the answer was lost', async () => {
  await signInAs(sandbox, 'nina');
  // Only the answer goes missing, so `saveInviter` still has to report the inviter that the server
  // now holds.
  await sandbox.lose('POST user/me/inviter');
  expect(await saveInviter('liam')).toMatchObject({ canSet: false, inviterName: 'Liam Carter' });
});

it('takes no second inviter', async () => {
  expect(await fetchInviter()).toMatchObject({ canSet: false, inviterName: 'Noah Lindqvist' });
  // A member who already has an inviter gets a 409, which `saveInviter` passes on and does not
  // take for a lost answer.
  await expect(saveInviter('liam')).rejects.toMatchObject({ response: { status: 409 } });
});
