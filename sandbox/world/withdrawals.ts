/*
 * Files a member's payout request: it is checked against the one supported token and the balance,
 * debited in the ledger, and then put at the head of that member's list as pending.
 */
import type { Fields } from '../kit/fields.ts';
import { refuse } from '../kit/refuse.ts';
import { createIds, createMemberState } from '../kit/state.ts';
import { balanceOf, debit } from './ledger.ts';

const USDC_ID = '0xa0b86991c6218b36c1d19d4a2e9eb0ce3606eb48';

export const WITHDRAWAL_STATUS = { pending: 1, rejected: 2, accepted: 3 };

export interface Withdrawal {
  id: number;
  status: number;
  tokenAddress: string;
  toAddress: string;
  amount: number;
  createdAt: string;
  reason?: string;
  txHash?: string;
}

/** Payouts that wait for the team's review, newest first. */
export const withdrawals = createMemberState((): Withdrawal[] => []);

const nextId = createIds(701);

export function fileWithdrawal(memberId: number, body: Fields): Withdrawal {
  const request = {
    tokenAddress: body.text('tokenAddress'),
    toAddress: body.text('toAddress'),
    amount: body.number('amount'),
  };
  // The match is on exact text, so the token's address has to come in lower case.
  if (request.tokenAddress !== USDC_ID) refuse(400, 'TOKEN_NOT_SUPPORTED');
  if (request.amount > balanceOf(memberId, 'USDC')) refuse(400, 'BALANCE_NOT_ENOUGH');

  // The amount is debited at filing, not at acceptance, and only after both refusals; the ledger
  // entry also gives the request its time.
  const { createdAt } = debit(memberId, {
    kind: 'spend',
    label: 'payout',
    txType: 'PAY_OUT',
    token: 'USDC',
    amount: request.amount,
  });
  const withdrawal = { ...request, id: nextId(), status: WITHDRAWAL_STATUS.pending, createdAt };
  withdrawals(memberId).unshift(withdrawal);
  return withdrawal;
}
