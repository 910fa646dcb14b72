import { useRef } from 'react';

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
  return (
    <View style={styles.zones}>
      <Zone label={strings.previousStory} flex={1} onTap={() => onStep('previous')} onHold={onHold} />
      <Zone label={strings.nextStory} flex={forwardShare} onTap={() => onStep('next')} onHold={onHold} />
    </View>
  );
}

function Zone({
  label,
  flex,
  onTap,
  onHold,
}: Pick<Props, 'onHold'> & { label: string; flex: number; onTap: () => void }) {
  const startX = useRef<number>(undefined);
  return (
    <Pressable
      accessibilityLabel={label}
      delayLongPress={HOLD_MS}
      onPressIn={({ nativeEvent }) => {
        startX.current = nativeEvent.pageX;
      }}
      onPress={({ nativeEvent: { pageX } }) => {
        const wasSwipe = Math.abs(pageX - (startX.current ?? pageX)) > TAP_SLOP;
        startX.current = undefined;
        if (!wasSwipe) onTap();
      }}
      onLongPress={onHold && (() => onHold(true))}
      onPressOut={() => onHold?.(false)}
      style={{ flex }}
    />
  );
}

const styles = StyleSheet.create({ zones: { ...StyleSheet.absoluteFill, flexDirection: 'row' } });
