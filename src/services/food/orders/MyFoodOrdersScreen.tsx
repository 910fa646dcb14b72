import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { CorvEatApi } from '@/services/food/CorvEatApi';
import { corvEatStrings } from '@/services/food/corvEatStrings';
import { HistoryScreen } from '@/services/kit/HistoryScreen';

import { FoodOrderRow } from './FoodOrderRow';
import { foodOrderStrings } from './foodOrderStrings';
import { seeOrders } from './seeOrders';

async function fetchOrders(signal: AbortSignal) {
  const orders = await CorvEatApi.myOrders(signal);
  void seeOrders(orders);
  return orders;
}

export function MyFoodOrdersScreen() {
  const strings = usePack(foodOrderStrings);
  return (
    <HistoryScreen
      eyebrow="CorvEat"
      title={strings.ordersTitle}
      source={useLoad(['food-orders'], fetchOrders)}
      texts={usePack(corvEatStrings)}
      empty={{ icon: 'shopping-bag', title: strings.noOrders, action: strings.findRestaurant }}
      renderItem={(order) => <FoodOrderRow order={order} />}
    />
  );
}
