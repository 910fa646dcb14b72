import { Order } from '@/core/api/Order';
import { readFailure } from '@/core/http/readFailure';
import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import type { RefundRequest } from '@/market/refunds/RefundRequest';
import { useLeaveScreen } from '@/navigation/useLeaveScreen';
import { toast } from '@/ui/toast';

import { findRequest } from './findRequest';
import { refundTexts } from './refundsStrings';

const COUNT = 1;

/** Waits for a decision to be sent. A failed call may have been recorded all the same, its answer lost. */
async function record(id: string, sent: Promise<unknown>, status: string, receiveStatus?: string) {
  try {
    return await sent;
  } catch (error) {
    const request = await findRequest(id, status);
    if (!request || (receiveStatus && request.receiveStatus !== receiveStatus)) throw error;
    return undefined;
  }
}

/** Each closes the screen once the server has agreed. A failure keeps the seller's words. */
export function useRefundDecision({ id, price = 0, defaultPrice }: RefundRequest, close: () => void) {
  const texts = usePack(refundTexts);
  const leave = useLeaveScreen();

  function finish(reply: unknown) {
    if (reply) toast.show(reply);
    close();
    leave();
  }

  const accepting = useSubmit(
    async (message: string) => {
      if (!price && !defaultPrice) return toast.show(texts.fillAmount);
      if (price <= 0) return toast.show(texts.amountTooLow);
      if (!message) return toast.show(texts.fillReason);
      const sent = Order.postRefundOrder(id, message, 'ACCEPTED', price * COUNT, COUNT);
      finish(await record(id, sent, 'ACCEPTED'));
    },
    () => toast.show(texts.notDone),
  );

  const rejecting = useSubmit(
    async (message: string) => {
      if (!message) return toast.show(texts.fillReason);
      const sent = Order.postRefundOrderReject(id, message, 'REJECTED', price * COUNT, COUNT);
      finish((await record(id, sent, 'REJECTED')) || texts.notProceed);
    },
    () => toast.show(texts.notProceed),
  );

  const receiving = useSubmit(
    async () => {
      await record(id, Order.updatetRefundedProducts(id), 'ACCEPTED', 'COMPLETED');
      leave();
    },
    (error) => toast.show(readFailure(error).message),
  );

  return { accepting, rejecting, receiving };
}
