/*
 * Lists the buyer's food orders from a single load that HistoryScreen presents and an order push
 * reloads. Orders reported as seen go on to seeOrders, which may also take dishes out of the cart
 * if one of them turns out to be the order that never got an answer.
 */
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { CorvEatApi } from '@/services/food/CorvEatApi';
import { corvEatStrings } from '@/services/food/corvEatStrings';
import { HistoryScreen } from '@/services/kit/HistoryScreen';
import { useCorvEatPush } from '@/services/kit/servicePushes';

import { FoodOrderRow } from './FoodOrderRow';
import { foodOrderStrings } from './foodOrderStrings';
import { seeOrders } from './seeOrders';

export function MyFoodOrdersScreen() {
  const strings = usePack(foodOrderStrings);
  // The signal is passed on to the request, so that useLoad can abort it.
  const orders = useLoad(['food-orders'], (signal) => CorvEatApi.myOrders(signal));
  useCorvEatPush('orderUpdate', orders.reload);

  return (
    <HistoryScreen
      eyebrow="CorvEat"
      title={strings.ordersTitle}
      source={orders}
      texts={usePack(corvEatStrings)}
      empty={{ icon: 'shopping-bag', title: strings.noOrders, action: strings.findRestaurant }}
      renderItem={(order) => <FoodOrderRow order={order} />}
      onSeen={(seen) => void seeOrders(seen)}
    />
  );
}
