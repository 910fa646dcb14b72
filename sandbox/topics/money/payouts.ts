import type { Fields } from '../../kit/fields.ts';
import { once } from '../../kit/once.ts';
import { refuse } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { balanceOf, debit, roundAmount, sendMoney } from '../../world/ledger.ts';
import { getMember } from '../../world/members.ts';
import { fileWithdrawal } from '../../world/withdrawals.ts';

const MEMBER_FEE = 0.005;

// The app shows these routes' `error` as it stands, so it is a sentence.
function coveredAmount(memberId: number, body: Fields) {
  const payout = { token: body.text('token'), amount: body.number('amount') };
  if (payout.amount > balanceOf(memberId, payout.token)) refuse(400, 'Your balance is too low');
  return payout;
}

// Nobody reads what became of it, so the answer is empty.
api.post('user/transfer-token', async ({ me, body }) => {
  await once(['payout', me.id, body.text('requestId')], () => {
    const payout = coveredAmount(me.id, body);
    const fee = roundAmount(payout.amount * MEMBER_FEE);
    sendMoney(me, getMember(body.number('receiverId')), { ...payout, kind: 'transfer', fee });
  });
  return new Response(null, { status: 204 });
});

// The wallet's withdrawals name the token by an address, and wait for a review.
api.post('user/payout', ({ me, body }) =>
  body.optional.text('tokenAddress')
    ? { data: fileWithdrawal(me.id, body) }
    : once(['payout', me.id, body.text('requestId')], () => ({
        data: debit(me.id, {
          ...coveredAmount(me.id, body),
          kind: 'spend',
          label: 'payout',
          txType: 'PAY_OUT',
          fee: body.number('fee'),
        }),
      })),
);
