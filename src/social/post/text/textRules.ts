import { cutKeepingMarkup, plainMentions } from '@/core/format/mentions';
import { getURLFromString } from '@/core/links/getURLFromString';
import { env } from '@/env';
import type { LinkPreview } from '@/social/post/LinkPreview';
import { isMusicPreview } from '@/social/post/links/previewRules';
import { domainOf } from '@/social/post/links/webAddresses';

export const TEXT_LIMIT = 100;
export const HOME_TEXT_LIMIT = 25;

const ADDRESSES = /https?:\/\/\S+/g;
/** All that the text view makes a link of. */
const LINKS = /(?:https?:\/\/|\bwww\.)\S+/gi;

/** The text above a preview card, which stands for its addresses. */
export function withoutAddresses(text: string): string {
  if (!getURLFromString(text)) return text;
  return text
    .replace(ADDRESSES, '')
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
  return `${cutKeepingMarkup(text, end)}...`;
}

export function musicLinkOf(text: string, saved: LinkPreview | undefined): string | undefined {
  if (isMusicPreview(saved) && saved?.url) return saved.url;
  const address = getURLFromString(text);
  return address && domainOf(address) === env.musicPlayerHost ? address : undefined;
}
