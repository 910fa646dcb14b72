/*
 * Draws one way of naming a person as a radio button with a text field beside it. It keeps no
 * state: the parent says whether the row is chosen and what it holds.
 */
import { Checkbox } from '@/ui/inputs/Checkbox';
import { StyleSheet, TextInput, View } from '@/ui/primitives';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

interface Props {
  /** What the person is named by. */
  label: string;
  isChosen: boolean;
  value: string;
  onChoose: () => void;
  /** Typing chooses the row too. */
  onChangeText: (text: string) => void;
}

export function ModeRow({ label, isChosen, value, onChoose, onChangeText }: Props) {
  // The field stays editable while the row is not chosen, or typing could not choose it. Radio and
  // field both carry the label for screen readers.
  return (
    <View style={[brand.input, styles.row, isChosen && styles.chosen]}>
      <Checkbox radio label={label} checked={isChosen} onChange={onChoose}>
        <View />
      </Checkbox>
      <TextInput
        accessibilityLabel={label}
        placeholder={label}
        autoCapitalize="none"
        autoCorrect={false}
        value={value}
        onChangeText={onChangeText}
        style={styles.field}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', paddingVertical: 2 },
  chosen: { borderColor: P.success },
  field: { flex: 1, minHeight: 44, fontSize: 15 },
});
