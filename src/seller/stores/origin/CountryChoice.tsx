/*
 * Lists the countries that match a search and hands the tapped one back. It keeps no state of its
 * own: each keystroke leaves through `onSearch` and comes back as a new `search`, from which the
 * rows are filtered on the next render. With no row to show, the list's empty slot passes the load
 * to `Loaded`, so a load without data and a search without a match share one place.
 */
import type { Country } from '@/core/store/slices/AppState';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { matcherFor } from '@/lib/matcherFor';
import type { Load } from '@/lib/useLoad';
import { FlashList } from '@/platform/FlashList';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { SearchInput } from '@/ui/list/SearchInput';
import { StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { Loaded } from '@/ui/states/Loaded';
import { NoResults } from '@/ui/states/NoResults';

import { originStrings } from './originStrings';

interface Props {
  source: Load<Country[]>;
  chosen?: Country;
  /** What was searched last, also before the list was left without a choice. */
  search: string;
  onSearch: (search: string) => void;
  /**
   * Gets the whole country rather than its id, since the form notes both id and name.
   */
  onChoose: (country: Country) => void;
  onBack: () => void;
}

export function CountryChoice({ source, chosen, search, onSearch, onChoose, onBack }: Props) {
  const { back } = useStrings();
  const strings = usePack(originStrings);
  // Neither case nor outer spaces count: " FRAN " finds France.
  const fits = matcherFor(search);

  return (
    <View style={styles.page}>
      <SearchInput autoFocus placeholder={strings.searchCountry} value={search} onChangeText={onSearch} />
      <View style={styles.list}>
        <FlashList
          data={(source.data ?? []).filter(({ name }) => fits(name))}
          keyExtractor={({ id }) => String(id)}
          keyboardShouldPersistTaps="handled"
          // Inside the list, since a small phone has to scroll to "Try again".
          ListEmptyComponent={<Loaded source={source}>{() => <NoResults />}</Loaded>}
          renderItem={({ item }) => (
            <ListRow title={item.name} selected={item.id === chosen?.id} onPress={() => onChoose(item)} />
          )}
        />
      </View>
      <BrandButton variant="ghost" title={back} onPress={onBack} />
    </View>
  );
}

const styles = StyleSheet.create({
  page: { flex: 1, gap: 10, paddingHorizontal: 16 },
  list: { flex: 1 },
});
