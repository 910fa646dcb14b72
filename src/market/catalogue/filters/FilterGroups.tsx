/*
 * Lays out the groups of the product filter sheet over a draft that the parent owns. A tap reports
 * just the fields it changes through `onChange`, and the next draft passed in decides what is
 * drawn as chosen. Groups with a single choice store null for none, the tokens are a list in which
 * several can be on, and the limit is a number throughout.
 */
import { xor } from 'es-toolkit';

import { useStrings } from '@/i18n/useStrings';
import { conditionChoices } from '@/market/catalogue/conditions';
import { ContrySelectionModal } from '@/market/catalogue/controls/ContrySelectionModal';
import { CustomCheckbox } from '@/market/catalogue/controls/CustomCheckbox';
import { Rating } from '@/market/catalogue/controls/Rating';
import { Chip } from '@/ui/buttons/Chip';
import { Slider } from '@/ui/inputs/Slider';
import { StyleSheet, View } from '@/ui/primitives';

import { CategoryChoice } from './CategoryChoice';
import type { FilterDraft } from './filterDraft';
import { FilterGroup } from './FilterGroup';
import { DISCOUNTS, LIMIT, PRICE_BANDS, priceBandOf, SORT_ORDERS, TOKENS } from './filterOptions';
import { categoryFilter } from './ProductFilters';

interface Props {
  draft: FilterDraft;
  /**
   * The owner has to merge these fields into its draft; putting them in the draft's place would
   * lose the other choices.
   */
  onChange: (choices: Partial<FilterDraft>) => void;
}

export function FilterGroups({ draft, onChange }: Props) {
  const strings = useStrings();
  // This is the very object from `PRICE_BANDS`, or undefined, so the chips and `toggleBand` can
  // compare with `===`. A draft from 20 to 50 finds the second band; one with null for both prices
  // finds none.
  const chosenBand = priceBandOf(draft);
  // At the slider's top of 100 the text says that there is no limit; at 90 it is simply "90".
  const limitText = draft.limit === LIMIT.top ? strings.filterNoLimit : String(draft.limit);

  /** A second tap on the chosen option clears its group. */
  function toggle<Field extends keyof FilterDraft>(field: Field, value: FilterDraft[Field]) {
    // The strict comparison keeps 0 apart from null. With no discount chosen, a tap on the option
    // of value 0 stores 0, and a second tap stores null.
    onChange({ [field]: draft[field] === value ? null : value });
  }

  function toggleBand(band: (typeof PRICE_BANDS)[number]) {
    // A band fills two fields, which must change together, because one price alone matches no
    // band. With 20 to 50 chosen, a tap on 50 to 100 sends 50 and 100, and another tap on it sends
    // null twice. The `??` below keeps the first band's lower price of 0, which `||` would turn
    // into null.
    const next = band === chosenBand ? undefined : band;
    onChange({ selctedFromPrice: next?.from ?? null, selctedToPrice: next?.to ?? null });
  }

  // The category goes through `categoryFilter`, so that `selectedCategories` and `categoryId` stay
  // in step. For the tokens, `xor` adds a code that is absent and removes one that is present:
  // ['QVR'] with 'USDC' gives ['QVR', 'USDC'], and the same tap again gives ['QVR']. It returns a
  // new array and leaves the draft's own list as it was.
  return (
    <View style={styles.groups}>
      <FilterGroup title={strings.filterCategory}>
        <CategoryChoice
          value={draft.selectedCategories}
          onChange={(category) => onChange(categoryFilter(category))}
        />
      </FilterGroup>
      <FilterGroup title={strings.filterCondition}>
        <View style={styles.boxes}>
          {conditionChoices(strings).map(({ value, label }) => (
            <CustomCheckbox
              key={value}
              label={label}
              size={22}
              isTrue={draft.selctedArticle === value}
              onPress={() => toggle('selctedArticle', value)}
            />
          ))}
        </View>
      </FilterGroup>
      <FilterGroup title={strings.filterPrice} wrap>
        {PRICE_BANDS.map((band) => (
          <Chip
            key={band.name}
            label={strings[band.name]}
            selected={band === chosenBand}
            onPress={() => toggleBand(band)}
          />
        ))}
      </FilterGroup>
      <FilterGroup title={strings.filterSort} wrap>
        {SORT_ORDERS.map(({ value, name }) => (
          <Chip
            key={name}
            label={strings[name]}
            selected={draft.selctedTypeArtical === value}
            onPress={() => toggle('selctedTypeArtical', value)}
          />
        ))}
      </FilterGroup>
      <FilterGroup title={strings.filterRating}>
        <Rating
          rating={draft.selctedRating}
          starSize={28}
          onPress={(stars) => toggle('selctedRating', stars)}
        />
      </FilterGroup>
      <FilterGroup title={strings.filterDiscount} wrap>
        {DISCOUNTS.map(({ value, name }) => (
          <Chip
            key={name}
            label={strings[name]}
            selected={draft.selectedDiscount === value}
            onPress={() => toggle('selectedDiscount', value)}
          />
        ))}
      </FilterGroup>
      <FilterGroup title={strings.Country}>
        <ContrySelectionModal
          value={draft.selctedContry}
          onChange={(selctedContry) => onChange({ selctedContry })}
        />
      </FilterGroup>
      <FilterGroup title={strings.filterTokens} wrap>
        {TOKENS.map(({ code, label }) => (
          <Chip
            key={code}
            label={label}
            selected={draft.acceptedTokens.includes(code)}
            onPress={() => onChange({ acceptedTokens: xor(draft.acceptedTokens, [code]) })}
          />
        ))}
      </FilterGroup>
      <FilterGroup title={strings.filterLimit} value={limitText}>
        <Slider
          label={strings.filterLimit}
          value={draft.limit}
          valueText={limitText}
          min={LIMIT.min}
          max={LIMIT.top}
          step={LIMIT.step}
          onChange={(limit) => onChange({ limit })}
        />
      </FilterGroup>
    </View>
  );
}

const styles = StyleSheet.create({
  groups: { gap: 20 },
  boxes: { flexDirection: 'row', flexWrap: 'wrap', columnGap: 24 },
});
