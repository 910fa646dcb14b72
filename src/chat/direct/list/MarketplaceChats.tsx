/*
 * Switches between the store chats, the direct marketplace conversations and their archive by a
 * row of chips. Both conversation lists are loaded whichever is shown, because their totals and
 * unread counts decide whether the chips appear and which list comes first. The search text goes
 * to both hooks, which filter their own entries, and the chosen result is handed to the list
 * component.
 */
import { type ReactNode, useState } from 'react';

import { ChatTab } from '@/chat/core/chatKinds';
import { directStrings } from '@/chat/direct/directStrings';
import type { InboxOpening } from '@/chat/inbox/routes';
import { dotted } from '@/core/format/dotted';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { useOnChange } from '@/lib/useOnChange';
import { Chip } from '@/ui/buttons/Chip';
import { ChipRow } from '@/ui/list/ChipRow';
import { View } from '@/ui/primitives';

import { Chat } from './Chat';
import { useDirectChatsZibbo } from './chatLists';
import { useArchiveChats } from './useArchiveChats';

type Shown = 'stores' | 'direct' | 'archive';

interface Props {
  searchText: string;
  opening: InboxOpening;
  children: ReactNode;
}

/** The store chats given as children and, for a member who has any, the direct marketplace conversations. */
export function MarketplaceChats({ searchText, opening, children }: Props) {
  const strings = usePack(directStrings);
  // An empty id stands for nobody signed in, and the list hooks then build no query.
  const userId = useCurrentUser()?.id ?? '';
  const direct = useDirectChatsZibbo(userId, searchText);
  const archive = useArchiveChats(userId, searchText);
  // Undefined means not decided yet: an opening aimed at the direct chats waits for both lists to
  // load before one is picked.
  const startOf = ({ isDirect }: InboxOpening) => (isDirect ? undefined : 'stores');
  const [shown, setShown] = useState<Shown | undefined>(startOf(opening));
  // A new opening discards the tab chosen before, even one the user had tapped.
  useOnChange(opening, () => setShown(startOf(opening)));
  // Decided once, or the list would go from under them as they read its news.
  if (!shown && !direct.loading && !archive.loading)
    setShown(direct.unreadCount === 0 && archive.unreadCount > 0 ? 'archive' : 'direct');
  // Tapping a chip while the choice is still open settles it, since the automatic choice is made
  // only when nothing is shown yet. With no unread direct chats and 2 unread archived ones it
  // picks the archive; with 1 and 5, or with none at all, it picks the direct list.
  const chip = (list: Shown) => ({ selected: shown === list, onPress: () => setShown(list) });

  // The chips stay hidden only when the stores are shown and both lists are empty without a
  // failure. The totals are counted before the search, so typing something that matches nothing
  // does not take the chips away.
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
        <Chat
          source={direct}
          entries={direct.directChatList}
          search={searchText}
          userId={userId}
          tab={ChatTab.ZIBBO}
        />
      )}
      {shown === 'archive' && (
        <Chat
          source={archive}
          entries={archive.list}
          search={searchText}
          userId={userId}
          tab={ChatTab.ARCHIVE}
        />
      )}
    </>
  );
}
