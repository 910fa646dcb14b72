import { useRef, useState } from 'react';

import { usePlayerStrings } from '@/social/stories/usePlayerStrings';
import { Pressable, StyleSheet, View } from '@/ui/primitives';

import type { Direction } from './usePlayback';

const HOLD_MS = 250;
/** A touch that travels further than this was a swipe. */
const TAP_SLOP = 20;

interface Props {
  onStep: (direction: Direction) => void;
  onHold?: (isHeld: boolean) => void;
  /** How many times as wide the forward zone is as the backward one. */
  forwardShare?: number;
}

export function TapZones({ onStep, onHold, forwardShare = 1 }: Props) {
  const strings = usePlayerStrings();
  const [isHeld, setHeld] = useState(false);

  function hold(next: boolean) {
    setHeld(next);
    onHold?.(next);
  }

  const zone = {
    // A switch and a screen reader hold without ever letting go, so the next long press does.
    onHold: onHold && (() => hold(!isHeld)),
    onRelease: () => hold(false),
  };
  return (
    <View style={styles.zones}>
      <Zone {...zone} label={strings.previousStory} flex={1} onTap={() => onStep('previous')} />
      <Zone {...zone} label={strings.nextStory} flex={forwardShare} onTap={() => onStep('next')} />
    </View>
  );
}

interface ZoneProps {
  label: string;
  flex: number;
  onTap: () => void;
  onHold?: () => void;
  onRelease: () => void;
}

function Zone({ label, flex, onTap, onHold, onRelease }: ZoneProps) {
  const startX = useRef<number>(undefined);
  return (
    <Pressable
      tapsGoOn
      accessibilityLabel={label}
      delayLongPress={HOLD_MS}
      onPressIn={({ nativeEvent }) => {
        startX.current = nativeEvent.pageX;
      }}
      onPress={({ nativeEvent: { pageX } }) => {
        const wasSwipe = Math.abs(pageX - (startX.current ?? pageX)) > TAP_SLOP;
        startX.current = undefined;
        onRelease();
        if (!wasSwipe) onTap();
      }}
      onLongPress={onHold}
      onPressOut={onRelease}
      style={{ flex }}
    />
  );
}

const styles = StyleSheet.create({ zones: { ...StyleSheet.absoluteFill, flexDirection: 'row' } });
