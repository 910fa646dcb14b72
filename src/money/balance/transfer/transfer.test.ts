/*
 * Tests the transfer rules, the wording of refusals and the recipient lookup against a sandbox
 * service. The rules are called directly with tables of cases. The lookup tests hold back or fail
 * single requests, so that answers arrive in a chosen order and the state of useRecipient can be
 * read in between.
 */
import { act, renderHook, waitFor } from '@testing-library/react-native';

import { WalletTransfers } from '@/money/balance/client/WalletTransfers';
import { getVcvqBalance } from '@/money/balance/getVcvqBalance';
import { errText } from '@/money/balance/walletErrors';
import { setUpSandbox } from '@/testing/sandbox';
import { settle } from '@/testing/settle';
import { signInAs } from '@/testing/signInAs';

import { checkAmount, maxAmountText, sendableBalances } from './transferRules';
import { useRecipient } from './useRecipient';

const sandbox = setUpSandbox();
const LOOKUP = 'wallet-offline/transfer/recipient';
const SEARCH = 'GET wallet-offline/transfer/recipients';

beforeEach(() => signInAs(sandbox));

// "1.5" vCVQ is above zero and within 100, and fails only when it is parsed again with the
// decimals of the token. "1,000" is refused for both tokens because it can be read as one or as a
// thousand, while "0,5" has one reading.
it.each([
  ['0,5', 'rAVUD', { amount: 0.5 }],
  ['100', 'vCVQ', { amount: 100 }],
  ['0', 'rAVUD', {}],
  ['1e1', 'rAVUD', {}],
  ['101', 'vCVQ', { problem: 'walletVcvqNotEnoughFree' }],
  ['1.5', 'vCVQ', { problem: 'walletWholeVcvq' }],
  ['0.004', 'rAVUD', { problem: 'walletAmountDecimals' }],
  ['1,000', 'rAVUD', { problem: 'walletAmountDecimals' }],
  ['1.250,00', 'rAVUD', { problem: 'walletAmountDecimals' }],
  ['1,000', 'vCVQ', { problem: 'walletAmountDecimals' }],
] as const)('reads %s %s, of 100, as %j', (typed, token, expected) => {
  expect(checkAmount(typed, token, 100)).toEqual(expected);
});

// The text must never exceed the balance, so 12.349 becomes 12.34. 0.29 * 100 is
// 28.999999999999996 in floating point, and simply flooring that would offer 0.28.
it.each([
  [19.99, 'rAVUD', '19.99'],
  [0.29, 'rAVUD', '0.29'],
  [12.349, 'rAVUD', '12.34'],
  [100.9, 'vCVQ', '100'],
] as const)('offers at most, of %d %s, %s', (available, token, text) => {
  expect(maxAmountText(available, token)).toBe(text);
});

// The smaller of free and balance counts: free 500 with a balance of 120 gives 120. Without a
// record the balance itself is the limit.
it.each([
  [{ free: 100 }, 100],
  [{ free: 500 }, 120],
  [null, 120],
])('with the vesting record %j lets %d of 120 vCVQ be sent', (vesting, free) => {
  expect(sendableBalances({ rAVUD: 0, vCVQ: 120 }, vesting).vCVQ).toBe(free);
});

// Goes through getVcvqBalance, so that its reading of an empty answer is covered along with the
// rule.
it('lets all vCVQ be sent after an answer without a vesting record', async () => {
  await sandbox.answer('user/me/vcvq-balance', { data: null });
  expect(sendableBalances({ rAVUD: 0, vCVQ: 120 }, await getVcvqBalance()).vCVQ).toBe(120);
});

// An unknown code is added in brackets, a whole sentence is shown as it came, and a body that is
// not text gets the general wording.
it.each([
  [400, 'DAILY_LIMIT', 'Daily sending limit reached.'],
  [400, 'DAILY_LIMIT_EXCEEDED', 'Amount above the limit per transfer.'],
  [400, 'SOMETHING_NEW', "This didn't go through. Please try again. (SOMETHING_NEW)"],
  [401, 'stale_session', "This didn't go through. Please try again."],
  [400, 'KYC_LEVEL_2', "This didn't go through. Please try again. (KYC_LEVEL_2)"],
  [400, 'Ask again on Monday.', 'Ask again on Monday.'],
  [400, { nested: true }, "This didn't go through. Please try again."],
])('words the refusal %d with %j', async (status, error, text) => {
  await sandbox.fail('POST wallet-offline/transfer', { status, body: { error } });
  expect(await WalletTransfers.send('liam', 'rAVUD', 1).catch(errText)).toBe(text);
});

it('lets no slow lookup choose a member other than the one now typed', async () => {
  const release = await sandbox.hold(LOOKUP);
  const { result } = await renderHook(() => useRecipient('liam'));
  await act(async () => result.current.check());
  // The request must be out before the text changes, or there would be no late answer to ignore.
  await waitFor(async () => expect(await sandbox.requests(LOOKUP)).toHaveLength(1));

  // Typing cancels the lookup, so the answer for "liam" finds its signal aborted and chooses
  // nobody.
  await act(async () => result.current.type('maya'));
  await release();
  await waitFor(() => expect(result.current.suggestions).toMatchObject([{ username: 'maya' }]));
  expect(result.current).toMatchObject({ query: 'maya', recipient: null, checking: false });
});

// "lia" fits both lia and liam, so leaving the field chooses neither. "liam" fits one member and
// is chosen, whether from the list or, before it is there, by a lookup that also runs the search.
it.each([
  ['lia', 'after', null],
  ['lia', 'before', null],
  ['liam', 'after', 'liam'],
  ['liam', 'before', 'liam'],
])('to a field left with "%s" %s the list is there, gives %s', async (typed, when, username) => {
  await sandbox.updateMember('noah', { username: 'lia' });
  const release = await sandbox.hold(SEARCH);
  const { result } = await renderHook(() => useRecipient(typed));
  const isListed = () => waitFor(() => expect(result.current.suggestions).not.toEqual([]));
  if (when === 'after') await release().then(isListed);
  await act(async () => result.current.check({ silent: true }));
  if (when === 'before') await release();
  // Null is also the starting value, so the requests must have ended before it proves anything.
  await settle(sandbox);
  expect(result.current.recipient?.username ?? null).toBe(username);
});

it('lists nobody whom the member could tap while the name that they asked for is looked up', async () => {
  await sandbox.updateMember('noah', { username: 'lia' });
  const release = await sandbox.hold(LOOKUP);
  const { result } = await renderHook(() => useRecipient('lia'));
  await act(async () => result.current.check());
  await waitFor(async () => expect(await sandbox.requests(SEARCH)).toHaveLength(1));
  // Gives the search time to answer. The list is then empty because checking hides it, and not
  // because nothing has come yet.
  await act(() => new Promise((resolve) => setTimeout(resolve, 200)));
  expect(result.current.suggestions).toEqual([]);
  await release();
  await waitFor(() => expect(result.current.recipient).toMatchObject({ username: 'lia' }));
});

it('does not say that nobody matches when the search has failed', async () => {
  const { result } = await renderHook(() => useRecipient('maya'));
  await waitFor(() => expect(result.current.suggestions).toHaveLength(1));
  // The second round returns to a term that had a result at the start, so both a fresh term and
  // one answered before are tried.
  for (const typed of ['may', 'maya']) {
    await sandbox.fail(SEARCH);
    await act(async () => result.current.type(typed));
    await waitFor(() => expect(result.current.suggestions).toEqual([]));
  }
  expect(result.current.hasNoMatch).toBe(false);
});
