/*
 * Shows a finished voice recording with its length, its levels and buttons to discard or send it.
 * It keeps no state: the caller says whether sending is under way and carries out both actions.
 */
import { usePack } from '@/i18n/usePack';
import { fmtTime } from '@/media/video/fmtTime';
import { commentStrings } from '@/social/comments/commentStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import type { VoiceRecording } from './startVoice';
import { VoiceLevels } from './VoiceLevels';

interface Props {
  recording: VoiceRecording;
  /**
   * While this is true, the recording cannot be discarded, and the send button shows that it is
   * loading and changes its label.
   */
  isSending: boolean;
  onSend: () => void;
  onDiscard: () => void;
}

/** A recording on its way, or one that could not be posted and can be sent again. */
export function UnsentVoiceBar({ recording: { durationMs, waveform }, isSending, onSend, onDiscard }: Props) {
  const strings = usePack(commentStrings);

  // The recording counts in milliseconds and fmtTime takes seconds, so 12000 is passed as 12.
  return (
    <View style={styles.bar}>
      <IconButton
        icon="trash-2"
        label={strings.cancelRecording}
        size={18}
        color={P.mute}
        disabled={isSending}
        onPress={onDiscard}
      />
      <Typography variant="mono">{fmtTime(durationMs / 1000)}</Typography>
      <VoiceLevels levels={waveform} />
      <IconButton
        icon="arrow-up"
        label={isSending ? strings.sending : strings.sendVoice}
        variant="primary"
        size={18}
        loading={isSending}
        onPress={onSend}
      />
    </View>
  );
}

const styles = StyleSheet.create({ bar: { flex: 1, flexDirection: 'row', alignItems: 'center', gap: 6 } });
