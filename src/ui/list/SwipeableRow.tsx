import { type PropsWithChildren, useEffect, useState } from 'react';
import type { ViewStyle } from 'react-native';
import { GestureDetector, usePanGesture } from 'react-native-gesture-handler';
import {
  clamp,
  type SharedValue,
  useAnimatedStyle,
  useSharedValue,
  withSpring,
} from 'react-native-reanimated';
import { scheduleOnRN } from 'react-native-worklets';

import { useStillPress } from '@/ui/buttons/useStillPress';
import { Icon, type IconSource, toGlyph } from '@/ui/icons/Icon';
import { TOWARDS_END } from '@/ui/layout/TOWARDS_END';
import { AnimatedView, Pressable, StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { letsPageScroll } from './letsPageScroll';

const MIN_ACTION_WIDTH = 76;
const DRAG_OFFSET = 10;
/** The part of a second that a let-go row flies on. */
const TOSS = 0.05;
const SPRING = { damping: 30, stiffness: 300, mass: 1, overshootClamping: true };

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

interface OpenRow {
  close: () => void;
}

let openRow: OpenRow | null = null;

function closeOtherThan(row: OpenRow) {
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

/** A row that uncovers actions at either edge; one row is open at a time. Offer the actions by a long press too. */
export function SwipeableRow(props: PropsWithChildren<SwipeableRowProps>) {
  return props.startActions || props.endActions ? <ActiveRow {...props} /> : <View>{props.children}</View>;
}

/** Lists are full of these, and few are ever touched: what a swipe uncovers is made when a finger comes down. */
function ActiveRow({
  id,
  startActions = [],
  endActions = [],
  actionWidth,
  openDistance,
  children,
}: PropsWithChildren<SwipeableRowProps>) {
  const [touchedId, setTouchedId] = useState<typeof id>();
  const [openId, setOpenId] = useState<typeof id>();
  // A list lends its rows to other items, and may give this one back closed.
  if (openId !== undefined && openId !== id) setOpenId(undefined);
  const isOpen = openId === id;
  /** How far the row stands off its place, towards the end of a line. */
  const offset = useSharedValue(0);
  const dragStart = useSharedValue(0);
  const startWidth = useSharedValue(startActions.length * (actionWidth ?? MIN_ACTION_WIDTH));
  const endWidth = useSharedValue(endActions.length * (actionWidth ?? MIN_ACTION_WIDTH));

  const [row] = useState(() => ({
    close() {
      offset.set(withSpring(0, SPRING));
      setOpenId(undefined);
    },
  }));

  useEffect(() => {
    if (touchedId !== undefined && touchedId !== id) offset.set(0);
  }, [id, touchedId, offset]);

  const touch = () => setTouchedId(id);
  const settle = (opens: boolean) => setOpenId(opens ? id : undefined);
  const closeOthers = () => closeOtherThan(row);

  const pan = usePanGesture(
    letsPageScroll({
      activeOffsetX: [-DRAG_OFFSET, DRAG_OFFSET],
      // On Android the list that scrolls does not end the swipe.
      failOffsetY: [-DRAG_OFFSET, DRAG_OFFSET],
      onBegin: () => {
        'worklet';
        scheduleOnRN(touch);
      },
      onActivate: () => {
        'worklet';
        dragStart.set(offset.get());
        scheduleOnRN(closeOthers);
      },
      onUpdate: ({ translationX }) => {
        'worklet';
        offset.set(clamp(dragStart.get() + TOWARDS_END * translationX, -endWidth.get(), startWidth.get()));
      },
      onDeactivate: ({ translationX, velocityX }) => {
        'worklet';
        const from = dragStart.get();
        const thrown = TOWARDS_END * (translationX + TOSS * velocityX);
        // An open row closes when it is pushed back by as much as opened it.
        const side = Math.sign(from || thrown);
        const width = side > 0 ? startWidth.get() : endWidth.get();
        const distance = openDistance ?? width / 2;
        const opens = width > 0 && (from === 0 ? side * thrown > distance : side * thrown > -distance);
        offset.set(withSpring(opens ? side * width : 0, SPRING));
        scheduleOnRN(settle, opens);
      },
    }),
  );
  const moved = useAnimatedStyle(() => ({
    transform: offset.get() === 0 ? [] : [{ translateX: TOWARDS_END * offset.get() }],
  }));

  const panel = (actions: readonly SwipeAction[], edge: ViewStyle, width: SharedValue<number>) =>
    actions.length > 0 && (
      <View
        aria-hidden={!isOpen}
        onLayout={({ nativeEvent }) => {
          const before = width.get();
          width.set(nativeEvent.layout.width);
          // A quick flick may have opened it before its labels were measured.
          if (Math.abs(offset.get()) === before) offset.set(Math.sign(offset.get()) * width.get());
        }}
        style={[styles.panel, edge]}
      >
        {actions.map((action) => (
          <ActionButton key={action.label} action={action} width={actionWidth} onDone={row.close} />
        ))}
      </View>
    );

  return (
    <GestureDetector gesture={pan}>
      <View style={styles.row}>
        {touchedId === id && panel(startActions, styles.atStart, startWidth)}
        {touchedId === id && panel(endActions, styles.atEnd, endWidth)}
        <AnimatedView style={[styles.cover, moved]}>
          {children}
          {isOpen && <Closer onPress={row.close} />}
        </AnimatedView>
      </View>
    </GestureDetector>
  );
}

/** Lies over an open row: a tap closes it, and does nothing else. */
function Closer({ onPress }: { onPress: () => void }) {
  const press = useStillPress(onPress);
  return <Pressable aria-hidden tabIndex={-1} {...press} style={StyleSheet.absoluteFill} />;
}

const styles = StyleSheet.create({
  row: { overflow: 'hidden' },
  cover: { backgroundColor: P.bg },
  panel: { position: 'absolute', top: 0, bottom: 0, flexDirection: 'row' },
  atStart: { start: 0 },
  atEnd: { end: 0 },
  action: {
    minWidth: MIN_ACTION_WIDTH,
    paddingHorizontal: 8,
    gap: 4,
    alignItems: 'center',
    justifyContent: 'center',
  },
  label: { fontSize: 11, fontFamily: fonts.PoppinsMedium },
});
