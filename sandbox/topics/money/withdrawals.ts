import { randomBytes } from 'node:crypto';

import { found } from '../../kit/refuse.ts';
import { api, control } from '../../kit/routes.ts';
import { credit } from '../../world/ledger.ts';
import { getMember } from '../../world/members.ts';
import { WITHDRAWAL_STATUS, withdrawals } from '../../world/withdrawals.ts';

api.get('user/payout', ({ me }) => ({ data: { list: withdrawals(me.id) } }));

/** Accepts the newest pending withdrawal or, given a `reason`, refuses and refunds it. */
control.post('withdrawals/review', ({ body }) => {
  const memberId = getMember(body.optional.text('username') ?? 'ava').id;
  const withdrawal = found(withdrawals(memberId).find(({ status }) => status === WITHDRAWAL_STATUS.pending));
  const reason = body.optional.text('reason');
  if (!reason)
    return Object.assign(withdrawal, {
      status: WITHDRAWAL_STATUS.accepted,
      txHash: `0x${randomBytes(32).toString('hex')}`,
    });

  credit(memberId, { kind: 'spend', label: 'payout', token: 'USDC', amount: withdrawal.amount });
  return Object.assign(withdrawal, { status: WITHDRAWAL_STATUS.rejected, reason });
});
