/*
 * Lets the seller tick countries from a searchable list and submits them together. The caller owns
 * the submit, so its busy state locks the footer and tells the sheet that something is being sent.
 * The chosen countries and the typed name are kept under the caller's key, while the search text
 * belongs to this component alone. A search makes room for its results by moving the name field
 * away and hiding the chips; the choice itself stays, even for countries the search filters out.
 */
import { useState } from 'react';

import type { Country } from '@/core/store/slices/AppState';
import { loadCountries } from '@/core/user/countryApi';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { matcherFor } from '@/lib/matcherFor';
import type { What } from '@/lib/underWay';
import { useLoad } from '@/lib/useLoad';
import type { Submit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { FlashList } from '@/platform/FlashList';
import { sb } from '@/seller/kit/sb';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Chip } from '@/ui/buttons/Chip';
import { pair } from '@/ui/buttons/pair';
import { BrandField } from '@/ui/inputs/BrandField';
import { Checkbox } from '@/ui/inputs/Checkbox';
import { MakesRoom } from '@/ui/layout/MakesRoom';
import { SearchInput } from '@/ui/list/SearchInput';
import { Sheet } from '@/ui/overlays/Sheet';
import { ScrollView, StyleSheet, Text, View } from '@/ui/primitives';
import { leaveForm } from '@/ui/screen/leaveForm';
import { Loaded } from '@/ui/states/Loaded';

import { shippingTexts } from './shippingTexts';

interface Props {
  what: What;
  isVisible: boolean;
  /**
   * Takes the countries and nothing else, so the name typed in the sheet is not part of what is
   * submitted.
   */
  adding: Submit<[Country[]]>;
  onPressCancle: () => void;
}

/** Asks for countries to deliver to. Give it a new key at every opening. */
export function CreateAreaBM({ what, isVisible, adding, onPressCancle }: Props) {
  const texts = usePack(shippingTexts);
  // A hidden sheet passes null in place of the dependencies, so the countries are asked for only
  // once it is visible.
  const countries = useLoad(isVisible ? [] : null, loadCountries);
  // The last argument tells this draft from the name's, which shares the same key; the two must
  // stay different.
  const [chosen, setChosen] = useTyped<Country[]>(what, [], 'countries');
  const [search, setSearch] = useState('');
  // Only for the seller's eyes while choosing: the zones carry the profile's name.
  const [areaName, setAreaName] = useTyped(what, '', 'name');
  // Built anew at each render, so the list follows every letter typed.
  const fits = matcherFor(search);
  // Compares ids, because a kept choice and a freshly loaded list may hold different objects for
  // one country.
  const isChosen = ({ id }: Country) => chosen.some((country) => country.id === id);

  // Serves both the chips and the checkboxes. It builds a new array each time, so React sees the
  // change. New countries go to the end, which is also the order of the chips: with A, B and C
  // chosen, dropping B and taking it again gives A, C, B.
  const toggle = (country: Country) =>
    setChosen(isChosen(country) ? chosen.filter(({ id }) => id !== country.id) : [...chosen, country]);

  return (
    <Sheet
      visible={isVisible}
      onClose={onPressCancle}
      sending={adding}
      busy={adding.busy}
      title={texts.createArea}
      scroll={false}
      height="88%"
      footer={
        <View style={pair.row}>
          <BrandButton
            variant="ghost"
            title={texts.cancel}
            disabled={adding.busy}
            onPress={() => leaveForm(adding, onPressCancle)}
            style={pair.half}
          />
          <BrandButton
            title={texts.create}
            disabled={chosen.length === 0}
            loading={adding.busy}
            onPress={() => adding.submit(chosen)}
            style={pair.half}
          />
        </View>
      }
    >
      <View style={styles.page}>
        <MakesRoom isAway={search !== ''}>
          <BrandField
            label={texts.areaName}
            placeholder={texts.areaNameExample}
            maxLength={60}
            value={areaName}
            onChangeText={setAreaName}
          />
        </MakesRoom>
        <View style={sb.between}>
          <Text style={sb.title}>{texts.countries}</Text>
          {chosen.length > 0 && (
            <Text style={sb.meta}>{fill(texts.countSelected, { count: chosen.length })}</Text>
          )}
        </View>
        {!search && chosen.length > 0 && (
          <ScrollView horizontal style={styles.chips} contentContainerStyle={styles.chipRow}>
            {chosen.map((country) => (
              <Chip key={country.id} selected icon="x" label={country.name} onPress={() => toggle(country)} />
            ))}
          </ScrollView>
        )}
        <SearchInput
          placeholder={texts.searchCountry}
          autoCorrect={false}
          value={search}
          onChangeText={setSearch}
        />
        <View style={styles.list}>
          <Loaded source={countries}>
            {(known) => (
              <FlashList
                data={known.filter(({ name }) => fits(name))}
                extraData={chosen}
                keyExtractor={({ id }) => String(id)}
                keyboardShouldPersistTaps="handled"
                ListEmptyComponent={<Text style={sb.meta}>{texts.noneFound}</Text>}
                renderItem={({ item }) => (
                  <Checkbox label={item.name} checked={isChosen(item)} onChange={() => toggle(item)} />
                )}
              />
            )}
          </Loaded>
        </View>
      </View>
    </Sheet>
  );
}

/**
 * The sheet does not scroll itself, so the list must fill the height that is left and scroll
 * within it. A horizontal ScrollView grows by default and would take part of that height; flexGrow
 * 0 keeps the chips as low as their content.
 */
const styles = StyleSheet.create({
  page: { flex: 1, gap: 10, paddingHorizontal: 16 },
  list: { flex: 1 },
  chips: { flexGrow: 0 },
  chipRow: { gap: 8 },
});
