import { type ChatEntry, isRoom } from '@/chat/documents/ChatEntry';
import { renewBlockMarks } from '@/chat/documents/chatMarks';
import { blockedMembers } from '@/core/user/blockedMembers';
import { useLoad } from '@/lib/useLoad';
import { useNewest } from '@/lib/useNewest';
import { useStore } from '@/lib/useStore';
import { fetchBlockedIds } from '@/social/safety/safetyApi';

/** Without those of members whom this one has blocked. Unblocked, they are back. */
export function useUnblocked<Entry extends ChatEntry>(userId: string, entries: Entry[]): Entry[] {
  const newest = useNewest(entries);
  const { data: blockedIds = [] } = useLoad(entries.length > 0 ? ['blocked-ids', userId] : null, async () => {
    const before = blockedMembers.records.get();
    const ids = await fetchBlockedIds();
    // The answer does not know of a block that was set or lifted meanwhile.
    if (ids && blockedMembers.records.get() === before)
      renewBlockMarks(userId, newest(), ids).catch(console.warn);
    return ids;
  });
  const changed = useStore(blockedMembers.records);
  return entries.filter(
    (entry) =>
      isRoom(entry) ||
      !(changed[entry.id]?.fields.isGone ?? (entry.isBlocked || blockedIds.includes(entry.id))),
  );
}
