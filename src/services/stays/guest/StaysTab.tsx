/*
 * Shows a searchable list of properties, with the ways to the guest's bookings and the host's area
 * above it. The typed city and the city searched for are kept apart: typing alone loads nothing,
 * and a search moves the typed text over, which changes the key of the load. Emptying the field
 * goes back to the full list at once. Nothing is loaded while the service is switched off.
 */
import { useState } from 'react';

import { useLanguage } from '@/i18n/appLanguage';
import { useLoad } from '@/lib/useLoad';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { ServiceList } from '@/services/kit/ServiceList';
import { StaysApi } from '@/services/stays/StaysApi';
import { useStaysTexts } from '@/services/stays/staysErrors';
import { useStaysEnabled } from '@/services/switcher/serviceSwitches';
import { IconButton } from '@/ui/buttons/IconButton';
import { SearchInput } from '@/ui/list/SearchInput';
import { StyleSheet, View } from '@/ui/primitives';
import { EmptyState } from '@/ui/states/EmptyState';
import { Typography } from '@/ui/text/Typography';

import { PropertyCard } from './PropertyCard';
import { TestNotice } from './TestNotice';

interface HeadProps {
  city: string;
  onCity: (city: string) => void;
  onSearch: () => void;
}

/**
 * Keeps no state: the text belongs to `Search`, and both the keyboard's submit and the search
 * button end in the same `onSearch`.
 */
function Head({ city, onCity, onSearch }: HeadProps) {
  const strings = useStaysTexts();
  return (
    <View style={styles.head}>
      <View style={styles.row}>
        <View style={styles.fill}>
          <Typography variant="eyebrow" color="redText">
            Zwistay
          </Typography>
          <Typography role="heading" variant="heading">
            {strings.tagline}
          </Typography>
        </View>
        <IconButton
          variant="soft"
          icon="file-text"
          label={strings.myBookings}
          onPress={() => navigate(screens.staysBookings)}
        />
        <IconButton
          variant="soft"
          icon="home"
          label={strings.hostArea}
          onPress={() => navigate(screens.staysHost)}
        />
      </View>
      <TestNotice />
      <View style={styles.row}>
        <SearchInput
          placeholder={strings.searchCity}
          value={city}
          onChangeText={onCity}
          onSubmitEditing={onSearch}
          style={styles.fill}
        />
        <IconButton variant="primary" icon="search" label={strings.search} onPress={onSearch} />
      </View>
    </View>
  );
}

function Search({ bottomInset }: { bottomInset: number }) {
  const strings = useStaysTexts();
  const language = useLanguage();
  const [city, setCity] = useState('');
  // What the list below belongs to. It is trimmed, while `city` stays as typed, so that spaces can
  // be entered between words.
  const [asked, setAsked] = useState('');
  // An empty text becomes undefined, so the request names no city and isn't a search for "".
  const found = useLoad(['stays', asked, language], (signal) => StaysApi.search(asked || undefined, signal));

  // Spaces alone count as empty. Any other typing leaves the found places standing until the next
  // search.
  function changeCity(typed: string) {
    setCity(typed);
    // An empty field over the places of one city would read as all that there are.
    if (!typed.trim()) setAsked('');
  }

  // Setting the same text again would change no key and load nothing, so a repeated search, also
  // the retry after a failure, reloads instead. With "Como" asked, "Como " is the same search.
  async function search() {
    const wanted = city.trim();
    if (wanted === asked) await found.reload();
    else setAsked(wanted);
  }

  return (
    <ServiceList
      source={found}
      onRetry={search}
      items={found.data ?? []}
      texts={strings}
      header={<Head city={city} onCity={changeCity} onSearch={() => void search()} />}
      empty={<EmptyState icon="home" title={strings.empty} />}
      bottomInset={bottomInset + 24}
      keyExtractor={({ id }) => id}
      ItemSeparatorComponent={Gap}
      renderItem={({ item }) => <PropertyCard property={item} />}
    />
  );
}

/**
 * Defined outside `Search`, so the list gets the same component on each render and needn't mount
 * the gaps anew.
 */
const Gap = () => <View style={styles.gap} />;

/** Places to stay, inside the marketplace's tab. */
export function StaysTab({ bottomInset = 0 }: { bottomInset?: number }) {
  // `Search` is a component of its own so that its load starts only when the switch is on; hooks
  // placed here would run regardless.
  return useStaysEnabled() ? <Search bottomInset={bottomInset} /> : null;
}

const styles = StyleSheet.create({
  head: { gap: 12, paddingTop: 8, paddingBottom: 14 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 10 },
  fill: { flex: 1 },
  gap: { height: 14 },
});
