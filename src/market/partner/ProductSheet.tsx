/*
 * Shows one outside product in a sheet and lets the member put a chosen variant in the cart or pay
 * for it at once. Both buttons go through one gate that needs a matched item, and buying then
 * opens the wallet checkout inside this sheet. Orders begun there are noted as they are made, so
 * that a later payment attempt can first ask whether one of them has already been paid. The sheet
 * may also hide for a trip and come back, which is kept apart from a real close.
 */
import { useState } from 'react';

import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLastPresent } from '@/lib/useLastPresent';
import { push } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BigButton } from '@/ui/buttons/BigButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { cs } from '@/ui/checkout/cs';
import { Sheet } from '@/ui/overlays/Sheet';
import { useAfterHidden } from '@/ui/overlays/useAfterHidden';
import { useSheet } from '@/ui/overlays/useSheet';
import { useSheetTrip } from '@/ui/overlays/useSheetTrip';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { ErrorState } from '@/ui/states/ErrorState';
import { LoadingState } from '@/ui/states/LoadingState';
import { Notice } from '@/ui/states/Notice';
import { P } from '@/ui/theme/P';
import { toast } from '@/ui/toast';

import { addToCart, useCartQtyOf } from './cart/partnerCart';
import { priceText } from './client/partnerPrices';
import { exploreStrings } from './explore/exploreStrings';
import { isAnyBought } from './pay/isAnyBought';
import { usePayChoices } from './pay/usePayChoices';
import { WalletCheckoutSheet } from './pay/WalletCheckoutSheet';
import { forgetBegun, forgetBegunAmong, isBegunPaid, noteBegun } from './product/begunOrder';
import { Gallery } from './product/Gallery';
import { OptionPicker } from './product/OptionPicker';
import { usePartnerProduct } from './product/usePartnerProduct';
import { shopifySellerFromDescription } from './storeCard/sellerFromDescription';
import { useShopifyStoreId } from './storeCard/useShopifyStoreId';
import { ZibboStoreCard } from './storeCard/ZibboStoreCard';

interface Props {
  /** The product of the outside shops. The sheet shows while there is one. */
  id: string | undefined;
  /** Where it must ship to; "WW" for anywhere. */
  country: string;
  /** The marketplace's own store that stands for the outside shops, where the caller knows it. */
  storeId?: string;
  onClose: () => void;
  /** Runs once the sheet has gone. */
  onOpenCart: () => void;
}

/** One product of an outside shop, with its options and its two ways to buy. */
export function ProductSheet({ id, ...props }: Props) {
  // Keeps the last id after the caller clears it, so the product stays drawn while the sheet
  // slides away. The key on the id remounts everything for another product, so options, awaited
  // orders and marks of one product never carry over to the next.
  const shownId = useLastPresent(id);
  if (!shownId) return null;
  return <OneProduct key={shownId} {...props} id={shownId} isOpen={id !== undefined} />;
}

/**
 * Takes an id that is present even while closing, which is why openness comes as its own flag and
 * can't be read from the id.
 */
