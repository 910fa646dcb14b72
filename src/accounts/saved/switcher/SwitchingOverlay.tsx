/*
 * Covers the whole screen with a spinner and the name of the account that is being switched to,
 * for as long as its parent mounts it.
 */
import { noop } from 'es-toolkit';

import { fill } from '@/i18n/fill';
import { useStrings } from '@/i18n/useStrings';
import { ActivityIndicator, Modal, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

export function SwitchingOverlay({ name }: { name: string }) {
  const strings = useStrings();
  // The empty close handler keeps Android's back button from dismissing the cover in the middle of
  // a switch. The spinner is hidden from screen readers, and the text is announced instead.
  return (
    <Modal transparent animationType="fade" onRequestClose={noop}>
      <View style={styles.cover}>
        <ActivityIndicator aria-hidden size="large" />
        <Typography variant="heading" center aria-live="polite">
          {fill(strings.acctSwitching, { u: name })}
        </Typography>
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  cover: {
    flex: 1,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 16,
    padding: 24,
    backgroundColor: P.bg,
  },
});
