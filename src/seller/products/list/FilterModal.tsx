/*
 * Lets the seller narrow the product list by category, condition, shipping, stock and price. Each
 * tap goes through `toggle`, which updates the marked chip here and gives the new value to the
 * matching callback. The parent thus holds the filters before apply is pressed, and `onSave` only
 * tells it to use them. Closing the sheet reports nothing back, so it does not undo taps already
 * reported.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { sameId } from '@/lib/sameId';
import { CategoryPicker } from '@/market/catalogue/categories/CategoryPicker';
import { conditionChoices } from '@/market/catalogue/conditions';
import { SellerSheet } from '@/seller/kit/SellerSheet';
import { sellerStrings } from '@/seller/kit/sellerStrings';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { StyleSheet } from '@/ui/primitives';

import { ChoiceChips } from './ChoiceChips';
import { productListStrings } from './productListStrings';

/**
 * An empty string means that nothing is chosen in that section. This is both the first state and
 * the one that a reset returns to.
 */
const NOTHING = { category: '', condition: '', shipping: '', stock: '', price: '' };

interface Props {
  visible: boolean;
  onClose: () => void;
  /** The category's id. */
  onChange?: (id: string | null) => void;
  /**
   * Gets an empty string when the choice is taken back, as do the callbacks for shipping and
   * stock.
   */
  onValueChange?: (condition: string) => void;
  onRadioChange?: (shipping: string) => void;
  onRadioChange1?: (stock: string) => void;
  /**
   * Gets null when the choice is taken back, as the category does, not an empty string.
   */
  onVChange?: (price: string | null) => void;
  onSave: () => void;
}

/** Tells of each choice at once. A second tap takes it back. The choices stay from one opening to the next. */
export function FilterModal({ visible, onClose, onSave, ...report }: Props) {
  const mainStrings = useStrings();
  const { sellerMode } = usePack(sellerStrings);
  const strings = usePack(productListStrings);
  // Lives in this component, so the parent must hide the sheet with `visible`; unmounting it would
  // lose the marks while the parent may still hold the filters.
  const [chosen, setChosen] = useState(NOTHING);

  /** Answers what is chosen after a tap on `value`. */
  function toggle(section: keyof typeof NOTHING, value: string) {
    // With 'Dhl' chosen, a tap on 'Dhl' gives an empty string and a tap on 'Personal' gives
    // 'Personal'. The result is returned as well, because `chosen` keeps its old value until the
    // next render.
    const next = sameId(chosen[section], value) ? '' : value;
    setChosen({ ...chosen, [section]: next });
    return next;
  }

  // Clearing the marks alone would leave the parent with the old filters, so each callback is told
  // too, with null or an empty string as it expects. The sheet stays open, and apply is still the
  // seller's to press.
  function reset() {
    setChosen(NOTHING);
    report.onChange?.(null);
    report.onValueChange?.('');
    report.onVChange?.(null);
    report.onRadioChange?.('');
    report.onRadioChange1?.('');
  }

  return (
    <SellerSheet
      visible={visible}
      onClose={onClose}
      eyebrow={sellerMode}
      title={mainStrings.filter}
      right={<TextButton title={mainStrings.reset} onPress={reset} />}
      footer={<BrandButton title={mainStrings.apply} onPress={onSave} />}
      contentStyle={styles.sections}
    >
      <ChoiceChips title={strings.category}>
        <CategoryPicker
          selectedId={chosen.category || undefined}
          strings={mainStrings}
          onSelect={({ id }) => report.onChange?.(toggle('category', id) || null)}
        />
      </ChoiceChips>
      <ChoiceChips
        title={strings.condition}
        choices={conditionChoices(mainStrings)}
        chosen={chosen.condition}
        onPress={(value) => report.onValueChange?.(toggle('condition', value))}
      />
      <ChoiceChips
        title={strings.shipMethod}
        choices={[
          { label: strings.filterShipDhl, value: 'Dhl' },
          { label: strings.filterShipPersonal, value: 'Personal' },
        ]}
        chosen={chosen.shipping}
        onPress={(value) => report.onRadioChange?.(toggle('shipping', value))}
      />
      <ChoiceChips
        title={strings.inventory}
        choices={[
          { label: strings.filterInStock, value: 'Active quantity' },
          { label: strings.filterOutOfStock, value: 'Out of stock' },
        ]}
        chosen={chosen.stock}
        onPress={(value) => report.onRadioChange1?.(toggle('stock', value))}
      />
      <ChoiceChips
        title={strings.Price}
        choices={[
          { label: strings.filterFullPrice, value: 'Full Price' },
          { label: strings.filterSalePrice, value: 'Sale Price' },
        ]}
        chosen={chosen.price}
        onPress={(value) => report.onVChange?.(toggle('price', value) || null)}
      />
    </SellerSheet>
  );
}

const styles = StyleSheet.create({ sections: { gap: 20, paddingTop: 8 } });
