/*
 * Runs the wallet's server calls against a sandbox that keeps state, so a second call meets what
 * the first one left. Failures and odd answers are set up just before the call that should meet
 * them. Several cases then count the requests or their statuses, since a result alone does not
 * show whether a call was repeated or left out. The portfolio cases check above all that an unread
 * balance is not passed off as zero.
 */
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { markBackupCompleted } from './backup/markBackupCompleted';
import { assertSufficientPolForGas } from './chain/assertSufficientPolForGas';
import { claimOnboardingAirdrop, tryClaimOnboardingAirdrop } from './onboardingAirdrop';
import { getPortfolio } from './portfolio/getPortfolio';
import { isAlreadyBound, syncSmartAccountAddress } from './syncSmartAccountAddress';
import { claimCvq, getCvqClaimStatus } from './voucherApi';

const sandbox = setUpSandbox();
const address = `0x${'12'.repeat(20)}`;
const AIRDROP = 'wallet/claim-onboarding-airdrop';

beforeEach(() => signInAs(sandbox));

it('claims the voucher once, and takes a repeat as done', async () => {
  expect(await getCvqClaimStatus()).toMatchObject({
    qvrToken: '12400',
    cvqToken: null,
    alreadyClaimed: false,
  });
  const claim = await claimCvq();
  expect(claim).toMatchObject({
    userId: '1',
    cvqToken: '12400',
    cvqClaimedAt: claim.vcvqClaimedAt,
    alreadyClaimed: false,
  });
  // The equal times show that the repeat reports the first claim's time, not the moment of the
  // second call.
  expect(await claimCvq()).toEqual({ ...claim, userId: '', alreadyClaimed: true });
});

// What the body says goes before the status, and `message` before `error`: the first row has both
// and reads as claimed. Only an empty body leaves the decision to the status.
it.each([
  [400, { message: 'ALREADY_CLAIMED', error: 'INVALID_RECIPIENT' }, 'already_claimed'],
  [403, {}, 'email_not_verified'],
  [503, { error: 'INVALID_RECIPIENT' }, 'invalid_recipient'],
  [500, {}, 'dispense_failed'],
])('reads an airdrop answer %d %j as %s', async (status, body, expected) => {
  await sandbox.fail(AIRDROP, { status, body });
  expect(await claimOnboardingAirdrop(address)).toEqual({ status: expected });
});

it('asks for the airdrop only while it can be due', async () => {
  await syncSmartAccountAddress(address);
  expect(await tryClaimOnboardingAirdrop(address, undefined)).toMatchObject({ reason: 'email not verified' });
  expect(await tryClaimOnboardingAirdrop(address, 'verified')).toEqual({
    status: 'dispensed',
    data: { cvqToken: '10' },
  });
  expect(await tryClaimOnboardingAirdrop(address, 'verified')).toMatchObject({ status: 'skipped' });
  // Of three calls one reached the server: the first stopped at the unverified email, the third
  // because the airdrop was already dispensed.
  expect(await sandbox.requests(AIRDROP)).toHaveLength(1);
});

it('repeats a binding after a server error, but not after a refusal', async () => {
  await sandbox.fail('user/me/smart-account', { status: 502 });
  await syncSmartAccountAddress(address);
  // The catch turns the refusal into a boolean. Had the binding succeeded, the answer would come
  // through instead and not equal true.
  expect(await syncSmartAccountAddress(`0x${'34'.repeat(20)}`).catch(isAlreadyBound)).toBe(true);
  // The 502 was repeated within the first call; the 400 ended the second call after one request.
  expect((await sandbox.requests('user/me/smart-account')).map(({ status }) => status)).toEqual([
    502, 200, 400,
  ]);
});

it('sends the backup notice outside the session, and words its refusal', async () => {
  // An empty body checks the wording for a server that gives no reason.
  await sandbox.fail('user/me/backup-completed', { status: 401, body: {} });
  await expect(markBackupCompleted()).rejects.toThrow('backup-completed HTTP 401: (no server message)');
  const first = await markBackupCompleted();
  expect(await markBackupCompleted()).toEqual({ ...first, alreadyConfirmed: true });
});

