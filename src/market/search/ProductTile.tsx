/*
 * Draws a product as a pressable card with picture, name and price. It has a fixed width for a
 * sideways row, or half the width for a grid.
 */
import { openProduct } from '@/market/product/openProduct';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { listedPriceText, pictureOf } from '@/market/product/productRules';
import { Touchable } from '@/ui/buttons/Touchable';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

import { searchStyles } from './searchStyles';

/** `wide` takes half a row of the results. */
export function ProductTile({ item, wide }: { item: ProductRecord; wide?: boolean }) {
  // `half` comes last so that its width replaces the 132 of `tile`. The picture falls back to
  // `pictureOf` only when `image` is null or undefined, not when it is an empty string.
  return (
    <Touchable
      onPress={() => openProduct(item)}
      style={[searchStyles.tile, styles.tile, wide && searchStyles.half]}
    >
      <UIImage source={{ uri: item.image ?? pictureOf(item) }} standIn="picture" style={styles.picture} />
      <View style={styles.texts}>
        <Typography variant="caption" color="ink" numberOfLines={1}>
          {item.name}
        </Typography>
        <Typography variant="strong">{listedPriceText(item)}</Typography>
      </View>
    </Touchable>
  );
}

/**
 * `overflow` clips the picture to the frame's rounded corners.
 */
const styles = StyleSheet.create({
  tile: { width: 132, overflow: 'hidden' },
  picture: { width: '100%', aspectRatio: 1 },
  texts: { paddingHorizontal: 10, paddingVertical: 8 },
});
