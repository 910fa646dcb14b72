/*
 * Holds the rules by which a link card chooses its content and its layout; nothing here fetches or
 * draws. The live answer ranks first, then the saved preview, then what the address alone tells.
 */
import { env } from '@/env';
import type { LinkPreview } from '@/social/post/LinkPreview';

import { domainOf, sameLink } from './webAddresses';

export const OWN_KINDS = { post: 'corvanta_post', chat: 'corvanta_chat', group: 'corvanta_group' } as const;

export type PreviewLayout = 'music' | 'post' | 'large' | 'compact';

export const isMusicPreview = (preview: LinkPreview | null | undefined) => preview?.provider === 'spotify';

/** What can be said from the address alone. */
export function minimalPreview(url: string): LinkPreview {
  const domain = domainOf(url);
  const favicon = `${env.faviconOrigin}/s2/favicons?domain=${encodeURIComponent(domain)}&sz=128`;
  return { url, kind: 'link', siteName: domain, domain, favicon };
}

/** The preview that was saved with a post, if it is about this address and has something to show. */
export function fromSaved(saved: LinkPreview | undefined, url: string): LinkPreview | undefined {
  // A saved preview without an address of its own is taken to be about this one. A description
  // alone is not enough to show, so a title or an image is required.
  if (!saved || (saved.url && !sameLink(saved.url, url)) || (!saved.title && !saved.image)) return undefined;
  const { provider, title, description, image, favicon } = saved;
  const domain = domainOf(url);
  const kind = saved.kind ?? (image ? 'article' : 'link');
  return {
    url,
    kind,
    provider,
    siteName: saved.siteName ?? domain,
    domain,
    title,
    description,
    image,
    favicon,
  };
}

export function shownPreview(
  url: string,
  live: LinkPreview | null,
  saved: LinkPreview | undefined,
): LinkPreview {
  const preview = live ?? saved ?? minimalPreview(url);
  // A live answer without an image borrows the saved one, but no other field is mixed in.
  return { ...preview, image: preview.image ?? saved?.image };
}

/**
 * Music and posts are settled before the picture counts, and invitations stay compact even with an
 * image. An article with a picture 300 wide starts as large and becomes compact once that width is
 * reported.
 */
export function layoutOf(preview: LinkPreview, isImageSmall: boolean): PreviewLayout {
  if (isMusicPreview(preview)) return 'music';
  if (preview.kind === OWN_KINDS.post) return 'post';
  const isInvitation = preview.kind === OWN_KINDS.chat || preview.kind === OWN_KINDS.group;
  return preview.image && !isImageSmall && !isInvitation ? 'large' : 'compact';
}
