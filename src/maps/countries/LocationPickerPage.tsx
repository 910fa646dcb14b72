import { useState } from 'react';

import { getSelectedLocationAction } from '@/core/store/listThunks';
import { store } from '@/core/store/store';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { goBack } from '@/navigation/navigate';
import { FlashList } from '@/platform/FlashList';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { SearchInput } from '@/ui/list/SearchInput';
import { BrandScreen } from '@/ui/screen/BrandScreen';

import { fixedCountryStrings } from './countryStrings';
import { LocationListItem } from './LocationListItem';
import { useMarkedCountries } from './useMarkedCountries';

/** Marks countries on a page of its own and keeps the list as the selected locations. */
export function LocationPickerPage() {
  const { search: searchLabel } = useStrings();
  const { save } = usePack(fixedCountryStrings);
  const { list, toggle } = useMarkedCountries();
  const [search, setSearch] = useState('');
  const shown = list.filter(({ name }) => name?.toLowerCase().includes(search.toLowerCase()));

  return (
    <BrandScreen
      scroll={false}
      middle={<SearchInput value={search} onChangeText={setSearch} placeholder={searchLabel} />}
      footer={
        <BrandButton title={save} onPress={() => store.dispatch(getSelectedLocationAction(list, goBack))} />
      }
    >
      <FlashList
        data={shown}
        keyExtractor={({ id }) => String(id)}
        keyboardShouldPersistTaps="handled"
        renderItem={({ item }) => <LocationListItem item={item} onPress={({ id }) => toggle(id)} />}
      />
    </BrandScreen>
  );
}
