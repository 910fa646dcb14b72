/*
 * Shows a searchable list of countries in a sheet and reports the tapped one by its code. The
 * outer component keeps the search text and hands it, with the caller's choice callbacks, to the
 * inner one, which filters and draws the rows. Typing travels back up through onQuery, so each
 * keystroke renders a newly filtered list. A tap only calls the owner, whose new selected value
 * then moves the mark.
 */
import { useState } from 'react';

import { useLanguage } from '@/i18n/appLanguage';
import { usePack } from '@/i18n/usePack';
import { corvNewsStrings } from '@/news/corvNewsStrings';
import { FlashList } from '@/platform/FlashList';
import { SearchInput } from '@/ui/list/SearchInput';
import { Sheet } from '@/ui/overlays/Sheet';
import { StyleSheet, View } from '@/ui/primitives';
import { ListRow } from '@/ui/rows/ListRow';
import { NoResults } from '@/ui/states/NoResults';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { countryOptions, matchCountry } from './countryOptions';
import { FlagDot } from './FlagDot';

interface Props {
  visible: boolean;
  /**
   * Compared strictly with the upper-case codes of the list, so "it" would mark no row. Null marks
   * the row for no country, where that row is shown.
   */
  selected: string | null;
  onSelect: (code: string) => void;
  onClose: () => void;
  /** Offers to choose no country. */
  onNone?: () => void;
  hint?: string;
}

/** It does not close itself: its owner does so from the callbacks. */
export function CountryPickerModal({ visible, onClose, ...choice }: Props) {
  const strings = usePack(corvNewsStrings);
  // Held above the sheet's content, so the text lasts as long as this component stays mounted,
  // whatever happens to Choice.
  const [query, setQuery] = useState('');

  return (
    <Sheet visible={visible} onClose={onClose} title={strings.chooseCountry} scroll={false} height="86%">
      <Choice {...choice} query={query} onQuery={setQuery} />
    </Sheet>
  );
}

interface ChoiceProps extends Omit<Props, 'visible' | 'onClose'> {
  query: string;
  onQuery: (query: string) => void;
}

function Choice({ selected, onSelect, onNone, hint, query, onQuery }: ChoiceProps) {
  const strings = usePack(corvNewsStrings);
  // The list comes memoized for each language, and filter copies it, so the shared array stays as
  // it was. An empty query keeps every country; "germ" in Italian leaves only Germania.
  const options = countryOptions(useLanguage()).filter((option) => matchCountry(option, query));

  return (
    <>
      <View style={styles.head}>
        {hint ? <Typography color="mute">{hint}</Typography> : null}
        <SearchInput value={query} onChangeText={onQuery} placeholder={strings.searchCountry} />
      </View>
      <FlashList
        data={options}
        keyExtractor={({ code }) => code}
        keyboardShouldPersistTaps="handled"
        ListEmptyComponent={NoResults}
        ListHeaderComponent={
          onNone && !query ? (
            <ListRow
              title={strings.noCountry}
              titleStyle={styles.none}
              selected={!selected}
              onPress={() => onNone()}
              style={styles.row}
            />
          ) : null
        }
        renderItem={({ item: { code, name } }) => (
          <ListRow
            title={name}
            leading={<FlagDot country={code} />}
            value={code}
            selected={code === selected}
            onPress={() => onSelect(code)}
            style={styles.row}
          />
        )}
      />
    </>
  );
}

const styles = StyleSheet.create({
  head: { gap: 12, paddingHorizontal: 16, paddingBottom: 8 },
  row: { paddingHorizontal: 16 },
  none: { color: P.mute },
});
