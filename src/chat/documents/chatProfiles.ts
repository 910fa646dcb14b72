import { memoize } from 'es-toolkit';

import { mainApi } from '@/core/http/apiClient';
import { useLive } from '@/lib/useLive';
import { documents } from '@/platform/documents';
import type { StoredDocument } from '@/platform/documents/Documents';

import { profilePath } from './chatPaths';
import { type ChatUserDoc, readChatUser } from './ChatUserDoc';

const CREATE_TIMEOUT_MS = 15_000;

const profileOf = (document: StoredDocument | null) =>
  document ? readChatUser(document.id, document.data) : undefined;

export const fetchChatProfile = async (userId: string) => profileOf(await documents.get(profilePath(userId)));

/** Asks for each profile once. One that cannot be read is missing until the next time. */
export function createProfileReader() {
  const read = memoize((peerId: string) =>
    fetchChatProfile(peerId).catch(() => void read.cache.delete(peerId)),
  );
  return read;
}

// These three reject when the member has no chat profile.
export const updateImageUserFirebase = (userId: string, photoURL = '') =>
  documents.update(profilePath(userId), { photoURL });

export const updateDisplaynameUserFirebase = (userId: string, displayName = '') =>
  documents.update(profilePath(userId), { displayName });

/** @public The only writer of a stored field that no screen reads. */
export const updateInConversationStatus = (userId: string, isInConversation: boolean) =>
  documents.update(profilePath(userId), { isInConversation });

/** A member's live chat profile. */
export function useFirebaseUser(userId = ''): { firebaseUser?: ChatUserDoc } {
  const { data } = useLive<ChatUserDoc | undefined>(userId ? [userId] : null, (onData, onError) =>
    documents.watch(profilePath(userId), (document) => onData(profileOf(document)), onError),
  );
  return { firebaseUser: data };
}

/** A member's chat profile, which the server makes when it is missing. A failed request refuses nobody. */
export async function checkUserIsActive(userId?: string): Promise<ChatUserDoc | null> {
  if (!userId) return null;
  const profile = await fetchChatProfile(userId).catch(() => undefined);
  if (profile) return profile;
  await mainApi
    .post('conversation/chat-profiles', { ids: [userId] }, { timeoutMs: CREATE_TIMEOUT_MS })
    .catch(() => undefined);
  return { id: userId, uid: userId };
}
