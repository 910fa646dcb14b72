/*
 * Draws one language as a radio row, with a flag if there is one, its English label and its own
 * name. The row keeps no state: the parent decides which one is selected and reacts to the press.
 */
import { Touchable } from '@/ui/buttons/Touchable';
import { Avatar } from '@/ui/images/Avatar';
import { getCountryFlagImage } from '@/ui/images/getCountryFlagImage';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { isDarkTheme, P } from '@/ui/theme/P';

interface Props {
  label: string;
  nativeLabel: string;
  /** The country whose flag stands for the language. */
  flag?: string;
  /**
   * Sets both the checked state for screen readers and the border colour.
   */
  selected: boolean;
  onPress: () => void;
}

/**
 * The selected colour comes after `styles.row` in the style array and so replaces only its border
 * colour. Screen readers get `label` alone, which is also the name the pop-up's test finds the row
 * by.
 */
export function LanguageItem({ label, nativeLabel, flag, selected, onPress }: Props) {
  return (
    <Touchable
      role="radio"
      aria-checked={selected}
      accessibilityLabel={label}
      onPress={onPress}
      style={[styles.row, selected && { borderColor: isDarkTheme() ? P.yellow : P.red }]}
    >
      {flag ? <Avatar uri={getCountryFlagImage(flag)} size={28} standIn="picture" /> : null}
      <Typography style={styles.label}>{label}</Typography>
      <Typography color="mute">{nativeLabel}</Typography>
    </Touchable>
  );
}

/**
 * The border is equally wide in both states, so selecting a row does not move its content. `flex:
 * 1` on the label pushes the native name to the far end.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: 12,
    minHeight: 56,
    marginBottom: 10,
    paddingHorizontal: 14,
    borderRadius: 14,
    borderWidth: 1.5,
    borderColor: P.line,
  },
  label: { flex: 1 },
});
