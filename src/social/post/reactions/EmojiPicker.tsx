/*
 * Shows a row of emoji in an overlay near a given point and reports the one that is tapped. The
 * overlay's progress drives the zoom of the whole bar, while each cell springs in by itself, later
 * the further along the row it stands. Nothing is saved or closed on a tap: it goes to onPick, and
 * the caller decides what follows.
 */
import { useEffect } from 'react';
import { useWindowDimensions } from 'react-native';
import { useAnimatedStyle, useSharedValue, withDelay, withSpring } from 'react-native-reanimated';

import { usePack } from '@/i18n/usePack';
import { direction } from '@/platform/direction';
import { postStrings } from '@/social/post/postStrings';
import { hapticSelection } from '@/ui/haptics';
import { Overlay } from '@/ui/overlays/Overlay';
import { Zoom, ZOOM_TIMING } from '@/ui/overlays/Zoom';
import { AnimatedView, Pressable, StyleSheet, Text } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { PICKER, placePicker, type Anchor } from './placePicker';
import { POST_EMOJIS } from './PostEmojiState';

const STAGGER_MS = 35;
const RISE = 12;
/**
 * Critical damping for this mass and stiffness would be 2 * √660, about 51. At 16 the spring
 * overshoots its target before it settles, which gives the cells their bounce.
 */
const SPRING = { mass: 1, stiffness: 660, damping: 16 };

interface Props {
  visible: boolean;
  /** Where the heart is in the window. */
  anchor: Anchor;
  /**
   * The emoji whose cell is highlighted. With null, or an emoji that is not in the row, no cell
   * is.
   */
  mine: string | null;
  onPick: (emoji: string) => void;
  onClose: () => void;
  onHidden: () => void;
}

export function EmojiPicker({ visible, anchor, mine, onPick, onClose, onHidden }: Props) {
  const strings = usePack(postStrings);
  const { width } = useWindowDimensions();
  const { left, top } = placePicker(anchor, width);
  // placePicker measures from the left edge, but `start` is the right edge in a right-to-left
  // layout, so the distance is mirrored. With a window of 400 and left at 20, start becomes 400 -
  // 246 - 20 = 134, and the bar covers the same pixels.
  const start = direction.isRTL ? width - PICKER.width - left : left;

  return (
    <Overlay
      visible={visible}
      onClose={onClose}
      onHidden={onHidden}
      timing={ZOOM_TIMING}
      label={strings.reactions}
      backdropColor="transparent"
    >
      {(progress) => (
        <Zoom progress={progress} style={[styles.bar, { start, top }]}>
          {POST_EMOJIS.map((emoji, place) => (
            <EmojiCell key={emoji} emoji={emoji} place={place} isMine={emoji === mine} onPick={onPick} />
          ))}
        </Zoom>
      )}
    </Overlay>
  );
}

function EmojiCell({
  emoji,
  place,
  isMine,
  onPick,
}: Pick<Props, 'onPick'> & { emoji: string; place: number; isMine: boolean }) {
  const arrival = useSharedValue(0);
  // The first cell starts at once, the fifth after 4 * 35 = 140 ms.
  useEffect(() => arrival.set(withDelay(place * STAGGER_MS, withSpring(1, SPRING))), [arrival, place]);
  // At arrival 0 a cell is 12 below its place and has no size. Past 1, during the overshoot, it is
  // slightly above its place and larger than normal.
  const springIn = useAnimatedStyle(() => ({
    transform: [{ translateY: (1 - arrival.get()) * RISE }, { scale: arrival.get() }],
  }));

  function pick() {
    hapticSelection();
    onPick(emoji);
  }

  return (
    <AnimatedView style={springIn}>
      <Pressable
        accessibilityLabel={emoji}
        onPress={pick}
        style={({ pressed }) => [styles.cell, isMine && styles.mine, pressed && styles.pressed]}
      >
        <Text allowFontScaling={false} style={styles.emoji}>
          {emoji}
        </Text>
      </Pressable>
    </AnimatedView>
  );
}

const styles = StyleSheet.create({
  bar: {
    position: 'absolute',
    width: PICKER.width,
    height: PICKER.height,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 1,
    borderRadius: 999,
    borderColor: P.line,
    backgroundColor: P.surface,
    boxShadow: '0 6px 18px rgba(0,0,0,0.3)',
  },
  cell: {
    width: PICKER.cell,
    height: PICKER.cell,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 999,
  },
  mine: { backgroundColor: P.yellow },
  pressed: { transform: [{ scale: 1.25 }] },
  emoji: { fontSize: 28, lineHeight: 36 },
});
