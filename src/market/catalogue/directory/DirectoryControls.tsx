/*
 * Draws the directory's search field, two facet pickers, sort switch and store count. It holds no
 * state: the current choices come in with `directory`, and each control answers through `choose`
 * with just the one field it owns.
 */
import { fill } from '@/i18n/fill';
import { useStrings } from '@/i18n/useStrings';
import { BrandSegmented } from '@/ui/inputs/BrandSegmented';
import { SearchInput } from '@/ui/list/SearchInput';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { FacetPicker } from './FacetPicker';
import { withFlag } from './flagOf';
import type { StoreDirectory } from './useStoreDirectory';

export function DirectoryControls({
  directory: { shops, facets, choices, choose },
}: {
  directory: StoreDirectory;
}) {
  const strings = useStrings();
  // `as const` keeps the values as the literals 'newest' and 'followers' instead of plain strings,
  // so the sort passed to `choose` keeps its narrow type.
  const sorts = [
    { value: 'newest', label: strings.zibboAllShopsNewest },
    { value: 'followers', label: strings.zibboAllShopsMostFollowed },
  ] as const;

  // Country labels get a flag derived from the facet's id, while categories show the bare name.
  // The count is left out while no stores are loaded, so an empty or still loading list does not
  // read as a count of 0.
  return (
    <View style={styles.controls}>
      <SearchInput
        value={choices.text}
        placeholder={strings.zibboAllShopsSearch}
        onChangeText={(text) => choose({ text })}
      />
      <View style={styles.facets}>
        <FacetPicker
          title={strings.zibboAllShopsCategory}
          allLabel={strings.zibboAllShopsAllCategories}
          facets={facets.categories}
          chosen={choices.category}
          labelOf={({ name }) => name}
          onChoose={(category) => choose({ category })}
        />
        <FacetPicker
          title={strings.zibboAllShopsCountry}
          allLabel={strings.zibboAllShopsAllCountries}
          facets={facets.countries}
          chosen={choices.country}
          labelOf={({ id, name }) => withFlag(id, name)}
          onChoose={(country) => choose({ country })}
        />
      </View>
      <BrandSegmented options={sorts} value={choices.sort} onChange={(sort) => choose({ sort })} />
      {shops.items.length > 0 && (
        <Typography variant="eyebrow">{fill(strings.zibboAllShopsCount, { n: shops.total ?? 0 })}</Typography>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  controls: { gap: 12, paddingVertical: 12 },
  facets: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
