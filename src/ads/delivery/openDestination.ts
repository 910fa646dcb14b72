/*
 * Turns a tap on an ad into a reported click and at most one action. The destination's type picks
 * an entry in `OPENERS`, which gets the value; for "screen" that value is in turn a key of
 * `SCREENS`. Both are looked up among own keys only, so an unknown word, or an inherited name such
 * as "toString", opens nothing.
 */
import { isSecureWebUrl } from '@/ads/isSecureWebUrl';
import { openInternalUrl } from '@/ads/openInternalUrl';
import { openSellerPublish } from '@/ads/openSellerPublish';
import { readNumber } from '@/lib/read';
import { routeToCorvantaPay } from '@/money/keys/routeToCorvantaPay';
import { extraScreens } from '@/navigation/extraScreens';
import { navigate, navigateByName } from '@/navigation/navigate';
import { openStore } from '@/navigation/openStore';
import { setPendingSharedPost } from '@/navigation/pendingLinks';
import { screens } from '@/navigation/screens';

import { sendAdEvent } from './adDelivery';
import { type AdItem, isPreview } from './AdItem';

/**
 * Returns a function, so that building the table below does not navigate yet.
 */
const to = (route: string) => () => navigateByName(route);

/** The screens that an ad may open, by the key that the server sends. */
const SCREENS: Readonly<Record<string, () => unknown>> = {
  SeasonGame: to(screens.seasonGame),
  GiftCards: to(screens.giftCards),
  Vcvq: to(screens.corvantaFund),
  CorvIn: to(screens.corvinProfile),
  CorvInJobs: to(screens.corvinJobs),
  CorvEat: to(screens.corvEatHome),
  CorvX: to(screens.corvXHome),
  ZibboAI: to(extraScreens.zibboAiWizard),
  Meet: to(screens.chatScreen),
  TagProduct: to(screens.createPost),
  Wallet: () => void routeToCorvantaPay(),
  Seller: openSellerPublish,
};

type Open = (value: string, showPage: (url: string) => void) => unknown;

const OPENERS: Readonly<Record<string, Open>> = {
  post: (id) => setPendingSharedPost(id, { sponsored: true }),
  profile: (userId) => navigate(screens.profileHubView, { userId }),
  store: openStore,
  // "42" is passed on as the number 42. A value that yields no number, or 0, is passed on as it
  // came.
  product: (id) => navigate(screens.productDetails, { data: { id: readNumber(id) || id } }),
  url(url, showPage) {
    // The order matters: an address must pass the check before the app tries it as one of its own,
    // and it becomes an outside page only if the app did not take it.
    if (isSecureWebUrl(url) && !openInternalUrl(url)) showPage(url);
  },
  screen: (key) => Object.hasOwn(SCREENS, key) && SCREENS[key]?.(),
};

/** Where a tap on an ad leads. `showPage` gets an outside page, which opens outside the app. */
export function openDestination(ad: AdItem, showPage: (url: string) => void) {
  if (isPreview(ad)) return;
  // Sent before the destination is looked up, so a tap counts even if nothing opens. Nothing waits
  // for it, and `sendAdEvent` catches its own failures.
  void sendAdEvent(ad, 'click');
  const { type, value } = ad.destination;
  if (value && Object.hasOwn(OPENERS, type)) OPENERS[type]?.(value, showPage);
}
