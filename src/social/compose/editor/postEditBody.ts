import { getURLFromString } from '@/core/links/getURLFromString';
import { type MediaFile, stripInternalFileFields } from '@/core/upload/MediaFile';
import { taggedIds } from '@/core/upload/postCreateBody';
import { fieldsOfPost } from '@/social/compose/form/fieldsOfPost';
import { type PostFields, tagUserIdsOf } from '@/social/compose/form/PostFields';
import type { Post } from '@/social/post/Post';

type Tagged = readonly { id: string }[];

/** The post's link when it did not come from the text, such as its song. */
const attachedLink = ({ link, content }: Post) => (content.includes(link) ? '' : link);

/** A song in the text is edited there, and the coarse location cannot be changed at all. */
export function editableFields(post: Post): PostFields {
  const fields = fieldsOfPost({ ...post, link: attachedLink(post), location: undefined });
  const { spotifyTrack: song } = fields;
  const { title, description = '', image } = post.linkPreview ?? {};
  // The post keeps only the song's address; its preview knows the name and the cover.
  return song && title
    ? { ...fields, spotifyTrack: { ...song, name: title, artists: description, image } }
    : fields;
}

export function editedLink(post: Post, { spotifyTrack, content }: PostFields): string {
  const keptLink = editableFields(post).spotifyTrack ? '' : attachedLink(post);
  return spotifyTrack?.url || keptLink || getURLFromString(content);
}

const storeKey = (tagged: Tagged) => tagged.map(({ id }) => id).join(',');

/** A new order counts as a change. */
const idsIfChanged = (before: Tagged, after: Tagged) =>
  storeKey(before) === storeKey(after) ? undefined : (taggedIds(after) ?? []);

/** A file that was edited is uploaded anew, and keeps its place. */
function filesInPlace(media: PostFields['media'], uploaded: readonly MediaFile[]): Partial<MediaFile>[] {
  const added = uploaded.values();
  return media.flatMap((item) => (item.url ? item : (added.next().value ?? [])));
}

export function postEditBody(
  post: Post,
  fields: PostFields,
  uploaded: readonly MediaFile[],
  scheduledTime?: string,
) {
  const placeId = fields.venue?.id ?? null;
  return {
    content: fields.content.trim(),
    files: filesInPlace(fields.media, uploaded).map(stripInternalFileFields),
    link: editedLink(post, fields),
    tagUserIds: tagUserIdsOf(fields.content),
    postType: fields.postType.toLowerCase(),
    scheduledTime,
    countries: fields.countries.length + post.countries.length > 0 ? fields.countries : undefined,
    placeId: placeId === (post.venue?.id ?? null) ? undefined : placeId,
    storeIds: idsIfChanged(post.taggedStores, fields.taggedStores),
    productIds: idsIfChanged(post.taggedProducts, fields.taggedProducts),
  };
}
