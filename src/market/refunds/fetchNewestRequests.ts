import { Order } from '@/core/api/Order';
import { readList, unwrapData } from '@/lib/read';

import { readRefundRequest } from './RefundRequest';

const LOOKED_THROUGH = 100;

/** The member's own, to look for what became of a change without an answer. */
export async function fetchNewestRequests() {
  const rows = unwrapData(await Order.getRefundedProducts(1, LOOKED_THROUGH));
  return {
    requests: readList(rows, readRefundRequest),
    /** There are no others. */
    isWhole: Array.isArray(rows) && rows.length < LOOKED_THROUGH,
  };
}
