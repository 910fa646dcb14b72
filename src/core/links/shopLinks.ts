/*
 * Turns a link to a store, product or profile into a screen and queues it for navigation. The
 * scheme or the host of the split address decides how the kind and the numeric id are read, and
 * that pair then selects the screen. An address that fits no form gives null and queues nothing.
 */
import { getCurrentUser } from '@/core/store/getCurrentUser';
import { env } from '@/env';
import { readOneOf } from '@/lib/read';
import { percentDecode, splitUrl, type UrlParts } from '@/lib/splitUrl';
import { type ScreenLink, screenLink, setPendingLink } from '@/navigation/pendingLinks';
import { screens } from '@/navigation/screens';

import { APP_SCHEME, isOnHost } from './parseLinks';

const KINDS = ['store', 'product', 'profile'] as const;

export interface ShopLink {
  kind: (typeof KINDS)[number];
  id: string;
}

type PathPatterns = Record<ShopLink['kind'], RegExp>;

const APP_SCHEMES = [APP_SCHEME, 'com.corvanta.app'];
/**
 * These patterns have no end anchor, so text after the digits is ignored. The web patterns below
 * allow nothing there but one closing slash.
 */
const SHARE_PATHS: PathPatterns = {
  store: /^\/getStore=(\d+)/,
  product: /^\/getProduct=(\d+)/,
  profile: /^\/getProfile=(\d+)/,
};
const WEB_PATHS: PathPatterns = {
  store: /^\/shop\/s\/(\d+)\/?$/,
  product: /^\/shop\/p\/(\d+)\/?$/,
  profile: /^\/u\/(\d+)\/?$/,
};

/**
 * The host names the kind. The id is the leading digits of the path, so `/12abc` gives 12; a path
 * of just `/` takes them from the `id` query instead.
 */
function parseAppLink({ host, path, query }: UrlParts): ShopLink | null {
  const kind = readOneOf(host, KINDS);
  const id = /^\d+/.exec(path === '/' ? (query('id') ?? '') : path.slice(1))?.[0];
  return kind && id ? { kind, id } : null;
}

function parsePath(path: string, patterns: PathPatterns): ShopLink | null {
  for (const kind of KINDS) {
    // When decoding gives no result, the path is matched as it came.
    const id = patterns[kind].exec(percentDecode(path) ?? path)?.[1];
    if (id) return { kind, id };
  }
  return null;
}

export function parseShopLink(url: string | null | undefined): ShopLink | null {
  const link = splitUrl(url);
  if (!link) return null;
  // These are often typed by hand, and mean the same in any letter case.
  if (APP_SCHEMES.includes(link.scheme)) return parseAppLink(splitUrl(url?.toLowerCase()) ?? link);
  if (isOnHost(link, env.shareHost)) return parsePath(link.path, SHARE_PATHS);
  return isOnHost(link, env.webHost) ? parsePath(link.path, WEB_PATHS) : null;
}

function targetOf({ kind, id }: ShopLink): ScreenLink {
  if (kind === 'store') return screenLink(screens.classicHair, { storeId: id });
  // The product screen gets its id as a number, while the store and profile screens get the text.
  if (kind === 'product') return screenLink(screens.productDetails, { data: { id: Number(id) } });

  // With nobody signed in this is false, so the profile opens in the view for other members.
  const isOwnProfile = getCurrentUser()?.id === id;
  return isOwnProfile
    ? screenLink(screens.menu, { screen: screens.profileHub })
    : screenLink(screens.profileHubView, { userId: id });
}

/** Queues the store, product or profile that a link names. False for any other link. */
export function openShopLink(url: string | null | undefined): boolean {
  const link = parseShopLink(url);
  if (link) setPendingLink(targetOf(link));
  return link !== null;
}
