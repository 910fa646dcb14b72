/*
 * Turns a server post into form fields, with `null` or a default for what the post lacks; an
 * unknown post type becomes 'Friend'.
 */
import { env } from '@/env';
import { fromHandedFile } from '@/social/compose/media/formMedia';
import type { Post } from '@/social/post/Post';

import { POST_TYPES, type PostFields } from './PostFields';

/**
 * Tells a song from any other link by its track path on the player's host.
 */
const isSongLink = (link: string) => link.includes(`${env.musicPlayerHost}/track/`);

/** A post that the server holds, as it is edited or kept as a draft. */
export function fieldsOfPost(post: Post): PostFields {
  // Zeros stand in for missing coordinates, but without an address the whole location becomes
  // `null`.
  const { address, country, lat = 0, lnt = 0 } = post.location ?? {};
  const { access, priceEur } = post.fanLock ?? {};
  return {
    content: post.content,
    media: post.files.map(fromHandedFile),
    postType: POST_TYPES.find((type) => type.toLowerCase() === post.postType) ?? 'Friend',
    postLocation: address ? { address, country, lat, lnt } : null,
    venue: post.venue ?? null,
    taggedStores: post.taggedStores,
    taggedProducts: post.taggedProducts,
    spotifyTrack: isSongLink(post.link) ? { url: post.link, name: 'Spotify', artists: '' } : null,
    music: null,
    fansAccess: access ? { access, priceEur } : null,
    countries: post.countries,
  };
}
