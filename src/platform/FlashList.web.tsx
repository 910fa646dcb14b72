import { FlashList as LibraryList, type FlashListProps, type FlashListRef } from '@shopify/flash-list';
import type { Ref } from 'react';
import { ScrollView, type ScrollViewProps, useWindowDimensions, type ViewStyle } from 'react-native';

import { direction } from './direction';
import './drawInStrides';
import './keepCoveredLists';
import { listDefaults } from './listDefaults';
import { SteadyCell } from './SteadyCell';

type Props<Item> = FlashListProps<Item> & { ref?: Ref<FlashListRef<Item>> };

/** Android swaps left and right for the list. The browser does not, so the list is mirrored here. */
export const FlashList = direction.isRTL ? MirroredList : PlainList;

function PlainList<Item>(props: Props<Item>) {
  return <LibraryList {...listDefaults} {...props} />;
}

function MirroredList<Item>(props: Props<Item>) {
  const { width } = useWindowDimensions();
  const sideways = props.horizontal && {
    renderScrollComponent: MirroredScroller,
    // Until the first scroll, the list believes its first item to be a whole width away.
    drawDistance: 2 * width,
    maintainVisibleContentPosition: { disabled: true },
  };
  return <LibraryList {...listDefaults} CellRendererComponent={MirroredCell} {...props} {...sideways} />;
}

function MirroredCell({ style: { left, ...style }, ...props }: { style: ViewStyle }) {
  return <SteadyCell {...props} style={[style, { right: left }]} />;
}

/** The browser counts down from zero; the list counts up, and measures its first item from the left edge. */
function MirroredScroller({ onScroll, ...props }: ScrollViewProps) {
  return (
    <ScrollView
      scrollEventThrottle={16}
      {...props}
      onScroll={(event) => {
        const { contentOffset, layoutMeasurement } = event.nativeEvent;
        const mirrored = { x: layoutMeasurement.width - contentOffset.x, y: contentOffset.y };
        onScroll?.({ ...event, nativeEvent: { ...event.nativeEvent, contentOffset: mirrored } });
      }}
    />
  );
}
