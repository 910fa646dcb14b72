/*
 * Shows a sliding modal with two coloured halves and a close button. It is open from the moment it
 * mounts and keeps that flag to itself.
 */
import { useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useStrings } from '@/i18n/useStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { Modal, StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

/** The room kept over a story for a second view of it: two tabs that hold nothing yet. */
export function Viewstory() {
  const strings = useStrings();
  const insets = useSafeAreaInsets();
  const [isOpen, setOpen] = useState(true);
  // Nothing sets the flag back to true, so showing the modal again takes a new mount. The system
  // back action ends here too.
  const close = () => setOpen(false);

  // The button is positioned absolutely, so the padding does not move it and it adds the inset
  // itself: an inset of 47 puts it at 55.
  return (
    <Modal visible={isOpen} animationType="slide" onRequestClose={close}>
      <View style={[styles.tabs, { paddingTop: insets.top }]}>
        <View style={[styles.tab, { backgroundColor: P.red }]} />
        <View style={[styles.tab, { backgroundColor: P.yellow }]} />
        <IconButton
          icon="x"
          variant="overMedia"
          label={strings.close}
          onPress={close}
          style={[styles.close, { top: insets.top + 8 }]}
        />
      </View>
    </Modal>
  );
}

const styles = StyleSheet.create({
  tabs: { flex: 1, flexDirection: 'row', backgroundColor: P.black },
  tab: { flex: 1 },
  close: { position: 'absolute', end: 12 },
});
