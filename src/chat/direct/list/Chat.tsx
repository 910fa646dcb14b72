/*
 * Renders one list of stored conversations and whatever stands in for it while there are no rows.
 * The caller owns the query and passes its state as a source next to the entries, which arrive
 * already filtered and sorted. Each entry becomes a row that receives the user and the tab, and
 * the source drives the skeleton, the retry buttons and the loading of further rows.
 */
import { useEffect } from 'react';

import type { ChatTab } from '@/chat/core/chatKinds';
import { directStrings } from '@/chat/direct/directStrings';
import type { ChatEntry } from '@/chat/documents/ChatEntry';
import { archiveKeyOf } from '@/chat/documents/chatPaths';
import { RowSeparator } from '@/chat/inbox/RowSeparator';
import { getNotificationListAction } from '@/core/store/listThunks';
import { useAppDispatch } from '@/core/store/useAppDispatch';
import { usePack } from '@/i18n/usePack';
import { FlashList } from '@/platform/FlashList';
import { useBottomTabBarClearance } from '@/ui/layout/useBottomTabBarClearance';
import { ListFooter } from '@/ui/list/ListFooter';
import { StyleSheet } from '@/ui/primitives';
import { EmptyState } from '@/ui/states/EmptyState';
import { ErrorState } from '@/ui/states/ErrorState';
import { NoResults } from '@/ui/states/NoResults';
import { SkeletonRows } from '@/ui/states/SkeletonRows';

import { ChatListItem } from './ChatListItem';

interface Props {
  /**
   * Without loadMore, reaching the end of the list does nothing; the archive's source is such a
   * case, as it reads its copies without a limit.
   */
  source: { loading: boolean; failed: boolean; reload: () => unknown; loadMore?: () => void };
  /**
   * Shown in the order given: pins and dates have been dealt with by the hook that made the list.
   */
  entries: ChatEntry[];
  /** What the entries are searched for. */
  search: string;
  userId: string;
  tab: ChatTab;
}

/** A list of the conversations that are kept in the document database. */
export function Chat({ source, entries, search, userId, tab }: Props) {
  const strings = usePack(directStrings);
  const dispatch = useAppDispatch();
  const paddingBottom = useBottomTabBarClearance();
  // Runs once on mounting, since dispatch is the sole dependency, and does not depend on the
  // entries.
  useEffect(() => {
    dispatch(getNotificationListAction());
  }, [dispatch]);

  return (
    <FlashList
      data={entries}
      keyExtractor={archiveKeyOf}
      // The key keeps an open sheet or question from passing to the entry that a row is recycled for.
      renderItem={({ item }) => (
        <ChatListItem key={archiveKeyOf(item)} item={item} userId={userId} tab={tab} />
      )}
      ItemSeparatorComponent={RowSeparator}
      ListEmptyComponent={
        source.loading ? (
          <SkeletonRows style={styles.skeleton} />
        ) : source.failed ? (
          <ErrorState onRetry={source.reload} />
        ) : search.trim() ? (
          <NoResults />
        ) : (
          <EmptyState icon="message-circle" title={strings.title_noItem} />
        )
      }
      ListFooterComponent={
        entries.length > 0 ? (
          <ListFooter loading={source.loading} failed={source.failed} onRetry={source.reload} />
        ) : null
      }
      onEndReached={source.loadMore}
      keyboardShouldPersistTaps="handled"
      contentContainerStyle={{ paddingBottom }}
    />
  );
}

const styles = StyleSheet.create({ skeleton: { paddingHorizontal: 16 } });
