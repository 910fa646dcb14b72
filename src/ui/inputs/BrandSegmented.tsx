/*
 * Draws one chip for each option and hands the value of a pressed one to `onChange`, keeping no
 * choice of its own, so the parent has to pass the new `value` back.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { Chip } from '@/ui/buttons/Chip';
import { ScrollView, StyleSheet, View } from '@/ui/primitives';

interface Props<Value> {
  options: readonly { value: Value; label: string }[];
  value: Value | null | undefined;
  onChange: (value: Value) => void;
  /** One line that scrolls sideways, with the screen's gutter, instead of wrapping. */
  scroll?: boolean;
  /**
   * Goes to the chips' row, or to the content of the scrolling line rather than its outer view.
   */
  style?: StyleProp<ViewStyle>;
}

/** A choice of one among a few chips. */
export function BrandSegmented<Value>({ options, value, onChange, scroll, style }: Props<Value>) {
  // Values are compared with `===`, so objects must be the same references as in `options`.
  const chips = options.map((option, index) => (
    <Chip
      key={index}
      label={option.label}
      selected={option.value === value}
      onPress={() => onChange(option.value)}
    />
  ));

  if (!scroll) return <View style={[styles.wrapping, style]}>{chips}</View>;
  return (
    <ScrollView horizontal style={styles.scroller} contentContainerStyle={[styles.line, style]}>
      {chips}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  wrapping: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
  scroller: { flexGrow: 0, flexShrink: 0 },
  line: { gap: 8, paddingHorizontal: 16, paddingVertical: 8 },
});
