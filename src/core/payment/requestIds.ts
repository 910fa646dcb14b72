import { getCurrentUser } from '@/core/store/getCurrentUser';
import { randomUuid } from '@/platform/random';

/**
 * The request ids of payments that are not settled. They outlive the screen, and a member who switches
 * to another account finds them again on coming back.
 */
const ids = new Map<string, string>();

export function holdRequestId(payment: readonly unknown[], makeId = randomUuid) {
  const key = JSON.stringify([getCurrentUser()?.id, ...payment]);
  const id = ids.get(key) ?? makeId();
  ids.set(key, id);
  return { id, drop: () => void ids.delete(key) };
}
