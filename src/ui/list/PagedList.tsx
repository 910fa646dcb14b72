import { type ReactElement, type Ref, useEffect } from 'react';

import { useStrings } from '@/i18n/useStrings';
import { useChanged } from '@/lib/useChanged';
import type { PagedSource } from '@/lib/usePagedList';
import type { FlashListRef, ListRenderItem } from '@/platform/FlashList';
import { useClearOfSystemBar } from '@/ui/layout/useClearOfSystemBar';
import { StyleSheet } from '@/ui/primitives';
import { EmptyState } from '@/ui/states/EmptyState';
import { ErrorState } from '@/ui/states/ErrorState';
import { NoResults } from '@/ui/states/NoResults';
import { SkeletonRows } from '@/ui/states/SkeletonRows';

import { ListFooter } from './ListFooter';
import { ReadingList, type ReadingListProps } from './ReadingList';
import { useEndOf } from './useEndOf';
import { type Refreshable, useRefreshControl } from './useRefreshControl';

type Managed =
  | 'data'
  | 'keyExtractor'
  | 'numColumns'
  | 'onEndReached'
  | 'onRefresh'
  | 'refreshing'
  | 'refreshControl'
  | `List${'Empty' | 'Header' | 'Footer'}Component`;

/** What the list needs of a `usePagedList`, so that pages held elsewhere can be drawn too. */
export type ListSource<Item> = Omit<
  PagedSource<Item>,
  'total' | 'catchUp' | 'recheck' | 'askedAt' | 'setItems' | 'update' | 'remove'
> &
  Pick<Refreshable, 'isToldOnPage'>;

export interface PagedListProps<Item> extends Omit<ReadingListProps<Item>, Managed> {
  source: ListSource<Item>;
  /** The rows to draw, when they are not all of the source's. */
  items?: readonly Item[];
  /** The rest of the page. It scrolls with the rows and stays while they load. */
  header?: ReactElement | null;
  /** Shown after the last page. */
  footer?: ReactElement | null;
  skeleton?: ReactElement;
  empty?: ReactElement | null;
  /** What the member searches the rows for. If nothing fits, the list says so in place of `empty`. */
  search?: string;
  failed?: ReactElement;
  columns?: number;
  refreshable?: boolean;
  /** What else a pull or a retry reloads, such as the header's data. */
  onRefresh?: () => unknown;
  ref?: Ref<FlashListRef<Item>>;
}

/** Draws a `usePagedList` result, with its loading, empty and failed looks. */
export function PagedList<Item>({
  source,
  items = source.items,
  header,
  footer,
  skeleton = <SkeletonRows style={styles.skeleton} />,
  empty,
  search = '',
  failed,
  columns,
  refreshable = true,
  onRefresh,
  renderItem,
  ref,
  ...listProps
}: PagedListProps<Item>) {
  const strings = useStrings();
  const refreshControl = useRefreshControl(source, onRefresh);
  const clearOfBar = useClearOfSystemBar(listProps.contentContainerStyle);
  const { status, hasMore, loadingMore, moreFailed, loadMore } = source;
  const mayLoadMore = hasMore && !loadingMore && !moreFailed;
  const isBare = items.length === 0;
  const end = useEndOf(items);
  const isAtEnd = isBare || end.isReached;

  // A list without rows has no end to reach, although the server has more.
  useEffect(() => {
    if (isBare && mayLoadMore) void loadMore();
  }, [isBare, mayLoadMore, loadMore, source.items]);

  function retry() {
    void source.reload();
    onRefresh?.();
  }

  const hasNone = empty === undefined ? <EmptyState title={strings.noDataFound} /> : empty;
  const whenEmpty = search.trim() ? <NoResults /> : hasNone;
  const placeholder = {
    idle: null,
    loading: skeleton,
    failed: failed ?? <ErrorState onRetry={retry} />,
    ready: hasMore ? null : whenEmpty,
  }[status];

  return (
    <ReadingList
      ref={ref}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      showsHorizontalScrollIndicator={false}
      onEndReachedThreshold={0.6}
      {...listProps}
      contentContainerStyle={listProps.horizontal ? listProps.contentContainerStyle : clearOfBar}
      data={items}
      renderItem={
        source.changes && renderItem
          ? (info) => <ChangedRow info={info} source={source} renderItem={renderItem} />
          : renderItem
      }
      keyExtractor={source.idOf}
      numColumns={columns}
      onEndReached={() => {
        end.noteReached();
        if (mayLoadMore) void loadMore();
      }}
      refreshControl={refreshable && !listProps.horizontal ? refreshControl : undefined}
      ListHeaderComponent={header}
      ListEmptyComponent={placeholder}
      ListFooterComponent={
        hasMore || isBare ? (
          <ListFooter
            loading={loadingMore}
            failed={moreFailed || (hasMore && status === 'ready' && isAtEnd && source.error !== undefined)}
            onRetry={() => void loadMore()}
          />
        ) : (
          footer
        )
      }
    />
  );
}

interface ChangedRowProps<Item> {
  info: Parameters<ListRenderItem<Item>>[0];
  source: ListSource<Item>;
  renderItem: ListRenderItem<Item>;
}

/** It follows its own item, so that a change redraws one row. */
function ChangedRow<Item>({ info, source, renderItem }: ChangedRowProps<Item>) {
  const item = useChanged(source.changes, info.item, source.idOf(info.item));
  return renderItem({ ...info, item });
}

const styles = StyleSheet.create({ skeleton: { paddingHorizontal: 16 } });
