import { updateUserStatus } from '@/core/format/updateUserStatus';

/**
 * Marks the member offline in chat.
 * @provisional There is no app-state listener to remove yet.
 */
export async function authLogOut(userId: string) {
  await updateUserStatus(userId, false);
}
