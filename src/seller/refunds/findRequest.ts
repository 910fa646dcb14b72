import { Order } from '@/core/api/Order';
import { readList } from '@/lib/read';
import { readRefundRequest } from '@/market/refunds/RefundRequest';

const LIMIT = 50;

/** A request as the server has it now, if it stands at `status`. */
export async function findRequest(id: string, status: string) {
  const answer = await Order.getRefundedProductsByStatusRequested(status, 1, LIMIT).catch(() => []);
  return readList(answer, readRefundRequest).find((request) => request.id === id);
}
