import { useState } from 'react';

import { ChatEmpty } from '@/chat/core/ChatEmpty';
import { inboxStrings } from '@/chat/inbox/inboxStrings';
import { RowSeparator } from '@/chat/inbox/RowSeparator';
import { fetchFollowings } from '@/core/store/sagas/socialListsApi';
import { useCurrentUser } from '@/core/store/useCurrentUser';
import { usePack } from '@/i18n/usePack';
import { useDebouncedValue } from '@/lib/useDebouncedValue';
import { usePagedList } from '@/lib/usePagedList';
import { PagedList } from '@/ui/list/PagedList';
import { SearchInput } from '@/ui/list/SearchInput';
import { BrandSheetRow } from '@/ui/overlays/BrandSheetRow';
import { StyleSheet, View } from '@/ui/primitives';

import { MemberItem, type PressedMember } from './MemberItem';

const SEARCH_DELAY_MS = 300;

interface Props {
  /** Of whoever was picked, while the caller is at work. */
  busyId?: string;
  onPick: (member: PressedMember) => void;
  onNewGroup: () => void;
}

export function FollowingsPicker({ busyId, onPick, onNewGroup }: Props) {
  const texts = usePack(inboxStrings);
  const userId = useCurrentUser()?.id ?? '';
  const [text, setText] = useState('');
  const search = useDebouncedValue(text.trim(), SEARCH_DELAY_MS);
  const people = usePagedList(userId ? ['followings', userId, search] : null, async (page) => {
    const { followings, pagination } = await fetchFollowings({ user_id: userId, page_number: page, search });
    return { items: followings, hasMore: followings.length > 0 && page !== pagination.lastPage };
  });

  return (
    <>
      <View style={styles.head}>
        <SearchInput value={text} onChangeText={setText} />
        <BrandSheetRow last icon="users" label={texts.cNewGroup} onPress={onNewGroup} />
      </View>
      <PagedList
        source={people}
        search={search}
        refreshable={false}
        keyboardDismissMode="on-drag"
        ItemSeparatorComponent={RowSeparator}
        empty={
          <ChatEmpty
            icon="user-plus"
            title={texts.chatNoFollowingTitle}
            subtitle={texts.chatNoFollowingSub}
          />
        }
        renderItem={({ item, index }) => (
          <MemberItem isShowSend isBusy={item.id === busyId} item={item} index={index} onPress={onPick} />
        )}
      />
    </>
  );
}

const styles = StyleSheet.create({ head: { gap: 4, paddingHorizontal: 16 } });
