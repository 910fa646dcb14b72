/*
 * Shows a loaded list in one of four states: loading, failed with a retry, filled, or empty with
 * the caller's text. The caller does the loading and passes the result in as `source`.
 */
import type { Load } from '@/lib/useLoad';
import { FlashList, type ListRenderItem } from '@/platform/FlashList';
import { StyleSheet, View } from '@/ui/primitives';
import { ErrorState } from '@/ui/states/ErrorState';
import { LoadingState } from '@/ui/states/LoadingState';
import { Typography } from '@/ui/text/Typography';

/** For the `Sheet` around a `StickerList`. */
export const LIST_SHEET = { scroll: false, height: 510, style: { maxHeight: '75%' } } as const;

interface Props<Item> {
  /**
   * Only these three parts of a load are needed, whatever else it carries.
   */
  source: Pick<Load<{ items: Item[] }>, 'status' | 'data' | 'reload'>;
  emptyText: string;
  columns?: number;
  renderItem: ListRenderItem<Item>;
}

/**
 * The status is checked before the data, so items are not shown while it says loading or failed.
 * Missing data and an empty list both end at `emptyText`.
 */
export function StickerList<Item>({ source, emptyText, columns, renderItem }: Props<Item>) {
  if (source.status === 'loading') return <LoadingState />;
  if (source.status === 'failed') return <ErrorState onRetry={source.reload} />;
  if (source.data?.items.length) {
    return (
      <FlashList
        data={source.data.items}
        numColumns={columns}
        renderItem={renderItem}
        contentContainerStyle={styles.list}
      />
    );
  }
  return (
    <View style={styles.empty}>
      <Typography color="mute" center>
        {emptyText}
      </Typography>
    </View>
  );
}

const styles = StyleSheet.create({
  list: { paddingHorizontal: 14 },
  empty: { flex: 1, justifyContent: 'center', padding: 24 },
});
