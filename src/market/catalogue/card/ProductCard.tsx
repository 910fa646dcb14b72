import type { StyleProp, ViewStyle } from 'react-native';

import { isCryptoRewardsEnabled } from '@/config/buildSwitches';
import { openProduct } from '@/market/product/openProduct';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { coverOf, isSoldByCart } from '@/market/product/productRules';
import { StyleSheet } from '@/ui/primitives';

import { CartButton, HeartButton, SelectionMark } from './CardButtons';
import { ProductCardFrame } from './ProductCardFrame';
import { ProductCover } from './ProductCover';

/** Fixed: the badges do not follow the store's tokens. */
const BADGES = ['USDC', 'QVR'] as const;

interface Props {
  item: ProductRecord;
  /** Hides the heart, and is passed on to the product page. */
  bigBuy?: boolean;
  /** Fills its column, without the token badges and the cart button. */
  compact?: boolean;
  /** Takes the taps on the heart, which otherwise fills and empties by itself. */
  onPresslike?: (product: ProductRecord) => void;
  onPressAddToCart?: (product: ProductRecord) => void;
  /** Turns off the card's own tap; its buttons still answer. */
  disable?: boolean;
  /** "Select": a tap picks the product instead of opening it. */
  action?: 'Select';
  selectedProduct?: boolean;
  onSelectProduct?: (product: ProductRecord) => void;
  style?: StyleProp<ViewStyle>;
  styleImage?: StyleProp<ViewStyle>;
}

/** Draws nothing for a listing that has not passed review. A grid should leave those out, or it shows a gap. */
export function ProductCard({
  item,
  bigBuy,
  compact,
  onPresslike,
  onPressAddToCart,
  disable,
  action,
  selectedProduct,
  onSelectProduct,
  style,
  styleImage,
}: Props) {
  if (!item.isverifyByAdmin) return null;
  const isPicker = action === 'Select';
  const sellsForTokens = !compact && isCryptoRewardsEnabled();
  const like = onPresslike && (() => onPresslike(item));

  return (
    <ProductCardFrame
      product={item}
      cover={<ProductCover uri={coverOf(item)} pictureStyle={styleImage} />}
      tokens={sellsForTokens ? BADGES : undefined}
      disabled={disable}
      onPress={() => (isPicker ? onSelectProduct?.(item) : openProduct(item, bigBuy))}
      style={[compact ? styles.compact : styles.full, style]}
      buttons={
        <>
          {!bigBuy && <HeartButton product={item} onPress={like} />}
          {isPicker && selectedProduct && <SelectionMark onPress={like} />}
          {sellsForTokens && isSoldByCart(item) && (
            <CartButton productId={item.id} onPress={() => onPressAddToCart?.(item)} />
          )}
        </>
      }
    />
  );
}

const styles = StyleSheet.create({
  full: { width: 190, minHeight: 280 },
  compact: { width: '100%' },
});
