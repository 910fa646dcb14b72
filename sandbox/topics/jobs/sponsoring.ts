/*
 * Sells the sponsoring of a job post for a fixed fee in one of two tokens. All checks come before
 * the debit, so a refused request costs nothing and leaves the post as it was.
 */
import { refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { balanceOf, debit, freeVcvq } from '../../world/ledger.ts';
import { managedJob } from './jobViews.ts';

const FEES = { vCVQ: 500, rAVUD: 5 } as const;
const TOKENS = ['vCVQ', 'rAVUD'] as const;

api.get('corvin/jobs/sponsor/quotes', () => ({ data: FEES }));

/** Once for a post, whatever it is paid with. */
api.post('corvin/jobs/:id/sponsor', ({ me, params, body }) => {
  const post = managedJob(me.id, params.id);
  const token = body.oneOf('payWith', TOKENS);
  const amount = FEES[token];
  if (post.sponsored) refuse(409, 'CIN_ALREADY_SPONSORED');
  if (amount > balanceOf(me.id, token)) refuse(402, 'CIN_BALANCE_TOO_LOW');
  // A balance of 800 vCVQ with 400 of it free passes the check above but not this one, as the fee
  // is 500.
  if (token === 'vCVQ' && amount > freeVcvq(me.id)) refuse(402, 'CIN_VCVQ_LOCKED');

  debit(me.id, { kind: 'spend', label: 'Job post', token, amount });
  post.sponsored = true;
  return { data: { ok: true } };
});
