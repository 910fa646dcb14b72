/*
 * Connects the search field, the buttons and the filter chips to a filtered list. What it shows
 * comes from the list's state, and each tap or keystroke goes to one of the list's handlers, so
 * the bar holds nothing that could drift from the list.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useStore } from '@/lib/useStore';
import { Chip } from '@/ui/buttons/Chip';
import { IconButton } from '@/ui/buttons/IconButton';
import { SearchInput } from '@/ui/list/SearchInput';
import { ScrollView, StyleSheet, View } from '@/ui/primitives';

import type { FilteredList } from './createFilteredList';
import { listStrings } from './listStrings';

/** The search row, and under it a chip for each filter in force. */
export function FilterBar({ list }: { list: FilteredList }) {
  const texts = usePack(listStrings);
  const strings = useStrings();
  const { text, chips } = useStore(list.state);
  // Shared by the keyboard's submit key and the search button. `void` drops the handler's result,
  // as nothing here waits for it.
  const search = () => void list.handleSearch();

  // The chip row is left out altogether when no filter is in force, so it takes no gap. With
  // "handled", a tap on a chip counts even while the keyboard is open, instead of only closing it.
  // The key joins type and value, because two types could share a value; the pair has to be unique
  // among the chips. The visible label is the bare value, so the accessibility label adds that a
  // tap removes the filter.
  return (
    <View style={styles.bar}>
      <View style={styles.row}>
        <SearchInput
          value={text}
          placeholder={texts.searchPlaceholder}
          onChangeText={(next) => void list.handleTextChange(next)}
          onSubmitEditing={search}
          style={styles.field}
        />
        <IconButton icon="search" label={strings.search} variant="soft" size={19} onPress={search} />
        <IconButton
          icon="sliders"
          label={strings.filter}
          variant="primary"
          size={19}
          onPress={list.openSheet}
        />
      </View>
      {chips.length > 0 && (
        <ScrollView
          horizontal
          showsHorizontalScrollIndicator={false}
          keyboardShouldPersistTaps="handled"
          contentContainerStyle={styles.row}
        >
          {chips.map((chip) => (
            <Chip
              key={`${chip.type}-${chip.value}`}
              label={chip.value}
              accessibilityLabel={fill(texts.removeFilter, { filter: chip.value })}
              trailingIcon="x"
              onPress={() => void list.removeFilter(chip)}
            />
          ))}
        </ScrollView>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  bar: { gap: 10, paddingTop: 8, paddingBottom: 6 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8, paddingHorizontal: 16 },
  field: { flex: 1 },
});
