/*
 * Reports balances, swaps a token for USDC, and offers controls that read or set purses and rates.
 * All of it works on the shared ledger and RATES, and no state is kept here. A swap runs its debit
 * and credit inside once, so that a repeated request id doesn't move the money twice.
 */
import { once } from '../../kit/once.ts';
import { api, control } from '../../kit/routes.ts';
import { totalOf } from '../../world/giftCards.ts';
import {
  balanceOf,
  credit,
  debit,
  freeVcvq,
  ledger,
  listedBalances,
  RATES,
  roundAmount,
  tokenNamed,
  walletBalances,
} from '../../world/ledger.ts';
import { getMember } from '../../world/members.ts';

const SWAP_FEE = 0.01;

api.get('user/balances', ({ me }) => ({
  data: listedBalances(me.id).map(([token, amount]) => ({
    token: token === 'vCVQ' ? 'QVR' : token,
    amount,
  })),
}));

api.get('wallet-offline/balances', ({ me }) => ({ data: walletBalances(me.id) }));

api.get('user/me/vcvq-balance', ({ me }) => {
  // Month 12 rolls over, so in December the next unlock falls in January of the following year.
  // Noon keeps the date unchanged in UTC for local offsets under twelve hours.
  const today = new Date();
  return {
    data: {
      total: balanceOf(me.id, 'vCVQ'),
      free: freeVcvq(me.id),
      locked: ledger(me.id).lockedVcvq,
      unlockedRewards: 520,
      pct: 60,
      nextUnlockPct: 10,
      nextUnlockAt: new Date(today.getFullYear(), today.getMonth() + 1, 1, 12).toISOString(),
    },
  };
});

// Without a request id the key is random, so each such request counts as a new swap.
api.post('user/me/swap-vtoken', ({ me, body }) =>
  once(['swap', me.id, body.optional.text('requestId') ?? crypto.randomUUID()], () => {
    const amount = body.number('amount');
    // A swap of 50 has a fee of 0.5 and leaves 49.5 to credit.
    const fee = roundAmount(amount * SWAP_FEE);
    const received = roundAmount(amount - fee);
    const swap = { kind: 'spend', label: 'swap', txType: 'SWAP' } as const;
    // The debit comes first: if it throws, nothing has been credited.
    debit(me.id, { ...swap, token: body.text('fromToken'), amount, fee });
    credit(me.id, { ...swap, token: 'USDC', amount: received });
    return { data: { received, fee } };
  }),
);

/** What the member owns, in every purse. */
control.get('ledger/balances', ({ query }) => {
  const { id } = getMember(query.text('username'));
  return { ...ledger(id).balances, GIFT: totalOf(id) };
});

// For example { username: 'ava', token: 'rAVUD', amount: 3 }.
control.post('ledger/balance', ({ body }) => {
  // The amount replaces the balance instead of being added to it.
  const { balances } = ledger(getMember(body.optional.text('username') ?? 'ava').id);
  balances[tokenNamed(body.text('token'))] = body.number('amount');
  return balances;
});

// For example { EUR: 1.0801 }.
control.post('ledger/rates', ({ body }) => Object.assign(RATES, body.raw));
