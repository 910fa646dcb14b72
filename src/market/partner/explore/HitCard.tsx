/*
 * Draws one found product as a card for the results grid: picture, shop, title, rating and price,
 * inside one pressable area. What a press does is decided by the caller. The prices arrive as
 * finished text from priceText.
 */
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { priceText } from '@/market/partner/client/partnerPrices';
import type { PartnerHit } from '@/market/partner/client/PartnerProduct';
import { Touchable } from '@/ui/buttons/Touchable';
import { cs } from '@/ui/checkout/cs';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { exploreStrings } from './exploreStrings';

export function HitCard({ hit, onPress }: { hit: PartnerHit; onPress: () => void }) {
  const { shopExploreOnStore } = usePack(exploreStrings);
  // The line with the price on the store appears only when priceText gives an original.
  const { main, original } = priceText(hit);
  // A rating of 0 hides the whole line, its count included. A value of 4.56 with a count of 12
  // reads ★ 4.6 (12).
  const { value, count } = hit.rating;
  return (
    <Touchable onPress={onPress} style={styles.card}>
      <UIImage source={{ uri: hit.image }} standIn="picture" style={styles.picture} />
      <View style={styles.texts}>
        <Text numberOfLines={1} style={[cs.mono, styles.shop]}>
          {hit.shopName}
        </Text>
        <Text numberOfLines={2} style={cs.body}>
          {hit.title}
        </Text>
        {value > 0 && <Text style={cs.mute}>{`★ ${value.toFixed(1)} (${count})`}</Text>}
        <Text style={cs.name}>{main}</Text>
        {original && <Text style={cs.mute}>{fill(shopExploreOnStore, { price: original })}</Text>}
      </View>
    </Touchable>
  );
}

const styles = StyleSheet.create({
  card: {
    flex: 1,
    marginHorizontal: 6,
    marginBottom: 12,
    borderWidth: 1,
    borderColor: P.line,
    borderRadius: 14,
    backgroundColor: P.surface,
    overflow: 'hidden',
  },
  picture: { width: '100%', aspectRatio: 0.8 },
  texts: { gap: 3, padding: 10 },
  shop: { textTransform: 'uppercase' },
});
