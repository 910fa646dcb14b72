/*
 * Draws one e-book as a pressable tile: a cover, the name, then the author and the price where
 * there are any. The cover comes from the record itself and the price from the shared product
 * rules, written out by the formatter of `useFiat`. The card keeps no state and leaves to its
 * parent what a press does.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import type { ProductRecord } from '@/market/product/ProductRecord';
import { displayedPrice } from '@/market/product/productRules';
import { useFiat } from '@/money/region/useFiat';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

interface Props {
  item: ProductRecord;
  width?: number;
  onPress: () => void;
  style?: StyleProp<ViewStyle>;
}

/**
 * Height over width: the default width of 128 gives 185.6, drawn as 186.
 */
const COVER_RATIO = 1.45;

/**
 * Passes over videos, in any letter case, because the cover is drawn as a still. Without a picture
 * in the gallery it falls back to `image`; when that is missing too, the card shows the book icon.
 */
const bookCoverOf = ({ gallery, image }: ProductRecord) =>
  gallery.find(({ url }) => !/\.(mp4|mov)$/i.test(url))?.url ?? image;

export function EbookCard({ item, width = 128, onPress, style }: Props) {
  const { format } = useFiat();
  // At 0 the price line is left out, so an unknown price does not read as a free book.
  const price = displayedPrice(item);
  const cover = bookCoverOf(item);
  return (
    <Touchable onPress={onPress} style={[{ width }, style]}>
      <View style={[styles.cover, { height: Math.round(width * COVER_RATIO) }]}>
        {cover ? (
          <UIImage source={{ uri: cover }} style={styles.picture} />
        ) : (
          <Icon name="book" size={32} color={P.mute} />
        )}
      </View>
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
  cover: {
    marginBottom: 8,
    borderRadius: 10,
    alignItems: 'center',
    justifyContent: 'center',
    overflow: 'hidden',
    backgroundColor: P.surfaceAlt,
  },
  picture: { width: '100%', height: '100%' },
});
