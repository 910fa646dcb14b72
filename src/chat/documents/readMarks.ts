import { serverNow } from '@/core/http/serverClock';
import { createAccountStore } from '@/lib/createAccountStore';
import { addToList } from '@/platform/documents/ListChange';

import { updateIfPresent } from './updateIfPresent';

/** When this phone last marked a summary as read, by its place. */
const readAt = createAccountStore(() => new Map<string, number>());

export async function markRead(place: string, field: 'seenBy' | 'reads', userId: string) {
  readAt.get().set(place, serverNow());
  await updateIfPresent(place, { [field]: addToList(userId) });
}

/** Also where a later write has covered the mark. */
export const wasReadSince = (place: string, time: number) => (readAt.get().get(place) ?? 0) >= time;