function OneProduct({
  id,
  isOpen,
  country,
  storeId,
  onClose,
  onOpenCart,
}: Props & { id: string; isOpen: boolean }) {
  const common = useStrings();
  const strings = usePack(exploreStrings);
  // The price follows `variant`, while buying and the cart need `item`. Either may be undefined
  // before the options settle, so the code below checks each one separately.
  const { source, product, variant, item, missing, isMatching, isSoldOut, valueOf, pick } = usePartnerProduct(
    id,
    country,
  );
  // Turns true at the first press without a matched item. Until then unchosen options aren't
  // marked, so a freshly opened sheet shows no errors.
  const [isTried, setTried] = useState(false);
  const trip = useSheetTrip();
  // closeThen closes first and runs its action when the sheet has hidden, so the cart or the store
  // page doesn't open on top of it. That relies on the sheet's onHidden reaching this hook, except
  // during a trip, when the hiding belongs to the trip instead.
  const { closeThen, onHidden } = useAfterHidden(onClose);
  const buying = useSheet();
  // Held here and not in the checkout, which is remounted when the variant changes; buy() resets
  // them at each opening.
  const choices = usePayChoices(1);
  // While the member tops up or looks at their transfers the pay sheet is gone, and one of these may be paid.
  const [awaitedIds, setAwaitedIds] = useState<string[]>([]);
  const inCart = useCartQtyOf(id, item?.variantId);
  const shopId = useShopifyStoreId(storeId);
  // Undefined without a variant, and then the price lines stay blank.
  const price = variant && priceText(variant);

  // Clears the awaited ids before opening. Left in place, an order from the previous opening would
  // make checkBought report this new purchase as paid.
  function buy() {
    choices.startOver();
    setAwaitedIds([]);
    buying.open();
  }

  /** A transfer or an invoice is told of while it is open. At the next opening, the same is another purchase. */
  function endBuying() {
    // Not waited for, so the pay sheet closes at once. Only ids of orders not paid from the
    // balance are in this list.
    void forgetBegunAmong(awaitedIds);
    buying.close();
  }

  /** Nothing happens before every option is chosen, and the member is told why. */
  function whenChosen(act: (chosen: NonNullable<typeof item>) => void) {
    // Passes on the matched item, so `act` needs no check of its own. The cart button uses it,
    // while buy() ignores it and the checkout reads `item` itself.
    if (item) return act(item);
    setTried(true);
    // An item can be absent with no option missing, and then a press shows no message.
    if (missing.length > 0) toast.show(strings.chooseOptions);
  }

  // Absent until the product is there, so nothing can be bought while loading. Sold out disables
  // both buttons, and matching shows them as loading. The cart toast waits for addToCart to
  // resolve.
  const footer = product && (
    <View style={styles.footer}>
      <BigButton
        title={common.addToCart}
        icon="shopping-cart"
        color={P.surface}
        textColor={P.ink}
        spoken={inCart}
        disabled={isSoldOut}
        loading={isMatching}
        onPress={() =>
          whenChosen((chosen) => void addToCart(chosen).then(() => toast.show(strings.shopCartAdded)))
        }
      />
      <BigButton
        title={strings.buyNow}
        disabled={isSoldOut}
        loading={isMatching}
        onPress={() => whenChosen(buy)}
      />
    </View>
  );

  return (
    <Sheet
      visible={isOpen && !trip.isAway}
      onClose={onClose}
      onHidden={trip.isAway ? trip.onHidden : onHidden}
      label={product?.title ?? strings.shopExploreTitle}
      height="92%"
      footer={footer}
    >
      {source.status === 'failed' && <ErrorState error={source.failure} onRetry={source.reload} />}
      {source.status === 'loading' && !product && <LoadingState />}
      {product && (
        <View style={styles.column}>
          <Gallery pictures={product.media} />
          <View>
            <Text style={cs.mono}>{product.shopName}</Text>
            <Text role="heading" style={[cs.anton, styles.title]}>
              {product.title}
            </Text>
            <Text style={cs.name}>{price?.main}</Text>
            {price?.original ? (
              <Text style={cs.mute}>{fill(strings.shopExploreOnStore, { price: price.original })}</Text>
            ) : null}
          </View>
          {product.options.map((option) => (
            <OptionPicker
              key={option.name}
              option={option}
              value={valueOf(option.name)}
              missing={isTried && missing.includes(option)}
              onPick={(value) => pick(option.name, value)}
            />
          ))}
          {isSoldOut && <Notice tone="warning" message={strings.soldOut} />}
          {inCart > 0 && (
            <View style={styles.inCart}>
              <Text style={cs.body}>{fill(strings.inCart, { n: inCart })}</Text>
              <TextButton title={strings.viewCart} onPress={() => closeThen(onOpenCart)} />
            </View>
          )}
          {product.features.length > 0 && (
            <View>
              <Text style={cs.name}>{strings.features}</Text>
              {product.features.map((feature) => (
                <Text key={feature} style={cs.body}>{`• ${feature}`}</Text>
              ))}
            </View>
          )}
          {product.description ? (
            <View>
              <Text style={cs.name}>{strings.description}</Text>
              <Text style={cs.body}>{product.description}</Text>
            </View>
          ) : null}
          {shopId && (
            <ZibboStoreCard
              storeId={shopId}
              soldBy={shopifySellerFromDescription(product.description)}
              onOpen={() => closeThen(() => push(screens.classicHair, { storeId: Number(shopId) }))}
            />
          )}
        </View>
      )}
      {item && (
        <WalletCheckoutSheet
          key={item.variantId}
          {...buying.props}
          item={item}
          choices={choices}
          trip={trip}
          onOrder={(orderId, way) => {
            // A balance payment isn't collected here, so checkBought looks for it only through
            // isBegunPaid, and only when isAnyBought has found nothing among the awaited ids.
            const isAwaited = way !== 'balance';
            if (isAwaited) setAwaitedIds((ids) => [...ids, orderId]);
            // Every order is noted, whichever way it is paid. The result is returned so that the
            // checkout can wait for the note.
            return noteBegun({ id: orderId, variantId: item.variantId, isAwaited });
          }}
          checkBought={async () => (await isAnyBought(awaitedIds)) || isBegunPaid(item.variantId)}
          onPaid={forgetBegun}
          onClose={endBuying}
          onDone={endBuying}
        />
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({
  column: { gap: 16, paddingBottom: 8 },
  title: { fontSize: 24, lineHeight: 32 },
  inCart: { flexDirection: 'row', alignItems: 'center', gap: 12 },
  footer: { gap: 10 },
});
