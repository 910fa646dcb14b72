/*
 * Stacks a backdrop, a bar of three parts and the children on a black page, all inside one `Form`.
 * While `sending` is busy the `Form` closes what it holds, and the close button is marked
 * `staysOpen` so that the member can still leave. `onClose` falls back to `goBack`.
 */
import type { ReactNode } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { useStrings } from '@/i18n/useStrings';
import { goBack } from '@/navigation/navigate';
import { IconButton } from '@/ui/buttons/IconButton';
import { StatusBar, StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';
import { MIN_TARGET } from '@/ui/theme/sizes';

import { Form, type FormSending } from './Form';

interface Props {
  /** Of `useSubmit`: as for a `BrandScreen`. */
  sending?: FormSending;
  /**
   * Wins over `middle`, which is drawn only when this is missing or empty.
   */
  title?: string;
  /** Drawn in place of the title. */
  middle?: ReactNode;
  right?: ReactNode;
  /** Fills the screen behind the bar and the children. */
  backdrop?: ReactNode;
  children?: ReactNode;
  onClose?: () => void;
}

/** The frame of cameras and editors: black in every theme, with a close button. */
export function DarkScreen({ sending, title, middle, right, backdrop, children, onClose = goBack }: Props) {
  const strings = useStrings();
  const insets = useSafeAreaInsets();
  // The backdrop comes before the bar and the children, so they are painted over it. It gets no
  // positioning here: unless its own style takes it out of the layout, it pushes the bar down.
  return (
    <Form sending={sending} title={title}>
      <View style={[styles.screen, { paddingTop: insets.top, paddingBottom: insets.bottom + 8 }]}>
        <StatusBar barStyle="light-content" />
        {backdrop}
        <View style={styles.bar}>
          <View style={styles.side}>
            <IconButton variant="overMedia" icon="x" label={strings.close} staysOpen onPress={onClose} />
          </View>
          {title ? (
            <Text role="heading" numberOfLines={1} adjustsFontSizeToFit style={styles.title}>
              {title}
            </Text>
          ) : (
            middle
          )}
          <View style={[styles.side, styles.end]}>{right}</View>
        </View>
        {children}
      </View>
    </Form>
  );
}

/**
 * Both sides have `flex: 1` and are drawn even when `right` is empty, which keeps the title
 * centred.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: P.black },
  bar: { height: 60, flexDirection: 'row', alignItems: 'center', paddingHorizontal: 12 },
  side: { flex: 1, minWidth: MIN_TARGET, flexDirection: 'row', alignItems: 'center' },
  end: { justifyContent: 'flex-end' },
  title: { flexShrink: 1, fontFamily: fonts.PoppinsSemiBold, fontSize: 17, color: P.white },
});
