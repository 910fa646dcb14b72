/*
 * Shows one product in a store's grid by filling the shared product card with a cover, a price,
 * the accepted tokens and a heart button. Pressing the card opens the product; pressing the heart
 * toggles the wishlist.
 */
import { isCryptoRewardsEnabled } from '@/config/buildSwitches';
import { HeartButton } from '@/market/catalogue/card/CardButtons';
import { ProductCardFrame } from '@/market/catalogue/card/ProductCardFrame';
import { ProductCover } from '@/market/catalogue/card/ProductCover';
import { getCurrentCurrency, type StoreToken } from '@/market/catalogue/storeTokens';
import { toggleWishlist } from '@/market/catalogue/toggleWishlist';
import { openProduct } from '@/market/product/openProduct';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { listedPriceText, pictureOf } from '@/market/product/productRules';
import { StyleSheet } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';

interface Props {
  product: ProductRecord;
  tokens: readonly StoreToken[];
}

/**
 * The heart depends on `isWishlist` being known: false still shows a button, undefined shows none.
 * The tokens are withheld from the frame when crypto rewards are switched off, yet the wishlist
 * call still derives its currency from them.
 */
export function StoreProductCard({ product, tokens }: Props) {
  return (
    <ProductCardFrame
      product={product}
      cover={<ProductCover uri={pictureOf(product)} />}
      price={<Typography variant="heading">{listedPriceText(product)}</Typography>}
      tokens={isCryptoRewardsEnabled() ? tokens : undefined}
      buttons={
        product.isWishlist !== undefined && (
          <HeartButton
            product={product}
            onPress={() => void toggleWishlist(product, getCurrentCurrency(tokens))}
          />
        )
      }
      onPress={() => openProduct(product)}
      style={styles.card}
    />
  );
}

const styles = StyleSheet.create({ card: { flexGrow: 1 } });
