/*
 * Builds the ledger a member starts with: balances, a locked amount and a list of moves that
 * explains the balances. One shared history is turned into dated moves for each seeded member, and
 * an opening move per token then makes up the difference between that history and the balance
 * wanted. Ad and euro amounts join last and take no part in that sum. Nothing is stored here; each
 * call works out a new ledger.
 */
import { sumBy } from 'es-toolkit';

import { ago } from '../kit/time.ts';
import { seedEuros } from './bank/seededEuros.ts';
import type { Booking, Ledger, Move } from './ledger.ts';
import { findMember, idOf } from './members.ts';

/**
 * Amount and token have their own places in the row, so the details leave them out. The id and the
 * time are missing on purpose: both are derived from the row's position and its days.
 */
type Seed = [
  daysAgo: number,
  direction: Move['direction'],
  amount: number,
  token: string,
  details: Omit<Booking, 'amount' | 'token'>,
];

/**
 * Rows must stay sorted by days, the most recent first, because nothing sorts them later. A row's
 * position also gives its move's id, so inserting one renumbers those below it. Days are counted
 * back from now, so the history keeps its age whenever it is seeded.
 */
const HISTORY: Seed[] = [
  [0, 'in', 18.5, 'rAVUD', { kind: 'transfer', counterpart: 'marco', note: 'Pizza night' }],
  [0, 'in', 20, 'vCVQ', { kind: 'reward', label: 'post' }],
  [1, 'out', 4.99, 'rAVUD', { kind: 'fans', counterpart: 'maya', fans: { kind: 'renewal' } }],
  [
    1,
    'in',
    42,
    'rAVUD',
    { kind: 'sale', isZibbo: true, sale: { kind: 'marketplace', ref: '4817', status: 'completed' } },
  ],
  [3, 'out', 250, 'vCVQ', { kind: 'transfer', counterpart: 'kenji', note: 'Thanks for the photos' }],
  [5, 'in', 100, 'rAVUD', { kind: 'topup' }],
  [8, 'out', 27, 'rAVUD', { kind: 'spend', label: 'giftcard', giftcard: { value: 25, currency: 'EUR' } }],
  [12, 'in', 5500, 'vCVQ', { kind: 'spend', label: 'vcvq_package' }],
  [12, 'out', 50, 'rAVUD', { kind: 'spend', label: 'vcvq_package' }],
  [17, 'out', 200, 'vCVQ', { kind: 'fans', counterpart: 'maya', fans: { kind: 'tip' } }],
  [23, 'out', 34.9, 'rAVUD', { kind: 'spend', label: 'order', isZibbo: true }],
  [29, 'out', 40, 'rAVUD', { kind: 'spend', label: 'swap', txType: 'SWAP', fee: 0.4 }],
  [
    34,
    'in',
    10.8,
    'rAVUD',
    { kind: 'reward', label: 'bank_activation_refund', bankActivationRefund: { eur: 10 } },
  ],
  [
    38,
    'out',
    12,
    'rAVUD',
    { kind: 'sale', sale: { kind: 'corvx', ref: '42', refund: true, status: 'refunded' } },
  ],
  [41, 'out', 25, 'USDT', { kind: 'spend', label: 'payout', txType: 'PAY_OUT', fee: 1 }],
  [47, 'out', 10.8, 'rAVUD', { kind: 'spend', label: 'bank_activation' }],
  [55, 'in', 500, 'vCVQ', { kind: 'reward', label: 'invite_profile' }],
  [63, 'in', 16.4, 'rAVUD', { kind: 'sale', sale: { kind: 'corveat', ref: '1093', status: 'completed' } }],
  [71, 'out', 60, 'rAVUD', { kind: 'transfer', counterpart: 'amara', note: 'Cabin, my half' }],
  [
    84,
    'in',
    27,
    'rAVUD',
    { kind: 'spend', label: 'giftcard', giftcard: { value: 25, currency: 'EUR', refund: true } },
  ],
  [96, 'in', 80, 'USDT', { kind: 'transfer', counterpart: 'diego' }],
  [110, 'in', 250, 'rAVUD', { kind: 'topup' }],
  [118, 'in', 1.4, 'vCVQ', { kind: 'reward', label: 'network', sourceRef: 'cascade:meet:88:L2:base' }],
  [126, 'in', 0.8, 'vCVQ', { kind: 'reward', label: 'network', sourceRef: 'cascade:order:4711:L1:boost' }],
  [126, 'in', 5.6, 'vCVQ', { kind: 'reward', label: 'network', sourceRef: 'cascade:order:4711:L1:base' }],
  [139, 'in', 20, 'vCVQ', { kind: 'reward', label: 'onboarding', sourceRef: 'onboarding:verify_email' }],
  [140, 'in', 10, 'vCVQ', { kind: 'reward', label: 'onboarding', sourceRef: 'onboarding:profile_photo' }],
  [140, 'in', 10, 'vCVQ', { kind: 'reward', label: 'onboarding', sourceRef: 'onboarding:signup' }],
  [140, 'in', 50, 'vCVQ', { kind: 'reward', label: 'welcome', sourceRef: 'welcome_bonus' }],
];

