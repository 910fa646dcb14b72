/*
 * Draws the list of group chats, with a sheet that creates a group and puts it on top of the list.
 * When idGroup is given, that group leaves the list and its unread state is dropped.
 */
import { useEffect } from 'react';

import { ChatEmpty } from '@/chat/core/ChatEmpty';
import { ChatTab } from '@/chat/core/chatKinds';
import { dropUnread } from '@/chat/core/readState';
import { usePack } from '@/i18n/usePack';
import { useSheet } from '@/ui/overlays/useSheet';

import { ChatFab } from './ChatFab';
import { inboxStrings } from './inboxStrings';
import { RoomList } from './rooms/RoomList';
import { useRoomList } from './rooms/useRoomList';
import { CreateGBottomSheet } from './sheets/CreateGBottomSheet';
import type { TabProps } from './TabProps';

export function NewGroup({ isCurrent, search, idGroup }: TabProps & { idGroup?: string }) {
  const texts = usePack(inboxStrings);
  const rooms = useRoomList(ChatTab.GROUP, isCurrent, search !== '');
  const creation = useSheet();
  // Taken out so that the effect below depends on this function alone, and not on the whole rooms
  // object.
  const { remove } = rooms;

  // Stands above the early return, so the group is removed even while another tab is current.
  // Without an id there is nothing to remove.
  useEffect(() => {
    if (!idGroup) return;
    remove(idGroup);
    dropUnread(idGroup);
  }, [idGroup, remove]);

  if (!isCurrent) return null;
  return (
    <>
      <RoomList
        tab={ChatTab.GROUP}
        source={rooms}
        search={search}
        empty={
          <ChatEmpty
            icon="users"
            title={texts.chatEmptyGroupsTitle}
            subtitle={texts.chatEmptyGroupsSub}
            cta={texts.chatCreateGroup}
            onPress={creation.open}
          />
        }
      />
      <ChatFab icon="users" label={texts.cGroup} onPress={creation.open} />
      <CreateGBottomSheet
        visible={creation.visible}
        onClose={creation.close}
        onCloseAll={creation.close}
        callback={(room) => rooms.setItems((list) => [room, ...list])}
      />
    </>
  );
}