it('wants the fee reserve on top of the value, to the wei', async () => {
  // 0.005 POL is 5,000,000,000,000,000 wei, exactly the reserve. It passes with no value to send,
  // and one wei more is refused.
  await sandbox.run('chain/fund', { address, POL: '0.005' });
  await assertSufficientPolForGas({ address });
  await expect(assertSufficientPolForGas({ address, valueWei: 1n })).rejects.toMatchObject({
    message: 'INSUFFICIENT_POL_FOR_GAS',
    required: '5000000000000001',
  });
});

describe('the portfolio', () => {
  // Flattens a portfolio to the total followed by one line per asset, with a question mark for a
  // balance that is not available.
  const summary = async (query: Parameters<typeof getPortfolio>[0]) => {
    const { assets, totalFiat } = await getPortfolio(query);
    return [totalFiat, ...assets.map(({ id, balance, available }) => `${id} ${available ? balance : '?'}`)];
  };

  it('joins the chain with what the service holds', async () => {
    await syncSmartAccountAddress(address);
    await sandbox.run('chain/fund', { address, POL: '4', CVQ: '1500.5', USDC: '10' });
    // The service's two USDC rows differ in case and in number or text, yet both count: 10 + 5 +
    // 2.5 = 17.5.
    await sandbox.answer('user/balances', {
      data: [
        { token: 'usdc', amount: 5 },
        { token: 'USDC', amount: '2.5' },
      ],
    });
    // POL is priced by the MATIC rate here: 4 × 0.5 + 17.5 × 1 = 19.5. The assets without a price
    // add nothing.
    const prices = [
      { code: 'MATIC', rate: 0.5 },
      { code: 'USDC', rate: 1 },
    ];
    expect(await summary({ prices, hasSmartAccount: true })).toEqual([
      19.5,
      'vCVQ 12,400',
      'rAVUD 0',
      'CVQ 1,500.5',
      'POL 4',
      'USDC 17.5',
    ]);
  });

  it('gives no dollar value for balances that it could not read', async () => {
    await sandbox.fail('user/me/onchain-balance', { times: 3 });
    const { assets, totalFiat } = await getPortfolio({
      prices: [{ code: 'POL', rate: 0.5 }],
      hasSmartAccount: true,
    });
    // Null, not 0, for both the asset and the total, as a sum without POL would look complete.
    expect([totalFiat, assets.find(({ id }) => id === 'POL')?.fiatValue]).toEqual([null, null]);
  });

  it('knows no USDC while one half of it is unread', async () => {
    await syncSmartAccountAddress(address);
    await sandbox.run('chain/fund', { address, USDC: '10' });
    // The chain's 10 USDC can be read, but showing it alone would understate the balance.
    await sandbox.fail('user/balances');
    const [total, ...assets] = await summary({ prices: [{ code: 'USDC', rate: 1 }], hasSmartAccount: true });
    expect([total, assets.at(-1)]).toEqual([null, 'USDC ?']);
  });

  it('takes what the chain holds for no CVQ of a member whose other wallets could not be read', async () => {
    await syncSmartAccountAddress(address);
    await sandbox.drop('GET wallet/identity-wallets');
    const { assets, failures } = await getPortfolio({ hasSmartAccount: true });
    // The chain's share of CVQ was read, yet the asset stays unavailable, and the one lost request
    // is the one failure listed.
    expect([assets.find(({ id }) => id === 'CVQ')?.available, failures.length]).toEqual([false, 1]);
  });

  it('shows no failed read as a confirmed zero', async () => {
    await sandbox.fail('user/balances');
    // A 404 is an answer, that there is no voucher, so vCVQ is a real 0, while the failed balances
    // show as unknown.
    await sandbox.fail('wallet/vcvq-claim-status', { status: 404 });
    // The wallet without a `cvq` field adds nothing and does not make the 25 of the other unknown.
    await sandbox.answer('wallet/identity-wallets', { data: { wallets: [{ cvq: '25' }, {}] } });
    expect(await summary({ hasSmartAccount: false })).toEqual([
      null,
      'vCVQ 0',
      'rAVUD ?',
      'CVQ 25',
      'POL ?',
      'USDC ?',
    ]);
  });
});
