/*
 * Checks amounts, refusal texts, the creator application and the creator cache against a sandbox
 * server. A server test signs in first, then tells the sandbox which request is to fail, lose its
 * answer or wait, calls `Fans` or the cache, and compares the result or the number of requests
 * that arrived.
 */
import { notifyAccountChange } from '@/lib/accountChange';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { Fans } from './Fans';
import { validPostPrice, validTip } from './fansAmounts';
import { getMyCreator, notifyFansChanged } from './fansCache';
import { DEFAULT_FANS_SETTINGS } from './FansSettings';
import { fansError } from './fansTexts';

const sandbox = setUpSandbox();

// A tip keeps its decimals, while a post price is rounded to cents first: "4,999" stays 4.999 as a
// tip and becomes 5 as a price. "1.005" must give 1.01, which rounding in binary fractions would
// miss, and 100.01 fits the tip range but not the price range.
test.each([
  ['2,5', 2.5, 2.5],
  ['4,999', 4.999, 5],
  ['1.005', 1.005, 1.01],
  ['100.01', 100.01, undefined],
  ['0,5', undefined, undefined],
  ['250', undefined, undefined],
  ['', undefined, undefined],
  ['five', undefined, undefined],
])('"%s" is the tip %s and the post price %s', (typed, tip, price) => {
  expect(validTip(typed, DEFAULT_FANS_SETTINGS)).toBe(tip);
  expect(validPostPrice(typed, DEFAULT_FANS_SETTINGS)).toBe(price);
});

// The second message names two codes, and the one listed earlier in `ERRORS` wins though it comes
// later in the message.
test.each([
  ['Sorry: FANS_DISABLED here', 'Corvanta Fans is not available yet.'],
  ['POST_NOT_FOUND, FANS_PRICE_RANGE', 'The price is outside the allowed range.'],
  ['VCVQ_VESTING_LOCKED', 'Your balance is too low. Top up your wallet and try again.'],
  ['BOOM', 'Something went wrong, try again.'],
])('the refusal "%s" reads "%s"', async (code, text) => {
  await signInAs(sandbox, 'ava');
  await sandbox.fail('GET fans/settings', { status: 400, code });
  expect(await Fans.settings().catch(fansError)).toBe(text);
});

const application = {
  legalName: 'Liam Moore',
  birthDate: '1990-05-01',
  country: 'IE',
  documentBase64: 'data:image/jpeg;base64,AAAA',
};

test('an application whose answer was lost is not called failed', async () => {
  await signInAs(sandbox, 'liam');
  await sandbox.lose('POST fans/me/creator');
  await Fans.apply(application);
  expect(await Fans.me()).toMatchObject({ status: 'pending' });
});

test('an application is not called sent where the one before it has arrived', async () => {
  await signInAs(sandbox, 'liam');
  await sandbox.lose('POST fans/me/creator');
  await sandbox.fail('GET fans/me/creator');
  // The application has arrived, but neither its answer nor the look at the record comes through,
  // so the call must reject.
  await expect(Fans.apply(application)).rejects.toThrow();
  const corrected = { ...application, documentBase64: 'data:image/jpeg;base64,BBBBBBBB' };
  await expect(Fans.apply(corrected)).rejects.toThrow('FANS_ALREADY_CREATOR');

  // After a restart nothing tells that the first one was sent.
  await signInAs(sandbox, 'liam');
  const renamed = { ...application, legalName: 'Liam Carter' };
  await expect(Fans.apply(renamed)).rejects.toThrow('FANS_ALREADY_CREATOR');
  // Unlike the renamed one, this equals the application that arrived, so it resolves.
  await Fans.apply(application);
});

test('the photos of an application may take two minutes', async () => {
  await signInAs(sandbox, 'liam');
  const release = await sandbox.hold('POST fans/me/creator');
  // These three stay real so that promises and the sandbox can go on while the clock stands still.
  jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
  const applying = Fans.apply(application);
  // `waitFor` would move the clock on a busy machine.
  while ((await sandbox.requests('POST fans/me/creator')).length === 0);
  // 110 seconds lie just under the two minutes; a shorter time limit would end the request here.
  jest.advanceTimersByTime(110_000);
  jest.useRealTimers();
  await release();
  await applying;
  expect(await sandbox.requests('GET fans/me/creator')).toEqual([]);
});

test('the creator record is kept until a change, outlasts a failure, and never reaches the next account', async () => {
  const target = 'GET fans/me/creator';
  await signInAs(sandbox, 'maya');
  await getMyCreator(true);
  await getMyCreator();
  expect(await sandbox.requests(target)).toHaveLength(1);
  notifyFansChanged();
  await getMyCreator();
  expect(await sandbox.requests(target)).toHaveLength(2);

  await sandbox.fail(target);
  // The forced read fails, and the record from before is still given.
  expect(await getMyCreator(true)).toMatchObject({ status: 'active' });
  // After this nothing is left to fall back on, so the same failure gives null.
  notifyAccountChange();
  await sandbox.fail(target);
  expect(await getMyCreator()).toBeNull();
});
