/*
 * Lets the seller choose the store, category, condition and status of a product. It keeps no state
 * of its own: the present values come in as props, and each choice goes out through the one
 * onChange as a partial draft, which the parent merges and passes back down. The store field also
 * covers the cases where there is nothing to choose from yet.
 */
import { uniqBy } from 'es-toolkit';
import type { ComponentProps } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { sameId } from '@/lib/sameId';
import { CategoryIcon } from '@/market/catalogue/categories/CategoryIcon';
import { categoryLabel, productCategories } from '@/market/catalogue/categories/productCategories';
import type { CategoryLoad } from '@/market/catalogue/categories/useCategories';
import type { Category } from '@/market/catalogue/Category';
import { conditionChoices } from '@/market/catalogue/conditions';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { storesStrings } from '@/seller/stores/list/storesStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Chip } from '@/ui/buttons/Chip';
import { Dropdown } from '@/ui/inputs/Dropdown';
import { FieldFrame } from '@/ui/inputs/FieldFrame';
import { StyleSheet, View } from '@/ui/primitives';
import { Awaited } from '@/ui/states/Awaited';

import { DropDownBase } from './DropDownBase';
import type { OfferedStore } from './offeredStores';
import type { ProductDraft } from './ProductDraft';
import { productFormStrings } from './productFormStrings';

/**
 * Label and value are the same word, so what the chip says is also what goes into the draft.
 */
const STATUSES = ['Active', 'Draft', 'Archived'].map((status) => ({ label: status, value: status }));

interface ChoiceProps {
  field: string;
  label: string;
  choices: readonly { label: string; value: string }[];
  chosen: string;
  onChoose: (choice: string) => void;
}

/** A value that is no choice any more stands beside them. */
function Choice({ field, label, choices, chosen, onChoose }: ChoiceProps) {
  // The chosen value is added last and uniqBy keeps the first of equals. With the choices Active,
  // Draft and Archived, a chosen 'Draft' leaves three chips with their own labels, while a chosen
  // 'Hidden' adds a fourth, already selected. An empty value adds none.
  return (
    <FieldFrame required field={field} label={label}>
      <View style={styles.chips}>
        {uniqBy(
          [...choices, ...(chosen ? [{ label: chosen, value: chosen }] : [])],
          ({ value }) => value,
        ).map(({ label: text, value }) => (
          <Chip key={value} label={text} selected={value === chosen} onPress={() => onChoose(value)} />
        ))}
      </View>
    </FieldFrame>
  );
}

/**
 * Also the base of the section's own props, so these three can be handed on as one object.
 */
interface CategoryProps {
  categories: CategoryLoad;
  category?: Category;
  onChange: (changes: Partial<ProductDraft>) => void;
}

/**
 * Only the id of the picked row goes into the draft. The parent looks the category up by that id
 * and passes it back, which renews the label; without a category the label asks the seller to
 * select one.
 */
function CategoryChoice({ categories, category, onChange }: CategoryProps) {
  const mainStrings = useStrings();
  const strings = usePack(productFormStrings);
  return (
    <DropDownBase
      required
      field="categoryId"
      title={strings.category}
      label={categoryLabel(mainStrings, category) || mainStrings.select}
      data={productCategories(categories.categories)}
      awaited={<Awaited source={categories} />}
      renderIcon={({ name }) => <CategoryIcon name={name} size={24} />}
      onSelectItem={({ id }) => onChange({ categoryId: id })}
    />
  );
}

interface Props extends CategoryProps {
  /** Those to choose from. */
  stores: readonly OfferedStore[];
  /**
   * The state of the store load, in the shape that Awaited takes. It is read only when there are
   * no stores to show.
   */
  offered: ComponentProps<typeof Awaited>['source'];
  storeId?: string;
  condition: string;
  status: string;
}

/** Where the product is sold, and as what. */
export function ListingSection({ stores, offered, storeId, condition, status, ...category }: Props) {
  const mainStrings = useStrings();
  const strings = usePack(productFormStrings);
  const { stores: ownStores } = usePack(storesStrings);
  // Taken out of the rest without removing it, because CategoryChoice needs it there as well.
  const { onChange } = category;

  // Stores that are there win over the load's state, so a list already shown stays during a
  // reload. With none, a running or failed load is shown, and only a finished one leads to the
  // seller's stores. Picking a store sets its accepted tokens in the same change; with the id
  // alone, the price rows would go on using those of the former store. The dropdown's value is the
  // id as the list itself holds it, or undefined when no store matches.
  return (
    <>
      <FieldFrame required field="storeId" label={strings.store}>
        {stores.length > 0 ? (
          <Dropdown
            label={strings.store}
            data={stores}
            labelField="name"
            valueField="id"
            value={stores.find(({ id }) => sameId(id, storeId))?.id}
            onChange={({ id, acceptedToken }) => onChange({ storeId: id, acceptedTokens: acceptedToken })}
          />
        ) : offered.isLoading || offered.hasFailed ? (
          <Awaited source={offered} />
        ) : (
          // The form waits below for a store to be opened, or put on sale again.
          <BrandButton
            small
            variant="secondary"
            icon="shopping-bag"
            title={ownStores}
            onPress={() => navigate(screens.stores)}
          />
        )}
      </FieldFrame>
      <CategoryChoice {...category} />
      <Choice
        field="condition"
        label={strings.condition}
        choices={conditionChoices(mainStrings)}
        chosen={condition}
        onChoose={(choice) => onChange({ condition: choice })}
      />
      <Choice
        field="status"
        label={strings.status}
        choices={STATUSES}
        chosen={status}
        onChoose={(choice) => onChange({ status: choice })}
      />
    </>
  );
}

/**
 * Wrapping lets the chips run on to further lines when they don't fit on one.
 */
const styles = StyleSheet.create({ chips: { flexDirection: 'row', flexWrap: 'wrap', gap: 8 } });
