/*
 * Draws one trending item as a card of fixed width, with its picture, shop, title, price and
 * rating. It keeps no state and leaves the press to its parent.
 */
import { Touchable } from '@/ui/buttons/Touchable';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { formatTrendingPrice, type TrendingItem } from './TrendingItem';

/**
 * Also the picture's height, which makes the picture about square.
 */
const WIDTH = 160;

/**
 * An item without a rating is read as 0, so the star is left out instead of showing "★ 0.0". A
 * rating of 4 shows as "★ 4.0".
 */
export function TrendingCard({ item, onPress }: { item: TrendingItem; onPress: () => void }) {
  return (
    <Touchable onPress={onPress} style={styles.card}>
      <UIImage source={{ uri: item.image }} standIn="picture" style={styles.picture} />
      <View style={styles.body}>
        <Typography variant="caption" numberOfLines={1}>
          {item.shopName}
        </Typography>
        <Typography numberOfLines={2} style={styles.title}>
          {item.title}
        </Typography>
        <View style={styles.row}>
          <Typography variant="strong" numberOfLines={1}>
            {formatTrendingPrice(item)}
          </Typography>
          {item.rating > 0 && (
            <Typography variant="caption" color="accent">{`★ ${item.rating.toFixed(1)}`}</Typography>
          )}
        </View>
      </View>
    </Touchable>
  );
}

/**
 * The title's minimum height reserves room under short titles, which helps the price rows of
 * neighbouring cards line up.
 */
const styles = StyleSheet.create({
  card: {
    width: WIDTH,
    borderRadius: 14,
    borderWidth: 1,
    borderColor: P.line,
    backgroundColor: P.surface,
    overflow: 'hidden',
  },
  picture: { width: '100%', height: WIDTH },
  body: { gap: 2, padding: 10 },
  title: { minHeight: 42 },
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 6 },
});
