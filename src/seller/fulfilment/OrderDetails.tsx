import { useState } from 'react';

import { usePack } from '@/i18n/usePack';
import { isDriveLocked } from '@/market/delivery/driveStatus';
import { useDriveDeliveries } from '@/market/delivery/useDriveDeliveries';
import { ZibboDriveBadge } from '@/market/delivery/ZibboDriveBadge';
import type { MarketOrder, OrderedProduct } from '@/market/orders/MarketOrder';
import { useSellerOrder } from '@/market/orders/useSellerOrder';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { sellerStrings } from '@/seller/kit/sellerStrings';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { CustomLoader } from '@/ui/states/CustomLoader';
import { Loaded } from '@/ui/states/Loaded';

import { AddTrackingBottomTab } from './AddTrackingBottomTab';
import { CancelOrderConfirmModal } from './CancelOrderConfirmModal';
import { CancelOrderModal } from './CancelOrderModal';
import { DHLBottomTab } from './DHLBottomTab';
import { fulfilmentStrings } from './fulfilmentStrings';
import { NewAmountCard } from './NewAmountCard';
import { NewDetailsCard } from './NewDetailsCard';
import { NewShippingCard } from './NewShippingCard';
import { activeProducts } from './orderRules';
import { useCancelProducts } from './useCancelProducts';

/** An order as its seller sees and handles it. */
export function OrderDetails() {
  const { selectedOrder } = useRouteParams(screens.orderDetails);
  const { sellerMode } = usePack(sellerStrings);
  const source = useSellerOrder(selectedOrder.id);
  const cancelling = useCancelProducts();
  const title = source.data?.orderNumber || source.data?.id;

  return (
    <View style={styles.screen}>
      <BrandScreen eyebrow={sellerMode} title={title ? `#${title}` : ''} contentStyle={styles.content}>
        <Loaded source={source}>{(order) => <OrderCards order={order} cancel={cancelling.submit} />}</Loaded>
      </BrandScreen>
      {cancelling.busy && <CustomLoader />}
    </View>
  );
}

interface Props {
  order: MarketOrder;
  cancel: (order: MarketOrder, chosen: readonly OrderedProduct[]) => void;
}

function OrderCards({ order, cancel }: Props) {
  const { selectedOrder, status, color } = useRouteParams(screens.orderDetails);
  const strings = usePack(fulfilmentStrings);
  const delivery = useDriveDeliveries([order])[order.id];
  const fulfilling = useSheet();
  const choosing = useSheet();
  const confirming = useSheet();
  const [chosen, setChosen] = useState<OrderedProduct[]>([]);

  function review(entries: OrderedProduct[]) {
    setChosen(entries);
    choosing.closeThen(confirming.open);
  }

  return (
    <>
      {delivery && <ZibboDriveBadge brief={delivery} showStatus style={styles.badge} />}
      <NewDetailsCard
        data={order}
        date={selectedOrder.date}
        status={status}
        color={color}
        shippingLocked={isDriveLocked(delivery?.status)}
        onPressFulfill={fulfilling.open}
        onPressYes={choosing.open}
      />
      <NewAmountCard data={order} />
      <NewShippingCard data={order} />
      {order.shippingMethod === 'Dhl' ? (
        <DHLBottomTab isVisible={fulfilling.visible} onPressCancle={fulfilling.close} orderDetails={order} />
      ) : (
        <AddTrackingBottomTab
          isVisible={fulfilling.visible}
          onPressCancle={fulfilling.close}
          orderDetails={order}
          title={strings.fulfill_order}
        />
      )}
      <CancelOrderModal {...choosing.props} orderDetails={activeProducts(order)} onPressYes={review} />
      <CancelOrderConfirmModal
        {...confirming.props}
        data={chosen}
        onPressYes={() => confirming.closeThen(() => cancel(order, chosen))}
      />
    </>
  );
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  // The cards bring their own gutter.
  content: { paddingHorizontal: 0 },
  badge: { marginStart: 20, marginBottom: 12 },
});
