/*
 * Shows a voice recording while it runs and ends it at the time limit. The levels of the take
 * drive it: their number gives the elapsed time, their values the bars. At the limit it calls
 * onDone, as the send button does; stopping or discarding the take is left to onDone and onCancel.
 */
import { useEffect, useEffectEvent } from 'react';
import { useAnimatedStyle, useSharedValue, withRepeat, withTiming } from 'react-native-reanimated';

import { usePack } from '@/i18n/usePack';
import { useStore } from '@/lib/useStore';
import { fmtTime } from '@/media/video/fmtTime';
import { LEVEL_INTERVAL_MS } from '@/platform/audio/levelFromDecibels';
import { commentStrings } from '@/social/comments/commentStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { AnimatedView, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { MAX_COMMENT_VOICE_MS, type VoiceTake } from './startVoice';
import { VoiceLevels } from './VoiceLevels';

const BLINK = { duration: 500 };

interface Props {
  take: VoiceTake;
  onDone: () => void;
  onCancel: () => void;
}

/** The running time and the sound level of a recording. It sends by itself at the time limit. */
export function VoiceRecorderBar({ take, onDone, onCancel }: Props) {
  const strings = usePack(commentStrings);
  const levels = useStore(take.levels);
  // Not by the clock: behind another app the recorder pauses, and levels come only while it records.
  const elapsedMs = Math.min(levels.length * LEVEL_INTERVAL_MS, MAX_COMMENT_VOICE_MS);
  // The elapsed time is capped at exactly the limit, so equality is enough and stays true if more
  // levels come.
  const isFull = elapsedMs === MAX_COMMENT_VOICE_MS;
  // Calls the latest onDone without making it a dependency. Otherwise a parent that passes a new
  // function on each render would set the effect off again while the recording is full.
  const finish = useEffectEvent(onDone);
  useEffect(() => {
    if (isFull) finish();
  }, [isFull]);

  return (
    <View style={styles.bar}>
      <IconButton
        icon="trash-2"
        label={strings.cancelRecording}
        size={18}
        color={P.mute}
        onPress={onCancel}
      />
      <BlinkingDot />
      <Typography role="timer" variant="mono">
        {fmtTime(elapsedMs / 1000)}
      </Typography>
      <VoiceLevels levels={levels} />
      <IconButton icon="arrow-up" label={strings.sendVoice} variant="primary" size={18} onPress={onDone} />
    </View>
  );
}

function BlinkingDot() {
  const opacity = useSharedValue(1);
  const blink = useAnimatedStyle(() => ({ opacity: opacity.get() }));
  // Repeats without end and in reverse, so the dot fades from 1 to 0.2 in 500 ms and back in the
  // same time instead of jumping. The shared value changes without rendering the bar again.
  useEffect(() => opacity.set(withRepeat(withTiming(0.2, BLINK), -1, true)), [opacity]);
  return <AnimatedView style={[styles.dot, blink]} />;
}

const styles = StyleSheet.create({
  bar: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 6 },
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: P.red },
});
