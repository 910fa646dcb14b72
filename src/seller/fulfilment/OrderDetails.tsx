import { noop } from 'es-toolkit';
import { useState } from 'react';

import { codeOf } from '@/core/http/readFailure';
import { useOnPayment } from '@/core/payment/useOnPayment';
import { usePack } from '@/i18n/usePack';
import { useOnChange } from '@/lib/useOnChange';
import { isDriveLocked } from '@/market/delivery/driveStatus';
import { shippoStrings } from '@/market/delivery/shippoStrings';
import type { MarketOrder, OrderedProduct } from '@/market/orders/MarketOrder';
import { useOrderNews } from '@/market/orders/useOrderNews';
import { fetchSellerOrder, useSellerOrder } from '@/market/orders/useSellerOrder';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { sellerStrings } from '@/seller/kit/sellerStrings';
import { orderChanges } from '@/seller/orders/orderChanges';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Loaded } from '@/ui/states/Loaded';
import { toast } from '@/ui/toast';

import { AddTrackingBottomTab } from './AddTrackingBottomTab';
import { CancelOrderConfirmModal } from './CancelOrderConfirmModal';
import { CancelOrderModal } from './CancelOrderModal';
import { DHLBottomTab } from './DHLBottomTab';
import { ZibboDriveSellerPanel } from './drive/ZibboDriveSellerPanel';
import { fulfilmentStrings } from './fulfilmentStrings';
import { ShippingLabelModal } from './label/ShippingLabelModal';
import { NewAmountCard } from './NewAmountCard';
import { NewDetailsCard } from './NewDetailsCard';
import { NewShippingCard } from './NewShippingCard';
import { orderName } from './orderName';
import { activeProducts, isWhollyCancelled } from './orderRules';
import { refuseChanged, TAKEN_OUT } from './refuseOvertaken';
import { NOT_SENT } from './trackingOf';
import { useCancelProducts } from './useCancelProducts';

/** An order as its seller sees and handles it. */
export function OrderDetails() {
  const { selectedOrder } = useRouteParams(screens.orderDetails);
  const { sellerMode } = usePack(sellerStrings);
  const source = useSellerOrder(selectedOrder.id);
  if (source.data) return <OrderPage key={source.data.id} order={source.data} reload={source.reload} />;
  return (
    <BrandScreen eyebrow={sellerMode} title="">
      <Loaded source={source}>{() => null}</Loaded>
    </BrandScreen>
  );
}

