import { useStrings } from '@/i18n/useStrings';
import { TextButton } from '@/ui/buttons/TextButton';
import { ActivityIndicator, StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

interface ListFooterProps {
  loading: boolean;
  failed: boolean;
  onRetry: () => void;
}

/** The end of a list while its next page is on the way, or after that page failed. */
export function ListFooter({ loading, failed, onRetry }: ListFooterProps) {
  const strings = useStrings();

  if (loading) return <ActivityIndicator aria-label={strings.loading} style={styles.footer} />;
  if (!failed) return null;
  return (
    <View style={styles.footer}>
      <Text style={styles.message}>{strings.loadMoreFailed}</Text>
      <TextButton title={strings.retry} onPress={onRetry} />
    </View>
  );
}

const styles = StyleSheet.create({
  // With large letters, the button stands below the message.
  footer: {
    minHeight: 64,
    columnGap: 12,
    paddingHorizontal: 16,
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
  },
  message: { flexShrink: 1, fontSize: 13, textAlign: 'center', color: P.mute },
});
