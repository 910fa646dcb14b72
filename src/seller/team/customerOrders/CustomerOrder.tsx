/*
 * Lists the orders of the customer whose id comes with the route. The answer of
 * `Order.getCustomerOrders` passes through `readOrderData`, and each resulting order is drawn by
 * an `OrdersCard`. The cards get no `onPress` here, so they do not react to a touch.
 */
import { Order } from '@/core/api/Order';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { readOrderData } from '@/market/orders/MarketOrder';
import { goBack } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import { useRouteParams } from '@/navigation/useRouteParams';
import { sb } from '@/seller/kit/sb';
import { SellerEmpty } from '@/seller/kit/SellerEmpty';
import { SellerLoader } from '@/seller/kit/SellerLoader';
import { SellerScreen } from '@/seller/kit/SellerScreen';
import { sellerStrings } from '@/seller/kit/sellerStrings';
import { ReadingList } from '@/ui/list/ReadingList';
import { Loaded } from '@/ui/states/Loaded';

import { customerOrdersStrings } from './customerOrdersStrings';
import { OrdersCard } from './OrdersCard';

/** What one customer ordered in the seller's stores. */
export function CustomerOrder() {
  const { customers } = usePack(sellerStrings);
  const strings = usePack(customerOrdersStrings);
  // Either spelling of the parameter will do, and `customer_Id` wins when both are given.
  // `customerId` has to be taken out first, because the default of the other one reads it.
  const { customerId, customer_Id = customerId } = useRouteParams(screens.customerOrders);
  // A number and its text give the same key for the load, 42 and '42' alike, and a missing id
  // becomes an empty string instead of the word 'undefined'.
  const id = String(customer_Id ?? '');
  // The signal is handed on to the request, so that a load no longer wanted can be aborted.
  const orders = useLoad([id], async (signal) => readOrderData(await Order.getCustomerOrders(id, signal)));
  useOnReturn(useIsWatched(), orders.reload);

  return (
    <SellerScreen eyebrow={customers} title={strings.CustomerOrders} onBack={goBack}>
      <Loaded source={orders} skeleton={<SellerLoader />}>
        {(list) => (
          <ReadingList
            data={list}
            keyExtractor={(order) => order.id}
            contentContainerStyle={sb.listContent}
            ListEmptyComponent={<SellerEmpty icon="shopping-bag" title={strings.Noitems} />}
            renderItem={({ item }) => <OrdersCard order={item} />}
          />
        )}
      </Loaded>
    </SellerScreen>
  );
}
