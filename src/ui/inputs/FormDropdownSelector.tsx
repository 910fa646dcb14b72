import { useState } from 'react';

import { lookUp } from '@/i18n/lookUp';
import { useStrings } from '@/i18n/useStrings';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { SearchInput } from '@/ui/list/SearchInput';
import { Sheet } from '@/ui/overlays/Sheet';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, Text } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { EmptyState } from '@/ui/states/EmptyState';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

const MAX_ITEMS_WITHOUT_SEARCH = 12;

interface Option {
  id: string | number;
  name: string;
}

interface Props<Item> {
  /** Shown while nothing is selected. */
  label: string;
  title?: string;
  items: readonly Item[];
  selected?: Item;
  onValueChange: (item: Item) => void;
}

/** A field that picks its value in a sheet. @provisional The address forms will add what they need. */
export function FormDropdownSelector<Item extends Option>({
  label,
  title = label,
  items,
  selected,
  onValueChange,
}: Props<Item>) {
  const strings = useStrings();
  const sheet = useSheet();
  const [search, setSearch] = useState('');
  const textOf = ({ name }: Item) => lookUp(strings, name) ?? name;
  const matches = items.filter((item) => textOf(item).toLowerCase().includes(search.trim().toLowerCase()));

  function open() {
    setSearch('');
    sheet.open();
  }

  function choose(item: Item) {
    sheet.close();
    onValueChange(item);
  }

  return (
    <>
      <Touchable
        accessibilityLabel={selected ? `${title}, ${textOf(selected)}` : label}
        onPress={open}
        style={[brand.input, styles.field]}
      >
        <Text numberOfLines={1} style={[styles.text, !selected && styles.placeholder]}>
          {selected ? textOf(selected) : label}
        </Text>
        <Icon name="chevron-down" size={20} />
      </Touchable>
      <Sheet {...sheet.props} title={title}>
        {items.length > MAX_ITEMS_WITHOUT_SEARCH && (
          <SearchInput value={search} onChangeText={setSearch} placeholder={strings.search} />
        )}
        {matches.map((item) => (
          <ListRow
            key={item.id}
            title={textOf(item)}
            selected={item.id === selected?.id}
            onPress={() => choose(item)}
          />
        ))}
        {matches.length === 0 && <EmptyState title={strings.noResults} />}
      </Sheet>
    </>
  );
}

const styles = StyleSheet.create({
  field: { flexDirection: 'row', alignItems: 'center', gap: 8, minHeight: 52 },
  text: { flex: 1, fontSize: 15 },
  placeholder: { color: P.placeholder },
});
