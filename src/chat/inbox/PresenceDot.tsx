import { useStrings } from '@/i18n/useStrings';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

/** Sits on the lower corner of the avatar beside it. */
export function PresenceDot() {
  return <View role="img" aria-label={useStrings().online} style={styles.dot} />;
}

const styles = StyleSheet.create({
  dot: {
    position: 'absolute',
    end: 0,
    bottom: 0,
    width: 14,
    height: 14,
    borderRadius: 7,
    borderWidth: 2,
    borderColor: P.bg,
    backgroundColor: P.yellow,
  },
});
