import { peekAuthToken } from '@/core/session/sessionTokens';
import { documents } from '@/platform/documents';
import { documentPath } from '@/platform/documents/documentPath';

async function writeStatus(userId: string | number, isOnline: boolean) {
  await documents.update(documentPath('users', userId), { online: isOnline, isOnline });
}

/** Tells chat partners whether the member is online. Returns at once. */
export function updateUserStatus(userId: string | number | null | undefined, isOnline: boolean): void {
  if (!userId || !peekAuthToken()) return;
  // Presence is a hint, and the next change writes it again.
  writeStatus(userId, isOnline).catch(() => {});
}
