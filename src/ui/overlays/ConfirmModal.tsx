/*
 * Asks a question in a Dialog whose visibility lives here and is switched through the ref handle.
 * The buttons and the header's cross all go through answer, which hides the dialog before it runs
 * the matching callback. Dialog gets no onClose, so the backdrop and the back button leave it
 * open.
 */
import { useImperativeHandle, useState, type Ref } from 'react';
import type { StyleProp, TextStyle, ViewStyle } from 'react-native';

import { useStrings } from '@/i18n/useStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { BrandButtonRow } from '@/ui/buttons/BrandButtonRow';
import { IconButton } from '@/ui/buttons/IconButton';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { Dialog } from './Dialog';

export interface ConfirmModalHandle {
  /**
   * `then` runs at once, before React has drawn the dialog, so it must not count on the dialog
   * being on screen.
   */
  show: (then?: () => void) => void;
  /**
   * Closes without an answer: neither onPressYes nor onPressNo runs.
   */
  hide: () => void;
}

interface Props {
  ref?: Ref<ConfirmModalHandle>;
  title?: string;
  message?: string;
  submessage?: string;
  yesTitle?: string;
  noTitle?: string;
  onPressYes?: () => void;
  onPressNo?: () => void;
  hideHeader?: boolean;
  /**
   * Leaves one centred button, which answers yes and reads strings.ok unless yesTitle is given.
   */
  hideNo?: boolean;
  styleTitle?: StyleProp<TextStyle>;
  styleBottom?: StyleProp<ViewStyle>;
}

/** A yes-or-no question, opened through its handle. Only its own controls close it. */
export function ConfirmModal({
  ref,
  title,
  message,
  submessage,
  yesTitle,
  noTitle,
  onPressYes,
  onPressNo,
  hideHeader,
  hideNo,
  styleTitle,
  styleBottom,
}: Props) {
  const strings = useStrings();
  const [visible, setVisible] = useState(false);

  useImperativeHandle(ref, () => ({
    show(then) {
      setVisible(true);
      then?.();
    },
    hide: () => setVisible(false),
  }));

  // Hiding comes first so that a callback may call show again: its setVisible(true) is then the
  // later update and wins. The cross passes onPressNo, so dismissing counts as no.
  function answer(callback?: () => void) {
    setVisible(false);
    callback?.();
  }

  // The title goes in as label, not as title, because Dialog would otherwise draw a second heading
  // above this header.
  return (
    <Dialog visible={visible} label={title ?? message}>
      {!hideHeader && (
        <View style={styles.header}>
          <Typography variant="heading" center style={styles.title}>
            {title}
          </Typography>
          <IconButton icon="x" label={strings.close} onPress={() => answer(onPressNo)} />
        </View>
      )}
      {message ? (
        <Typography role="heading" variant="title" center style={styleTitle}>
          {message}
        </Typography>
      ) : null}
      {submessage ? (
        <Typography color="mute" center>
          {submessage}
        </Typography>
      ) : null}
      <View style={[styles.buttons, styleBottom]}>
        {hideNo ? (
          <BrandButton
            title={yesTitle ?? strings.ok}
            onPress={() => answer(onPressYes)}
            style={styles.onlyButton}
          />
        ) : (
          <BrandButtonRow
            outlineLabel={noTitle ?? strings.no}
            primaryLabel={yesTitle ?? strings.yes}
            onOutlinePress={() => answer(onPressNo)}
            onPrimaryPress={() => answer(onPressYes)}
          />
        )}
      </View>
    </Dialog>
  );
}

/**
 * The negative margins reach into Dialog's padding of 22, so the header starts 22 - 12 = 10 from
 * the card's top and sides. The lone button's bottom margin of 12 cancels the -12 of its
 * container.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    marginTop: -12,
    marginHorizontal: -12,
    marginBottom: -4,
  },
  title: { flex: 1, marginStart: 44 },
  onlyButton: { alignSelf: 'center', minWidth: '60%', marginBottom: 12 },
  buttons: { marginTop: 10, marginBottom: -12 },
});
