/*
 * Shows the categories as a sideways row of tiles, led by a tile made here that stands for all of
 * them. It keeps no state: a tap goes out through `onAll` or `onPress`, and the highlight changes
 * once the caller hands back another `selectedId`.
 */
import { lookUp } from '@/i18n/lookUp';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { CategoryIcon } from '@/market/catalogue/categories/CategoryIcon';
import type { Category } from '@/market/catalogue/Category';
import { SideScroller } from '@/market/catalogue/rows/SideScroller';
import { homeStrings } from '@/market/home/homeStrings';
import { RowHeader } from '@/market/home/RowHeader';
import { rowStyles } from '@/market/home/rowStyles';
import { Pressable, StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

/**
 * Marks the tile made here. A category that came with this id would be taken for it: its tap would
 * call `onAll`, and two tiles would share a key.
 */
const ALL_ID = '-1';

interface Props {
  categories: readonly Category[];
  /**
   * Compared with each tile's id as it is. Undefined lights no tile, not even the first; that one
   * is lit by "-1".
   */
  selectedId?: string;
  /**
   * Gets only categories from `categories`, as the tile for all goes to `onAll`.
   */
  onPress: (category: Category) => void;
  onAll: () => void;
}

export function CategoryStrip({ categories, selectedId, onPress, onAll }: Props) {
  const common = useStrings();
  const strings = usePack(homeStrings);

  // The name does two jobs: `CategoryIcon` gets it to go by, and it is the key of the label's
  // translation. A name without a translation is shown as it came.
  function renderTile(category: Category) {
    const isAll = category.id === ALL_ID;
    const selected = category.id === selectedId;
    return (
      <Pressable
        accessibilityState={{ selected }}
        aria-pressed={selected}
        onPress={() => (isAll ? onAll() : onPress(category))}
        style={({ pressed }) => [styles.item, pressed && styles.pressed]}
      >
        <View style={[rowStyles.card, styles.tile, selected && styles.selected]}>
          <CategoryIcon
            name={category.name}
            icon={isAll ? 'all' : undefined}
            size={34}
            {...(selected && { ink: P.onYellow, fill: P.white })}
          />
        </View>
        <Typography variant="caption" color="ink" numberOfLines={1} style={styles.label}>
          {lookUp(common, category.name) ?? category.name}
        </Typography>
      </Pressable>
    );
  }

  return (
    <View style={rowStyles.row}>
      <RowHeader gradient eyebrow={strings.zibboShopBy} title={strings.zibboCategories} />
      <SideScroller
        data={[{ id: ALL_ID, name: strings.allCategories }, ...categories]}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => renderTile(item)}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  item: { width: 68, alignItems: 'center', gap: 6 },
  pressed: { transform: [{ translateX: 2 }, { translateY: 2 }] },
  tile: { width: 64, height: 64, alignItems: 'center', justifyContent: 'center' },
  selected: { backgroundColor: P.yellow },
  label: { fontSize: 10, textTransform: 'uppercase' },
});
