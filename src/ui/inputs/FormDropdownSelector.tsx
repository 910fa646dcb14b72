/*
 * Shows the selected item in a field and opens a sheet to pick another. A short list is drawn
 * whole in a sheet that scrolls, a long one in a list of its own under a search field. Both use
 * the same rows, and pressing one closes the sheet and passes the item on. The selection belongs
 * to the parent; only the search text and the sheet are kept here.
 */
import { useState } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import { lookUp } from '@/i18n/lookUp';
import { useStrings } from '@/i18n/useStrings';
import { matcherFor } from '@/lib/matcherFor';
import { FlashList } from '@/platform/FlashList';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { SearchInput } from '@/ui/list/SearchInput';
import { Sheet } from '@/ui/overlays/Sheet';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { NoResults } from '@/ui/states/NoResults';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

/**
 * Twelve items are still drawn plainly; the thirteenth brings the search.
 */
const MAX_ITEMS_WITHOUT_SEARCH = 12;

const IDENTIFIERS = ['id', 'value', 'name', 'label'] as const;

interface Option {
  id?: string | number;
  value?: string | number;
  name?: string;
  label?: string;
}

/**
 * One identifier in common is enough, so the items of a list should differ in each that they
 * carry. They are compared as text: an id of 5 equals '5', and 0 counts as given. Empty or missing
 * ones match nothing, nor does a missing `selected`.
 */
const sameItem = (one: Option, other: Option | undefined) =>
  IDENTIFIERS.some((key) => {
    const text = String(one[key] ?? '');
    return text !== '' && text === String(other?.[key] ?? '');
  });

interface Props<Item> {
  /** Shown while nothing is selected. */
  label?: string;
  title?: string;
  items: readonly Item[];
  selected?: Item;
  /**
   * Styles the closed field, not the sheet.
   */
  modifier?: StyleProp<ViewStyle>;
  onValueChange: (item: Item) => void;
}

/** A field that picks its value in a sheet. A name that is a key of the main texts is shown translated. */
export function FormDropdownSelector<Item extends Option>({
  label,
  title = label,
  items,
  selected,
  modifier,
  onValueChange,
}: Props<Item>) {
  const strings = useStrings();
  const sheet = useSheet();
  const [search, setSearch] = useState('');
  const fits = matcherFor(search);
  const heading = title ?? strings.select;
  // A long list scrolls by itself, so the sheet's own scrolling is turned off and its height
  // fixed, which gives the list a bounded space to fill.
  const isLong = items.length > MAX_ITEMS_WITHOUT_SEARCH;
  // Tries the translation of `name`, then `name` itself; `label` serves only where the name is
  // missing or empty. The search goes by this text, so it finds what the member reads.
  const textOf = (item: Item) =>
    item.name ? (lookUp(strings, item.name) ?? item.name) : (item.label ?? '-');
  // `??` lets an id of 0 stand. The index is the last resort.
  const keyOf = (item: Item, index: number) => String(item.id ?? item.value ?? index);

  // The search text outlives the closed sheet, so it is cleared here, or the list would open still
  // narrowed.
  function open() {
    setSearch('');
    sheet.open();
  }

  function choose(item: Item) {
    sheet.close();
    onValueChange(item);
  }

  // Rows that are mapped directly need a `key`; `FlashList` takes its keys from `keyExtractor`.
  const row = (item: Item, key?: string) => (
    <ListRow
      key={key}
      title={textOf(item)}
      selected={sameItem(item, selected)}
      onPress={() => choose(item)}
    />
  );

  // With no items at all the list is not long, so the lower `NoResults` shows; a search without a
  // hit gets the list's own.
  return (
    <>
      <Touchable
        accessibilityLabel={selected ? `${heading}, ${textOf(selected)}` : label}
        onPress={open}
        style={[brand.input, styles.field, modifier]}
      >
        <Text numberOfLines={1} style={[styles.text, !selected && styles.placeholder]}>
          {selected ? textOf(selected) : (label ?? strings.select)}
        </Text>
        <Icon name="chevron-down" size={20} />
      </Touchable>
      <Sheet {...sheet.props} title={heading} scroll={!isLong} height={isLong ? '80%' : undefined}>
        {isLong ? (
          <View style={styles.searchable}>
            <SearchInput value={search} onChangeText={setSearch} placeholder={strings.search} />
            <FlashList
              data={items.filter((item) => fits(textOf(item)))}
              keyExtractor={keyOf}
              keyboardShouldPersistTaps="handled"
              ListEmptyComponent={NoResults}
              renderItem={({ item }) => row(item)}
            />
          </View>
        ) : (
          items.map((item, index) => row(item, keyOf(item, index)))
        )}
        {items.length === 0 && <NoResults />}
      </Sheet>
    </>
  );
}

const styles = StyleSheet.create({
  field: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 52 },
  text: { flex: 1, fontSize: 15 },
  placeholder: { color: P.placeholder },
  searchable: { flex: 1, gap: 8, paddingHorizontal: 16 },
});
