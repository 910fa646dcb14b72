/*
 * Draws the notice that ScreenErrorBoundary shows in place of what failed, with one button to try
 * again and one to leave. It keeps no state and only calls back: the boundary clears its failure
 * on either press, and on leaving it also navigates.
 */
import { useStrings } from '@/i18n/useStrings';
import { Pressable, StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

interface Props {
  /**
   * Chooses only the words of the second button, back or home. Where it leads is decided by
   * `onLeave`.
   */
  inScreen: boolean;
  /**
   * Has the failed part drawn again; if that throws once more, this notice returns.
   */
  onRetry: () => void;
  /**
   * The boundary goes back if it can and otherwise opens the buyer's home.
   */
  onLeave: () => void;
}

/** Drawn with the primitives alone, because it also stands in for the app's providers. */
export function ScreenErrorFallback({ inScreen, onRetry, onLeave }: Props) {
  // As the notice may replace the providers themselves, these strings have to be available without
  // one above it.
  const strings = useStrings();

  return (
    <View testID="screen-error" style={styles.screen}>
      <View aria-hidden style={styles.badge}>
        <Text style={styles.mark}>!</Text>
      </View>
      <Text role="heading" style={styles.title}>
        {strings.screenErrorTitle}
      </Text>
      <Text style={styles.body}>{strings.screenErrorBody}</Text>
      <View style={styles.buttons}>
        <Pressable role="button" onPress={onRetry} style={[styles.button, styles.retry]}>
          <Text style={[styles.label, styles.retryLabel]}>{strings.screenErrorRetry}</Text>
        </Pressable>
        <Pressable role="button" onPress={onLeave} style={styles.button}>
          <Text style={styles.label}>{inScreen ? strings.screenErrorBack : strings.screenErrorHome}</Text>
        </Pressable>
      </View>
    </View>
  );
}

/**
 * `retry` and `retryLabel` are laid over `button` and `label`, so they hold only the colours that
 * differ.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24, backgroundColor: P.bg },
  badge: {
    width: 56,
    height: 56,
    borderRadius: 28,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: P.surfaceAlt,
  },
  mark: { fontFamily: fonts.Anton, fontSize: 28, color: P.mute },
  title: {
    marginTop: 16,
    fontFamily: fonts.Anton,
    fontSize: 24,
    lineHeight: 32,
    textAlign: 'center',
    color: P.ink,
  },
  body: {
    marginTop: 8,
    fontFamily: fonts.InterRegular,
    fontSize: 16,
    lineHeight: 22,
    textAlign: 'center',
    color: P.mute,
  },
  buttons: { flexDirection: 'row', gap: 10, marginTop: 20 },
  button: {
    minHeight: 44,
    paddingHorizontal: 24,
    borderRadius: 999,
    justifyContent: 'center',
    backgroundColor: P.surfaceAlt,
  },
  retry: { backgroundColor: P.red },
  label: {
    fontFamily: fonts.Anton,
    fontSize: 14,
    letterSpacing: 0.6,
    textTransform: 'uppercase',
    color: P.ink,
  },
  retryLabel: { color: '#FFFFFF' },
});
