/*
 * Offers the country list in a sheet with a search field, and hands the marks to the caller on
 * saving. `useMarkedCountries` holds the marks, the sheet itself only the search text, and nothing
 * is stored here. Cancelling and closing take the same path and leave the marks alone.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { matcherFor } from '@/lib/matcherFor';
import { FlashList } from '@/platform/FlashList';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { pair } from '@/ui/buttons/pair';
import { SearchInput } from '@/ui/list/SearchInput';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, View } from '@/ui/primitives';
import { NoResults } from '@/ui/states/NoResults';

import { countryStrings } from './countryStrings';
import { LocationListItem } from './LocationListItem';
import { type MarkedCountry, useMarkedCountries } from './useMarkedCountries';

interface Props {
  isVisible: boolean;
  /** The names of the countries marked so far. */
  selctedData: string[];
  /** Gets the whole list, marked or not. */
  onPressSubmit: (countries: MarkedCountry[]) => void;
  /** The marks stay for the next opening. */
  onPressCancle: () => void;
}

export function SelcteLocationModal({ isVisible, selctedData, onPressSubmit, onPressCancle }: Props) {
  const { cancel, save } = useStrings();
  const strings = usePack(countryStrings);
  // The names are compared by their content, so a caller may pass a new array on each render. Only
  // other names, or another country list in the store, start the marks afresh and drop what was
  // toggled.
  const { list, toggle } = useMarkedCountries(selctedData);
  const [search, setSearch] = useState('');
  const fits = matcherFor(search);

  // The search is emptied in `onHidden`, not on closing, so the rows do not jump back while the
  // sheet is still in sight. Saving passes `list` and not the filtered rows: a country marked
  // before the search was typed is still submitted. The filter gives the matcher the code as well
  // as the name.
  return (
    <Sheet
      visible={isVisible}
      onClose={onPressCancle}
      onHidden={() => setSearch('')}
      title={strings.target_country}
      scroll={false}
      footer={
        <View style={pair.row}>
          <BrandButton variant="secondary" title={cancel} onPress={onPressCancle} style={pair.half} />
          <BrandButton title={save} onPress={() => onPressSubmit(list)} style={pair.half} />
        </View>
      }
    >
      <SearchInput
        value={search}
        onChangeText={setSearch}
        placeholder={strings.search_countries}
        style={styles.search}
      />
      <FlashList
        data={list.filter(({ name, code }) => fits(name, code))}
        keyExtractor={({ id }) => String(id)}
        keyboardShouldPersistTaps="handled"
        ListEmptyComponent={search.trim() ? NoResults : null}
        renderItem={({ item }) => <LocationListItem item={item} onPress={({ id }) => toggle(id)} />}
      />
    </Sheet>
  );
}

const styles = StyleSheet.create({
  search: { marginHorizontal: 16, marginBottom: 8 },
});
