/*
 * Lets the member mark countries in a searchable list and save them from the footer. The result of
 * the load goes to `Loaded` alone, while the rows come from the store's country list by way of
 * `useMarkedCountries`. The search narrows what is drawn, not what is saved.
 */
import { useState } from 'react';

import { getSelectedLocationAction } from '@/core/store/listThunks';
import { store } from '@/core/store/store';
import { loadCountries } from '@/core/user/countryApi';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { matcherFor } from '@/lib/matcherFor';
import { useLoad } from '@/lib/useLoad';
import { goBack } from '@/navigation/navigate';
import { FlashList } from '@/platform/FlashList';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { SearchInput } from '@/ui/list/SearchInput';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Loaded } from '@/ui/states/Loaded';
import { NoResults } from '@/ui/states/NoResults';

import { fixedCountryStrings } from './countryStrings';
import { LocationListItem } from './LocationListItem';
import { useMarkedCountries } from './useMarkedCountries';

/** Marks countries on a page of its own and keeps the list as the selected locations. */
export function LocationPickerPage() {
  const { search: searchLabel } = useStrings();
  const { save } = usePack(fixedCountryStrings);
  const countries = useLoad(['countries'], loadCountries);
  // Called without names, so no country is marked at the start.
  const { list, toggle } = useMarkedCountries();
  const [search, setSearch] = useState('');
  const fits = matcherFor(search);

  // The button dispatches the whole list with its `isSelected` marks, also the countries that the
  // search hides at that moment. Rows without a name are left out. An empty list shows `NoResults`
  // only if the search holds more than blanks.
  return (
    <BrandScreen
      scroll={false}
      middle={<SearchInput value={search} onChangeText={setSearch} placeholder={searchLabel} />}
      footer={
        <BrandButton title={save} onPress={() => store.dispatch(getSelectedLocationAction(list, goBack))} />
      }
    >
      <Loaded source={countries}>
        {() => (
          <FlashList
            data={list.filter(({ name }) => name && fits(name))}
            keyExtractor={({ id }) => String(id)}
            keyboardShouldPersistTaps="handled"
            ListEmptyComponent={search.trim() ? NoResults : null}
            renderItem={({ item }) => <LocationListItem item={item} onPress={({ id }) => toggle(id)} />}
          />
        )}
      </Loaded>
    </BrandScreen>
  );
}
