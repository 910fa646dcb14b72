/*
 * Checks the gift-card rules that are easy to break unnoticed: how failures are reported, which
 * texts hold a code, when a card counts as unused, and how amounts are written.
 */
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { isUnused } from './GiftCard';
import { GiftCards } from './GiftCards';
import { asVcvq } from './giftMoney';
import { parseGiftToken } from './parseGiftToken';

const sandbox = setUpSandbox();

// A 503 becomes a plain error, not a `GiftError`. Several messages are joined with commas, and
// `error` wins over `message`.
it.each([
  [503, {}, { name: 'Error', message: 'Corvanta is updating or unreachable. Try again in a minute.' }],
  [400, { message: ['one', 'two'] }, { name: 'GiftError', message: 'one, two', status: 400 }],
  [402, { error: 'INSUFFICIENT_BALANCE', message: 'other' }, { message: 'INSUFFICIENT_BALANCE' }],
])('reports an answer %d %j', async (status, body, expected) => {
  await signInAs(sandbox);
  await sandbox.fail('giftcards/mine', { status, body });
  await expect(GiftCards.mine()).rejects.toMatchObject(expected);
});

// Case and missing hyphens are forgiven, but spaces between the groups or a missing group are not.
it.each([
  ['for you: qxgsab12cd34ef56!', 'QXGS-AB12-CD34-EF56'],
  ['QXGS AB12 CD34 EF56', null],
  ['QXGS-AB12-CD34', null],
])('finds in "%s" the code %s', (text, code) => expect(parseGiftToken(text)).toBe(code));

it('takes a card as used from the first cent', () => {
  const card = { status: 'active', paidAmount: 20, bonusAmount: 5 };
  // 25 - 20 - 5 leaves 0, below the tolerance of half a cent; 24.99 is a whole cent off.
  expect([25, 24.99].map((balance) => isUnused({ ...card, balance }))).toEqual([true, false]);
});

// The dot groups thousands in the Italian format, so this is ten thousand eight hundred.
it('writes a gift in whole vCVQ', () => expect(asVcvq(100, 'EUR', null)).toBe('10.800 vCVQ'));
