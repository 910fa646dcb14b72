/*
 * Shows the rooms of one tab as a paged list, with a single options sheet for whichever row asks
 * for it. The rooms come from the source, or from a narrower list handed in, and pass through the
 * search filter before NewChatListItem draws them. A swipe and the sheet use the same actions,
 * built on the source.
 */
import { type ReactElement, useState } from 'react';

import type { ChatTab } from '@/chat/core/chatKinds';
import type { ChatRoomSummary } from '@/chat/core/ChatRoomSummary';
import { useLockedRooms } from '@/chat/core/lock/lockedRooms';
import type { ChatFolder } from '@/chat/inbox/folders/ChatFolder';
import { RowSeparator } from '@/chat/inbox/RowSeparator';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import type { PagedSource } from '@/lib/usePagedList';
import { useBottomTabBarClearance } from '@/ui/layout/useBottomTabBarClearance';
import { PagedList } from '@/ui/list/PagedList';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet } from '@/ui/primitives';
import { SkeletonRows } from '@/ui/states/SkeletonRows';

import { NewChatListItem } from './NewChatListItem';
import { openRoom } from './openRoom';
import { roomActions } from './roomActions';
import { RoomOptionsSheet } from './RoomOptionsSheet';
import { filterChatRooms } from './roomRules';

/**
 * Extra space under the last row, on top of what the tab bar takes.
 */
const FAB_CLEARANCE = 90;

interface Props {
  tab: ChatTab;
  /**
   * Paging and the actions work on this, even when rooms narrows what is shown.
   */
  source: PagedSource<ChatRoomSummary>;
  /** The rooms to show, when they are not all of the source's. */
  rooms?: readonly ChatRoomSummary[];
  /** The folders that a room can be put in. */
  folders?: readonly ChatFolder[];
  search: string;
  header?: ReactElement;
  empty: ReactElement;
}

export function RoomList({ tab, source, rooms, folders = [], search, header, empty }: Props) {
  const userId = useCurrentUser()?.id ?? '';
  const lockedIds = useLockedRooms();
  const paddingBottom = useBottomTabBarClearance() + FAB_CLEARANCE;
  // Made anew at each render, from the source as it is then.
  const actions = roomActions(source, tab === 'ARCHIVE');
  const options = useSheet();
  // Stays set once the sheet has closed, because the sheet's actions and questions come after
  // closing and still need their room. It is the room as it was when pressed, while its lock is
  // looked up at each render.
  const [chosen, setChosen] = useState<ChatRoomSummary>();
  const { open: openOptions } = options;

  function showOptions(room: ChatRoomSummary) {
    // Set together with the opening, so that the sheet is about the row just pressed.
    setChosen(room);
    openOptions();
  }

  // Only undefined rooms fall back to the source; an empty list stays empty, as for a folder with
  // nothing in it.
  return (
    <>
      <PagedList
        source={source}
        items={filterChatRooms(rooms ?? source.items, search, lockedIds)}
        header={header}
        search={search}
        empty={empty}
        skeleton={<SkeletonRows count={3} style={styles.skeleton} />}
        onEndReachedThreshold={0.1}
        keyboardDismissMode="on-drag"
        // A room that has news goes to the top, and the list would follow it there.
        maintainVisibleContentPosition={{ disabled: true }}
        ItemSeparatorComponent={RowSeparator}
        contentContainerStyle={{ paddingTop: 6, paddingBottom }}
        renderItem={({ item }) => (
          <NewChatListItem
            item={item}
            userId={userId}
            tab={tab}
            isLocked={lockedIds.has(item.id)}
            onPressChat={openRoom}
            onHandlePinPress={actions.togglePin}
            onArchievedChat={actions.toggleArchive}
            onMore={showOptions}
          />
        )}
      />
      {chosen && (
        <RoomOptionsSheet
          sheet={options}
          room={chosen}
          userId={userId}
          tab={tab}
          isLocked={lockedIds.has(chosen.id)}
          folders={folders}
          actions={actions}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ skeleton: { paddingHorizontal: 16 } });
