/*
 * Draws what stands above the search results: the title, the search field, the chip with the
 * destination, and a last block that depends on the search. It keeps no state; text, query,
 * country and results come from the search object it is given. Typing changes the text alone,
 * while the button, the keyboard's submit key or a suggestion calls submit, which sets the query.
 * An empty query shows the suggestions, any other the number of results.
 */
import { phoneNumber } from '@/core/format/phoneNumber';
import { useLanguage } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { countryName } from '@/market/partner/client/countries';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Chip } from '@/ui/buttons/Chip';
import { cs } from '@/ui/checkout/cs';
import { SearchInput } from '@/ui/list/SearchInput';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { brand } from '@/ui/theme/brand';

import { WORLDWIDE } from './CountryPicker';
import { exploreStrings } from './exploreStrings';
import type { useExploreSearch } from './useExploreSearch';

const EYEBROW = 'ZIBBO · SHOPIFY';
/** The shops are searched in English. */
const SUGGESTIONS = [
  'headphones',
  'sneakers',
  'christmas gifts',
  'smartwatch',
  'skincare',
  'lego',
  'coffee',
  'hoodie',
];

interface Props {
  /**
   * The whole return value of the hook, so the field here and the list on the screen work on the
   * same search.
   */
  search: ReturnType<typeof useExploreSearch>;
  onCountry: () => void;
}

export function ExploreHeader({ search, onCountry }: Props) {
  const strings = usePack(exploreStrings);
  const language = useLanguage();
  const { text, setText, submit, query, country, results } = search;
  // The worldwide value has its own string; a country code is named in the app's language, so the
  // chip agrees with the picker's row.
  const place = country === WORLDWIDE ? strings.shopExploreWorldwide : countryName(country, language);

  // Field and button call submit() through an arrow, since an event passed on as its first
  // argument would be taken for the words. While a query has no total yet, the live region stays
  // mounted with an empty text, so that a screen reader can announce the number once it is filled
  // in.
  return (
    <View style={styles.column}>
      <Text style={brand.eyebrow}>{EYEBROW}</Text>
      <Typography role="heading" variant="display">
        {strings.shopExploreTitle}
      </Typography>
      <Text style={cs.mute}>{strings.shopExploreSub}</Text>
      <View style={styles.search}>
        <SearchInput
          value={text}
          onChangeText={setText}
          placeholder={strings.shopExploreSearch}
          onSubmitEditing={() => submit()}
          style={styles.field}
        />
        <BrandButton small title={strings.shopExploreGo} onPress={() => submit()} />
      </View>
      <View style={styles.chips}>
        <Chip
          trailingIcon="chevron-down"
          label={`${strings.shopExploreShipsTo}: ${place}`}
          onPress={onCountry}
        />
      </View>
      {query ? (
        <Text aria-live="polite" style={cs.mute}>
          {results.total === undefined
            ? ''
            : fill(strings.shopExploreResults, {
                n: phoneNumber(results.total, 0),
              })}
        </Text>
      ) : (
        <View style={styles.chips}>
          {SUGGESTIONS.map((word) => (
            <Chip key={word} label={word} onPress={() => submit(word)} />
          ))}
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  column: { gap: 10, paddingHorizontal: 6, paddingBottom: 14 },
  search: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  field: { flex: 1 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
