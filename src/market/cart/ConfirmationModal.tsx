/*
 * Asks a question in a dialog with a cancelling and a confirming button. It holds no state of its
 * own: the owner sets `isVisible` and has to clear it in `onClose`, and after a confirmation as
 * well. One colour is chosen for the icon and the confirming button.
 */
import type { ComponentProps } from 'react';

import { BigButton } from '@/ui/buttons/BigButton';
import { Icon } from '@/ui/icons/Icon';
import { Dialog } from '@/ui/overlays/Dialog';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';
import { wp } from '@/ui/theme/scaling';
import { useTheme } from '@/ui/theme/useTheme';

interface Props {
  isVisible: boolean;
  /**
   * Runs for the cancelling button and when the `Dialog` itself asks to be closed.
   */
  onClose: () => void;
  /** Does not close the dialog. */
  onConfirm: () => void;
  title: string;
  message: string;
  confirmText: string;
  cancelText: string;
  icon?: ComponentProps<typeof Icon>;
}

export function ConfirmationModal({
  isVisible,
  onClose,
  onConfirm,
  title,
  message,
  confirmText,
  cancelText,
  icon,
}: Props) {
  const { isDark } = useTheme();
  // A colour given with the icon wins over the theme. It is set after the spread of `icon`,
  // whereas `size` stands before it and can be overridden. The button's text is `onYellow` only
  // when the yellow was chosen here; with a given colour it is `onRed`, also in the dark.
  const color = icon?.color ?? (isDark ? P.yellow : P.red);
  return (
    <Dialog visible={isVisible} onClose={onClose} label={title}>
      <View style={styles.content}>
        {icon && <Icon size={wp(10)} {...icon} color={color} />}
        <Typography role="heading" variant="title" center>
          {title}
        </Typography>
        <Typography center>{message}</Typography>
      </View>
      <View style={styles.buttons}>
        <View style={styles.half}>
          <BigButton title={cancelText} color={P.surface} textColor={P.ink} onPress={onClose} />
        </View>
        <View style={styles.half}>
          <BigButton
            title={confirmText}
            color={color}
            textColor={isDark && !icon?.color ? P.onYellow : P.onRed}
            onPress={onConfirm}
          />
        </View>
      </View>
    </Dialog>
  );
}

const styles = StyleSheet.create({
  content: { alignItems: 'center', gap: 8 },
  buttons: { flexDirection: 'row', gap: 12, marginTop: 12 },
  half: { flex: 1 },
});
