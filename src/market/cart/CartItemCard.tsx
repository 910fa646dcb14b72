/*
 * Shows one line of the cart and lets the buyer change its quantity, remove it or move it to the
 * wishlist. Every change goes through `useCartItem`, whose `busy` blocks the controls until it is
 * over. A quantity of nought is not sent at once: `step` opens a question first, and only `remove`
 * sends it. The stock left, where it falls short, steers the tag, the cap in `step` and the upper
 * limit of the stepper.
 */
import { wholeVcvq } from '@/core/format/money/money';
import { fill } from '@/i18n/fill';
import { useStrings } from '@/i18n/useStrings';
import { productStrings } from '@/market/product/productStrings';
import { withColors } from '@/market/product/withColors';
import { usePackWithoutArabic } from '@/market/usePackWithoutArabic';
import { useFiat } from '@/money/region/useFiat';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { Chip } from '@/ui/buttons/Chip';
import { IconButton } from '@/ui/buttons/IconButton';
import { Touchable } from '@/ui/buttons/Touchable';
import { cs } from '@/ui/checkout/cs';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { Stepper } from '@/ui/inputs/Stepper';
import { Tag } from '@/ui/marks/Tag';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import type { CartItem } from './CartItem';
import { amountOf, imageOf, isAtStock, quantityOf, shortStock } from './cartRules';
import { cartStrings } from './cartStrings';
import { cartTexts } from './cartTexts';
import { ConfirmationModal } from './ConfirmationModal';
import { ItemThumb } from './ItemThumb';
import { useCartItem, type CartChanges } from './useCartItem';

/**
 * The props other than `item` are not read here. They go on to `useCartItem` as they come.
 */
export function CartItemCard({ item, ...changes }: CartChanges & { item: CartItem }) {
  const strings = usePackWithoutArabic(cartStrings);
  const { fewLeft } = usePackWithoutArabic(productStrings);
  const { pdOutOfStock } = useStrings();
  const { format, pay } = useFiat();
  const { busy, setQty, moveToWishlist } = useCartItem(item, changes);
  const removal = useSheet();
  // This is the currency of the product's price. The item has a `currency` too, but that is the
  // token chosen for it, and would give a wrong amount in `format` and `pay`.
  const { name, currency } = item.product;
  const variant = cartTexts.variant(item);
  // Undefined where the stock is enough. Nought is a real value and means sold out, so it has to
  // be compared with `undefined` and not merely tested for truth.
  const left = shortStock(item);

  /** The server takes no quantity that the stock cannot supply, also on the way down to one that it can. */
  function step(wanted: number) {
    // With 6 in the cart and 3 left, one press on minus wants 5, and min(5, 3) sends 3. Without a
    // shortage `left ?? wanted` gives back `wanted`, and nothing is capped.
    const quantity = Math.min(wanted, left ?? wanted);
    // Two ways lead to the question: going down from 1, and any step while nothing is left, since
    // min(wanted, 0) is 0.
    if (quantity > 0) setQty(quantity);
    else removal.open();
  }

  function remove() {
    // The dialog does not close itself on confirmation, so it would stay open over the cart
    // without this.
    removal.close();
    // Removing is a change of quantity to nought, and takes the same path as the stepper.
    setQty(0);
  }

  // The stepper goes down to 0 so that minus on a single piece still reaches `step` and its
  // question. Its upper limit is the present quantity when the stock is used up or short, which
  // stops plus but leaves minus working. Wholesale items get no wishlist button.
  return (
    <FramedCard>
      <View role="group" aria-label={name} style={styles.content}>
        <View style={styles.top}>
          <Touchable
            accessibilityLabel={name}
            onPress={() =>
              navigate(screens.productDetails, {
                data: { id: item.productId },
                bigBuy: item.isBigBuy,
                variant: item.productVariantCombination,
              })
            }
          >
            <ItemThumb uri={imageOf(item)} size={84} />
          </Touchable>
          <View style={styles.grow}>
            <View style={styles.row}>
              <Text numberOfLines={2} style={[cs.name, styles.grow]}>
                {name}
              </Text>
              <IconButton
                icon="trash-2"
                label={cartTexts.remove}
                size={18}
                color={P.mute}
                disabled={busy}
                onPress={removal.open}
                style={styles.trash}
              />
            </View>
            {variant !== '' && <Text style={cs.mute}>{withColors(variant)}</Text>}
            <Typography variant="title" numberOfLines={1} adjustsFontSizeToFit>
              {format(amountOf(item), currency)}
            </Typography>
            <Text style={cs.mono}>≈ {wholeVcvq(pay(amountOf(item), currency).vcvq)}</Text>
            {left !== undefined && (
              <Tag
                tone="danger"
                label={left ? fill(fewLeft, { n: left }) : pdOutOfStock}
                style={styles.left}
              />
            )}
          </View>
        </View>
        <View style={styles.row}>
          <Stepper
            value={quantityOf(item)}
            onChange={step}
            min={0}
            max={isAtStock(item) || left !== undefined ? quantityOf(item) : undefined}
            fewer={strings.fewer}
            more={strings.more}
            busy={busy}
          />
          {!item.isBigBuy && (
            <Chip label={cartTexts.saveForLater} icon="heart" disabled={busy} onPress={moveToWishlist} />
          )}
        </View>
      </View>
      <ConfirmationModal
        isVisible={removal.visible}
        title={strings.removeTitle}
        message={cartTexts.removeQuestion(name)}
        confirmText={strings.delete}
        cancelText={strings.cancel}
        icon={{ name: 'trash-2' }}
        onClose={removal.close}
        onConfirm={remove}
      />
    </FramedCard>
  );
}

const styles = StyleSheet.create({
  content: { gap: 12 },
  top: { flexDirection: 'row', gap: 12 },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: 8,
  },
  grow: { flex: 1 },
  left: { marginTop: 4 },
  trash: { margin: -10 },
});
