/*
 * Shows the archived chats, or nothing while another page is current.
 */
import { ChatEmpty } from '@/chat/core/ChatEmpty';
import { ChatTab } from '@/chat/core/chatKinds';
import { usePack } from '@/i18n/usePack';

import { inboxStrings } from './inboxStrings';
import { RoomList } from './rooms/RoomList';
import { useRoomList } from './rooms/useRoomList';
import type { TabProps } from './TabProps';

export function NewArchieved({ isCurrent, search }: TabProps) {
  const texts = usePack(inboxStrings);
  // The hook stands before the early return because it has to run on every render. It is told
  // whether the page is current and whether a search is on.
  const rooms = useRoomList(ChatTab.ARCHIVE, isCurrent, search !== '');
  if (!isCurrent) return null;

  return (
    <RoomList
      tab={ChatTab.ARCHIVE}
      source={rooms}
      search={search}
      empty={
        <ChatEmpty
          icon="archive"
          title={texts.chatEmptyArchivedTitle}
          subtitle={texts.chatEmptyArchivedSub}
        />
      }
    />
  );
}
