/*
 * Offers the product categories, without the hidden ones, in a dropdown whose value the parent
 * holds.
 */
import { useStrings } from '@/i18n/useStrings';
import { useCategories } from '@/market/catalogue/categories/useCategories';
import type { Category } from '@/market/catalogue/Category';
import { Dropdown } from '@/ui/inputs/Dropdown';

import { HIDDEN_CATEGORIES } from './filterOptions';

interface Props {
  value: Category | null;
  onChange: (category: Category | null) => void;
}

/** Picking the chosen category again clears the choice. */
export function CategoryChoice({ value, onChange }: Props) {
  const strings = useStrings();
  const categories = useCategories();

  // The placeholder carries the chosen category's name, so the dropdown has a name to show even
  // when the choice is not among `data`, for example because it is one of the hidden categories.
  return (
    <Dropdown
      data={categories.filter(({ name }) => !HIDDEN_CATEGORIES.has(name))}
      labelField="name"
      valueField="id"
      value={value?.id}
      label={strings.filterCategory}
      placeholder={value?.name ?? strings.filterAnyCategory}
      onChange={(category) => onChange(category.id === value?.id ? null : category)}
    />
  );
}
