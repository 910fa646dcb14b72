import {
  type ComponentProps,
  type ComponentRef,
  useImperativeHandle,
  useReducer,
  useRef,
  useState,
} from 'react';
import { PixelRatio, type ViewInstance } from 'react-native';

import { KeyboardAwareScrollView, useKeyboardState } from '@/platform/keyboard';
import { StyleSheet, View } from '@/ui/primitives';

import { ShowField } from './ShowField';
import { ROOM_BELOW, RoomBelow } from './useRoomBelow';

const GAP_ABOVE_KEYBOARD = 24;
const GAP_ABOVE_FIELD = 24;
const LINE_HEIGHT = 30;

type Scroller = ComponentRef<typeof KeyboardAwareScrollView>;

/** A scroll view that keeps the focused field above the keyboard; drawn edge to edge, Android no longer does. */
export function FormScrollView({
  ref,
  bottomOffset = GAP_ABOVE_KEYBOARD,
  onLayout,
  children,
  ...props
}: ComponentProps<typeof KeyboardAwareScrollView>) {
  const keyboardHeight = useKeyboardState(({ height }) => height);
  const [height, setHeight] = useState(Infinity);
  const [needs, countNeed] = useReducer((count: number, change: number) => count + change, 0);
  // On a small phone, or in large letters, the line being typed would leave at the top.
  const free = height - keyboardHeight - GAP_ABOVE_KEYBOARD - LINE_HEIGHT * PixelRatio.getFontScale();
  const roomBelow = needs > 0 ? Math.min(ROOM_BELOW, Math.max(0, free)) : 0;

  const scroller = useRef<Scroller>(null);
  useImperativeHandle(ref, () => scroller.current as Scroller);
  const start = useRef<ViewInstance>(null);

  // Both move with the page, so their distance is the way to scroll, wherever the page stands.
  const showField = (field: ViewInstance | null) =>
    start.current?.measureInWindow((_startX, top) =>
      field?.measureInWindow((_x, y) =>
        scroller.current?.scrollTo({ y: Math.max(0, y - top - GAP_ABOVE_FIELD), animated: true }),
      ),
    );

  return (
    <ShowField value={showField}>
      <KeyboardAwareScrollView
        ref={scroller}
        bottomOffset={bottomOffset + roomBelow}
        keyboardShouldPersistTaps="handled"
        showsVerticalScrollIndicator={false}
        {...props}
        onLayout={(event) => {
          onLayout?.(event);
          setHeight(event.nativeEvent.layout.height);
        }}
      >
        <View ref={start} aria-hidden collapsable={false} style={styles.start} />
        <RoomBelow value={countNeed}>{children}</RoomBelow>
      </KeyboardAwareScrollView>
    </ShowField>
  );
}

const styles = StyleSheet.create({ start: { position: 'absolute', top: 0 } });