/** What is left of what sofia has paid in for ads. */
const adBalances = (memberId: number): Record<string, number> =>
  memberId === idOf('sofia') ? { 'ADS:1': 180 } : {};

/**
 * Picks a plausible reason for an opening move: a payout when money has to leave, a package for
 * incoming vCVQ, a top-up for any other incoming token.
 */
function openingOf(token: string, isIn: boolean): Omit<Booking, 'amount' | 'token'> {
  if (!isIn) return { kind: 'spend', label: 'payout', txType: 'PAY_OUT' };
  return token === 'vCVQ' ? { kind: 'spend', label: 'vcvq_package' } : { kind: 'topup' };
}

/** What came or went before the history above, so that each balance is the sum of its moves. */
function openingMoves(balances: Record<string, number>, moves: Move[]): Move[] {
  const signed = ({ direction, amount }: Move) => (direction === 'in' ? amount : -amount);
  // The index counts skipped tokens too, so opening ids may have gaps, but they start after the
  // last history id and never repeat one. At 141 days these moves are older than the oldest row,
  // at 140.
  return Object.entries(balances).flatMap(([token, balance], index): Move[] => {
    const moved = sumBy(
      moves.filter((move) => move.token === token),
      signed,
    );
    // For ava the USDT rows give 80 - 25 = 55, which is her balance, so no opening move is needed.
    // Diego's own list lacks the 80 that came from him, so his moves sum to -25 and he gets an
    // opening move of 80. Rounding removes floating-point remainders that would otherwise defeat
    // the test for zero.
    const missing = Number((balance - moved).toFixed(8));
    if (missing === 0) return [];
    return [
      {
        ...openingOf(token, missing > 0),
        id: HISTORY.length + 1 + index,
        direction: missing > 0 ? 'in' : 'out',
        amount: Math.abs(missing),
        token,
        createdAt: ago({ days: 141, minutes: index }),
      },
    ];
  });
}

/** Ava is well off, the other seeded members have a little, and a newcomer has nothing. */
export function seedLedger(memberId: number): Ledger {
  const member = findMember(memberId);
  // An unknown member ends up here as well as one whose avatar is not a seeded one.
  if (!member?.avatarFileKey.startsWith('seed/')) return { balances: {}, lockedVcvq: 0, moves: [] };

  // Ids are given before the filter, so they stay the same for everyone and merely skip the rows
  // in which members would deal with themselves. The minutes grow with the index to keep rows of
  // one day in order; today's rows use single minutes, so the second is one minute old.
  const moves = HISTORY.map(([days, direction, amount, token, details], index): Move => ({
    ...details,
    id: index + 1,
    direction,
    amount,
    token,
    createdAt: ago({ days, minutes: days ? index * 3 : index }),
  })).filter(({ counterpart }) => counterpart !== member.username);

  const isAva = memberId === idOf('ava');
  const balances: Record<string, number> = isAva
    ? { rAVUD: 248.5, vCVQ: 12_400, USDC: 320, USDT: 55, ETH: 0.12, BTC: 0.004 }
    : { rAVUD: 40, vCVQ: 1500, USDC: 20, USDT: 55 };
  // Euros bring their own moves. Only the plain balances above go into the opening moves, so
  // adding the euro or ad amounts to them first would book extra openings.
  const euros = seedEuros(memberId);
  return {
    balances: { ...balances, ...adBalances(memberId), ...euros.balances },
    lockedVcvq: isAva ? 4000 : 0,
    moves: [...moves, ...openingMoves(balances, moves), ...euros.moves],
  };
}
