/*
 * Lists a member's withdrawals and lets a pending one be accepted or refused, from the waiting
 * list or by a control route. Both lead to `review`, which notifies the member and changes the
 * stored withdrawal in place, so the list shows the outcome at once.
 */
import { randomBytes } from 'node:crypto';

import { found } from '../../kit/refuse.ts';
import { api, control } from '../../kit/routes.ts';
import { showWaiting } from '../../kit/waiting.ts';
import { credit } from '../../world/ledger.ts';
import { getMember } from '../../world/members.ts';
import { notify, USDC_ADDRESS } from '../../world/notifications.ts';
import { type Withdrawal, WITHDRAWAL_STATUS, withdrawals } from '../../world/withdrawals.ts';

api.get('user/payout', ({ me }) => ({ data: { list: withdrawals(me.id) } }));

/** Accepts a withdrawal or, given a `reason`, refuses and refunds it. */
function review(memberId: number, withdrawal: Withdrawal, reason?: string) {
  const { amount, toAddress } = withdrawal;
  notify(memberId, null, reason ? 'PAYOUT_FAILED' : 'PAYOUT_DONE', {
    amount,
    tokenAddress: USDC_ADDRESS,
    toAddress,
  });
  // An empty `reason` counts as none and accepts the withdrawal. The hash is random, 32 bytes as
  // 64 hex digits, and belongs to no real transaction.
  if (!reason)
    return Object.assign(withdrawal, {
      status: WITHDRAWAL_STATUS.accepted,
      txHash: `0x${randomBytes(32).toString('hex')}`,
    });

  credit(memberId, { kind: 'spend', label: 'payout', token: 'USDC', amount: withdrawal.amount });
  return Object.assign(withdrawal, { status: WITHDRAWAL_STATUS.rejected, reason });
}

/**
 * Filters by status on each call, so a withdrawal drops out as soon as it has been reviewed.
 */
const waitingFor = (memberId: number) =>
  withdrawals(memberId).filter(({ status }) => status === WITHDRAWAL_STATUS.pending);

showWaiting(({ id }) =>
  waitingFor(id).map((withdrawal) => ({
    title: `Withdrawal ${withdrawal.id} · ${withdrawal.amount} USDC`,
    answers: {
      'Approve it': () => review(id, withdrawal),
      'Refuse it': () => review(id, withdrawal, 'The address could not be verified.'),
    },
  })),
);

// Reviews the newest pending withdrawal.
control.post('withdrawals/review', ({ body }) => {
  const memberId = getMember(body.optional.text('username') ?? 'ava').id;
  // `found` refuses when nothing is pending. Leaving out `reason` accepts the withdrawal.
  return review(memberId, found(waitingFor(memberId)[0]), body.optional.text('reason'));
});
