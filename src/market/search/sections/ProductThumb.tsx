/*
 * Draws a product as a small picture with its name centred beneath, and opens it on a press.
 */
import { openProduct } from '@/market/product/openProduct';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { pictureOf } from '@/market/product/productRules';
import { Touchable } from '@/ui/buttons/Touchable';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

export const THUMB_WIDTH = 100;

export function ProductThumb({ item }: { item: ProductRecord }) {
  return (
    <Touchable onPress={() => openProduct(item)} style={styles.thumb}>
      <UIImage source={{ uri: item.image ?? pictureOf(item) }} standIn="picture" style={styles.picture} />
      <Typography variant="caption" color="ink" center numberOfLines={2}>
        {item.name}
      </Typography>
    </Touchable>
  );
}

/**
 * A thumb is 100 points wide at most and shrinks with a narrower cell. The picture's height stays
 * at 100, so it is square only at full width.
 */
const styles = StyleSheet.create({
  thumb: { width: THUMB_WIDTH, maxWidth: '100%', alignSelf: 'center', gap: 6 },
  picture: { height: THUMB_WIDTH, borderRadius: 12 },
});
