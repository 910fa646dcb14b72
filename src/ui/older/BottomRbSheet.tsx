/*
 * Lets a parent open and close a `Sheet` through a ref, while the open state lives here. `show`
 * stores the content and then makes the sheet visible; the handle's `close` and the sheet's own
 * `onClose` share one function.
 */
import { useImperativeHandle, useState, type ReactNode, type Ref } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

const QUICK = { enterMs: 100, exitMs: 100 };

export interface BottomRbSheetHandle {
  /** `filter` is the content to draw when the sheet has no children. */
  show: (content?: { filter?: ReactNode }) => void;
  close: () => void;
}

interface Props {
  ref?: Ref<BottomRbSheetHandle>;
  children?: ReactNode;
  customStyle?: StyleProp<ViewStyle>;
  draggableIconStyle?: StyleProp<ViewStyle>;
  closeOnDragDown?: boolean;
  /**
   * Goes to the sheet's `onHidden`; `onClose` is taken by the visible state.
   */
  onCloseRbSheetHandler?: () => void;
}

/** A framed `Sheet` of fixed height, opened through its handle. */
export function BottomRbSheet({
  ref,
  children,
  customStyle,
  draggableIconStyle,
  closeOnDragDown,
  onCloseRbSheetHandler,
}: Props) {
  const [visible, setVisible] = useState(false);
  const [filter, setFilter] = useState<ReactNode>(null);
  const close = () => setVisible(false);

  useImperativeHandle(ref, () => ({
    show(content) {
      // Every call replaces the content, so `show()` with no argument clears the last one. Closing
      // leaves it in place.
      setFilter(content?.filter);
      setVisible(true);
    },
    close,
  }));

  // The frame comes after `customStyle`, so its border, corners and background win over the same
  // keys there.
  return (
    <Sheet
      visible={visible}
      onClose={close}
      onHidden={onCloseRbSheetHandler}
      timing={QUICK}
      scroll={false}
      closeOnDrag={closeOnDragDown}
      handleStyle={draggableIconStyle}
      style={[customStyle, styles.frame]}
    >
      {children ?? filter}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  frame: {
    borderWidth: 3,
    borderTopWidth: 3,
    borderBottomWidth: 0,
    borderColor: P.edge,
    borderTopLeftRadius: 24,
    borderTopRightRadius: 24,
    backgroundColor: P.bg,
  },
});
