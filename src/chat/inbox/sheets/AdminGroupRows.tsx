/*
 * Loads a member's groups, keeps those they own or administer, and offers them as rows to pick
 * from. The server is asked for groups in general, so the choice by role is made here, and it
 * needs the full list to be right. Loading, failure and an empty result each have their own view
 * in place of the rows.
 */
import { uniqBy } from 'es-toolkit';

import type { ChatRoomSummary } from '@/chat/core/ChatRoomSummary';
import { fetchPinnedRooms, fetchRooms, type RoomFilter } from '@/chat/embed/roomsApi';
import { inboxStrings } from '@/chat/inbox/inboxStrings';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLoad } from '@/lib/useLoad';
import { BrandSheetRow } from '@/ui/overlays/BrandSheetRow';
import { ActivityIndicator, StyleSheet } from '@/ui/primitives';
import { ErrorState } from '@/ui/states/ErrorState';
import { Typography } from '@/ui/text/Typography';

const GROUPS: RoomFilter = { isArchived: false, type: 'GROUP' };
const FIRST_LIMIT = 50;

async function loadGroups(userId: string) {
  const [pinned, recent] = await Promise.all([fetchPinnedRooms(GROUPS), fetchRooms(GROUPS, FIRST_LIMIT)]);
  // A total of 50 or less is already complete. With 51, the whole list is fetched again with that
  // limit and replaces the first answer.
  const { list } = recent.total > FIRST_LIMIT ? await fetchRooms(GROUPS, recent.total) : recent;
  // A group may come both as pinned and as recent. The first copy stays, so pinned groups lead and
  // row keys are unique.
  return uniqBy([...pinned, ...list], ({ id }) => id).filter(
    ({ ownerId, adminIds }) => ownerId === userId || adminIds.includes(userId),
  );
}

/** The groups that the member may invite others to. */
export function AdminGroupRows({
  userId,
  onPick,
}: {
  userId: string;
  onPick: (room: ChatRoomSummary) => void;
}) {
  const strings = useStrings();
  const texts = usePack(inboxStrings);
  // The user id is part of the key, so one member's groups are not taken for another's.
  const { status, data: groups = [], reload } = useLoad(['admin-groups', userId], () => loadGroups(userId));

  if (status === 'loading') return <ActivityIndicator aria-label={strings.loading} style={styles.note} />;
  if (status === 'failed') return <ErrorState onRetry={reload} />;
  if (groups.length === 0)
    return (
      <Typography center color="mute" style={styles.note}>
        {texts.chatNoAdminGroups}
      </Typography>
    );
  return groups.map((room) => (
    <BrandSheetRow
      key={room.id}
      icon="users"
      label={room.name ?? ''}
      last={room === groups.at(-1)}
      onPress={() => onPick(room)}
    />
  ));
}

const styles = StyleSheet.create({ note: { paddingVertical: 24 } });
