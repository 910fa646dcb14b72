import { useEffect, useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import type { IconName } from '@/ui/icons/Icon';
import { ListFooter } from '@/ui/list/ListFooter';
import { PagedList, type PagedListProps } from '@/ui/list/PagedList';
import { StyleSheet } from '@/ui/primitives';

import { BrandCTA } from './BrandCTA';
import { sb } from './sb';
import { SellerEmpty } from './SellerEmpty';
import { sellerListStrings } from './sellerListStrings';

interface Props<Item> extends PagedListProps<Item> {
  /** Those of the loaded rows that match what the seller looks for. */
  items: readonly Item[];
  isNarrowed: boolean;
  emptyIcon: IconName;
  /** While it is not narrowed. */
  emptyTitle: string;
}

/** How many rows one tap looks through. Each page brings all rows before it once more, which adds up in a large shop. */
const ROWS_AT_ONCE = 100;

/**
 * A list whose loaded rows are searched on the phone. Few matches never reach the end of the screen, which would
 * ask for page after page, so a narrowed list goes on only when the seller says so, and then until something turns up.
 */
export function NarrowedList<Item>({ source, isNarrowed, emptyIcon, emptyTitle, ...list }: Props<Item>) {
  const { noResults } = useStrings();
  const strings = usePack(sellerListStrings);
  const { hasMore, loadingMore, moreFailed, loadMore } = source;
  const [goal, setGoal] = useState<{ matches: number; rows: number }>();
  const isUnderWay =
    goal !== undefined &&
    isNarrowed &&
    hasMore &&
    !moreFailed &&
    list.items.length === goal.matches &&
    source.items.length < goal.rows;
  if (goal && !isUnderWay) setGoal(undefined);
  useEffect(() => {
    if (isUnderWay && !loadingMore) void loadMore();
  }, [isUnderWay, loadingMore, loadMore, source.items]);

  async function searchFurther() {
    const next = { matches: list.items.length, rows: source.items.length + ROWS_AT_ONCE };
    await loadMore();
    setGoal(next);
  }

  const searchOn = isNarrowed && hasMore && (
    <BrandCTA
      label={strings.searchOn}
      loading={loadingMore}
      onPress={() => void searchFurther()}
      style={styles.more}
    />
  );
  return (
    <PagedList
      contentContainerStyle={sb.listContent}
      {...list}
      source={isNarrowed ? { ...source, hasMore: false, loadMore: searchFurther } : source}
      empty={
        <SellerEmpty icon={emptyIcon} title={isNarrowed ? noResults : emptyTitle}>
          {searchOn}
        </SellerEmpty>
      }
      footer={
        searchOn && moreFailed ? (
          <ListFooter failed loading={false} onRetry={() => void searchFurther()} />
        ) : (
          searchOn || null
        )
      }
    />
  );
}

const styles = StyleSheet.create({ more: { alignSelf: 'center', marginTop: 14 } });
