/*
 * Supplies the buttons and choice rows of the text composers. `TextTool` is the common round-ended
 * button, and `FontRow` builds its choices from it, while `ColorRow` draws rings with swatches.
 * Nothing here stores a choice: the rows mark the `value` they are given and report a tap through
 * `onChange`.
 */
import { PAINT } from '@/social/stories/layers/canvas';
import { TEXT_COLORS } from '@/social/stories/layers/textTables';
import { Touchable, type TouchableProps } from '@/ui/buttons/Touchable';
import { Icon, type IconName } from '@/ui/icons/Icon';
import { ScrollView, StyleSheet, Text, View } from '@/ui/primitives';
import { colorName } from '@/ui/theme/colorName';
import { useDecorativeFonts } from '@/ui/theme/decorativeFonts';
import { fonts } from '@/ui/theme/fonts';
import { mediaColor } from '@/ui/theme/pinkColors';
import { withAlpha } from '@/ui/theme/rgb';

/**
 * `family` is both the value stored in the form and the font that the label is drawn in, so it
 * must be unique within a list: it is the key too.
 */
export interface FontChoice {
  family: string;
  label: string;
}

interface ToolProps extends TouchableProps {
  caption?: string;
  icon?: IconName;
  fontFamily?: string;
  filled?: boolean;
}

/**
 * Shows the icon if there is one, and the caption otherwise. The other props go to `Touchable`,
 * except that `style` is replaced by the tool's own.
 */
export function TextTool({
  caption,
  icon,
  fontFamily = fonts.PoppinsSemiBold,
  filled,
  ...button
}: ToolProps) {
  // `filled` decides whenever it is given, even as false. Without it, the look follows `selected`.
  // So "Done" can be white without being announced as selected.
  const isLight = filled ?? button.selected;
  return (
    <Touchable {...button} style={[styles.tool, isLight && styles.light]}>
      {icon ? (
        <Icon name={icon} size={18} color={PAINT.white} />
      ) : (
        <Text style={[styles.caption, { fontFamily, color: isLight ? PAINT.ink : PAINT.white }]}>
          {caption}
        </Text>
      )}
    </Touchable>
  );
}

interface RowProps {
  value: string;
  onChange: (value: string) => void;
}

export function FontRow({ choices, value, onChange }: RowProps & { choices: readonly FontChoice[] }) {
  // Without the decorative fonts there is nothing to choose from, so the whole row goes and the
  // form keeps its font.
  if (!useDecorativeFonts()) return null;
  return (
    <ScrollView
      horizontal
      keyboardShouldPersistTaps="always"
      contentContainerStyle={[styles.row, styles.fonts]}
    >
      {choices.map(({ family, label }) => (
        <TextTool
          key={family}
          caption={label}
          fontFamily={family}
          selected={family === value}
          onPress={() => onChange(family)}
        />
      ))}
    </ScrollView>
  );
}

/**
 * Colours are compared as strings, so a `value` written differently from its entry, such as in
 * other letter case, leaves no ring marked.
 */
export function ColorRow({
  value,
  onChange,
  colors = TEXT_COLORS,
}: RowProps & { colors?: readonly string[] }) {
  // Taps persist so that a colour can be picked while the keyboard is up, without a first tap that
  // only closes it. The swatch is drawn in `mediaColor(color)`, but `onChange` gets the colour as
  // listed.
  return (
    <ScrollView horizontal keyboardShouldPersistTaps="always" contentContainerStyle={styles.row}>
      {colors.map((color) => (
        <Touchable
          key={color}
          aria-label={colorName(color)}
          selected={color === value}
          onPress={() => onChange(color)}
          style={[styles.ring, color === value && styles.chosen]}
        >
          <View style={[styles.swatch, { backgroundColor: mediaColor(color) }]} />
        </Touchable>
      ))}
    </ScrollView>
  );
}

/**
 * `ring` has a transparent border from the start, so choosing a colour only recolours it and moves
 * nothing. Its 2-point border leaves 40 of the 44 points for the 30-point swatch.
 */
const styles = StyleSheet.create({
  tool: {
    minWidth: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    paddingHorizontal: 14,
    borderRadius: 22,
    backgroundColor: withAlpha(PAINT.white, 0.16),
  },
  light: { backgroundColor: PAINT.white },
  caption: { fontSize: 15 },
  row: { paddingHorizontal: 12, paddingVertical: 4 },
  fonts: { gap: 8 },
  ring: {
    width: 44,
    height: 44,
    alignItems: 'center',
    justifyContent: 'center',
    borderWidth: 2,
    borderRadius: 22,
    borderColor: 'transparent',
  },
  chosen: { borderColor: PAINT.white },
  swatch: { width: 30, height: 30, borderWidth: 1.5, borderRadius: 15, borderColor: PAINT.white },
});
