import { Order } from '@/core/api/Order';
import { readFailure } from '@/core/http/readFailure';
import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import type { RefundRequest } from '@/market/refunds/RefundRequest';
import { useLeaveScreen } from '@/navigation/useLeaveScreen';
import { toast } from '@/ui/toast';

import { refundTexts } from './refundsStrings';

const COUNT = 1;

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
      finish(await Order.postRefundOrder(id, message, 'ACCEPTED', price * COUNT, COUNT));
    },
    () => toast.show(texts.notDone),
  );

  const rejecting = useSubmit(
    async (message: string) => {
      if (!message) return toast.show(texts.fillReason);
      const reply = await Order.postRefundOrderReject(id, message, 'REJECTED', price * COUNT, COUNT);
      finish(reply || texts.notProceed);
    },
    () => toast.show(texts.notProceed),
  );

  const receiving = useSubmit(
    async () => {
      await Order.updatetRefundedProducts(id);
      leave();
    },
    (error) => toast.show(readFailure(error).message),
  );

  return { accepting, rejecting, receiving };
}
