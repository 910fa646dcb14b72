/*
 * Checks the countdown's text, and that a fair launch snapshot survives the failure of some or all
 * of its calls.
 */
import { setUpSandbox } from '@/testing/sandbox';

import { countdownText } from './countdownText';
import { getFairlaunchDashboard } from './fairLaunchApi';

const sandbox = setUpSandbox();

// The second row is 3 d, 4 h, 5 min and 6.999 s: the started second is cut off, not rounded up.
test.each([
  [3_605_000, '0d 01:00:05'],
  [273_906_999, '3d 04:05:06'],
])('%i ms read "%s"', (leftMs, text) => expect(countdownText(leftMs)).toBe(text));

it('keeps the records that arrived when others fail, and all on a bad line', async () => {
  await sandbox.fail('GET /ext/web/sale/info');
  const known = await getFairlaunchDashboard();
  expect(known).toMatchObject({
    fairlaunch: { phase: 'presale', sale_active: false, soft_cap_usd: 1_000_000 },
    sale: null,
    hbqt: { total_wallets: 930 },
  });
  // Four failures, one for each record's call.
  await sandbox.fail('GET /ext/web/*', { status: 503, times: 4 });
  expect(await getFairlaunchDashboard(known)).toEqual({ ...known, missed: expect.anything() });
});
