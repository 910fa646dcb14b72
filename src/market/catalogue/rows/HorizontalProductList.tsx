/*
 * Shows a titled row of cards that scrolls sideways, with a link to view them all. The header and
 * the content are decided apart: isHomepage drops the header, while the length of the data chooses
 * between the scroller and the caller's replacement. The scrolling, the gaps and the side padding
 * are left to SideScroller.
 */
import type { ReactElement } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import { forwardArrow } from '@/i18n/rtlFlip';
import { useStrings } from '@/i18n/useStrings';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { SideScroller } from './SideScroller';

interface Props<Item> {
  data: readonly Item[];
  /**
   * Returning null leaves the item's card wrapper and the gaps beside it in place, so items that
   * should not show are better filtered out of `data`.
   */
  renderItem: (item: Item, index: number) => ReactElement | null;
  header?: string;
  /**
   * Does not decide whether the link shows; that is up to showLeftHeader. Without a handler a
   * press does nothing.
   */
  onPressViewAll?: () => void;
  /** Replaces the text of the view-all link. */
  leftHeader?: string;
  /**
   * On unless set to false, and without effect when isHomepage hides the header.
   */
  showLeftHeader?: boolean;
  /** Hides the whole header. */
  isHomepage?: boolean;
  /**
   * Stands centred in place of the scroller when `data` is empty; the header stays above it.
   */
  onEmptyArray?: ReactElement;
  /**
   * Goes to the header row, not to the whole component or the list.
   */
  style?: StyleProp<ViewStyle>;
  headerTextStyle?: StyleProp<TextStyle>;
  leftHeaderStyle?: StyleProp<TextStyle>;
}

export function HorizontalProductList<Item>({
  data,
  renderItem,
  header,
  onPressViewAll,
  leftHeader,
  showLeftHeader = true,
  isHomepage,
  onEmptyArray,
  style,
  headerTextStyle,
  leftHeaderStyle,
}: Props<Item>) {
  const strings = useStrings();
  return (
    <View>
      {!isHomepage && (
        <View style={[styles.header, style]}>
          <Typography
            role="heading"
            variant="title"
            numberOfLines={1}
            style={[styles.title, headerTextStyle]}
          >
            {header}
          </Typography>
          {showLeftHeader && (
            <Touchable onPress={() => onPressViewAll?.()} style={styles.link}>
              <Typography variant="eyebrow" color="accent" style={leftHeaderStyle}>
                {leftHeader ?? `${strings.viewAll} ${forwardArrow()}`}
              </Typography>
            </Touchable>
          )}
        </View>
      )}
      {data.length === 0 ? (
        <View style={styles.empty}>{onEmptyArray}</View>
      ) : (
        <SideScroller data={data} renderItem={({ item, index }) => renderItem(item, index)} />
      )}
    </View>
  );
}

/**
 * The title may shrink and is held to one line, so a long one is cut short before it pushes the
 * link out. The row keeps its height of 44 with or without the link.
 */
const styles = StyleSheet.create({
  header: {
    minHeight: 44,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 12,
    paddingHorizontal: 16,
    marginBottom: 4,
  },
  title: { flexShrink: 1 },
  link: { minHeight: 44, justifyContent: 'center' },
  empty: { alignItems: 'center' },
});
