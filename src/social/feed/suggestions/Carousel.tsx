/*
 * Draws a heading with an optional action beside it, above a horizontally scrolling list. Props
 * other than title, action and height go to the list after its defaults, so a caller's
 * contentContainerStyle replaces the side padding set here rather than adding to it.
 */
import type { ReactNode } from 'react';

import { FlashList, type FlashListProps } from '@/platform/FlashList';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

interface Props<Item> extends FlashListProps<Item> {
  title: string;
  /** At the end of the heading. */
  action?: ReactNode;
  /**
   * Height of the box around the list alone, without the heading; the items have to fit in it.
   */
  height: number;
}

export function Carousel<Item>({ title, action, height, ...list }: Props<Item>) {
  return (
    <View style={styles.block}>
      <View style={styles.heading}>
        <Typography role="heading" variant="strong" numberOfLines={1} style={styles.title}>
          {title}
        </Typography>
        {action}
      </View>
      <View style={{ height }}>
        <FlashList
          horizontal
          showsHorizontalScrollIndicator={false}
          contentContainerStyle={styles.items}
          {...list}
        />
      </View>
    </View>
  );
}

const styles = StyleSheet.create({
  block: { paddingBottom: 18 },
  heading: { minHeight: 44, flexDirection: 'row', alignItems: 'center', paddingStart: 14, paddingEnd: 4 },
  title: { flex: 1 },
  items: { paddingHorizontal: 10 },
});
