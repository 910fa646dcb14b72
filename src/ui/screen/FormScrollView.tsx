import { type ComponentProps, type ComponentRef, useImperativeHandle, useRef, useState } from 'react';
import type { ViewInstance } from 'react-native';

import { KeyboardAwareScrollView } from '@/platform/keyboard';
import { StyleSheet, View } from '@/ui/primitives';

import { ShowField } from './ShowField';
import { RoomBelow } from './useRoomBelow';

const GAP_ABOVE_KEYBOARD = 24;
const GAP_ABOVE_FIELD = 24;

type Scroller = ComponentRef<typeof KeyboardAwareScrollView>;

/** A scroll view that keeps the focused field above the keyboard; drawn edge to edge, Android no longer does. */
export function FormScrollView({
  ref,
  bottomOffset = GAP_ABOVE_KEYBOARD,
  children,
  ...props
}: ComponentProps<typeof KeyboardAwareScrollView>) {
  const [roomBelow, setRoomBelow] = useState(0);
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
      >
        <View ref={start} aria-hidden collapsable={false} style={styles.start} />
        <RoomBelow value={setRoomBelow}>{children}</RoomBelow>
      </KeyboardAwareScrollView>
    </ShowField>
  );
}

const styles = StyleSheet.create({ start: { position: 'absolute', top: 0 } });
