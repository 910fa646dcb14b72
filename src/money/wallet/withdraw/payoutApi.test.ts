/*
 * Checks that a payout is not filed twice when its answer goes missing, by counting the POST
 * requests that reach the sandbox. The cases differ in what the payout list tells afterwards: the
 * lost one, a refused one, or nothing readable.
 */
import { loseForGood } from '@/testing/loseForGood';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { getPayoutRequests, withdrawalRequests } from './payoutApi';

const sandbox = setUpSandbox();
const FILE = 'POST user/payout';
const order = { token: 'USDC', toAddress: `0x${'aB'.repeat(20)}`, amount: '60' } as const;
const filed = async () => (await sandbox.requests(FILE)).length;

it('files a withdrawal once although its answer is lost, and the next one anew', async () => {
  await signInAs(sandbox);
  await sandbox.lose(FILE);
  await withdrawalRequests.begin()(order);
  expect(await filed()).toBe(1);

  // Reading the list notes the ids it holds as seen, so the same order counts as a new wish
  // afterwards and not as the lost one.
  await getPayoutRequests();
  await withdrawalRequests.begin()(order);
  expect(await filed()).toBe(2);
});

/**
 * The rejection is expected inside the callback, as soon as the promise exists, and awaited only
 * once `loseForGood` is through.
 */
async function loseFirst(file: ReturnType<typeof withdrawalRequests.begin>) {
  await signInAs(sandbox);
  let first: Promise<unknown> = Promise.resolve();
  await loseForGood(sandbox, FILE, 'GET user/payout', async () => {
    first = expect(file(order)).rejects.toThrow();
  });
  await first;
}

it('files another once the one without an answer was refused', async () => {
  const file = withdrawalRequests.begin();
  await loseFirst(file);
  // A rejected payout has ended, so it no longer stands for this order.
  await sandbox.settle('ava', 'Refuse it');
  await file(order);
  expect(await filed()).toBe(2);
});

it('files none while nobody can tell whether the last one came', async () => {
  const file = withdrawalRequests.begin();
  await loseFirst(file);
  // One unreadable list stops the retry. The next attempt reads the real list, finds the payout
  // there and posts nothing, so the count stays at 1.
  await sandbox.answer('GET user/payout', {});
  await expect(file(order)).rejects.toThrow();
  await file(order);
  expect(await filed()).toBe(1);
});

it('files again what never arrived where the service leaves out an empty list', async () => {
  await signInAs(sandbox);
  await sandbox.answer('GET user/payout', {}, { times: Infinity });
  await sandbox.drop(FILE);
  const file = withdrawalRequests.begin();
  await expect(file(order)).rejects.toThrow();
  await file(order);
  expect(await filed()).toBe(2);
});
