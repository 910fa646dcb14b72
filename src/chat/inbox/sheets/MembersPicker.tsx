import { uniqBy } from 'es-toolkit';
import { useState } from 'react';

import { ChatEmpty } from '@/chat/core/ChatEmpty';
import { inboxStrings } from '@/chat/inbox/inboxStrings';
import { getName } from '@/core/format/names';
import { fetchChatUsers } from '@/core/store/sagas/socialListsApi';
import type { User } from '@/core/user/User';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useDebouncedValue } from '@/lib/useDebouncedValue';
import { usePagedList } from '@/lib/usePagedList';
import { Chip } from '@/ui/buttons/Chip';
import { useBlurWithKeyboard } from '@/ui/inputs/useBlurWithKeyboard';
import { ChipRow } from '@/ui/list/ChipRow';
import { PagedList } from '@/ui/list/PagedList';
import { SearchInput } from '@/ui/list/SearchInput';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { MemberItem } from './MemberItem';

const SEARCH_DELAY_MS = 300;

interface Props {
  members: readonly User[];
  /** Who is in the group already. They are not offered again. */
  present?: ReadonlySet<string>;
  /** Said when a search finds nobody else. */
  allPresent?: string;
  onAdd: (user: User) => void;
  onRemove: (user: User) => void;
  /** Tells when the search field takes and loses the focus. */
  onSearching?: (isSearching: boolean) => void;
}

export function MembersPicker({ members, present, allPresent, onAdd, onRemove, onSearching }: Props) {
  const texts = usePack(inboxStrings);
  const field = useBlurWithKeyboard();
  const [text, setText] = useState('');
  const search = useDebouncedValue(text.trim(), SEARCH_DELAY_MS);
  const found = usePagedList(search ? ['chat-users', search] : null, async () => ({
    items: uniqBy((await fetchChatUsers({ search })).data.users, ({ id }) => id),
    hasMore: false,
  }));
  const candidates = found.items.filter(({ id }) => !present?.has(id));

  return (
    <>
      <View style={styles.head}>
        {/* The creator of a new group counts too. */}
        <Typography variant="eyebrow">{`${texts.gMem}: ${members.length + (present?.size ?? 1)}`}</Typography>
        <SearchInput
          ref={field}
          value={text}
          onChangeText={setText}
          onFocus={() => onSearching?.(true)}
          onBlur={() => onSearching?.(false)}
        />
      </View>
      {members.length > 0 && (
        <ChipRow align="start">
          {members.map((user) => {
            const name = `@${user.username ?? getName(user)}`;
            return (
              <Chip
                key={user.id}
                label={name}
                accessibilityLabel={fill(texts.removeMember, { name })}
                trailingIcon="x"
                onPress={() => onRemove(user)}
                style={styles.chip}
              />
            );
          })}
        </ChipRow>
      )}
      {text.trim() ? (
        <PagedList
          source={found}
          items={candidates}
          refreshable={false}
          keyboardDismissMode="on-drag"
          empty={
            <ChatEmpty icon="search" title={(found.items.length > 0 && allPresent) || texts.title_noItem} />
          }
          renderItem={({ item, index }) => (
            <MemberItem
              item={item}
              index={index}
              isSelected={members.some(({ id }) => id === item.id)}
              onPress={() => onAdd(item)}
            />
          )}
        />
      ) : (
        <ChatEmpty icon="search" title={texts.search_username} />
      )}
    </>
  );
}

const styles = StyleSheet.create({
  head: { gap: 8, paddingHorizontal: 16, paddingBottom: 4 },
  chip: { maxWidth: 180 },
});
