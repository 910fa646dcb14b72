import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { useDriveDeliveries } from '@/market/delivery/useDriveDeliveries';
import type { MarketOrder, OrderLine } from '@/market/orders/MarketOrder';
import { withReview } from '@/market/orders/orderRules';
import { ordersStrings } from '@/market/orders/ordersStrings';
import { OrderedReview } from '@/market/orders/review/OrderedReview';
import type { PendingReview } from '@/market/orders/review/StoreReviews';
import { StoreReviewSheet } from '@/market/orders/review/StoreReviewSheet';
import { TrackSheet } from '@/market/orders/tracking/TrackSheet';
import type { PartnerOrder } from '@/market/partner/client/PartnerOrder';
import { ShopifyOrderCard } from '@/market/partner/orders/ShopifyOrderCard';
import { ShopifyOrderSheet } from '@/market/partner/orders/ShopifyOrderSheet';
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

export function MyOrder() {
  const strings = usePack(ordersStrings);
  const leave = useLeaveOrders();
  const { orders, pendingReviews, reload } = useMyOrders();
  const { items, search } = useShownOrders(orders.items);
  const deliveries = useDriveDeliveries(orders.items.filter(({ market }) => market));

  const [cancelling, setCancelling] = useState<MarketOrder>();
  const [tracked, setTracked] = useState<MarketOrder>();
  const [ratedStore, setRatedStore] = useState<PendingReview>();
  const [rated, setRated] = useState<{ line: OrderLine; orderId: string }>();
  const [partnerOrder, setPartnerOrder] = useState<PartnerOrder>();
  const list = useNamedOrder(items, setPartnerOrder);
  const actions = useOrderActions({ reload, rateStore: setRatedStore });

  function markRated({ line, orderId }: { line: OrderLine; orderId: string }) {
    setRated(undefined);
    orders.update(orderId, (listed) =>
      listed.market ? { ...listed, market: withReview(listed.market, line.productId) } : listed,
    );
  }

  return (
    <View style={cs.screen}>
      <CheckoutHeader eyebrow={strings.eyebrow} title={strings.title} onBack={leave} />
      <PagedList
        ref={list}
        source={orders}
        items={items}
        header={
          <View style={styles.header}>
            <OrdersFilter {...search} />
            <ReviewsWaiting stores={pendingReviews} onRate={setRatedStore} />
          </View>
        }
        empty={<NoOrders isNarrowed={orders.items.length > 0} />}
        renderItem={({ item: { id, market, partner } }) => (
          <View style={styles.card}>
            {market ? (
              <OrderCard
                key={id}
                order={market}
                delivery={deliveries[id]}
                onRate={(line) => setRated({ line, orderId: id })}
                onBuyAgain={() => actions.buyAgain(market)}
                onContact={() => actions.contactSeller(market)}
                onCancel={() => setCancelling(market)}
                onTrack={() => setTracked(market)}
                onReceived={() => actions.confirmReceipt(market)}
              />
            ) : (
              <ShopifyOrderCard key={id} order={partner} onPress={() => setPartnerOrder(partner)} />
            )}
          </View>
        )}
      />
      <CancelOrderSheet
        order={cancelling}
        onClose={() => setCancelling(undefined)}
        onConfirm={actions.cancel}
      />
      <TrackSheet order={tracked} onClose={() => setTracked(undefined)} />
      <ShopifyOrderSheet order={partnerOrder} onClose={() => setPartnerOrder(undefined)} />
      <StoreReviewSheet
        visible={ratedStore !== undefined}
        {...ratedStore}
        onClose={() => setRatedStore(undefined)}
        onDone={() => void reload()}
      />
      <OrderedReview rated={rated} onRated={markRated} onClose={() => setRated(undefined)} />
    </View>
  );
}

const styles = StyleSheet.create({
  header: { gap: 14, paddingHorizontal: 16, paddingBottom: 14 },
  card: { paddingHorizontal: 16, paddingBottom: 14 },
});
