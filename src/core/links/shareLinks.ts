/*
 * Builds the addresses that members share. A path is joined to the share host, then one helper
 * appends the referral code and after it the current language. The referral link goes to the web
 * host instead and carries no language.
 */
import { env } from '@/env';
import { getLanguage } from '@/i18n/appLanguage';

export const Link = {
  BaseLink: `https://${env.shareHost}`,
  post: 'getPost',
  profile: 'getProfile',
  store: 'getStore',
  story: 'story',
  userId: 'userId',
} as const;

interface LinkOptions {
  /** The sharer's referral code. */
  refCode?: string | null;
}

function withQueryValue(link: string, name: string, value: string | null | undefined): string {
  // An empty value, or a name that the link already has, leaves the link as it is, so a `ref`
  // inside a custom path wins over the caller's.
  if (!value || link.includes(`?${name}=`) || link.includes(`&${name}=`)) return link;
  // The first value gets `?` and later ones `&`: `getStore=3` with the code `A B` grows to
  // `getStore=3?ref=A%20B`, then `&lang=en` follows.
  return `${link}${link.includes('?') ? '&' : '?'}${name}=${encodeURIComponent(value)}`;
}

/** A share link with a path of the caller's making, such as "userId=5&story=9". */
export function generateShortLinkCustom(path: string, { refCode }: LinkOptions = {}): string {
  const link = withQueryValue(`${Link.BaseLink}/${path}`, 'ref', refCode);
  return withQueryValue(link, 'lang', getLanguage());
}

export function generateShortLink(
  kind: (typeof Link)['post' | 'profile' | 'store'],
  id: string | number,
  options?: LinkOptions,
): string {
  return generateShortLinkCustom(`${kind}=${id}`, options);
}

export function generateReferralLink(code: string | null | undefined): string | null {
  return code ? withQueryValue(`https://${env.webHost}/join`, 'ref', code) : null;
}
