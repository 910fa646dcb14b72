/*
 * Draws a product card: the cover with the sale badge and the caller's buttons laid over it, then
 * the name, the price and the token badges below. A press on the cover and a press on the body run
 * the same `onPress`. The caller supplies the cover and the buttons and may replace the price;
 * otherwise ProductPrice works it out from the product.
 */
import type { ReactNode } from 'react';
import type { StyleProp, ViewStyle } from 'react-native';

import type { StoreToken } from '@/market/catalogue/storeTokens';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { Touchable } from '@/ui/buttons/Touchable';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

import { BlackFridayBadge } from './BlackFridayBadge';
import { ProductPrice } from './ProductPrice';
import { TokenBadges } from './TokenBadges';

interface Props {
  product: ProductRecord;
  cover: ReactNode;
  /** Laid over the cover. */
  buttons: ReactNode;
  /** In place of the price in the member's currency. */
  price?: ReactNode;
  /**
   * Left out, it draws no badges; an empty list still mounts an empty row.
   */
  tokens?: readonly StoreToken[];
  onPress: () => void;
  /**
   * Stops presses on the cover and the body but does not reach `buttons`, whose state stays with
   * the caller.
   */
  disabled?: boolean;
  style?: StyleProp<ViewStyle>;
}

/** The look that the product cards share. The card's own button is a sibling of the others, since buttons must not nest. */
export function ProductCardFrame({
  product,
  cover,
  buttons,
  price = <ProductPrice product={product} />,
  tokens,
  onPress,
  disabled,
  style,
}: Props) {
  // The cover's touchable is kept from screen readers and the tab order because the body offers
  // the same press, and the card would otherwise be met twice.
  return (
    <View role="group" aria-label={product.name} style={[styles.card, style]}>
      <View>
        <Touchable
          role="none"
          accessible={false}
          tabIndex={-1}
          disabled={disabled}
          onPress={onPress}
          pressedOpacity={0.85}
        >
          {cover}
        </Touchable>
        <BlackFridayBadge pct={product.blackFriday?.pct} />
        {buttons}
      </View>
      <Touchable disabled={disabled} onPress={onPress} style={styles.body}>
        <Text numberOfLines={2} style={styles.name}>
          {product.name}
        </Text>
        <View style={styles.priceRow}>
          {price}
          {tokens && <TokenBadges tokens={tokens} />}
        </View>
      </Touchable>
    </View>
  );
}

const styles = StyleSheet.create({
  card: {
    borderRadius: 14,
    borderWidth: 1,
    borderColor: P.line,
    backgroundColor: P.surface,
    overflow: 'hidden',
  },
  body: { flexGrow: 1, justifyContent: 'space-between', gap: 4, padding: 10 },
  name: { fontFamily: fonts.PoppinsMedium, fontSize: 13, lineHeight: 18 },
  priceRow: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between', gap: 6 },
});
