/*
 * Draws one product of the home: a picture with an optional discount badge, then price and title.
 * It serves both the cards and the rows, so the caller sets the size through styles and the amount
 * of text through detail. Badge, prices and spoken label come from helpers that get the same item
 * and the same showDiscount, so what is seen and what is read aloud follow one setting.
 */
import type { StyleProp, ViewStyle } from 'react-native';

import { usePack } from '@/i18n/usePack';
import { Touchable } from '@/ui/buttons/Touchable';
import { cs } from '@/ui/checkout/cs';
import { UIImage } from '@/ui/images/UIImage';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { P } from '@/ui/theme/P';

import { itemA11y } from './homeActions';
import { discountLabel, homePrice } from './homePrices';
import type { PartnerHomeItem } from './PartnerHome';
import { partnerHomeStrings } from './partnerHomeStrings';

interface Props {
  item: PartnerHomeItem;
  showDiscount: boolean;
  onPress: () => void;
  /** How much is written under the picture. */
  detail?: 'nothing' | 'price' | 'all';
  /**
   * Enlarges the price alone; the size of the tile comes from the two styles.
   */
  big?: boolean;
  /**
   * Must give the picture its size: the image is laid over its frame absolutely and adds no height
   * of its own.
   */
  pictureStyle: StyleProp<ViewStyle>;
  style?: StyleProp<ViewStyle>;
}

export function HomeTile({ item, showDiscount, onPress, detail = 'all', big, pictureStyle, style }: Props) {
  const strings = usePack(partnerHomeStrings);
  const badge = discountLabel(showDiscount, item);
  // The struck-out list price needs the detail "all"; with "price" the main price stands alone. An
  // empty main drops the whole price line.
  const { main, list } = homePrice(item, showDiscount);

  // The label does not depend on detail, so a hero tile that shows just a picture is still read
  // out with title and price.
  return (
    <Touchable accessibilityLabel={itemA11y(item, showDiscount, strings)} onPress={onPress} style={style}>
      <View style={[styles.picture, pictureStyle]}>
        {item.image ? <UIImage source={{ uri: item.image }} style={StyleSheet.absoluteFill} /> : null}
        {badge && (
          <View style={styles.badge}>
            <Text style={styles.badgeText}>{badge}</Text>
          </View>
        )}
      </View>
      {detail !== 'nothing' && main ? (
        <View style={styles.price}>
          <Text numberOfLines={1} style={[cs.name, big && styles.bigPrice]}>
            {main}
          </Text>
          {list && detail === 'all' && <Text style={[cs.mute, styles.list]}>{list}</Text>}
        </View>
      ) : null}
      {detail === 'all' && (
        <Text numberOfLines={2} style={cs.mute}>
          {item.title}
        </Text>
      )}
    </Touchable>
  );
}

const styles = StyleSheet.create({
  picture: { borderRadius: 12, backgroundColor: P.white, overflow: 'hidden' },
  badge: {
    position: 'absolute',
    top: 6,
    start: 6,
    paddingHorizontal: 6,
    paddingVertical: 2,
    borderRadius: 6,
    backgroundColor: P.red,
  },
  badgeText: { ...cs.name, fontSize: 11, color: P.onRed },
  price: { flexDirection: 'row', flexWrap: 'wrap', alignItems: 'baseline', gap: 6, marginTop: 6 },
  bigPrice: { fontSize: 18 },
  list: { textDecorationLine: 'line-through' },
});
