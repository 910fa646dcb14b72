/*
 * Lays out the moving part of a sheet: a draggable header, a body that scrolls or holds its own
 * list, and a fixed footer. Overlay's progress and the drag offset together set how far down the
 * panel sits. The measured heights of viewport and content decide whether a swipe on the body
 * scrolls it or drags the sheet.
 */
import { useState, type ReactNode } from 'react';
import { useWindowDimensions, type DimensionValue, type StyleProp, type ViewStyle } from 'react-native';
import { GestureDetector } from 'react-native-gesture-handler';
import { useAnimatedStyle, useSharedValue, type SharedValue } from 'react-native-reanimated';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { AnimatedView, ScrollView, StyleSheet, View } from '@/ui/primitives';
import { RoomBelow } from '@/ui/screen/useRoomBelow';
import { P } from '@/ui/theme/P';

import { SheetHeader, type SheetHeaderProps } from './SheetHeader';
import { useDragToClose } from './useDragToClose';
import { useFoundInView } from './useFoundInView';

export interface SheetPanelProps extends SheetHeaderProps {
  children?: ReactNode;
  /** Stays in view under the content: the main button, or a composer. */
  footer?: ReactNode;
  /** Off when the content is a list of its own. It then gets the whole area, without padding. */
  scroll?: boolean;
  /** Unless given, a scrolling sheet is as high as its content and a list sheet takes 70%. */
  height?: DimensionValue;
  /** For a sheet of several steps: each new one starts at its top. */
  step?: string;
  closeOnDrag?: boolean;
  contentStyle?: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
}

type Props = SheetPanelProps & { progress: SharedValue<number> };

/**
 * `scroll` must come before `height`, whose default reads it. A list has no content height to go
 * by, as its body is flex: 1, so it gets 70%.
 */
export function SheetPanel({
  progress,
  children,
  footer,
  scroll = true,
  height = scroll ? undefined : '70%',
  step,
  closeOnDrag = true,
  contentStyle,
  style,
  ...header
}: Props) {
  const insets = useSafeAreaInsets();
  // The window's height stands in until onLayout reports the panel's own. The panel is at most 86%
  // high, so this start is surely off screen.
  const travel = useSharedValue(useWindowDimensions().height);
  const dragOffset = useSharedValue(0);
  // Both heights are 0 until measured, which counts as not overflowing: scrolling is off and the
  // body can be dragged. The tolerance of 1 absorbs rounding, so 400.5 in 400 does not scroll,
  // while 402 does.
  const [viewportHeight, setViewportHeight] = useState(0);
  const [contentHeight, setContentHeight] = useState(0);
  const { countNeed, frame, start, scroller } = useFoundInView(viewportHeight, contentHeight);

  // Read from `header` without being taken out, because SheetHeader needs them too.
  const { onClose, busy } = header;
  const close = () => onClose?.();
  const isDraggable = closeOnDrag && !busy && onClose !== undefined;
  // Both gestures move the same dragOffset. The header's stays on when the content overflows, so a
  // long sheet can still be dragged shut.
  const headerDrag = useDragToClose(dragOffset, isDraggable, close);
  // Content that has something to scroll keeps the swipe for itself.
  const overflows = contentHeight > viewportHeight + 1;
  const bodyDrag = useDragToClose(dragOffset, isDraggable && !overflows, close);
  // The larger distance wins. For a panel 600 high that was dragged down 200, the exit takes over
  // once (1 - progress) * 600 passes 200, so the panel does not jump up first. At full progress an
  // upward drag gives 0, so it never leaves the bottom edge.
  const slide = useAnimatedStyle(() => ({
    transform: [{ translateY: Math.max(dragOffset.get(), (1 - progress.get()) * travel.get()) }],
  }));

  // Bottom padding is 34 + 10 = 44 with an inset of 34, and 12 + 10 = 22 with none. A new `step`
  // changes the ScrollView's key, which remounts it at the top and discards the state held in its
  // children.
  return (
    <AnimatedView
      onLayout={({ nativeEvent }) => travel.set(nativeEvent.layout.height)}
      style={[styles.panel, { height, paddingBottom: Math.max(insets.bottom, 12) + 10 }, style, slide]}
    >
      <GestureDetector gesture={headerDrag}>
        <View>
          <SheetHeader {...header} />
        </View>
      </GestureDetector>
      {scroll ? (
        <GestureDetector gesture={bodyDrag}>
          <View ref={frame} style={styles.body}>
            <ScrollView
              ref={scroller}
              key={step}
              bounces={false}
              scrollEnabled={overflows}
              contentContainerStyle={[styles.gutter, styles.content, contentStyle]}
              onContentSizeChange={(_width, next) => setContentHeight(next)}
              onLayout={({ nativeEvent }) => setViewportHeight(nativeEvent.layout.height)}
            >
              <View ref={start} aria-hidden collapsable={false} style={styles.start} />
              <RoomBelow value={countNeed}>{children}</RoomBelow>
            </ScrollView>
          </View>
        </GestureDetector>
      ) : (
        <View style={[styles.list, contentStyle]}>{children}</View>
      )}
      {footer ? <View style={[styles.gutter, styles.footer]}>{footer}</View> : null}
    </AnimatedView>
  );
}

/**
 * When the panel reaches 86%, the body shrinks and the header and footer stay in view.
 */
const styles = StyleSheet.create({
  panel: {
    maxHeight: '86%',
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    borderTopWidth: 1,
    borderColor: P.line,
    backgroundColor: P.bg,
    overflow: 'hidden',
  },
  body: { flexGrow: 1, flexShrink: 1 },
  start: { position: 'absolute', top: 0 },
  list: { flex: 1 },
  gutter: { paddingHorizontal: 16 },
  content: { paddingBottom: 4 },
  footer: { gap: 10, paddingTop: 8 },
});
