/*
 * Draws a trending category as half a grid row, with its badge, name and product count, and opens
 * the category on a press. The frame and the row layout come from the shared search styles, and
 * only the shadow is its own.
 */
import { CategoryBadge } from '@/market/catalogue/categories/CategoryBadge';
import type { TrendingCategory } from '@/market/catalogue/Category';
import { openCategory } from '@/market/catalogue/list/openCategory';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, View } from '@/ui/primitives';
import { labelFit } from '@/ui/text/labelFit';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { searchStyles } from './searchStyles';
import { productCountText } from './searchTexts';

export function CategoryTile({ category }: { category: TrendingCategory }) {
  return (
    <Touchable
      onPress={() => openCategory(category)}
      style={[searchStyles.tile, searchStyles.row, searchStyles.half, styles.shadow]}
    >
      <CategoryBadge name={category.name} iconSize={18} />
      <View style={searchStyles.texts}>
        <Typography variant="strong" {...labelFit(category.name)}>
          {category.name}
        </Typography>
        <Typography variant="caption">{productCountText(category.productCount)}</Typography>
      </View>
    </Touchable>
  );
}

/**
 * With no blur the shadow is a hard edge, 3 points to the right and down, in the colour of the
 * tile's border.
 */
const styles = StyleSheet.create({ shadow: { boxShadow: `3px 3px 0 ${P.edge}` } });
