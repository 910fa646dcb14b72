/*
 * Puts the inbox together: header, search field, chips and one component for each page. It owns
 * the chosen page and the search text and hands both down, so a search stays in force when the
 * member changes page. The route can name a page, both on opening and later.
 */
import { useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useUnreadShopChats } from '@/chat/direct/list/chatLists';
import { useFeature } from '@/config/appConfigStore';
import { usePack } from '@/i18n/usePack';
import { useOnChange } from '@/lib/useOnChange';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { SearchInput } from '@/ui/list/SearchInput';
import { StyleSheet, View } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';

import { InboxChips, type InboxPage } from './InboxChips';
import { InboxHeader } from './InboxHeader';
import { inboxStrings } from './inboxStrings';
import { NewArchieved } from './NewArchieved';
import { NewChat } from './NewChat';
import { NewGroup } from './NewGroup';
import { NewZibbo } from './NewZibbo';
import { useGroupUnreadCount } from './useGroupUnreadCount';

/**
 * The chips appear in this order.
 */
const PAGES: readonly InboxPage[] = ['chat', 'zibbo', 'group', 'archived'];

export function ChatScreen() {
  const opening = useRouteParams(screens.chatScreen);
  const texts = usePack(inboxStrings);
  const insets = useSafeAreaInsets();
  const hasShopChats = useFeature('zibboTab');
  // Without the feature the page loses its chip here and its list below, so both go together.
  const pages = PAGES.filter((page) => hasShopChats || page !== 'zibbo');
  const [chosen, setChosen] = useState<InboxPage>(opening.page ?? 'chat');
  // The choice may name a page that is not offered. With 'zibbo' chosen and the feature off,
  // 'chat' is shown, yet the choice is kept and applies again once the feature is on.
  const current = pages.includes(chosen) ? chosen : 'chat';
  // The initial state is read only on mounting, so a route that changes while the screen stands
  // needs this. Parameters without a page leave the member's choice alone.
  useOnChange(opening, () => opening.page && setChosen(opening.page));
  const [search, setSearch] = useState('');
  const unread = { group: useGroupUnreadCount(current), zibbo: useUnreadShopChats() };

  return (
    <View style={[brand.screen, { paddingTop: insets.top }]}>
      <InboxHeader />
      <SearchInput
        value={search}
        onChangeText={setSearch}
        placeholder={texts.searchPlaceholder}
        style={styles.search}
      />
      <InboxChips pages={pages} current={current} unread={unread} onSelect={setChosen} />
      <NewChat isCurrent={current === 'chat'} search={search} />
      {hasShopChats && <NewZibbo isCurrent={current === 'zibbo'} search={search} opening={opening} />}
      <NewGroup isCurrent={current === 'group'} search={search} idGroup={opening.idGroup} />
      <NewArchieved isCurrent={current === 'archived'} search={search} />
    </View>
  );
}

const styles = StyleSheet.create({ search: { marginHorizontal: 16 } });
