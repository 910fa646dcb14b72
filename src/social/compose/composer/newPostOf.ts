/*
 * Builds the body of a new post from the composer's fields. uploadOf takes a kept draft down the
 * same path: the draft is turned back into fields and mapped by newPostOf, with the time it was
 * sent for, and gets a fresh upload run beside it.
 */
import type { NewPost } from '@/core/upload/postCreateBody';
import { startUploadRun } from '@/core/upload/uploadRun';
import { fieldsOfDraft, type PostDraft } from '@/social/compose/drafts/PostDraft';
import { mediaWithMusic, type PostFields, tagUserIdsOf } from '@/social/compose/form/PostFields';
import { ratioOf } from '@/social/compose/media/formMedia';

/**
 * The text is trimmed for sending, while the tags are read from it untrimmed. Without media the
 * ratio is worked out from undefined.
 */
export const newPostOf = (fields: PostFields, scheduledTime?: string): NewPost => ({
  items: mediaWithMusic(fields),
  content: fields.content.trim(),
  postType: fields.postType,
  tagUserIds: tagUserIdsOf(fields.content),
  countries: fields.countries.map((name) => ({ name, isSelected: true })),
  scheduledTime,
  aspectRatio: ratioOf(fields.media[0]),
  location: fields.postLocation,
  link: fields.spotifyTrack?.url,
  tags: { venue: fields.venue, stores: fields.taggedStores, products: fields.taggedProducts },
});

/** A draft as it went out, or as it would. */
export const uploadOf = (draft: PostDraft) => ({
  draft: newPostOf(fieldsOfDraft(draft), draft.sent?.scheduledTime),
  run: startUploadRun(),
  access: draft.fansAccess,
});
