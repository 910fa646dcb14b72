import { readId, readList, readRecord, readText, readTexts } from '@/lib/read';

export interface AdMedium {
  url: string;
  mimetype: string;
  /** A still picture of it. */
  thumbnail?: string;
}

/** One serving of an ad. */
export interface AdItem {
  id: string;
  /** Names this serving in what is reported about it. */
  token: string;
  /** "carousel" shows all media, "video" plays them; anything else is a single picture. */
  format: string;
  media: AdMedium[];
  advertiser: { accountName: string; fullName: string; username: string; avatarUrl: string };
  headline: string;
  body: string;
  ctaLabel: string;
  destination: { type: string; value: string };
}

/** An ad that was drawn without having been served: it counts nothing and opens nothing. */
export const isPreview = ({ id }: AdItem) => id === 'preview';

export function readAdMedium(value: unknown): AdMedium | undefined {
  const raw = readRecord(value);
  const url = readText(raw.url);
  return url
    ? { url, mimetype: readText(raw.mimetype) ?? '', thumbnail: readText(raw.thumbnail) }
    : undefined;
}

export function readAdItem(value: unknown): AdItem | undefined {
  const raw = readRecord(value);
  const id = readId(raw.id);
  const media = readList(raw.media, readAdMedium);
  if (!id || media.length === 0) return undefined;
  return {
    id,
    media,
    ...readTexts(raw, ['token', 'format', 'headline', 'body', 'ctaLabel']),
    advertiser: readTexts(raw.advertiser, ['accountName', 'fullName', 'username', 'avatarUrl']),
    destination: readTexts(raw.destination, ['type', 'value']),
  };
}
