/*
 * Shows a seller's orders, narrowed by store, by tab and by a typed search. Store and tab live in
 * useOrders, which decides what is fetched, while the search text lives here and only filters rows
 * that are already loaded. The list therefore gets two things: the source, for its loading state,
 * and the filtered items to draw. Each card is paired with its delivery by order id, and a press
 * carries the order on to its details page.
 */
import { useState } from 'react';

import { TabSwitch } from '@/components/status/TabSwitch';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { CustomDropdown } from '@/market/catalogue/controls/CustomDropdown';
import { useDriveDeliveries } from '@/market/delivery/useDriveDeliveries';
import { useSellerStores } from '@/market/store/useSellerStores';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { NarrowedList } from '@/seller/kit/NarrowedList';
import { sb } from '@/seller/kit/sb';
import { SellerScreen } from '@/seller/kit/SellerScreen';
import { SellerSearchBar } from '@/seller/kit/SellerSearchBar';
import { sellerStrings } from '@/seller/kit/sellerStrings';
import { storeChoices } from '@/seller/kit/storeChoices';
import { useBottomTabBarClearance } from '@/ui/layout/useBottomTabBarClearance';
import { View } from '@/ui/primitives';

import { NewOrdersCard } from './NewOrdersCard';
import { OrderSkeleton } from './OrderSkeleton';
import { ordersStrings } from './ordersStrings';
import { ORDER_TABS, searchOrders } from './orderStatus';
import { FIRST_LIMIT, useOrders } from './useOrders';

export function Orders() {
  const { allStoresOption } = useStrings();
  const { sellerMode, orders: title } = usePack(sellerStrings);
  const strings = usePack(ordersStrings);
  const { source, orders, setTab, storeId, setStoreId } = useOrders();
  // No data yet counts as no stores, so the dropdown can be drawn before the stores arrive.
  const stores = useSellerStores().data ?? [];
  // A search of spaces alone hides nothing: searchOrders trims it to an empty text, which any
  // tracking number includes. The list is told that it is narrowed by the same trimmed test, so
  // the two agree.
  const [search, setSearch] = useState('');
  // Takes the orders before the search is applied, so typing does not change which deliveries are
  // asked for.
  const { deliveries } = useDriveDeliveries(orders);
  const clearance = useBottomTabBarClearance();

  return (
    <SellerScreen eyebrow={sellerMode} title={title}>
      <View style={sb.gutter}>
        <CustomDropdown
          brand
          options={storeChoices(allStoresOption, stores)}
          value={storeId}
          onSelect={({ value }) => setStoreId(value)}
        />
      </View>
      <TabSwitch brand tabs={ORDER_TABS} onPress={setTab} styleContainer={sb.tabs} />
      <SellerSearchBar placeholder={strings.search} value={search} onChangeText={setSearch} />
      <NarrowedList
        source={source}
        items={searchOrders(orders, search)}
        isNarrowed={search.trim() !== ''}
        emptyIcon="shopping-bag"
        emptyTitle={strings.noorder}
        skeleton={<OrderSkeleton />}
        // The first few just fill the screen, and must not ask for more by themselves.
        onEndReachedThreshold={source.items.length > FIRST_LIMIT ? 0.6 : 0}
        contentContainerStyle={[sb.listContent, { paddingBottom: clearance }]}
        renderItem={({ item }) => (
          <NewOrdersCard
            item={item}
            delivery={deliveries[item.id]}
            onPressCard={(status, color) =>
              navigate(screens.orderDetails, { selectedOrder: item, status, color, isSeller: true })
            }
          />
        )}
      />
    </SellerScreen>
  );
}
