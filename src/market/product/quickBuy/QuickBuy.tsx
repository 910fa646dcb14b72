/*
 * Draws a quick purchase of one product: picture, name, price and stock, then a quantity and two
 * buttons. State and actions come from `useQuickBuy`, whose `offer` decides what is shown. A
 * product that needs its own page gets a button leading there in place of buying, and one that is
 * sold out keeps the buying buttons, disabled.
 */
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { cartStrings } from '@/market/cart/cartStrings';
import { ItemThumb } from '@/market/cart/ItemThumb';
import { usePackWithoutArabic } from '@/market/usePackWithoutArabic';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { Icon } from '@/ui/icons/Icon';
import { Stepper } from '@/ui/inputs/Stepper';
import { StyleSheet, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { quickBuyStrings } from './quickBuyStrings';
import type { ProductSummary } from './quickOffer';
import { useQuickBuy } from './useQuickBuy';

/**
 * Up to this number the count is told: 10 left reads "In stock · 10", while 11 reads "In stock".
 */
const LOW_STOCK = 10;

/**
 * `onClose` is only handed on: the hook calls it before it goes to another page.
 */
export function QuickBuy({ product, onClose }: { product: ProductSummary; onClose: () => void }) {
  const common = useStrings();
  const strings = usePack(quickBuyStrings);
  const { fewer, more } = usePackWithoutArabic(cartStrings);
  const buy = useQuickBuy(product, onClose);
  // `stock` is undefined while nobody has told it, which is not the same as 0, none left.
  const { stock, isSoldOut, needsPage, limit, name, picture, priceText } = buy.offer;

  function stockLine() {
    // Has to come first: until the details arrive the stock is undefined, and the next check would
    // leave the line blank.
    if (buy.isLoading) return strings.scLoading;
    if (stock === undefined) return undefined;
    if (isSoldOut) return strings.scSoldOut;
    return stock <= LOW_STOCK ? `${strings.scInStock} · ${stock}` : strings.scInStock;
  }

  // The top row opens the full page in every case. The stepper goes when a quantity has no use
  // here, because options must be chosen first or nothing is left. While the details load,
  // `needsPage` is false and the buying buttons already work, so the hook checks for options again
  // on a press. Both buttons share one `busy`: whichever was pressed, the first shows it as
  // loading and the second is disabled.
  return (
    <View style={styles.content}>
      <Touchable onPress={buy.openFull} style={styles.row}>
        <ItemThumb uri={picture} size={64} icon="shopping-bag" />
        <View style={styles.grow}>
          <Typography variant="strong" numberOfLines={2}>
            {name}
          </Typography>
          <Typography variant="title">{priceText}</Typography>
          <Typography variant="caption" color={isSoldOut ? 'redText' : 'mute'}>
            {stockLine()}
          </Typography>
        </View>
        <Icon name="chevron-right" color={P.mute} />
      </Touchable>
      {!needsPage && !isSoldOut && (
        <View style={styles.row}>
          <Typography style={styles.grow}>{strings.scQty}</Typography>
          <Stepper value={buy.quantity} onChange={buy.setQuantity} max={limit} fewer={fewer} more={more} />
        </View>
      )}
      {needsPage ? (
        <>
          <BrandButton title={strings.scChooseOptions} onPress={buy.openFull} />
          <BrandButton
            title={strings.scGoToCart}
            icon="shopping-cart"
            variant="ghost"
            onPress={buy.goToCart}
          />
        </>
      ) : (
        <>
          <BrandButton
            title={isSoldOut ? strings.scSoldOut.toUpperCase() : strings.scBuyNow}
            loading={buy.busy}
            disabled={isSoldOut}
            onPress={buy.buyNow}
          />
          <BrandButton
            title={common.addToCart}
            icon="shopping-cart"
            variant="ghost"
            aria-busy={buy.busy}
            disabled={buy.busy || isSoldOut}
            onPress={buy.addToCart}
          />
        </>
      )}
    </View>
  );
}

/**
 * `grow` takes the free width, which keeps the chevron and the stepper at the end of their rows.
 */
const styles = StyleSheet.create({
  content: { gap: 12 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  grow: { flex: 1 },
});
