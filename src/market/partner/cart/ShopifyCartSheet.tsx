/*
 * Lists the cart and takes its lines through payment, one at a time. A press on a line queues just
 * that line, and the footer queues them all; the queue's current line is what the pay sheet shows.
 * While the sheet is visible it also asks again and again about orders still awaited, and takes
 * out what they have bought. Quotes and orders from the pay sheet are written back to the line, so
 * its price and later checks stay up to date.
 */
import { sortBy } from 'es-toolkit';

import { usePolling } from '@/core/usePolling';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { money } from '@/market/partner/client/partnerPrices';
import { WalletCheckoutSheet } from '@/market/partner/pay/WalletCheckoutSheet';
import { BigButton } from '@/ui/buttons/BigButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { cs } from '@/ui/checkout/cs';
import { Sheet } from '@/ui/overlays/Sheet';
import { useSheetTrip } from '@/ui/overlays/useSheetTrip';
import { StyleSheet, Text, View } from '@/ui/primitives';
import { EmptyState } from '@/ui/states/EmptyState';

import { CartLineRow } from './CartLineRow';
import { cartSubtotals } from './cartSubtotals';
import {
  awaitedIds,
  isBoughtSince,
  noteOrder,
  notePrice,
  takeOut,
  takeOutBought,
  useShopifyCart,
} from './partnerCart';
import { partnerCartStrings } from './partnerCartStrings';
import { useBuyQueue } from './useBuyQueue';

/**
 * Time between two questions about awaited orders; it applies only while the sheet is visible and
 * there are such orders.
 */
const ASK_AFTER_ORDERS_MS = 15_000;

interface Props {
  visible: boolean;
  onClose: () => void;
  /** Shows the member's orders, once the sheet has gone after a purchase. */
  onOrders?: () => void;
}

export function ShopifyCartSheet({ visible, onClose, onOrders }: Props) {
  const strings = usePack(partnerCartStrings);
  // `count` adds up units and `items` holds lines: three of one candle give "Cart (3)" but a
  // single line to buy.
  const { items, count } = useShopifyCart();
  const queue = useBuyQueue(items);
  // The line being paid now, if there is one. The pay sheet is keyed by it, so moving on mounts a
  // fresh sheet and carries no state over from the line before.
  const { line } = queue;
  const trip = useSheetTrip();

  // Joins the awaited ids into one text for the load's key, so a new or settled order starts a new
  // load. Empty text, when hidden or with none awaited, turns off both the load and the polling.
  const awaited = visible ? items.flatMap(awaitedIds).join() : '';
  // The loader itself takes bought units out of the cart, so the list changes through
  // useShopifyCart and not through this result.
  const arrivals = useLoad(awaited ? ['partner-cart-orders', awaited] : null, takeOutBought);
  usePolling(arrivals, awaited ? ASK_AFTER_ORDERS_MS : null);

  function onHidden() {
    // Hiding for a trip isn't a close. Resetting the queue here would lose the line that the
    // member comes back to pay for.
    if (trip.isAway) return trip.onHidden();
    queue.reset();
    if (queue.hasBought) onOrders?.();
  }

  // Amounts that can't be added into one stand side by side, joined by " + ". Two units at a
  // converted $11 read "≈ $22.00".
  const subtotal = cartSubtotals(items)
    .map(({ approx, amount, currency }) => `${approx ? '≈ ' : ''}${money(amount, currency)}`)
    .join(' + ');

  return (
    <Sheet
      visible={visible && !trip.isAway}
      onClose={onClose}
      onHidden={onHidden}
      title={fill(strings.shopCartTitle, { n: count })}
      footer={
        items.length > 0 && (
          <View style={styles.footer}>
            <Text style={cs.name}>{`${strings.shopCartSubtotal}: ${subtotal}`}</Text>
            <Text style={cs.mute}>{strings.shopCartNote}</Text>
            <BigButton
              title={
                items.length > 1 ? fill(strings.shopCartBuyAll, { n: items.length }) : strings.shopWalletBuy
              }
              // What may be paid for already comes last: closing its sheet ends the queue.
              onPress={() => queue.start(sortBy(items, [(item) => awaitedIds(item).length]))}
            />
            <TextButton title={strings.shopCartContinue} onPress={onClose} />
          </View>
        )
      }
    >
      {items.length === 0 && (
        <EmptyState
          icon="shopping-cart"
          title={strings.shopCartEmpty}
          action={{ label: strings.shopCartContinue, onPress: onClose }}
        />
      )}
      {items.map((item) => (
        <CartLineRow key={item.key} line={item} onBuy={() => queue.start([item])} />
      ))}
      {line && (
        <WalletCheckoutSheet
          key={line.key}
          {...queue.sheet.props}
          item={line}
          choices={queue.choices}
          queueNote={
            queue.followingCount > 0 ? fill(strings.shopCartQueue, { n: queue.followingCount }) : undefined
          }
          trip={trip}
          onQuote={(quote) => void notePrice(line.key, quote)}
          onOrder={(orderId) => noteOrder(line.key, orderId)}
          checkBought={() => isBoughtSince(line)}
          onPaid={(orderId) => {
            // Notes the purchase even without an order id, since onHidden needs it to decide on
            // showing the orders. Units are taken out here only when an id is given.
            queue.noteBought();
            if (orderId) void takeOut([orderId]);
          }}
          onClose={queue.stop}
          onSkip={queue.followingCount > 0 ? queue.next : undefined}
          onDone={queue.next}
        />
      )}
    </Sheet>
  );
}

const styles = StyleSheet.create({ footer: { gap: 8 } });
