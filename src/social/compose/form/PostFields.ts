import { uniqBy } from 'es-toolkit';

import { mentionIdsOf } from '@/core/format/mentions';
import type { PickedMedia } from '@/core/media/PickedMedia';
import type { PostMusic } from '@/core/media/PostMusic';
import type { PostLocation } from '@/core/upload/postCreateBody';
import type { SpotifyTrack } from '@/media/music/spotify/searchSpotify';
import type { FansAccessChoice } from '@/social/fans/FansAccessChoice';
import type { Post, PostProduct } from '@/social/post/Post';

export const POST_TYPES = ['Public', 'Friend', 'Private'] as const;
export type PostType = (typeof POST_TYPES)[number];

/** `key` follows an item through removals and edits, where its position would not. */
export type FormMedia = PickedMedia & { key: string };

/** All that a member puts into a post, new or edited. */
export interface PostFields {
  /** In mention markup. */
  content: string;
  media: FormMedia[];
  postType: PostType;
  /** This and `venue` exclude each other. */
  postLocation: PostLocation | null;
  venue: NonNullable<Post['venue']> | null;
  taggedStores: Post['taggedStores'];
  taggedProducts: PostProduct[];
  spotifyTrack: Pick<SpotifyTrack, 'url' | 'name' | 'artists' | 'image'> | null;
  /** For every item that has no music of its own. */
  music: PostMusic | null;
  fansAccess: FansAccessChoice | null;
  /** The names of the countries that the post is meant for. */
  countries: string[];
  /** When it is to go out, unless at once. */
  scheduledAt?: string;
  /** Its video is to get subtitles once it is out. */
  hasSubtitles?: boolean;
}

export const EMPTY_POST: PostFields = {
  content: '',
  media: [],
  postType: 'Public',
  postLocation: null,
  venue: null,
  taggedStores: [],
  taggedProducts: [],
  spotifyTrack: null,
  music: null,
  fansAccess: null,
  countries: [],
};

/** As a draft holds them: without an audience while neither the member nor their settings have given one. */
export type DraftFields = Omit<PostFields, 'postType'> & Partial<Pick<PostFields, 'postType'>>;

export const isDraftEmpty = ({ content, media, spotifyTrack }: DraftFields): boolean =>
  !content.trim() && media.length === 0 && !spotifyTrack;

/** Read from the text, so that deleting a mention also takes the tag away. */
export const tagUserIdsOf = (content: string): number[] => mentionIdsOf(content).map(Number);

export const placeNameOf = ({ venue, postLocation }: PostFields) => venue?.name ?? postLocation?.address;

export const mediaWithMusic = ({ media, music }: PostFields): PickedMedia[] =>
  media.map((item) => (music && !item.music ? { ...item, music } : item));

/** What will play: also what single files carry, such as those of a post that was out or scheduled before. */
export const tracksOf = (fields: PostFields): PostMusic[] =>
  uniqBy(
    (fields.media.length > 0 ? mediaWithMusic(fields) : [fields])
      .map(({ music }) => music)
      .filter((track) => track != null),
    ({ trackId }) => trackId,
  );

/**
 * Music for what has none of its own yet. Where each new file has some, it was chosen to take that music's place, or it
 * would play nowhere.
 */
export function withMusic({ media }: PostFields, music: PostMusic | null): Partial<PostFields> {
  const isReplaced = music && media.every((item) => item.url || item.music);
  return isReplaced
    ? { music, media: media.map((item) => (item.url ? item : { ...item, music: undefined })) }
    : { music };
}

export const withoutTrack = ({ music, media }: PostFields, trackId: number): Partial<PostFields> => ({
  music: music?.trackId === trackId ? null : music,
  media: media.map((item) => (item.music?.trackId === trackId ? { ...item, music: undefined } : item)),
});
