import { useRef } from 'react';

import { Order } from '@/core/api/Order';
import { isRefusal } from '@/core/http/readFailure';
import { readList, unwrapData } from '@/lib/read';
import { readMarketOrder } from '@/market/orders/MarketOrder';
import { hasRefund } from '@/market/orders/orderRules';

export const RECORDED = 'Refund request confirmed';

async function isRecorded(lineId: string): Promise<boolean> {
  const orders = readList(unwrapData(await Order.getAllOrders().catch(() => [])), readMarketOrder);
  return orders.some(({ productOrder = [] }) =>
    productOrder.some((line) => line.id === lineId && hasRefund(line)),
  );
}

/** Asks for a refund of one item, and answers the server's reply: `RECORDED`, or why not. */
export function useRefundRequest(lineId: string) {
  /** An answer got lost, so a refusal may only mean that the request has arrived. */
  const isUnsure = useRef(false);
  const hasArrived = async () => isUnsure.current && isRecorded(lineId);

  return async (reason: string): Promise<unknown> => {
    try {
      const reply = await Order.orderReturn(lineId, reason);
      if (reply === RECORDED || !(await hasArrived())) return reply;
    } catch (error) {
      isUnsure.current ||= !isRefusal(error);
      if (!(await hasArrived())) throw error;
    }
    isUnsure.current = false;
    return RECORDED;
  };
}
