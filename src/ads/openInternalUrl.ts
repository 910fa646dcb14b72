/*
 * Turns a web address of the app's own sites into a step inside the app. The address is split, its
 * host and port are checked, and its path is looked up in a table whose entries open a screen. The
 * answer tells only that an entry matched: what it opens may still be under way.
 */
import { env } from '@/env';
import { splitUrl, type UrlParts } from '@/lib/splitUrl';
import { routeToCorvantaPay } from '@/money/keys/routeToCorvantaPay';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';

import { openSellerPublish } from './openSellerPublish';

const OWN_PAGES: { paths: string[]; open: (link: UrlParts) => unknown }[] = [
  { paths: ['/seller/products/new', '/shop/sell', '/zibbo/sell', '/seller'], open: openSellerPublish },
  {
    paths: ['/shop/shopify'],
    open: (link) => navigate(screens.ShopifyExplore, link.query('q') ? { q: link.query('q') } : undefined),
  },
  { paths: ['/shop', '/zibbo'], open: () => navigate(screens.zibboHome) },
  { paths: ['/wallet/gift-cards'], open: () => navigate(screens.giftCards) },
  { paths: ['/wallet'], open: () => void routeToCorvantaPay() },
  { paths: ['/survey'], open: () => navigate(screens.survey) },
];

const USUAL_PORTS: Record<string, string> = { http: '80', https: '443' };

/**
 * With https, port 443 or none passes and 8443 does not. A scheme without an entry above passes
 * only without a port.
 */
const isOwnSite = ({ scheme, host, port }: UrlParts) =>
  env.ownWebHosts.includes(host) && (port === '' || port === USUAL_PORTS[scheme]);

/** Opens a page of our own web sites inside the app. Tells whether the app has that page. */
export function openInternalUrl(url: string): boolean {
  const link = splitUrl(url);
  if (!link || !isOwnSite(link)) return false;

  // Drops empty segments, so "/shop//sell/" becomes "/shop/sell". Whole paths are compared:
  // "/shop/123" finds no page.
  const path = `/${link.path.split('/').filter(Boolean).join('/')}`;
  const page = OWN_PAGES.find(({ paths }) => paths.includes(path));
  page?.open(link);
  return page !== undefined;
}
