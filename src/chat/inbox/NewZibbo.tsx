/*
 * Draws the ZIBBO rooms inside MarketplaceChats, which gets the same search text and the opening.
 * Unlike the other two tabs, it has no button or sheet for starting a chat.
 */
import { ChatEmpty } from '@/chat/core/ChatEmpty';
import { ChatTab } from '@/chat/core/chatKinds';
import { MarketplaceChats } from '@/chat/direct/list/MarketplaceChats';
import { usePack } from '@/i18n/usePack';

import { inboxStrings } from './inboxStrings';
import { RoomList } from './rooms/RoomList';
import { useRoomList } from './rooms/useRoomList';
import type { InboxOpening } from './routes';
import type { TabProps } from './TabProps';

export function NewZibbo({ isCurrent, search, opening }: TabProps & { opening: InboxOpening }) {
  const texts = usePack(inboxStrings);
  // Must stay above the return for a tab that is not current, since React needs the same hooks on
  // each render.
  const rooms = useRoomList(ChatTab.ZIBBO, isCurrent, search !== '');
  if (!isCurrent) return null;

  return (
    <MarketplaceChats searchText={search} opening={opening}>
      <RoomList
        tab={ChatTab.ZIBBO}
        source={rooms}
        search={search}
        empty={
          <ChatEmpty
            icon="shopping-bag"
            title={texts.chatEmptyZibboTitle}
            subtitle={texts.chatEmptyZibboSub}
          />
        }
      />
    </MarketplaceChats>
  );
}
