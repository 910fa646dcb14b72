import { isOnHost } from '@/core/links/parseLinks';
import { enterSellerMode } from '@/core/store/switchSide';
import { env } from '@/env';
import { splitUrl, type UrlParts } from '@/lib/splitUrl';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';

/** @provisional Stops at the seller's home, short of the form for a new product or store. */
function openSellerPublish() {
  enterSellerMode();
}

const OWN_PAGES: { paths: string[]; open: (link: UrlParts) => void }[] = [
  { paths: ['/seller/products/new', '/shop/sell', '/zibbo/sell', '/seller'], open: openSellerPublish },
  {
    paths: ['/shop/shopify'],
    open: (link) => navigate(screens.ShopifyExplore, link.query('q') ? { q: link.query('q') } : undefined),
  },
  { paths: ['/shop', '/zibbo'], open: () => navigate(screens.zibboHome) },
  { paths: ['/wallet/gift-cards'], open: () => navigate(screens.giftCards) },
  { paths: ['/wallet'], open: () => navigate(screens.wallet) },
  { paths: ['/survey'], open: () => navigate(screens.survey) },
];

/** Opens a page of our own web site inside the app. Tells whether the app has that page. */
export function openInternalUrl(url: string): boolean {
  const link = splitUrl(url);
  if (!link || !(isOnHost(link, env.webHost) || isOnHost(link, `www.${env.webHost}`))) return false;

  const path = `/${link.path.split('/').filter(Boolean).join('/')}`;
  const page = OWN_PAGES.find(({ paths }) => paths.includes(path));
  page?.open(link);
  return page !== undefined;
}
