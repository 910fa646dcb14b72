import { cleanProfileUrl } from '@/core/format/urls';
import { isRecord, readId, readList, readText } from '@/lib/read';

import { readStoryItem, type StoryItem } from './StoryItem';

/** A member with current stories. */
export interface StoryUser {
  /** Empty when the server named none. */
  id: string;
  username: string;
  /** Ready to show: the cleaned picture, else the small one. */
  avatarUrl?: string;
  isFullStoryViewed: boolean;
  /** In the order of playing. */
  story: StoryItem[];
  /** Kept on the phone only: the member's stories were on screen during this visit. */
  seen?: boolean;
}

export function readStoryUser(value: unknown): StoryUser | undefined {
  if (!isRecord(value)) return undefined;
  return {
    id: readId(value.id) ?? readId(value.user_id) ?? '',
    username: readText(value.username) ?? '',
    avatarUrl: cleanProfileUrl(readText(value.avatarUrl)) || readText(value.avatarThumbnailUrl),
    isFullStoryViewed: Boolean(value.isFullStoryViewed),
    // Fetched by its id, a story comes as a record and not as a list.
    story: readList([value.story].flat(), readStoryItem),
  };
}

/** Members with something unseen come first; otherwise the server's order stays. */
export const inRingOrder = (members: readonly StoryUser[]): StoryUser[] => [
  ...members.filter((member) => !member.isFullStoryViewed),
  ...members.filter((member) => member.isFullStoryViewed),
];
