import { getCurrentUser } from '@/core/store/getCurrentUser';
import { watchAccount } from '@/lib/accountChange';
import { documents } from '@/platform/documents';
import { onMemberBlocked, onMemberUnblocked } from '@/social/safety/blockedMembers';
import { fetchBlockedIds } from '@/social/safety/safetyApi';

import { markBlocked } from './chatMarks';
import { ZIBBO } from './chatPaths';

/** The server that keeps the blocks does not see what goes through the document database. */
export function watchChatBlocks() {
  const mark = (isBlocked: boolean) => (peerId: string) => {
    const userId = getCurrentUser()?.id;
    if (userId) markBlocked(userId, peerId, isBlocked).catch(console.warn);
  };
  const stops = [onMemberBlocked(mark(true)), onMemberUnblocked(mark(false))];
  return () => stops.forEach((stop) => stop());
}

/** For a mark that did not get through, and for who was blocked or unblocked elsewhere than in the app. */
export async function settleChatBlocks(): Promise<void> {
  const userId = getCurrentUser()?.id;
  if (!userId) return;
  const isSameMember = watchAccount();
  const sides = await documents.query({ collection: ZIBBO.list(userId) });
  const blockedIds = sides.length > 0 ? await fetchBlockedIds() : undefined;
  if (!blockedIds || !isSameMember()) return;
  const wrong = sides.filter(({ id, data }) => (data.isBlocked === true) !== blockedIds.includes(id));
  await Promise.all(wrong.map(({ id }) => markBlocked(userId, id, blockedIds.includes(id))));
}
