/*
 * Lets a member choose one category from a grid of drawings with labels. It loads the categories
 * itself and, until they are there, hands the whole load to `Awaited`. A press only reports the
 * category through `onSelect`; the mark moves when the caller passes the new `selectedId` back.
 */
import { sameId } from '@/lib/sameId';
import type { Category } from '@/market/catalogue/Category';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { Awaited } from '@/ui/states/Awaited';
import { labelFit } from '@/ui/text/labelFit';
import { P } from '@/ui/theme/P';

import { BRAND, CategoryIcon } from './CategoryIcon';
import { categoryLabel, productCategories } from './productCategories';
import { useCategoryLoad } from './useCategories';

interface Props {
  /**
   * Text or number, compared through `sameId`. Left out while nothing is chosen.
   */
  selectedId?: string | number;
  onSelect: (category: Category) => void;
  strings: Readonly<Record<string, string>>;
}

/** Four categories to a row, without those that nobody sells under. The caller keeps the choice. */
export function CategoryPicker({ selectedId, onSelect, strings }: Props) {
  const source = useCategoryLoad();
  // A failed load replaces the grid even if categories are at hand, unlike in Allcategory.
  if (source.isLoading || source.hasFailed) return <Awaited source={source} />;

  return (
    <View style={styles.grid}>
      {productCategories(source.categories).map((category) => {
        const label = categoryLabel(strings, category);
        // The chosen tile turns yellow, so its drawing is filled with white: the usual yellow fill
        // would vanish against it.
        const isSelected = sameId(selectedId, category.id);
        return (
          <Touchable
            key={category.id}
            selected={isSelected}
            onPress={() => onSelect(category)}
            style={styles.entry}
          >
            <View style={[styles.tile, isSelected && styles.selectedTile]}>
              <CategoryIcon
                name={category.name}
                size={30}
                ink={isSelected ? P.onYellow : BRAND.ink}
                fill={isSelected ? P.white : BRAND.yellow}
              />
            </View>
            <Text {...labelFit(label)} style={[styles.label, isSelected && styles.selectedLabel]}>
              {label}
            </Text>
          </Touchable>
        );
      })}
    </View>
  );
}

/**
 * The quarter width makes the four columns. Space between them has to come from the padding inside
 * each entry, because a column gap would push the fourth onto the next row.
 */
const styles = StyleSheet.create({
  grid: { flexDirection: 'row', flexWrap: 'wrap', rowGap: 12 },
  entry: { width: '25%', alignItems: 'center', gap: 6, paddingHorizontal: 4 },
  tile: {
    width: 58,
    height: 58,
    alignItems: 'center',
    justifyContent: 'center',
    borderRadius: 16,
    backgroundColor: P.surfaceAlt,
  },
  selectedTile: { backgroundColor: P.yellow },
  label: { fontSize: 10, lineHeight: 14, textAlign: 'center', textTransform: 'uppercase', color: P.ink },
  selectedLabel: { color: P.redText },
});
