import { useEffect, useState } from 'react';

import { COLLECTION } from '@/chat/core/chatKinds';
import { mainApi } from '@/core/http/apiClient';
import { documents } from '@/platform/documents';
import { documentPath } from '@/platform/documents/documentPath';
import type { DocumentData, StoredDocument } from '@/platform/documents/Documents';

/** Rejects when the member has no chat profile. */
export const updateImageUserFirebase = (userId: string, photoURL = '') =>
  documents.update(documentPath(COLLECTION.USERS, userId), { photoURL });

/** Rejects when the member has no chat profile. */
export const updateDisplaynameUserFirebase = (userId: string, displayName = '') =>
  documents.update(documentPath(COLLECTION.USERS, userId), { displayName });

/** A member's live chat profile. @provisional */
export function useFirebaseUser(userId: string): { firebaseUser?: DocumentData } {
  const [profile, setProfile] = useState<StoredDocument | null>(null);
  useEffect(() => documents.watch(documentPath(COLLECTION.USERS, userId), setProfile), [userId]);
  return { firebaseUser: profile?.id === userId ? profile.data : undefined };
}

/** A member's chat profile, which the server makes when it is missing. Never rejects. @provisional */
export async function checkUserIsActive(userId: string): Promise<DocumentData | null> {
  if (!userId) return null;
  const profile = await documents.get(documentPath(COLLECTION.USERS, userId)).catch(() => null);
  if (profile) return profile.data;
  await mainApi.post('conversation/chat-profiles', { ids: [userId] }).catch(() => undefined);
  return { id: userId, uid: userId };
}
