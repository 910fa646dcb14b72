/*
 * Renders the step of the campaign form that settles who sees the ads, where, how often and at
 * what bid. It keeps no answers of its own: each control shows a value from draft and reports an
 * edit through change, with just the field it touches, and the form merges it. Choices is the
 * shared control for the chip groups, and field builds the props of the plain text inputs. What
 * the step does hold is whether the countries sheet is open.
 */
import { xor } from 'es-toolkit';

import { adsStrings } from '@/ads/manager/adsStrings';
import { demographicsStrings } from '@/ads/manager/demographics/demographicsStrings';
import { GENDERS } from '@/ads/manager/DemographicsApi';
import { loadCountries } from '@/core/user/countryApi';
import { usePack } from '@/i18n/usePack';
import { typedDigits } from '@/lib/amount';
import { useLoad } from '@/lib/useLoad';
import { SelcteLocationModal } from '@/maps/countries/SelcteLocationModal';
import { Chip } from '@/ui/buttons/Chip';
import { BrandField } from '@/ui/inputs/BrandField';
import { BrandSegmented } from '@/ui/inputs/BrandSegmented';
import { FieldFrame, type FieldFrameProps } from '@/ui/inputs/FieldFrame';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';

import { BID_TYPES, type CampaignDraft, PLACEMENTS } from './campaignDraft';
import type { StepProps } from './CampaignForm';
import { createStrings } from './createStrings';

export function AudienceStep({ draft, change }: StepProps) {
  const ads = usePack(adsStrings);
  // Labels are looked up by value: 'female' reads adsGender_female here, so a new entry in GENDERS
  // needs a string as well. Placements and bid types work the same way with the other two packs.
  const people = usePack(demographicsStrings);
  const strings = usePack(createStrings);
  const countries = useSheet();
  // The sheet shows the shared list, which may not have been asked for yet.
  useLoad(['ad-countries'], loadCountries);

  // Spread into an input, field('cities') gives it draft.cities and sends each edit as change({
  // cities: text }). The text is kept just as typed, also for cap and bid, so whoever reads the
  // draft has to turn those into numbers. The ages are not among these names because they pass
  // through typedDigits first.
  const field = (name: 'regions' | 'cities' | 'interests' | 'cap' | 'bid') => ({
    value: draft[name],
    onChangeText: (text: string) => change({ [name]: text }),
  });

  return (
    <>
      <Choices
        required
        field="placements"
        label={strings.adsPlacements}
        options={PLACEMENTS.map((value) => ({ value, label: ads[`adsPlacement_${value}`] }))}
        chosen={draft.placements}
        onChange={(placements) => change({ placements })}
      />
      <FieldFrame label={strings.adsCountries}>
        <Chip
          icon="globe"
          trailingIcon="chevron-down"
          label={draft.countries.join(', ') || strings.adsCountriesAll}
          onPress={countries.open}
        />
      </FieldFrame>
      <SelcteLocationModal
        isVisible={countries.visible}
        selctedData={draft.countries}
        onPressSubmit={(list) => {
          // The sheet hands back a list with a mark on each row; only the marked ones are stored,
          // by name. With none marked the draft gets [], and the chip then shows adsCountriesAll.
          // Cancelling closes the sheet without touching the draft.
          change({ countries: list.filter(({ isSelected }) => isSelected).map(({ name }) => name) });
          countries.close();
        }}
        onPressCancle={countries.close}
      />
      <BrandField label={strings.adsRegions} {...field('regions')} />
      <BrandField label={strings.adsCities} {...field('cities')} />
      <BrandField
        label={strings.adsInterests}
        placeholder={strings.adsInterestsPh}
        autoCapitalize="none"
        {...field('interests')}
      />
      <View style={styles.row}>
        <BrandField
          field="ageMin"
          label={strings.adsAgeMin}
          keyboardType="number-pad"
          maxLength={3}
          value={draft.ageMin}
          onChangeText={(text) => change({ ageMin: typedDigits(text) })}
          containerStyle={styles.half}
        />
        <BrandField
          field="ageMax"
          label={strings.adsAgeMax}
          keyboardType="number-pad"
          maxLength={3}
          value={draft.ageMax}
          onChangeText={(text) => change({ ageMax: typedDigits(text) })}
          containerStyle={styles.half}
        />
      </View>
      <Choices
        label={strings.adsGenders}
        options={GENDERS.map((value) => ({ value, label: people[`adsGender_${value}`] }))}
        chosen={draft.genders}
        onChange={(genders) => change({ genders })}
      />
      <BrandField label={strings.adsFrequency} keyboardType="number-pad" {...field('cap')} />
      <FieldFrame label={strings.adsBidType}>
        <BrandSegmented<CampaignDraft['bidType']>
          options={BID_TYPES.map((value) => ({ value, label: strings[`adsBid_${value}`] }))}
          value={draft.bidType}
          onChange={(bidType) => change({ bidType })}
        />
      </FieldFrame>
      <BrandField
        required
        field="bid"
        label={strings.adsBid}
        placeholder="0.01"
        keyboardType="decimal-pad"
        {...field('bid')}
      />
    </>
  );
}

interface ChoicesProps extends FieldFrameProps {
  options: { value: string; label: string }[];
  chosen: string[];
  /**
   * Receives the whole new selection, not the chip that was pressed.
   */
  onChange: (chosen: string[]) => void;
}

/** Any number of a few chips. */
function Choices({ options, chosen, onChange, ...frame }: ChoicesProps) {
  // xor adds a value that is missing and removes one that is there: with ['a', 'b'] chosen,
  // pressing b gives ['a'] and pressing c gives ['a', 'b', 'c']. It answers a new array, so the
  // draft's own is not changed in place. The last chip can be taken away too, which leaves [].
  return (
    <FieldFrame {...frame}>
      <View style={styles.chips}>
        {options.map((option) => (
          <Chip
            key={option.value}
            label={option.label}
            selected={chosen.includes(option.value)}
            onPress={() => onChange(xor(chosen, [option.value]))}
          />
        ))}
      </View>
    </FieldFrame>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: 12 },
  half: { flex: 1 },
  chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 },
});
