/*
 * Lays out a search field with one or two icon buttons beside it. The flag `fillter` decides both
 * whether the sliders button is there and which callback the filter button calls. Every callback
 * is optional, and a press without one does nothing.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { useStrings } from '@/i18n/useStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { SearchInput } from '@/ui/list/SearchInput';
import { StyleSheet, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

interface Props {
  searchText?: string;
  onChangeText?: (text: string) => void;
  placeholder?: string;
  conatinerStyle?: StyleProp<ViewStyle>;
  /** One filter button in place of the two. */
  fillter?: boolean;
  /**
   * Called by the filter button only when `fillter` is set.
   */
  onPressFillter?: () => void;
  /**
   * Called by the same button when `fillter` is not set, so passing the wrong one of the two
   * leaves the button without effect.
   */
  onPressFilter?: () => void;
  /**
   * For the sliders button, which `fillter` removes.
   */
  onPressEqulizer?: () => void;
}

export function SearchFilter({
  searchText,
  onChangeText,
  placeholder,
  conatinerStyle,
  fillter,
  onPressFillter,
  onPressFilter,
  onPressEqulizer,
}: Props) {
  const strings = useStrings();
  return (
    <View style={[styles.row, conatinerStyle]}>
      <SearchInput
        defaultValue={searchText}
        onChangeText={onChangeText}
        placeholder={placeholder ?? strings.search}
        style={styles.field}
      />
      {!fillter && (
        <IconButton
          icon="sliders"
          label={strings.settings}
          color={P.mute}
          onPress={() => onPressEqulizer?.()}
        />
      )}
      <IconButton
        icon="filter"
        label={strings.filter}
        color={P.mute}
        onPress={() => (fillter ? onPressFillter?.() : onPressFilter?.())}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', gap: 6 },
  field: { flex: 1 },
});
