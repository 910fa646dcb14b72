/*
 * Turns stored profile data of unknown shape into a typed profile.
 */
import { readId, readRecord, readText } from '@/lib/read';

/** A member's chat profile. Only the server creates one. */
export interface ChatUserDoc {
  id: string;
  uid?: string;
  username?: string;
  displayName?: string;
  photoURL?: string;
  online?: boolean;
  isInConversation?: boolean;
}

/**
 * The id comes from the caller, not from the data. A missing `online` or any value but `true`
 * reads as false, so an incomplete profile counts as offline.
 */
export function readChatUser(id: string, data: unknown): ChatUserDoc {
  const stored = readRecord(data);
  return {
    id,
    uid: readId(stored.uid),
    username: readText(stored.username),
    displayName: readText(stored.displayName),
    photoURL: readText(stored.photoURL),
    online: stored.online === true,
    isInConversation: stored.isInConversation === true,
  };
}
