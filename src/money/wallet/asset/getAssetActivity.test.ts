/*
 * Runs the asset activity from faked service answers to finished rows. One set of answers serves
 * every asset in the table, so each case also proves that entries of other assets are left out. As
 * on the page, getAssetActivity supplies the asset's own rows and latestRows merges in the
 * payouts. A last test checks the direction of a swap title in Arabic.
 */
import { displayAssetSymbol } from '@/money/keys/portfolio/displayAssetSymbol';
import { getPayoutRequests } from '@/money/wallet/withdraw/payoutApi';
import { REAL_STABLE } from '@/money/wallet/withdraw/PayoutRequest';
import { setUpSandbox } from '@/testing/sandbox';
import { signInAs } from '@/testing/signInAs';

import { getAssetActivity, latestRows } from './getAssetActivity';

const sandbox = setUpSandbox();
/**
 * Takes a single digit only, since the zero before it is fixed.
 */
const day = (date: number) => `2026-03-0${date}T10:00:00Z`;

/**
 * The outgoing transfer and the airdrop both spell the token 'usdc', yet only the airdrop is
 * expected under USDC, because transfers are matched exactly.
 */
const list = [
  { type: 'INTERNAL_TRANSFER_IN', token: 'USDC', amount: '5', counterpartyId: 7, timestamp: day(4) },
  { type: 'INTERNAL_TRANSFER_OUT', token: 'usdc', amount: '6', timestamp: day(3) },
  {
    type: 'POL_SWAP',
    polTxHash: '0xaa',
    amountPolWei: '10000000000000000000',
    amountCvqWei: '42500000000000000000',
  },
  { type: 'AIRDROP_CLAIM', token: 'usdc', amount: '10', timestamp: day(1) },
  { type: 'WALLET_ROTATION' },
];
/**
 * The first payout has no createdAt and is expected last under USDC. The second is rejected but
 * has a hash, which its row must drop. The third is in USDT and must not appear under USDC.
 */
const payouts = [
  { id: 1, status: 3, tokenAddress: REAL_STABLE.USDC, amount: 1200, toAddress: '0x1', txHash: '0xbb' },
  {
    id: 2,
    status: 2,
    tokenAddress: REAL_STABLE.USDC,
    amount: 60,
    toAddress: '0x1',
    reason: 'KYC',
    txHash: '0xcc',
    createdAt: day(2),
  },
  { id: 3, status: 1, tokenAddress: REAL_STABLE.USDT, amount: 9, createdAt: day(5) },
];
/**
 * The zero checks the plus sign of an amount that is not negative. With '-12.7' the minus comes
 * from the amount itself and the decimals are cut, giving '-12 vCVQ'.
 */
const entries = [
  { id: 1, eventType: 'referral:cascade_l1', amount: '0' },
  { id: 2, eventType: 'internal:transfer_out', amount: '-12.7' },
];

// toMatchObject compares only the listed fields of a row, but the number and order of the rows
// must match exactly.
it.each([
  [
    'USDC',
    [
      { title: 'Received', amountLabel: '+5 USDC', counterpartyLabel: 'From user #7' },
      { title: 'Withdrawal USDC · Rifiutato', counterpartyLabel: 'To 0x1 — KYC', txHash: undefined },
      { title: 'Welcome airdrop' },
      { title: 'Withdrawal USDC · Completato', amountLabel: '-1,200 USDC', txHash: '0xbb' },
    ],
  ],
  ['POL', [{ amountLabel: '-10.00 POL', txHash: '0xaa' }]],
  ['CVQ', [{ amountLabel: '+42.50 vCVQ on-chain', txHash: '0xaa' }]],
  [
    'vCVQ',
    [
      { title: 'REFERRAL:CASCADE L1', amountLabel: '+0 vCVQ' },
      { direction: 'out', amountLabel: '-12 vCVQ' },
    ],
  ],
] as const)('lists the movements of %s', async (assetId, rows) => {
  await signInAs(sandbox, 'ava');
  await sandbox.answer('GET user/me/onchain-history', { data: { list } });
  await sandbox.answer('GET user/payout', { data: { list: payouts } });
  await sandbox.answer('GET me/vcvq/ledger', { data: { entries } });
  const own = await getAssetActivity(assetId, 'en');
  expect(latestRows(own, await getPayoutRequests(), assetId, 'en')).toMatchObject(rows);
});

it('points from POL to vCVQ in Arabic, where the mark that begins its label would turn the two around', async () => {
  await signInAs(sandbox, 'ava');
  await sandbox.answer('GET user/me/onchain-history', { data: { list } });
  // A POL swap is the only entry of the list that yields a row under POL, so the first row is the
  // swap.
  const [swap] = await getAssetActivity('POL', 'ar');
  expect(swap?.title).toContain('POL → vCVQ');
  expect(displayAssetSymbol('CVQ', 'ar')).toMatch(/^\u200FvCVQ/);
});
