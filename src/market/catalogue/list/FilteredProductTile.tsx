/*
 * Renders one product of the filtered list as a card that opens the product when pressed. Accepted
 * tokens and the cart button depend on one build switch, read at each render, while the heart
 * depends on the product alone. A cart press goes through `handleAddToCart`, which either reports
 * missing stock or toggles the entry.
 */
import { isCryptoRewardsEnabled } from '@/config/buildSwitches';
import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { CartButton, HeartButton } from '@/market/catalogue/card/CardButtons';
import { ProductCardFrame } from '@/market/catalogue/card/ProductCardFrame';
import { ProductCover } from '@/market/catalogue/card/ProductCover';
import { findCartEntry, toggleInCart } from '@/market/catalogue/cartEntries';
import { normalizeAcceptedTokens } from '@/market/catalogue/storeTokens';
import { openProduct } from '@/market/product/openProduct';
import type { ProductRecord } from '@/market/product/ProductRecord';
import { isBigBuyItem, isSoldByCart, isSoldOut, pictureOf } from '@/market/product/productRules';
import { StyleSheet } from '@/ui/primitives';
import { toast } from '@/ui/toast';

import { listStrings } from './listStrings';

function handleAddToCart(product: ProductRecord) {
  // The texts are read at the press with `getPack`, because this runs outside rendering, where a
  // hook could not be called.
  const { addedToCart: added, removedFromCart: removed } = getPack(listStrings);
  // A sold-out product that already has a cart entry still reaches the toggle, so the buyer can
  // take it out again. Only one without an entry gets the toast.
  if (isSoldOut(product) && !findCartEntry(product.id)) toast.show(getStrings().pdOutOfStock);
  else void toggleInCart(product, { added, removed });
}

export function FilteredProductTile({ product }: { product: ProductRecord }) {
  const sellsForTokens = isCryptoRewardsEnabled();

  return (
    <ProductCardFrame
      product={product}
      cover={<ProductCover uri={pictureOf(product)} />}
      tokens={sellsForTokens ? normalizeAcceptedTokens(product.store?.acceptedToken) : undefined}
      onPress={() => (product.storeId ? openProduct(product) : toast.show(getPack(listStrings).storeMissing))}
      style={styles.tile}
      buttons={
        <>
          {!isBigBuyItem(product) && <HeartButton product={product} />}
          {sellsForTokens && isSoldByCart(product) && (
            <CartButton productId={product.id} onPress={() => handleAddToCart(product)} />
          )}
        </>
      }
    />
  );
}

const styles = StyleSheet.create({ tile: { flexGrow: 1 } });
