/*
 * Shows what a product costs, formatted by `useFiat`. The asked price is worked out first, since
 * the price before the sale is derived from it, and both are formatted from the same currency.
 */
import type { ProductRecord } from '@/market/product/ProductRecord';
import { askedPrice, priceBeforeSale } from '@/market/product/productRules';
import { useFiat } from '@/money/region/useFiat';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { fonts } from '@/ui/theme/fonts';
import { P } from '@/ui/theme/P';

/**
 * Steps the size down by the length of the formatted text: 8 characters get 16, 9 to 12 get 14,
 * and 13 get 12. `adjustsFontSizeToFit` then shrinks what is still too wide.
 */
function fontSizeFor({ length }: string) {
  if (length > 12) return 12;
  return length > 8 ? 14 : 16;
}

/** In the member's currency, with the price before the sale struck through under it. */
export function ProductPrice({ product }: { product: ProductRecord }) {
  const { format } = useFiat();
  const { price: asked, currency } = askedPrice(product);
  const before = priceBeforeSale(product, asked);
  const price = format(asked, currency);

  return (
    <View style={styles.prices}>
      <Text numberOfLines={1} adjustsFontSizeToFit style={[styles.price, { fontSize: fontSizeFor(price) }]}>
        {price}
      </Text>
      {before !== undefined && (
        <Text numberOfLines={1} style={styles.struck}>
          {format(before, currency)}
        </Text>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  prices: { flexShrink: 1 },
  price: { fontFamily: fonts.PoppinsBold, lineHeight: 24 },
  struck: { fontSize: 11, lineHeight: 15, color: P.mute, textDecorationLine: 'line-through' },
});
