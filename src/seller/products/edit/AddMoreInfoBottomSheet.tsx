/*
 * Lets a seller set a product's status, store, category and condition in one sheet. Each tap is
 * shown at once from local state and passed to the parent through that choice's own callback, so
 * there is no confirm step and Cancel undoes nothing. Status and condition leave their local state
 * to Chips; store and category keep theirs here. The four choices are independent and can be made
 * in any order.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { sameId } from '@/lib/sameId';
import { useOnChange } from '@/lib/useOnChange';
import { CategoryIcon } from '@/market/catalogue/categories/CategoryIcon';
import { productCategories } from '@/market/catalogue/categories/productCategories';
import type { CategoryLoad } from '@/market/catalogue/categories/useCategories';
import { conditionChoices } from '@/market/catalogue/conditions';
import type { StoreRecord } from '@/market/store/StoreRecord';
import { productFormStrings } from '@/seller/products/form/productFormStrings';
import { variantStrings } from '@/seller/products/variants/variantStrings';
import { IconButton } from '@/ui/buttons/IconButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Divider } from '@/ui/Divider';
import { Icon } from '@/ui/icons/Icon';
import { Dropdown } from '@/ui/inputs/Dropdown';
import { Sheet } from '@/ui/overlays/Sheet';
import { ScrollView, StyleSheet, Text } from '@/ui/primitives';
import { Awaited } from '@/ui/states/Awaited';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { Chips } from './Chips';

interface Props {
  visible: boolean;
  onClose: () => void;
  /**
   * The whole load, not just its list: Awaited takes it as its source, while the cards are drawn
   * from the categories in it.
   */
  categories: CategoryLoad;
  /**
   * May be left out, in which case the dropdown has no stores to offer. The status is needed
   * because only stores that are "Active" are listed.
   */
  storyData?: readonly Pick<StoreRecord, 'id' | 'name' | 'status'>[];
  EditSelectedCategory?: string;
  storeIds?: string;
  status?: string;
  condition?: string;
  onValueChange: (status: string) => void;
  /**
   * Despite its general name, this one tells of the store; onChange tells of the category and
   * onVChange of the condition.
   */
  onPress: (storeId: string) => void;
  onChange: (categoryId: string) => void;
  onVChange: (condition: string) => void;
}

/** Tells of each choice at once, so closing it in any way keeps them. */
export function AddMoreInfoBottomSheet({
  visible,
  onClose,
  categories,
  storyData = [],
  EditSelectedCategory,
  storeIds,
  status,
  condition,
  onValueChange,
  onPress,
  onChange,
  onVChange,
}: Props) {
  const main = useStrings();
  const form = usePack(productFormStrings);
  const strings = usePack(variantStrings);
  // A copy of the prop, so that a tapped card is marked even if the parent does not pass the new
  // id back.
  const [categoryId, setCategoryId] = useState(EditSelectedCategory);
  // Without this, a category that the parent sets later would not be marked, since useState reads
  // its argument only on the first render.
  useOnChange(EditSelectedCategory, () => setCategoryId(EditSelectedCategory));
  // Starts empty, so the category that the product came with has the coloured border but no check
  // mark. Tapping a card gives it both. A later change from the parent moves the border and leaves
  // the check where it was.
  const [tappedId, setTappedId] = useState<string>();
  // Read from the prop once, on mount; after that only a pick in the dropdown changes it.
  const [storeId, setStoreId] = useState(storeIds);

  // A tap on the backdrop does not close the sheet. The button on either side of the title does,
  // and both call the same onClose.
  return (
    <Sheet
      visible={visible}
      onClose={onClose}
      closeOnBackdrop={false}
      height="85%"
      leading={<TextButton title={main.cancel} onPress={onClose} />}
      title={strings.AddMoreInfo}
      right={<IconButton icon="chevron-down" label={main.close} onPress={onClose} />}
      contentStyle={styles.content}
    >
      <Typography variant="strong">{form.status}</Typography>
      <Chips
        choices={[
          { value: 'Active', label: strings.ACTIVE },
          { value: 'Draft', label: strings.DRAFT },
          { value: 'Archived', label: strings.ARCHIVED },
        ]}
        selected={status}
        onChipPress={onValueChange}
      />
      <Divider />
      <Typography variant="strong">{form.store}</Typography>
      <Dropdown
        placeholder={strings.choose_store}
        data={storyData.filter((store) => store.status === 'Active')}
        labelField="name"
        valueField="id"
        value={storeId}
        onChange={({ id }) => {
          setStoreId(id);
          // The parent gets the id alone and has to find the store's record itself.
          onPress(id);
        }}
      />
      <Divider />
      <Typography variant="strong">{form.category}</Typography>
      <Awaited source={categories} />
      <ScrollView horizontal showsHorizontalScrollIndicator={false} contentContainerStyle={styles.cards}>
        {productCategories(categories.categories).map(({ id, name }) => (
          <Touchable
            key={id}
            selected={sameId(id, categoryId)}
            onPress={() => {
              // Both are set from the same id: this one moves the border, the next one the check
              // mark.
              setCategoryId(id);
              setTappedId(id);
              onChange(id);
            }}
            style={[styles.card, sameId(id, categoryId) && styles.chosen]}
          >
            <CategoryIcon name={name} size={30} />
            <Text numberOfLines={2} style={styles.label}>
              {name}
            </Text>
            {id === tappedId && <Icon name="check-circle" size={18} color={P.success} style={styles.check} />}
          </Touchable>
        ))}
      </ScrollView>
      <Divider />
      <Typography variant="strong">{form.condition}</Typography>
      <Chips choices={conditionChoices(main)} selected={condition} onChipPress={onVChange} />
    </Sheet>
  );
}

/**
 * The check is placed absolutely in the card's corner, so showing it does not shift the icon or
 * the name. Using "end" puts it on the correct side in right-to-left languages.
 */
const styles = StyleSheet.create({
  content: { gap: 12 },
  cards: { gap: 10 },
  card: {
    width: 96,
    minHeight: 92,
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    padding: 8,
    borderWidth: 1,
    borderColor: P.line,
    borderRadius: 14,
    backgroundColor: P.surface,
  },
  chosen: { borderColor: P.success },
  label: { fontSize: 11, textAlign: 'center', color: P.ink },
  check: { position: 'absolute', top: 4, end: 4 },
});
