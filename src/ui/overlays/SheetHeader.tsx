/*
 * Draws the top of a sheet: the grab handle, an optional eyebrow and the title line. The handle is
 * only a picture; SheetPanel wraps the whole header in the drag gesture. Without a title the line
 * is left out, and with it `leading`, `right` and the close button.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { useStrings } from '@/i18n/useStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';
import { withAlpha } from '@/ui/theme/rgb';

export interface SheetHeaderProps {
  title?: string;
  eyebrow?: string;
  /** Drawn before the title. */
  leading?: ReactNode;
  /** Drawn beside the title, in place of the close button. */
  right?: ReactNode;
  /**
   * Without it no close button is drawn.
   */
  onClose?: () => void;
  /** Holds the close button back. */
  busy?: boolean;
  handleStyle?: StyleProp<ViewStyle>;
}

export function SheetHeader({
  title,
  eyebrow,
  leading,
  right,
  onClose,
  busy,
  handleStyle,
}: SheetHeaderProps) {
  const strings = useStrings();
  // With no title line beneath it, the eyebrow needs a bottom margin of its own.
  const overline = eyebrow ? (
    <Text style={[brand.eyebrow, !title && styles.loneEyebrow]}>{eyebrow}</Text>
  ) : null;

  // The eyebrow has one of two places. With both `leading` and a title it stands in the title's
  // column, beside `leading`; otherwise it stands above the line. The two conditions exclude each
  // other, so it is never drawn twice. `right` gives way to the close button only when null or
  // undefined, so false leaves that corner empty.
  return (
    <View style={styles.header}>
      <View style={[styles.handle, handleStyle]} />
      {!(leading && title) && overline}
      {title ? (
        <View style={styles.titleLine}>
          {leading}
          <View style={styles.title}>
            {leading && overline}
            <Typography role="heading" variant="title" numberOfLines={2}>
              {title}
            </Typography>
          </View>
          {right ??
            (onClose && (
              <IconButton
                icon="x"
                label={strings.close}
                color={P.mute}
                disabled={busy}
                staysOpen
                onPress={() => onClose()}
                style={styles.close}
              />
            ))}
        </View>
      ) : null}
    </View>
  );
}

/**
 * The title takes the free width, which pushes what follows it to the end of the line.
 */
const styles = StyleSheet.create({
  header: { paddingHorizontal: 16, paddingTop: 10 },
  handle: {
    alignSelf: 'center',
    width: 44,
    height: 5,
    marginBottom: 12,
    borderRadius: 3,
    backgroundColor: withAlpha(P.ink, 0.22),
  },
  loneEyebrow: { marginBottom: 10, marginStart: 2 },
  titleLine: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 8,
    minHeight: 44,
    marginTop: -4,
    marginBottom: 6,
  },
  title: { flex: 1 },
  close: { marginEnd: -10 },
});
