import { type ReactNode, useState } from 'react';

import { ChatTab } from '@/chat/core/chatKinds';
import { directStrings } from '@/chat/direct/directStrings';
import { dotted } from '@/core/format/dotted';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { Chip } from '@/ui/buttons/Chip';
import { ChipRow } from '@/ui/list/ChipRow';
import { View } from '@/ui/primitives';

import { Chat } from './Chat';
import { useArchiveChats, useDirectChatsZibbo } from './chatLists';

type Shown = 'stores' | 'direct' | 'archive';

/** The store chats given as children and, for a member who has any, the direct marketplace conversations. */
export function MarketplaceChats({ searchText, children }: { searchText: string; children: ReactNode }) {
  const strings = usePack(directStrings);
  const userId = useCurrentUser()?.id ?? '';
  const direct = useDirectChatsZibbo(userId, searchText);
  const archive = useArchiveChats(userId, searchText);
  const [shown, setShown] = useState<Shown>('stores');
  const chip = (list: Shown) => ({ selected: shown === list, onPress: () => setShown(list) });

  return (
    <>
      {(direct.total + archive.total > 0 || direct.failed || archive.failed || shown !== 'stores') && (
        <View>
          <ChipRow align="start">
            <Chip {...chip('stores')} label={strings.storeChats} />
            <Chip {...chip('direct')} label={dotted(strings.directChats, direct.unreadCount)} />
            <Chip {...chip('archive')} label={strings.archivedChats} />
          </ChipRow>
        </View>
      )}
      {shown === 'stores' && children}
      {shown === 'direct' && (
        <Chat source={direct} entries={direct.directChatList} userId={userId} tab={ChatTab.ZIBBO} />
      )}
      {shown === 'archive' && (
        <Chat source={archive} entries={archive.list} userId={userId} tab={ChatTab.ARCHIVE} />
      )}
    </>
  );
}
