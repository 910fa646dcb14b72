/*
 * Maps one sheet action onto a ListRow. Danger recolours the row and drops the chevron; busy puts
 * a spinner in the chevron's place and disables the row.
 */
import { Icon, toGlyph, type IconSource } from '@/ui/icons/Icon';
import { ActivityIndicator, StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

interface Props {
  icon: IconSource;
  label: string;
  sub?: string;
  onPress: () => void;
  danger?: boolean;
  /** Shows a spinner and takes no presses. */
  busy?: boolean;
  /** The last row of its group draws no divider. */
  last?: boolean;
}

export function BrandSheetRow({ icon, label, sub, onPress, danger, busy, last }: Props) {
  // Shared by icon and label so that both turn red together; the subtitle keeps the colour that
  // ListRow gives it.
  const color = danger ? P.redText : P.ink;
  return (
    <ListRow
      title={label}
      subtitle={sub}
      accessibilityLabel={label}
      titleStyle={[styles.label, { color }]}
      leading={
        <View style={styles.icon}>
          <Icon {...toGlyph(icon)} size={20} color={color} />
        </View>
      }
      trailing={busy && <ActivityIndicator aria-hidden />}
      chevron={!danger && !busy}
      disabled={busy}
      onPress={onPress}
      style={!last && styles.divided}
    />
  );
}

/**
 * The divider is hairlineWidth thick, the thinnest line that the platform draws, and is added to
 * rows not marked last.
 */
const styles = StyleSheet.create({
  icon: { width: 24, alignItems: 'center' },
  label: { fontFamily: fonts.PoppinsRegular, fontSize: 15.5 },
  divided: { borderBottomWidth: StyleSheet.hairlineWidth, borderBottomColor: P.line },
});
