/*
 * Loads the order named by the route and shows it with the seller's wallet below. What the opener
 * passed along goes to the card beside the loaded order, and the title stays empty until data
 * arrives. The wallet stands outside Loaded, so it does not wait for the order.
 */
import { usePack } from '@/i18n/usePack';
import { useSellerOrder } from '@/market/orders/useSellerOrder';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { sellerStrings } from '@/seller/kit/sellerStrings';
import { StyleSheet } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { Loaded } from '@/ui/states/Loaded';

import { DetailsCard } from './DetailsCard';
import { WalletCard } from './WalletCard';

export function OrderRefundDetails() {
  const { selectedOrder } = useRouteParams(screens.orderRefundDetails);
  const { sellerMode } = usePack(sellerStrings);
  const source = useSellerOrder(selectedOrder.id);
  // Fulfil and confirmed cancel share this step: both open the order screen for a seller, and
  // nothing is changed from here.
  const handle = () => navigate(screens.orderDetails, { selectedOrder, isSeller: true });

  return (
    <BrandScreen eyebrow={sellerMode} title={source.data?.id ?? ''} contentStyle={styles.content}>
      <Loaded source={source}>
        {(order) => (
          <DetailsCard selected={selectedOrder} order={order} onPressFulfill={handle} onPressYes={handle} />
        )}
      </Loaded>
      <WalletCard />
    </BrandScreen>
  );
}

// The cards bring their own gutter.
const styles = StyleSheet.create({ content: { paddingHorizontal: 0 } });
