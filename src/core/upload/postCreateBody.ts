/*
 * Turns a composer's draft and its uploaded media into the body that creates a post.
 * `postCreateBody` does the mapping and takes the tagged stores and products through `taggedIds`.
 * Parts that were left empty mostly become undefined rather than empty values, and an edit in
 * `newPosts` builds on that: it drops undefined keys and lets its own cleared values stand in for
 * them.
 */
import { getURLFromString } from '@/core/links/getURLFromString';
import type { PickedMedia } from '@/core/media/PickedMedia';
import { type MediaFile, stripInternalFileFields } from '@/core/upload/MediaFile';

type Id = string | number;

/** Where a post was made, to two decimals. */
export interface PostLocation {
  address: string;
  country?: string;
  lat: number;
  /** The longitude. */
  lnt: number;
}

/** What the composer hands over to be published. */
export interface NewPost {
  items: readonly PickedMedia[];
  content: string;
  /** "Public", "Friend" or "Private", in any case. */
  postType: string;
  tagUserIds?: readonly Id[];
  countries?: readonly { name: string; isSelected?: boolean }[];
  scheduledTime?: string | null;
  aspectRatio?: number;
  location?: PostLocation | null;
  /** Wins over the first web address in the content. */
  link?: string;
  tags?: { venue?: { id?: Id } | null; stores?: readonly { id: Id }[]; products?: readonly { id: Id }[] };
}

export interface PostCreateBody {
  content: string;
  files: Partial<MediaFile>[];
  link: string;
  tagUserIds: readonly Id[];
  postType: string;
  scheduledTime?: string;
  aiVideoJobId?: string;
  countries?: string[];
  /**
   * All keys are required here, so a missing country is sent as empty text.
   */
  location?: Required<PostLocation>;
  placeId?: string;
  storeIds?: number[];
  productIds?: number[];
}

const MAX_TAGGED = 5;

/**
 * Ids that turn into NaN or 0 are dropped before the cut to `MAX_TAGGED`, so they use up no place:
 * "7", "x" and 8 give 7 and 8. An empty or absent list gives undefined.
 */
export function taggedIds(tagged: readonly { id: Id }[] = []): number[] | undefined {
  return tagged.length > 0
    ? tagged
        .map(({ id }) => Number(id))
        .filter(Boolean)
        .slice(0, MAX_TAGGED)
    : undefined;
}

export function postCreateBody(draft: NewPost, uploaded: readonly MediaFile[]): PostCreateBody {
  const { content, location, tags } = draft;
  // These need no upload and are taken from the draft itself. `uploaded` must therefore hold just
  // the items without a `url`, or a file would be sent twice.
  const onServer = draft.items.filter(({ url }) => url);
  const countries = draft.countries?.filter(({ isSelected }) => isSelected).map(({ name }) => name);

  return {
    content,
    files: [...onServer, ...uploaded].map(stripInternalFileFields),
    link: draft.link || getURLFromString(content),
    tagUserIds: draft.tagUserIds ?? [],
    postType: draft.postType.toLowerCase(),
    scheduledTime: draft.scheduledTime || undefined,
    aiVideoJobId: onServer.find(({ aiVideoJobId }) => aiVideoJobId)?.aiVideoJobId?.toString(),
    countries: countries?.length ? countries : undefined,
    location: location?.address
      ? { address: location.address, country: location.country ?? '', lat: location.lat, lnt: location.lnt }
      : undefined,
    placeId: tags?.venue?.id?.toString(),
    storeIds: taggedIds(tags?.stores),
    productIds: taggedIds(tags?.products),
  };
}
