import { useAppDispatch } from '@/core/store/useAppDispatch';
import { useRequestId } from '@/core/useRequestId';
import { toDecimalText } from '@/lib/amount';
import { useSubmit } from '@/lib/useSubmit';
import { getUserBalances } from '@/money/banking/balanceThunks';
import { externalPayOut, internalPayOut } from '@/money/banking/payoutThunks';

import { PAYOUT_STATUS, type PayoutProgressItem } from './PayoutProgressItem';
import { amountOf, outsideFeeOf, TO_MEMBER, tokenName, type PayoutDraft } from './payoutRules';

/** Sends a confirmed payout once. The thunks tell the member of a failure. */
export function useSendPayout(onSent: (payout: PayoutProgressItem) => void) {
  const dispatch = useAppDispatch();
  const withRequestId = useRequestId();

  return useSubmit(async ({ token, amount: typed, selectedWallet, member, address }: PayoutDraft) => {
    const isToMember = selectedWallet === TO_MEMBER;
    const amount = toDecimalText(amountOf(typed));
    const recipient = isToMember
      ? { receiverId: member?.id }
      : { address, fee: toDecimalText(outsideFeeOf({ token, amount })) };
    const body = { token, amount, ...recipient };
    const payOut = isToMember ? internalPayOut : externalPayOut;

    const send = (requestId: string) =>
      new Promise((resolve, reject) => {
        void dispatch(
          payOut({ ...body, requestId }, (answer) =>
            answer === null ? reject(new Error('The payout failed')) : resolve(answer),
          ),
        );
      });
    await withRequestId(send, JSON.stringify(body));

    void dispatch(getUserBalances());
    onSent({
      amount,
      symbol: tokenName(token),
      status: isToMember ? PAYOUT_STATUS.complete : PAYOUT_STATUS.processing,
    });
  });
}
