import { Order } from '@/core/api/Order';
import { requireList } from '@/core/http/requireRecord';
import { readRefundRequest } from '@/market/refunds/RefundRequest';

const EVERY_REQUEST = 1000;

/** The requests that stand at `status`. Rejects where they cannot be read. */
export async function fetchRequestsAt(status: string, signal?: AbortSignal) {
  const answer = await Order.getRefundedProductsByStatusRequested(status, 1, EVERY_REQUEST, signal);
  return requireList(answer, readRefundRequest);
}

/** A request as the server has it now, if it stands at `status`. Rejects where that cannot be read. */
export const findRequest = async (id: string, status: string) =>
  (await fetchRequestsAt(status)).find((request) => request.id === id);
