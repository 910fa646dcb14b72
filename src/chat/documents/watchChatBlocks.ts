import { getCurrentUser } from '@/core/store/getCurrentUser';
import { onMemberBlocked, onMemberUnblocked } from '@/core/user/blockedMembers';

import { markBlocked } from './chatMarks';

/** The server that keeps the blocks does not see what goes through the document database. */
export function watchChatBlocks() {
  const mark = (isBlocked: boolean) => (peerId: string) => {
    const userId = getCurrentUser()?.id;
    if (userId) markBlocked(userId, peerId, isBlocked).catch(console.warn);
  };
  const stops = [onMemberBlocked(mark(true)), onMemberUnblocked(mark(false))];
  return () => stops.forEach((stop) => stop());
}
