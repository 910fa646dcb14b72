/*
 * Holds the rules that the order views share: which orders belong in the list, how a status looks,
 * and how the amount paid, the refund and the pay method are worded. Apart from the loader these
 * are plain functions of an order and its texts, so a card, a row and a sheet word the same order
 * alike.
 */
import { isVerdict } from '@/core/http/readFailure';
import type { StringsOf } from '@/i18n/definePack';
import { fill } from '@/i18n/fill';
import { type OrderStatusView, STATUS_COLOURS } from '@/market/orders/kit/OrderStatusView';
import { lastWalletOrders, myWalletOrders } from '@/market/partner/client/partnerCatalogueApi';
import type { PartnerOrder } from '@/market/partner/client/PartnerOrder';
import { payAmountLabel, payTokenLabel } from '@/market/partner/client/partnerPrices';

import type { partnerOrderStrings } from './partnerOrderStrings';

type Texts = StringsOf<typeof partnerOrderStrings>;

/**
 * An order still in PAYING is not among these, so the loader below leaves it out.
 */
export const SHOPIFY_LIST_STATUSES = ['PAID', 'PURCHASED', 'SHIPPED', 'DELIVERED', 'REFUNDED'];

/** After a failure those that were read last, if any, so that the member's other orders still show. */
export async function loadShopifyOrdersForList(
  signal?: AbortSignal,
  onMissed?: (error: unknown) => void,
): Promise<PartnerOrder[]> {
  // Both kinds of failure fall back to the orders read last, but one that counts as a verdict is
  // not reported to `onMissed`. The caller gets a list either way, so `onMissed` is its only sign
  // of a failure.
  const orders = await myWalletOrders(signal).catch((error: unknown) => {
    if (!isVerdict(error)) onMissed?.(error);
    return lastWalletOrders.get();
  });
  // Runs on the fallback too, since the kept orders are not filtered yet.
  return orders.filter(({ status }) => SHOPIFY_LIST_STATUSES.includes(status));
}

const { yellow, red, ink, plain } = STATUS_COLOURS;

export function shopifyStatusOf({ status }: PartnerOrder, strings: Texts): OrderStatusView {
  switch (status) {
    case 'PURCHASED':
      return { key: 'active', label: strings.soStPurchased, icon: 'check', ...yellow };
    case 'SHIPPED':
      return { key: 'active', label: strings.soStShipped, icon: 'truck', ...red };
    case 'DELIVERED':
      return { key: 'delivered', label: strings.soStDelivered, icon: 'check-circle', ...ink };
    case 'REFUNDED':
      return { key: 'cancelled', label: strings.soStRefunded, icon: 'rotate-ccw', ...plain };
    // Takes PAID and also every status not named above, so an unknown one reads as paid.
    default:
      return { key: 'active', label: strings.soStPaid, icon: 'clock', ...yellow };
  }
}

/** With the service fee. Empty when the server does not say what was charged. */
export function paidAmount({ tokenAmount, feeTokenAmount, payToken }: PartnerOrder, strings: Texts): string {
  // Compares with undefined, because an amount of 0 is known and still gets a label. With 20 and a
  // fee of 0.5 the label is made from 20.5.
  if (tokenAmount === undefined) return '';
  return payAmountLabel(tokenAmount + feeTokenAmount, payToken, strings.shopWalletGiftCard);
}

/**
 * The amount named includes the fee, as it comes from the same rule as the total paid.
 */
export const refundNote = (order: PartnerOrder, strings: Texts) =>
  fill(order.payToken === 'GIFT' ? strings.soRefundedGiftNote : strings.soRefundedNote, {
    amount: paidAmount(order, strings),
  });

export const payMethod = ({ payToken }: PartnerOrder, strings: Texts) =>
  payToken === 'GIFT' ? strings.shopWalletGiftCard : payTokenLabel(payToken);
