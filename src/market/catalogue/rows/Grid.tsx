/*
 * Lays out items in equal columns on top of FlashList, with the spacing split between the list's
 * padding and the cells. Callers may pass other list props, which override the defaults set here,
 * but the columns and the cell wrapper come last and stay.
 */
import type { ReactElement } from 'react';

import { FlashList, type FlashListProps } from '@/platform/FlashList';
import { useBottomTabBarClearance } from '@/ui/layout/useBottomTabBarClearance';
import { StyleSheet, View } from '@/ui/primitives';

const GUTTER = 16;
const GAP = 12;

/**
 * Both omitted props are set by the grid itself; its own renderItem takes the bare item.
 */
interface Props<Item> extends Omit<FlashListProps<Item>, 'renderItem' | 'numColumns'> {
  columns: number;
  renderItem: (item: Item) => ReactElement;
}

/** A recycled grid that fills the screen and ends clear of the tab bar. */
export function Grid<Item>({ columns, renderItem, ...list }: Props<Item>) {
  const paddingBottom = useBottomTabBarClearance() + GUTTER;
  return (
    <FlashList
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      contentContainerStyle={{ paddingHorizontal: GUTTER - GAP / 2, paddingTop: GAP / 2, paddingBottom }}
      {...list}
      numColumns={columns}
      renderItem={({ item }) => <View style={styles.cell}>{renderItem(item)}</View>}
    />
  );
}

/**
 * Half the gap on each side: neighbours make 6 + 6 = 12 between them, and at the edge the list's
 * 16 - 6 = 10 plus the cell's 6 gives the gutter of 16.
 */
const styles = StyleSheet.create({ cell: { flex: 1, padding: GAP / 2 } });
