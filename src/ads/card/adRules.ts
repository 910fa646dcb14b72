import type { AdItem, AdMedium } from '@/ads/delivery/AdItem';

export const isVideo = ({ format }: Pick<AdItem, 'format'>, { mimetype }: AdMedium) =>
  format === 'video' || mimetype.startsWith('video');

export const advertiserName = ({ advertiser: { accountName, fullName, username } }: AdItem) =>
  accountName || fullName || (username && `@${username}`);

/** A still picture of the ad. A video without one has none. */
export function stillOf(ad: Pick<AdItem, 'format' | 'media'>): string | undefined {
  const [first] = ad.media;
  return first && (first.thumbnail ?? (isVideo(ad, first) ? undefined : first.url));
}
