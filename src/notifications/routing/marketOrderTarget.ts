/*
 * Maps a marketplace kind, with its order id, to a web address or a screen. The checks run from
 * special kinds to general ones, and an unknown kind gives `undefined` so that the caller can
 * choose its own fallback.
 */
import { type ScreenLink, screenLink } from '@/navigation/pendingLinks';
import { screens } from '@/navigation/screens';
import { SUPERADMIN_SHOPIFY_BUY } from '@/notifications/adminPages';

export const saleLink = (id = '') =>
  screenLink(screens.orderDetails, { selectedOrder: { id }, isSeller: true });

/** Where the marketplace's news about an order leads, from a push and from the inbox alike. */
export function marketOrderTarget(
  { kind = '', orderId }: { kind?: string; orderId?: string },
  isAdmin: boolean,
): { url: string } | { link: ScreenLink } | undefined {
  // Must come before the `shopify_order_` prefix below, which would hand over the id as
  // `shopifyOrderId`.
  if (kind === 'shopify_order_zibbo_shipped')
    return { link: screenLink(screens.myOrder, orderId ? { orderId } : {}) };
  if (kind === 'shopify_admin_paid' && isAdmin) return { url: SUPERADMIN_SHOPIFY_BUY };
  if (kind === 'shopify_admin_paid' || kind.startsWith('shopify_order_'))
    return { link: screenLink(screens.myOrder, orderId ? { shopifyOrderId: orderId } : {}) };

  if (kind === 'refund_new') return { link: screenLink(screens.requestedRefund) };
  if (kind === 'refund_rejected') return { link: screenLink(screens.refundedProducts) };
  // The kinds below need an order to open, unlike those above.
  if (!orderId) return undefined;
  if (kind === 'zibbo_drive_order') return { link: screenLink(screens.zibboDriveOrder, { orderId }) };
  return kind === 'order_new' || kind === 'zibbo_drive_seller' ? { link: saleLink(orderId) } : undefined;
}
