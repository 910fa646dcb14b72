import type { PickedMedia } from '@/core/media/PickedMedia';
import { randomUuid } from '@/platform/random';
import {
  type DraftFields,
  EMPTY_POST,
  type PostFields,
  tagUserIdsOf,
} from '@/social/compose/form/PostFields';
import { withKey } from '@/social/compose/media/formMedia';

/** A post that was begun and not published, as the phone keeps it. Times are in ms. */
export interface PostDraft extends Partial<Omit<PostFields, 'media'>> {
  id: string;
  createdAt?: number;
  updatedAt?: number;
  tagUserIds?: number[];
  media?: PickedMedia[];
  /** It was being published. Left behind when the app ends, or the account is switched, before the answer. */
  sent?: {
    scheduledTime?: string;
    /** Once the server has taken it. */
    postId?: string;
    /** The member knows that it failed, as far as the phone could tell. */
    isTold?: boolean;
  };
  /** The id of a scheduled post that is being withdrawn. Until that is certain, the post stands for its copy. */
  copyOf?: string;
}

export const newDraftId = (): string => `d${Date.now().toString(36)}${randomUuid().slice(0, 5)}`;

export const toDraft = (fields: DraftFields, id: string, createdAt: number): PostDraft => ({
  ...fields,
  id,
  createdAt,
  tagUserIds: tagUserIdsOf(fields.content),
});

export const fieldsOfDraft = ({ media = [], ...draft }: PostDraft): PostFields => ({
  ...EMPTY_POST,
  ...draft,
  media: media.map((item) => withKey({ ...item, path: item.path || (item.url ?? '') })),
});
