/*
 * Draws the buyer's order screen: one paged list that mixes marketplace orders with Shopify
 * orders, and the sheets that open over it. The loaded orders are narrowed to `items` for the
 * rows, while the sheets look their order up by id among all that are loaded, so a filter cannot
 * close them. One `open` state decides which sheet shows; the cards, the notification route and a
 * confirmed receipt write to it. Work on an order goes through `useOrderActions`, which refreshes
 * the screen through the `reload` given here.
 */
import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useLastPresent } from '@/lib/useLastPresent';
import { isDriveLocked } from '@/market/delivery/driveStatus';
import { useDriveDeliveries } from '@/market/delivery/useDriveDeliveries';
import type { OrderLine } from '@/market/orders/MarketOrder';
import { withReview } from '@/market/orders/orderRules';
import { ordersStrings } from '@/market/orders/ordersStrings';
import { OrderedReview } from '@/market/orders/review/OrderedReview';
import type { PendingReview } from '@/market/orders/review/StoreReviews';
import { StoreReviewSheet } from '@/market/orders/review/StoreReviewSheet';
import { TrackSheet } from '@/market/orders/tracking/TrackSheet';
import { ShopifyOrderCard } from '@/market/partner/orders/ShopifyOrderCard';
import { ShopifyOrderSheet } from '@/market/partner/orders/ShopifyOrderSheet';
import { refundStrings } from '@/market/refunds/refundStrings';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { CheckoutHeader } from '@/ui/checkout/CheckoutHeader';
import { cs } from '@/ui/checkout/cs';
import { PagedList } from '@/ui/list/PagedList';
import { StyleSheet, View } from '@/ui/primitives';

import { CancelOrderSheet } from './CancelOrderSheet';
import { NoOrders } from './NoOrders';
import { OrderCard } from './OrderCard';
import { OrdersFilter } from './OrdersFilter';
import { ReviewsWaiting } from './ReviewsWaiting';
import { useLeaveOrders } from './useLeaveOrders';
import { useMyOrders } from './useMyOrders';
import { useNamedOrder } from './useNamedOrder';
import { useOrderActions } from './useOrderActions';
import { useShownOrders } from './useShownOrders';

/** What lies over the list: one thing at a time, so that nothing that comes late can take another's place. */
interface Open {
  cancellingId?: string;
  trackedId?: string;
  /**
   * Held as a whole record and not as an id, because it may come from a receipt confirmed a moment
   * ago as well as from `pendingReviews`.
   */
  ratedStore?: PendingReview;
  rated?: { line: OrderLine; orderId: string };
  /**
   * The id from the mixed list, such as `partner 12`, not the partner order's own `12`; `find`
   * compares listed ids.
   */
  partnerOrderId?: string;
}

export function MyOrder() {
  const strings = usePack(ordersStrings);
  const { listTitle: refunds } = usePack(refundStrings);
  const leave = useLeaveOrders();
  const { orders, pendingReviews, reload } = useMyOrders();
  const { items, search, showAll } = useShownOrders(orders.items);
  // Partner orders are left out here. The result is read by listed id, which for a marketplace
  // order is the order's own id.
  const drive = useDriveDeliveries(orders.items.filter(({ market }) => market));

  // A setter writes a fresh object with one field and does not merge, so opening one sheet closes
  // the one before it.
  const [open, setOpen] = useState<Open>();
  // Content only: whether the rating sheet shows is read from `open.ratedStore`, so closing does
  // not depend on this value.
  const lastRated = useLastPresent(open?.ratedStore);
  const close = () => setOpen(undefined);
  const rateStore = (ratedStore: PendingReview) => setOpen({ ratedStore });
  const showPartnerOrder = (partnerOrderId: string) => setOpen({ partnerOrderId });
  // A sheet follows its order: a notification may open it before the list has heard of the news.
  const find = (wantedId: string | undefined) => orders.items.find(({ id }) => id === wantedId);
  // Takes both lists: the named order is sought among all loaded ones, but the row to scroll to is
  // counted in `items`, as drawn. The ref that comes back has to reach `PagedList`, or the scroll
  // does nothing.
  const list = useNamedOrder(orders.items, items, { open: showPartnerOrder, showAll });
  // The inner `reload` covers orders and pending reviews; courier deliveries are loaded by another
  // hook and have to be added.
  const actions = useOrderActions({
    reload: () => Promise.all([reload(), drive.reload()]),
    // The answer to a receipt comes late. If the buyer has opened a sheet meanwhile, `now` is set
    // and stays, and the rating sheet is not shown.
    onReceived: (ratedStore) => setOpen((now) => now ?? { ratedStore }),
  });

  /** A courier leaves no parcel number: the way, and the code to hand over, are on a page of their own. */
  function track(id: string) {
    // An order without a delivery passes an undefined status; whatever `isDriveLocked` does not
    // accept opens the tracking sheet.
    if (isDriveLocked(drive.deliveries[id]?.status)) navigate(screens.zibboDriveOrder, { orderId: id });
    else setOpen({ trackedId: id });
  }

  function markRated({ line, orderId }: { line: OrderLine; orderId: string }) {
    // Changes the loaded order in place, so the card follows without another request. A partner
    // entry has no `market` and is returned as it is.
    orders.update(orderId, (listed) =>
      listed.market ? { ...listed, market: withReview(listed.market, line.productId) } : listed,
    );
  }

  // With nothing open, `find` gets undefined, matches no id and hands the sheets no order; the
  // same happens when an order drops out of the list on a reload.
  return (
    <View style={cs.screen}>
      <CheckoutHeader
        eyebrow={strings.eyebrow}
        title={strings.title}
        onBack={leave}
        right={
          <BrandButton
            small
            variant="ghost"
            title={refunds}
            onPress={() => navigate(screens.refundedProducts)}
          />
        }
      />
      <PagedList
        ref={list}
        source={orders}
        items={items}
        header={
          <View style={styles.header}>
            <OrdersFilter {...search} />
            <ReviewsWaiting stores={pendingReviews} onRate={rateStore} />
          </View>
        }
        empty={<NoOrders isNarrowed={orders.items.length > 0} />}
        renderItem={({ item: { id, market, partner } }) => (
          <View style={styles.card}>
            {market ? (
              <OrderCard
                key={id}
                order={market}
                delivery={drive.deliveries[id]}
                onRate={(line) => setOpen({ rated: { line, orderId: id } })}
                onBuyAgain={() => actions.buyAgain(market)}
                onContact={() => actions.contactSeller(market)}
                onCancel={() => setOpen({ cancellingId: id })}
                onTrack={() => track(id)}
                onReceived={() => actions.confirmReceipt(market)}
              />
            ) : (
              <ShopifyOrderCard key={id} order={partner} onPress={() => showPartnerOrder(id)} />
            )}
          </View>
        )}
      />
      <CancelOrderSheet order={find(open?.cancellingId)?.market} onClose={close} onConfirm={actions.cancel} />
      <TrackSheet order={find(open?.trackedId)?.market} drive={drive} onClose={close} />
      <ShopifyOrderSheet order={find(open?.partnerOrderId)?.partner} onClose={close} />
      <StoreReviewSheet
        visible={open?.ratedStore !== undefined}
        {...lastRated}
        onClose={close}
        onDone={() => void reload()}
      />
      <OrderedReview rated={open?.rated} onRated={markRated} onClose={close} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { gap: 14, paddingHorizontal: 16, paddingBottom: 14 },
  card: { paddingHorizontal: 16, paddingBottom: 14 },
});
