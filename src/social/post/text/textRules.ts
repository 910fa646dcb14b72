import { cutKeepingMarkup, plainMentions } from '@/core/format/mentions';
import { getURLFromString, LINK, WEB_ADDRESS } from '@/core/links/getURLFromString';
import { env } from '@/env';
import type { LinkPreview } from '@/social/post/LinkPreview';
import { isMusicPreview } from '@/social/post/links/previewRules';
import { domainOf, sameLink } from '@/social/post/links/webAddresses';

export const TEXT_LIMIT = 100;
export const HOME_TEXT_LIMIT = 25;

const ADDRESSES = new RegExp(WEB_ADDRESS, 'g');
const LINKS = new RegExp(LINK, 'gi');

/**
 * The text above a preview card, which stands for the address that it shows. One of several addresses stays,
 * and so does one with punctuation around it: without it, the sentence would have a gap.
 */
export function withoutAddress(text: string, shown: string): string {
  if (text.match(ADDRESSES)?.length !== 1) return text;
  return text
    .replace(/\S+/g, (word) => (sameLink(word, shown) ? '' : word))
    .replace(/[ \t]+\n/g, '\n')
    .trim();
}

/** How long the text reads when every address is drawn as `shortLink`. */
export const lengthWithShortLinks = (text: string, shortLink: string) =>
  plainMentions(text.replace(ADDRESSES, () => shortLink)).length;

/**
 * The start of a long text. An address stays whole, as markup does, so that a tap opens all of it.
 * With `shortLink`, an address counts as that long.
 */
export function collapseText(text: string, limit: number, shortLink?: string): string {
  let end = limit;
  for (const { index, 0: address } of text.matchAll(LINKS)) {
    if (index >= end) break;
    end = Math.max(end + address.length - (shortLink ?? address).length, index + address.length);
  }
  const start = cutKeepingMarkup(text, end);
  return start === text ? text : `${start}...`;
}

export function musicLinkOf(text: string, saved: LinkPreview | undefined): string | undefined {
  if (isMusicPreview(saved) && saved?.url) return saved.url;
  const address = getURLFromString(text);
  return address && domainOf(address) === env.musicPlayerHost ? address : undefined;
}
