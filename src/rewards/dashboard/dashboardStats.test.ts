/*
 * Checks how the dashboard's answers are merged and which source each figure is taken from.
 * `readDashboard` runs against the sandbox with chosen calls failing, and its result goes through
 * `dashboardFigures` or is compared with an earlier one.
 */
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { dashboardFigures, readDashboard } from './dashboardStats';

const sandbox = setUpSandbox();
beforeEach(() => signInAs(sandbox, 'ava'));

it('claims no earnings before any answer', () => {
  expect(dashboardFigures({})).toMatchObject({
    earned: '—',
    tier: 0,
    next: { name: 'Initiate', needs: 'ACTIVE REFERRALS · 0 / 1' },
    groupVolume: '$0',
  });
});

it('reads the rewards API first, and the older count for what fails', async () => {
  const figures = dashboardFigures(await readDashboard({}));
  expect(figures).toMatchObject({ tier: 2, next: { name: 'Leader' }, groupSize: '12', directs: '5' });
  // The suffix shows that the volume came with the rank; the older count would read "$0" here.
  expect(figures.groupVolume).toMatch(/ vCVQ$/);

  // The referrals still arrive, but without the network they are dropped as well, so the "5" now
  // comes from the older count.
  await sandbox.fail('GET me/rank');
  await sandbox.fail('GET me/network');
  expect(dashboardFigures(await readDashboard({}))).toMatchObject({
    tier: 2,
    directs: '5',
    groupVolume: '$0',
  });
});

it('keeps what it knows, and tells when anything could not be read', async () => {
  const earlier = await readDashboard({});
  expect(earlier.missed).toBeUndefined();
  await sandbox.drop('GET me/vcvq');
  expect(await readDashboard({})).toMatchObject({ rank: earlier.rank, missed: expect.any(Error) });

  await sandbox.drop('*', { times: Infinity });
  expect(await readDashboard(earlier)).toEqual({ ...earlier, missed: expect.any(Error) });
});

it('keeps everything as it was once the session has ended', async () => {
  const earlier = await readDashboard({});
  await sandbox.revokeTokens();
  // `toBe` asks for the very same object: not even `missed` is set.
  expect(await readDashboard(earlier)).toBe(earlier);
});

it('takes a rank without a next one for the top of the ladder, but not a member without a rank', () => {
  const top = { tier: 7, next: undefined };
  // The id 9 is clamped to tier 7, the highest there is.
  expect(dashboardFigures({ rank: { rank: { id: 9, name: '' } } })).toMatchObject(top);
  expect(dashboardFigures({ rank: {} })).toMatchObject({ tier: 0, next: { name: 'Initiate' } });
});
