import { Order } from '@/core/api/Order';
import { requireList } from '@/core/http/requireRecord';
import { readRefundRequest } from '@/market/refunds/RefundRequest';

const EVERY_REQUEST = 1000;

/** A request as the server has it now, if it stands at `status`. Rejects where that cannot be read. */
export async function findRequest(id: string, status: string) {
  const answer = await Order.getRefundedProductsByStatusRequested(status, 1, EVERY_REQUEST);
  return requireList(answer, readRefundRequest).find((request) => request.id === id);
}
