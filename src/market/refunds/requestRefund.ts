/*
 * Sends a refund request for one order line through `sendOnce`, which gets a key for the line, the
 * reason, the sending itself and a look at the orders that can tell whether a refund is on record.
 */
import { Order } from '@/core/api/Order';
import { CodedError } from '@/core/http/CodedError';
import { sendOnce } from '@/core/sending/sendOnce';
import { getPack } from '@/i18n/usePack';
import { readList, readText, unwrapData } from '@/lib/read';
import { readMarketOrder } from '@/market/orders/MarketOrder';
import { hasRefund } from '@/market/orders/orderRules';

import { refundStrings } from './refundStrings';

const RECORDED = 'Refund request confirmed';

async function isRecorded(lineId: string) {
  const orders = readList(unwrapData(await Order.getAllOrders()), readMarketOrder);
  const lines = orders.flatMap(({ productOrder = [] }) => productOrder);
  // Answers true or undefined, never false: a line without a refund counts as nothing found.
  return lines.some((line) => line.id === lineId && hasRefund(line)) || undefined;
}

/** Any other reply than the confirmation says why there is no request. */
async function send(lineId: string, reason: string) {
  const reply = await Order.orderReturn(lineId, reason);
  if (reply === RECORDED) return;
  // A reply that `readText` makes nothing of falls back to the `already` text, so the error has a
  // message either way.
  const serverMessage = readText(reply) ?? getPack(refundStrings).already;
  throw new CodedError(serverMessage, { status: 400, serverMessage });
}

/** Asks for a refund of one item, which the server takes once. */
export const requestRefund = (lineId: string, reason: string) =>
  sendOnce(
    ['refund request', lineId],
    reason,
    () => send(lineId, reason),
    () => isRecorded(lineId),
  );
