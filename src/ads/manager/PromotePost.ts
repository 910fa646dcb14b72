/*
 * Turns a post into the text and media an ad can start from.
 */
import type { AdMedium } from '@/ads/delivery/AdItem';
import { plainMentions } from '@/core/format/mentions';
import type { Post } from '@/social/post/Post';

/** A post that its author wants to show as an ad. */
export interface PromotePost {
  id: string;
  text: string;
  media: AdMedium[];
}

export const MAX_AD_MEDIA = 10;

export function promoteFromPost({ id, content, files }: Pick<Post, 'id' | 'content' | 'files'>): PromotePost {
  // Files without a url are dropped first, so they use up none of the ten places. A missing
  // mimetype is guessed from the url: 'a.MOV' gives video/mp4, 'a.png' gives image/jpeg.
  const media = files
    .filter(({ url }) => url)
    .slice(0, MAX_AD_MEDIA)
    .map(({ url, mimetype, thumbnailUrl }) => ({
      url,
      mimetype: mimetype || (/\.(mp4|mov)/i.test(url) ? 'video/mp4' : 'image/jpeg'),
      thumbnail: thumbnailUrl,
    }));
  return { id, text: plainMentions(content).trim(), media };
}
