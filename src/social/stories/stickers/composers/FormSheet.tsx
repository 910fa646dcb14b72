/*
 * Draws the sheet that the sticker composers share: a header with cancel, title and Done, then the
 * caller's fields, then a note. It keeps no form state; the composer owns the values, decides when
 * Done may be pressed and passes the callbacks down. Pressing Done only calls `onDone`, so closing
 * the sheet afterwards is up to whoever controls `visible`.
 */
import type { ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useStrings } from '@/i18n/useStrings';
import { TextButton } from '@/ui/buttons/TextButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Sheet } from '@/ui/overlays/Sheet';
import { ActivityIndicator, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

interface Props {
  visible: boolean;
  title: string;
  /** Explains the sticker, under the form. */
  note: string;
  onClose: () => void;
  /**
   * Left out by a form that ends with a pick among its children. The header then shows an empty
   * space in place of the button, so that the title still has something on both sides.
   */
  onDone?: () => void;
  doneDisabled?: boolean;
  /**
   * Swaps the word on the button for a spinner. Cancel stays usable meanwhile.
   */
  busy?: boolean;
  children: ReactNode;
}

export function FormSheet({ visible, title, note, onClose, onDone, doneDisabled, busy, children }: Props) {
  const strings = useStrings();
  const insets = useSafeAreaInsets();
  // Either reason blocks the press and dims the button, so a form that is busy cannot be sent
  // twice.
  const isLocked = Boolean(doneDisabled || busy);
  return (
    <Sheet
      visible={visible}
      label={title}
      onClose={onClose}
      style={{ paddingBottom: insets.bottom + 14 }}
      contentStyle={styles.form}
    >
      <View style={styles.header}>
        <TextButton title={strings.cancel} color={P.mute} onPress={onClose} />
        <Typography role="heading" variant="heading" numberOfLines={1} center style={styles.title}>
          {title}
        </Typography>
        {onDone ? (
          <Touchable
            aria-label={strings.Done}
            aria-busy={busy}
            disabled={isLocked}
            onPress={onDone}
            style={[styles.done, isLocked && styles.locked]}
          >
            {busy ? (
              <ActivityIndicator aria-hidden size="small" color={P.onRed} />
            ) : (
              <Typography variant="strong" color="onRed">
                {strings.Done}
              </Typography>
            )}
          </Touchable>
        ) : (
          <View style={styles.space} />
        )}
      </View>
      {children}
      <Typography variant="caption" color="mute">
        {note}
      </Typography>
    </Sheet>
  );
}

const styles = StyleSheet.create({
  form: { gap: 10 },
  header: { flexDirection: 'row', alignItems: 'center', gap: 8, marginBottom: 4 },
  title: { flex: 1 },
  done: {
    minWidth: 68,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: 22,
    backgroundColor: P.red,
  },
  locked: { opacity: 0.4 },
  space: { width: 60 },
});
