import { type ReactElement, type Ref, useImperativeHandle, useLayoutEffect, useRef } from 'react';
import { FlatList, type FlatListProps, type NativeScrollEvent } from 'react-native';

import { useStore } from '@/lib/useStore';
import { MovingCell } from '@/platform/MovingCell';
import { screenReader } from '@/platform/screenReader';
import { StyleSheet } from '@/ui/primitives';

export interface BottomUpScroll {
  showNewest: () => void;
  /** Brings an item into the middle. */
  show: (index: number) => void;
}

interface Props<Item> extends Pick<
  FlatListProps<Item>,
  | 'contentContainerStyle'
  | 'keyboardDismissMode'
  | 'removeClippedSubviews'
  | 'style'
  | 'testID'
  | 'updateCellsBatchingPeriod'
> {
  /** The first stands at the foot. */
  items: readonly Item[];
  renderItem: (item: Item, index: number) => ReactElement;
  scroll?: Ref<BottomUpScroll>;
  below?: ReactElement;
  above?: ReactElement;
  onReachTop?: () => void;
  /** From the top, in screens. */
  reachThreshold?: number;
}

/** Within this distance of the foot, the list follows new items. */
const FOLLOW_DISTANCE = 80;

/** How long rows that a jump has just reached take to be measured. */
const MEASURED_MS = 100;

const isAtFoot = ({ contentOffset, contentSize, layoutMeasurement }: NativeScrollEvent) =>
  contentSize.height - layoutMeasurement.height - contentOffset.y < FOLLOW_DISTANCE;

/**
 * A list that opens at its foot, where the newest item stands: messages, updates. A screen reader would read an
 * inverted list from the foot up, so with one on it is drawn upright.
 *
 * Not a FlashList: inverted, that one mismeasures in the browser and goes blank once scrolled.
 */
export function BottomUpList<Item extends { id: string }>({
  items,
  renderItem,
  scroll,
  below,
  above,
  onReachTop,
  reachThreshold,
  contentContainerStyle,
  ...list
}: Props<Item>) {
  const isUpright = useStore(screenReader);
  const view = useRef<FlatList<Item>>(null);
  const follows = useRef(true);
  /** The same for both directions. */
  const turned = (index: number) => (isUpright ? items.length - 1 - index : index);

  /** The list's own way stops short, as it reckons with rows that have not been measured yet. */
  const goToFoot = () => view.current?.getNativeScrollRef()?.scrollToEnd({ animated: false });
  const stayAtFoot = () => follows.current && goToFoot();

  function show(index: number) {
    if (index < items.length)
      view.current?.scrollToIndex({ index: turned(index), viewPosition: 0.5, animated: true });
  }

  // Drawn anew, it opens at its foot.
  useLayoutEffect(() => void (follows.current = true), [isUpright]);

  useImperativeHandle(scroll, () => ({
    show,
    showNewest() {
      if (!isUpright) return view.current?.scrollToOffset({ offset: 0, animated: true });
      // The new item may not be drawn yet, so the list has to follow it.
      follows.current = true;
      goToFoot();
    },
  }));

  return (
    <FlatList
      {...list}
      // The direction of a list cannot change while it is drawn.
      key={String(isUpright)}
      ref={view}
      keyExtractor={({ id }) => id}
      CellRendererComponent={MovingCell}
      contentContainerStyle={[contentContainerStyle, isUpright && styles.upright]}
      renderItem={({ item, index }) => renderItem(item, turned(index))}
      initialNumToRender={16}
      maxToRenderPerBatch={12}
      windowSize={11}
      keyboardShouldPersistTaps="handled"
      // Nobody knows yet how tall the items on the way there are, so it goes near first.
      onScrollToIndexFailed={({ index, averageItemLength }) => {
        view.current?.scrollToOffset({ offset: averageItemLength * index, animated: false });
        setTimeout(() => show(turned(index)), MEASURED_MS);
      }}
      {...(isUpright
        ? {
            data: items.toReversed(),
            ListHeaderComponent: above,
            ListFooterComponent: below,
            onStartReached: onReachTop,
            onStartReachedThreshold: reachThreshold,
            maintainVisibleContentPosition: { minIndexForVisible: 0 },
            onScroll: ({ nativeEvent }) => void (follows.current = isAtFoot(nativeEvent)),
            onContentSizeChange: stayAtFoot,
            onLayout: stayAtFoot,
          }
        : {
            inverted: true,
            data: items,
            ListHeaderComponent: below,
            ListFooterComponent: above,
            onEndReached: onReachTop,
            onEndReachedThreshold: reachThreshold,
            // Further up, what the member is reading must stay in place when an item arrives.
            maintainVisibleContentPosition: {
              minIndexForVisible: 0,
              autoscrollToTopThreshold: FOLLOW_DISTANCE,
            },
          })}
    />
  );
}

const styles = StyleSheet.create({ upright: { flexGrow: 1, justifyContent: 'flex-end' } });
