import { statusStrings } from '@/components/status/statusStrings';
import { Order } from '@/core/api/Order';
import { CodedError } from '@/core/http/CodedError';
import { isGone } from '@/core/http/isGone';
import { isOvertaken, isRefusal } from '@/core/http/readFailure';
import { lookUp } from '@/i18n/lookUp';
import { getPack, usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import type { RefundRequest } from '@/market/refunds/RefundRequest';
import { goBack } from '@/navigation/navigate';
import { storeWords } from '@/seller/kit/storeWords';
import { outcomeText } from '@/ui/screen/outcomeText';
import { toast } from '@/ui/toast';

import { findRequest } from './findRequest';
import { refundsStrings, refundTexts } from './refundsStrings';

const COUNT = 1;

export const decisionOn = (id: string, kind: 'accept' | 'reject') => ['refund decision', id, kind];

/**
 * Waits for a decision to be sent. A failed call may have been recorded all the same, its answer lost. Where that cannot be
 * read either, the failure is the call's own, and nobody may call it undone.
 */
async function record(id: string, sent: Promise<unknown>, status: string, receiveStatus?: string) {
  try {
    return await sent;
  } catch (error) {
    const request = await findRequest(id, status).catch(() => {
      throw error;
    });
    if (request && (!receiveStatus || request.receiveStatus === receiveStatus))
      return lookUp(getPack(statusStrings), status);
    throw isRefusal(error) ? error : new CodedError('NOT_RECORDED');
  }
}

/**
 * The request was decided on another phone, or the buyer has taken it back. There is nothing left to decide, and the list
 * behind the screen tells how it stands.
 */
function orOvertaken(error: unknown, text: string) {
  if (isOvertaken(error)) return text;
  throw error;
}

/**
 * Each closes the screen once there is nothing left to decide. Any other failure keeps the seller's words, also after
 * they have left.
 */
export function useRefundDecision({ id, price = 0, defaultPrice }: RefundRequest, close: () => void) {
  const texts = usePack(refundTexts);
  const { notSent } = usePack(refundsStrings);

  function complain(problem: string) {
    toast.show(problem);
    return false;
  }

  function leave() {
    close();
    goBack();
  }

  const accepting = useSubmit(
    async (message: string) => {
      if (!price && !defaultPrice) return complain(texts.fillAmount);
      if (price <= 0) return complain(texts.amountTooLow);
      if (!message) return complain(texts.fillReason);
      const sent = Order.postRefundOrder(id, message, 'ACCEPTED', price * COUNT, COUNT);
      toast.show(await record(id, sent, 'ACCEPTED').catch((error) => orOvertaken(error, texts.notDone)));
      return true;
    },
    {
      what: decisionOn(id, 'accept'),
      onError: (error) => toast.show(outcomeText(error, texts.notDone)),
      onDone: leave,
    },
  );

  const rejecting = useSubmit(
    async (message: string) => {
      if (!message) return complain(texts.fillReason);
      const sent = Order.postRefundOrderReject(id, message, 'REJECTED', price * COUNT, COUNT);
      const reply = record(id, sent, 'REJECTED').catch((error) =>
        // Whoever takes a request back gets no refund either.
        orOvertaken(
          error,
          isGone(error) ? texts.notProceed : (storeWords(error) ?? outcomeText(error, notSent)),
        ),
      );
      toast.show((await reply) || texts.notProceed);
      return true;
    },
    {
      what: decisionOn(id, 'reject'),
      // Not `notProceed`, which says that the buyer gets no refund.
      onError: (error) => toast.show(storeWords(error) ?? outcomeText(error, notSent)),
      onDone: leave,
    },
  );

  const receiving = useSubmit(() => record(id, Order.updatetRefundedProducts(id), 'ACCEPTED', 'COMPLETED'), {
    what: ['refund parcel received', id],
    onError: (error) => toast.show(storeWords(error) ?? outcomeText(error, notSent)),
    onDone: goBack,
  });

  return { accepting, rejecting, receiving };
}
