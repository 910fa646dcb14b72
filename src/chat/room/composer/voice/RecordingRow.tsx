/*
 * Takes the field's place while a voice note is recorded, with the elapsed time, the sound levels
 * and a button to discard it. Time and levels come from the recorder's meter, the phase from its
 * recState. Sending is not done here but by Composer's button or the end of the hold.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { BRAND } from '@/chat/core/BRAND';
import { chatTheme } from '@/chat/core/chatTheme';
import { roomStrings } from '@/chat/room/roomStrings';
import { formatDuration } from '@/core/format/formatDuration';
import { usePack } from '@/i18n/usePack';
import { useStore } from '@/lib/useStore';
import { useBackButton } from '@/navigation/useBackButton';
import { IconButton } from '@/ui/buttons/IconButton';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import type { VoiceRecorder } from './createVoiceRecorder';
import { useLeaveRoom } from './useLeaveRoom';

export function RecordingRow({ recorder, style }: { recorder: VoiceRecorder; style: StyleProp<ViewStyle> }) {
  const strings = usePack(roomStrings);
  const { elapsedMs, levels } = useStore(recorder.meter);
  const isHeld = useStore(recorder.recState) === 'holding';
  const leaveRoom = useLeaveRoom();
  // Composer mounts this row only while recState is not 'idle', so Back goes through leaveRoom
  // just during a recording.
  useBackButton(() => void leaveRoom());

  // The row's styles come last, so that its centring wins over the box's flex-end. A bar is 4 high
  // at level 0, 14 at 0.5 and 24 at 1, so silence still shows.
  return (
    <View style={[style, styles.row]}>
      <IconButton
        icon="trash-2"
        label={strings.discardVoice}
        size={19}
        color={chatTheme.mute}
        onPress={() => void recorder.finishRecording(false)}
      />
      <View style={styles.dot} />
      <Text style={styles.time}>{formatDuration(elapsedMs)}</Text>
      <View style={styles.levels}>
        {levels.map((level, place) => (
          <View key={place} style={[styles.level, { height: 4 + 20 * level }]} />
        ))}
      </View>
      {isHeld && <Text style={styles.hint}>{strings.slideToCancel}</Text>}
    </View>
  );
}

/**
 * Bars that don't fit run out at the start and are clipped there, which keeps the last levels in
 * view. The time may not shrink, but the hint may.
 */
const styles = StyleSheet.create({
  row: { alignItems: 'center', gap: 6, paddingEnd: 14 },
  dot: { width: 9, height: 9, borderRadius: 5, backgroundColor: P.danger },
  time: { flexShrink: 0, minWidth: 34, fontSize: 14, color: chatTheme.text },
  levels: {
    flex: 1,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'flex-end',
    gap: 2,
    overflow: 'hidden',
  },
  level: { width: 3, borderRadius: 1.5, backgroundColor: BRAND.red },
  hint: { flexShrink: 1, fontSize: 12, color: chatTheme.mute },
});
