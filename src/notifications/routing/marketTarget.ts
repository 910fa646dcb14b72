/*
 * Finds a target for every marketplace notification. Auctions with a product come first, then
 * whatever `marketOrderTarget` knows, and the rest falls to a seller screen, marked `asSeller`
 * because the caller must switch mode before opening it.
 */
import { extraScreens } from '@/navigation/extraScreens';
import { type ScreenLink, screenLink } from '@/navigation/pendingLinks';
import { screens } from '@/navigation/screens';
import type { NotificationDetails } from '@/notifications/inbox/InboxNotification';

import { marketOrderTarget } from './marketOrderTarget';

type MarketTarget = { url: string } | { link: ScreenLink } | { asSeller: ScreenLink };

function sellerTarget(kind: string): ScreenLink {
  if (kind.startsWith('product_')) return screenLink(screens.product);
  // So `store_approved` opens the stores, and `store_team_added` the seller's homepage.
  const isAboutOwnStore = kind.startsWith('store_') && kind !== 'store_team_added';
  return screenLink(extraScreens.sellerHome, {
    screen: isAboutOwnStore ? screens.stores : screens.sellerHomepage,
  });
}

export function marketTarget(details: NotificationDetails, isAdmin: boolean): MarketTarget {
  const { kind = '', productId } = details;
  if (productId && kind.startsWith('auction_'))
    return { link: screenLink(screens.productDetails, { data: { id: productId } }) };
  return marketOrderTarget(details, isAdmin) ?? { asSeller: sellerTarget(kind) };
}
