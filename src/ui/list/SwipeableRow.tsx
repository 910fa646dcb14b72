import { type PropsWithChildren, useEffect, useRef, useState } from 'react';
import ReanimatedSwipeable, { type SwipeableMethods } from 'react-native-gesture-handler/ReanimatedSwipeable';

import { direction, directionProps, libraryDirectionProps } from '@/platform/direction';
import { Icon, type IconSource, toGlyph } from '@/ui/icons/Icon';
import { Pressable, StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

const TONES = {
  neutral: { fill: P.inkBg, ink: P.onInkBg },
  accent: { fill: P.yellow, ink: P.onYellow },
  danger: { fill: P.red, ink: P.onRed },
};

export interface SwipeAction {
  label: string;
  icon: IconSource;
  tone?: keyof typeof TONES;
  onPress: () => void;
}

interface SwipeableRowProps {
  /** The item's id. A recycled row closes when it is given another item. */
  id: string | number;
  startActions?: readonly SwipeAction[];
  endActions?: readonly SwipeAction[];
  /** Of each action; as wide as its label unless given. */
  actionWidth?: number;
  /** How far a drag must go to open the row; half the actions' width unless given. */
  openDistance?: number;
}

let openRow: SwipeableMethods | null = null;

function closeOtherThan(row: SwipeableMethods | null) {
  if (openRow !== row) openRow?.close();
  openRow = row;
}

function ActionButton({
  action,
  width,
  onDone,
}: {
  action: SwipeAction;
  width?: number;
  onDone: () => void;
}) {
  const { fill, ink } = TONES[action.tone ?? 'neutral'];

  function press() {
    onDone();
    action.onPress();
  }

  return (
    <Pressable onPress={press} style={[styles.action, { width, backgroundColor: fill }]}>
      <Icon {...toGlyph(action.icon)} size={20} color={ink} />
      <Text numberOfLines={1} style={[styles.label, { color: ink }]}>
        {action.label}
      </Text>
    </Pressable>
  );
}

/** The library needs a view around it, and another inside, only where the layout is mirrored. */
const Directed = ({ children, ...way }: PropsWithChildren<typeof directionProps>) =>
  directionProps.dir === 'rtl' ? <View {...way}>{children}</View> : children;

/** A row that uncovers actions at either edge; one row is open at a time. Offer the actions by a long press too. */
export function SwipeableRow(props: PropsWithChildren<SwipeableRowProps>) {
  return props.startActions || props.endActions ? <ActiveRow {...props} /> : <View>{props.children}</View>;
}

function ActiveRow({
  id,
  startActions,
  endActions,
  actionWidth,
  openDistance,
  children,
}: PropsWithChildren<SwipeableRowProps>) {
  const row = useRef<SwipeableMethods>(null);
  const [openId, setOpenId] = useState<typeof id>();
  const [draggedId, setDraggedId] = useState<typeof id>();
  const [left, right] = direction.isRTL ? [endActions, startActions] : [startActions, endActions];

  useEffect(() => {
    if (draggedId !== undefined && draggedId !== id) row.current?.reset();
  }, [id, draggedId]);

  // Most rows are never dragged. Without a width given, though, only the buttons tell how far to open.
  const hasButtons = actionWidth === undefined || draggedId === id;
  const panel = (actions: readonly SwipeAction[] | undefined) =>
    actions &&
    ((_progress: unknown, _offset: unknown, { close }: SwipeableMethods) => (
      <View
        {...directionProps}
        aria-hidden={openId !== id}
        style={[styles.panel, { width: actionWidth && actionWidth * actions.length }]}
      >
        {hasButtons &&
          actions.map((action) => (
            <ActionButton key={action.label} action={action} width={actionWidth} onDone={close} />
          ))}
      </View>
    ));

  return (
    <Directed {...libraryDirectionProps}>
      <ReanimatedSwipeable
        ref={row}
        leftThreshold={openDistance}
        rightThreshold={openDistance}
        overshootLeft={false}
        overshootRight={false}
        renderLeftActions={panel(left)}
        renderRightActions={panel(right)}
        onSwipeableOpenStartDrag={() => {
          setDraggedId(id);
          closeOtherThan(row.current);
        }}
        onSwipeableWillOpen={() => setOpenId(id)}
        onSwipeableWillClose={() => setOpenId(undefined)}
        childrenContainerStyle={styles.cover}
      >
        <Directed {...directionProps}>{children}</Directed>
      </ReanimatedSwipeable>
    </Directed>
  );
}

const styles = StyleSheet.create({
  cover: { backgroundColor: P.bg },
  panel: { flexDirection: 'row' },
  action: { minWidth: 76, paddingHorizontal: 8, gap: 4, alignItems: 'center', justifyContent: 'center' },
  label: { fontSize: 11, fontFamily: fonts.PoppinsMedium },
});
