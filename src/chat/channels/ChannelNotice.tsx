/*
 * Centres a muted message in the free space, with a retry button when the caller gives a way to
 * load again.
 */
import { useStrings } from '@/i18n/useStrings';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { ChannelButton } from './ChannelButton';
import { look } from './look';

interface Props {
  /**
   * Left out, it becomes the common text for a failed load, so a notice about anything else has to
   * bring its own.
   */
  text?: string;
  /** Given after a failed load. */
  onRetry?: () => void;
}

/** Stands where the updates would. */
export function ChannelNotice({ text, onRetry }: Props) {
  const strings = useStrings();
  return (
    <View style={styles.notice}>
      <Typography center style={look.mute}>
        {text ?? strings.loadFailed}
      </Typography>
      {onRetry && <ChannelButton title={strings.retry} onPress={onRetry} />}
    </View>
  );
}

const styles = StyleSheet.create({
  notice: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: 16, padding: 24 },
});