function OrderPage({ order, reload }: { order: MarketOrder; reload: () => unknown }) {
  const { selectedOrder } = useRouteParams(screens.orderDetails);
  const { sellerMode } = usePack(sellerStrings);
  const strings = usePack(fulfilmentStrings);
  const [driveStatus, setDriveStatus] = useState<string>();
  const fulfilling = useSheet();
  const choosing = useSheet();
  const confirming = useSheet();
  const [chosen, setChosen] = useState<OrderedProduct[]>([]);
  const cancelling = useCancelProducts({ order, chosen, closeThen: confirming.closeThen });
  const left = activeProducts(order).map(({ product }) => product.id);
  // The page may lose one behind the seller's back, while they pack.
  const [packed, setPacked] = useState(left);
  // A label for what is on its way already would be paid for nothing.
  const [toldAsSent, setToldAsSent] = useState(NOT_SENT);
  const labelling = useLabelling(reload, checkParcel);
  const isLocked = isDriveLocked(driveStatus);

  // A label ships the order, and a cancellation or a refunded courier changes its bill.
  useOnPayment(reload);
  useOrderNews(reload, order.id);

  /** Before a label is bought, which ships the order. */
  async function checkParcel() {
    const newest = await fetchSellerOrder(order.id).catch(noop);
    if (!newest) return;
    // They read it once, and mean what they tap next.
    setPacked([]);
    setToldAsSent(newest);
    void reload();
    refuseChanged(toldAsSent, newest, packed);
  }

  /** The order ships, arrives or is cancelled with its courier. */
  function followCourier(next: string | undefined) {
    if (driveStatus) void reload();
    setDriveStatus(next);
    // The seller may have been quicker than the first answer about it.
    if (isDriveLocked(next)) for (const { close } of [fulfilling, choosing, confirming, labelling]) close();
  }

  const shipping = {
    isVisible: fulfilling.visible,
    onPressCancle: fulfilling.close,
    onFailed(error: unknown) {
      // They have read it by now, and mean what they tap next.
      if (codeOf(error) === TAKEN_OUT) setPacked([]);
      return reload();
    },
    orderDetails: order,
    packed,
  };
  const isCancelled = !chosen.some(({ product }) => left.includes(product.id));
  // A cancellation whose answer was lost must not be asked for again. One under way closes the question itself.
  const isOver = isCancelled && !cancelling.busy;
  useOnChange(isOver, () => isOver && confirming.close());

  const isAllCancelled = isWhollyCancelled(order);
  useOnChange(isAllCancelled, () => {
    if (!isAllCancelled) return;
    orderChanges.note(order.id, { isCancelled: true });
    if (!fulfilling.visible && !labelling.isOpen) return;
    for (const { close } of [fulfilling, labelling]) close();
    toast.show(strings.cancelledMeanwhile, toast.LONG);
  });

  function review(entries: OrderedProduct[]) {
    setChosen(entries);
    choosing.closeThen(confirming.open);
  }

  return (
    <View style={styles.screen}>
      <BrandScreen
        eyebrow={sellerMode}
        title={`#${order.orderNumber || order.id}`}
        contentStyle={styles.content}
      >
        <ZibboDriveSellerPanel orderId={order.id} isCancelled={isAllCancelled} onStatus={followCourier} />
        <NewDetailsCard
          data={order}
          date={selectedOrder.date}
          shippingLocked={isLocked}
          onPressFulfill={fulfilling.open}
          onPressYes={choosing.open}
        />
        <NewAmountCard data={order} />
        <NewShippingCard data={order} />
        {!isLocked && !isAllCancelled && <LabelButton onPress={labelling.open} />}
      </BrandScreen>
      {order.shippingMethod === 'Dhl' ? (
        <DHLBottomTab {...shipping} />
      ) : (
        <AddTrackingBottomTab {...shipping} title={orderName(order, strings.fulfill_order)} />
      )}
      <CancelOrderModal {...choosing.props} orderDetails={activeProducts(order)} onPressYes={review} />
      <CancelOrderConfirmModal
        {...confirming.props}
        data={chosen}
        busy={cancelling.busy}
        onPressYes={cancelling.pay}
      />
      {labelling.isOpen && <ShippingLabelModal orderId={order.id} {...labelling.props} />}
    </View>
  );
}

function LabelButton({ onPress }: { onPress: () => void }) {
  const { slTitle } = usePack(shippoStrings);
  return (
    <BrandButton variant="secondary" icon="printer" title={slTitle} onPress={onPress} style={styles.label} />
  );
}

/** The page of the order's label. Buying one there ships the order, so the order is read again. */
function useLabelling(reload: () => unknown, checkParcel: () => Promise<void>) {
  const [isOpen, setOpen] = useState(false);
  const [hasTried, setTried] = useState(false);

  function close() {
    setOpen(false);
    if (hasTried) void reload();
  }

  return {
    isOpen,
    open: () => setOpen(true),
    close,
    props: {
      onClose: close,
      onPurchase() {
        setTried(true);
        return checkParcel();
      },
      onAddOrigin() {
        close();
        navigate(screens.ShippingDetail);
      },
    },
  };
}

const styles = StyleSheet.create({
  screen: { flex: 1 },
  // The cards bring their own gutter.
  content: { paddingHorizontal: 0 },
  label: { marginHorizontal: 20 },
});
