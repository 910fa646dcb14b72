import type { PushPayload } from '@/core/push/PushPayload';

/** @provisional Whether the push names a saved account other than the one in use. */
export function pushIsForOtherAccount(_push: PushPayload): boolean {
  return false;
}

/** @provisional Switches to the account that the push names. Never rejects. */
export async function switchForPush(_push: PushPayload): Promise<void> {}

/** @provisional Marks a saved account as having news. */
export async function markAccountUnread(_userId: string): Promise<void> {}
