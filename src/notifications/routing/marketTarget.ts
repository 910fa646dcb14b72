import { extraScreens } from '@/navigation/extraScreens';
import { screens } from '@/navigation/screens';
import { SUPERADMIN_SHOPIFY_BUY } from '@/notifications/adminPages';
import type { NotificationDetails } from '@/notifications/inbox/InboxNotification';

import { type ScreenTarget, to, toSale } from './notificationTarget';

type MarketTarget = ScreenTarget | { url: string } | { asSeller: ScreenTarget };

function sellerTarget(kind: string): ScreenTarget {
  if (kind.startsWith('product_')) return to(screens.product);
  const isAboutOwnStore = kind.startsWith('store_') && kind !== 'store_team_added';
  return to(extraScreens.sellerHome, { screen: isAboutOwnStore ? screens.stores : screens.sellerHomepage });
}

export function marketTarget(
  { kind = '', orderId, productId }: NotificationDetails,
  isAdmin: boolean,
): MarketTarget {
  if (kind === 'shopify_order_zibbo_shipped') return to(screens.myOrder, orderId ? { orderId } : undefined);
  if (kind === 'shopify_admin_paid' && isAdmin) return { url: SUPERADMIN_SHOPIFY_BUY };
  if (kind === 'shopify_admin_paid' || kind.startsWith('shopify_order_'))
    return to(screens.myOrder, orderId ? { shopifyOrderId: orderId } : undefined);
  if (orderId && kind === 'zibbo_drive_order') return to(screens.zibboDriveOrder, { orderId });
  if (orderId && (kind === 'order_new' || kind === 'zibbo_drive_seller')) return toSale(orderId);
  if (productId && kind.startsWith('auction_'))
    return to(screens.productDetails, { data: { id: productId } });
  return { asSeller: sellerTarget(kind) };
}
