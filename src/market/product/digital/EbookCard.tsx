import type { StyleProp, ViewStyle } from 'react-native';

import type { ProductRecord } from '@/market/product/ProductRecord';
import { displayedPrice, pictureOf } from '@/market/product/productRules';
import { useFiat } from '@/money/region/useFiat';
import { Touchable } from '@/ui/buttons/Touchable';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

interface Props {
  item: ProductRecord;
  width?: number;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/** @provisional Without a cover it should show a book. */
export function EbookCard({ item, width = 128, onPress, style }: Props) {
  const { format } = useFiat();
  const price = displayedPrice(item);
  return (
    <Touchable onPress={onPress} style={[{ width }, style]}>
      <UIImage source={{ uri: pictureOf(item) }} standIn="picture" style={styles.cover} />
      <Typography variant="strong" numberOfLines={2}>
        {item.name}
      </Typography>
      {item.bookInfo?.author ? (
        <Typography variant="caption" numberOfLines={1}>
          {item.bookInfo.author}
        </Typography>
      ) : null}
      {price > 0 && (
        <Typography variant="strong" color="accent">
          {format(price, item.currency)}
        </Typography>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  cover: { width: '100%', aspectRatio: 1 / 1.45, marginBottom: 8, borderRadius: 10 },
});
