/*
 * Lays out up to two buttons in a row, the secondary one first as plain text and the primary one
 * as a pill. Either is left out when its label is missing or empty, yet both handlers are
 * required.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { BrandOutlineButton } from '@/ui/buttons/BrandOutlineButton';
import { BrandPrimaryButton } from '@/ui/buttons/BrandPrimaryButton';
import { pair } from '@/ui/buttons/pair';
import { TextButton } from '@/ui/buttons/TextButton';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

interface Props {
  /** A button without a label is not drawn. */
  primary?: string;
  /**
   * Drawn in upper case, while the primary label keeps its own.
   */
  secondary?: string;
  unfilled?: boolean;
  onPrimary: () => void;
  /**
   * Called without the press event, so a handler with optional parameters gets none by accident.
   */
  onSecondary: () => void;
  style?: StyleProp<ViewStyle>;
}

/** The row of buttons under the lock's pad or panel. */
export function LockActions({ primary, secondary, unfilled, onPrimary, onSecondary, style }: Props) {
  // Both components take the same props here, so one element serves either look.
  const Pill = unfilled ? BrandOutlineButton : BrandPrimaryButton;
  return (
    <View style={[pair.row, styles.row, style]}>
      {secondary ? (
        <TextButton
          title={secondary.toUpperCase()}
          color={P.mute}
          onPress={() => onSecondary()}
          style={[pair.half, styles.cell]}
        />
      ) : null}
      {primary ? <Pill title={primary} onPress={onPrimary} style={[pair.half, styles.cell]} /> : null}
    </View>
  );
}

const styles = StyleSheet.create({
  row: { alignItems: 'center' },
  cell: { marginBottom: 0 },
});
