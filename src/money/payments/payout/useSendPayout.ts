/*
 * Turns a confirmed draft into a payment and reports how it went. The recipient kind decides the
 * body, the endpoint and the status reported. `usePayment` supplies the request id and calls back:
 * `onDone` passes the payout to `onSent`, and `onRefused` shows an alert.
 */
import { Banking } from '@/core/api/Banking';
import { usePayment } from '@/core/payment/usePayment';
import { usePack } from '@/i18n/usePack';
import { toDecimalText } from '@/lib/amount';
import { errText } from '@/money/balance/walletErrors';
import { showAlert } from '@/platform/alert';

import { PAYOUT_STATUS, type PayoutProgressItem } from './PayoutProgressItem';
import { amountOf, outsideFeeOf, TO_MEMBER, tokenName, type PayoutDraft } from './payoutRules';
import { payoutStrings } from './payoutStrings';

/**
 * Only a payout to a wallet carries a fee, taken from the exact amount and not from the summary's
 * rounded figure: for 0.4 that is 0.004, although the summary prints 0.00.
 */
function bodyOf({ token, amount, selectedWallet, member, address }: PayoutDraft) {
  const payout = { token, amount: toDecimalText(amountOf(amount)) };
  if (selectedWallet === TO_MEMBER) return { ...payout, receiverId: member?.id };
  return { ...payout, address, fee: toDecimalText(outsideFeeOf({ amount })) };
}

/** Sends a confirmed payout. */
export function useSendPayout(draft: PayoutDraft | undefined, onSent: (payout: PayoutProgressItem) => void) {
  const { failed } = usePack(payoutStrings);
  const isToMember = draft?.selectedWallet === TO_MEMBER;
  // Without a draft there is no body either, and `onDone` then reports nothing.
  const body = draft && bodyOf(draft);
  const payOut = isToMember ? Banking.internalPayout : Banking.externalPayOut;

  return usePayment({
    what: ['payout', isToMember ? draft.member?.id : draft?.address],
    terms: body,
    newIdAfter: 'leaving',
    // The id comes after the spread, so nothing in the body can replace it.
    send: (requestId) => payOut({ ...body, requestId }),
    onDone() {
      if (!draft || !body) return;
      onSent({
        amount: body.amount,
        symbol: tokenName(draft.token),
        status: isToMember ? PAYOUT_STATUS.complete : PAYOUT_STATUS.processing,
      });
    },
    onRefused: (error) => showAlert({ title: failed, message: errText(error) }),
  });
}
