import { useIsFocused } from '@react-navigation/native';
import { orderBy } from 'es-toolkit';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { goBack } from '@/navigation/navigate';
import { CorvEatApi } from '@/services/food/CorvEatApi';
import { corvEatStrings } from '@/services/food/corvEatStrings';
import { ServiceList } from '@/services/kit/ServiceList';
import { isServiceOff } from '@/services/kit/serviceProblems';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { EmptyState } from '@/ui/states/EmptyState';

import { FoodOrderRow } from './FoodOrderRow';
import { foodOrderStrings } from './foodOrderStrings';

export function MyFoodOrdersScreen() {
  const strings = usePack(foodOrderStrings);
  const texts = usePack(corvEatStrings);
  const { bottom } = useSafeAreaInsets();
  const orders = useLoad(['food-orders'], CorvEatApi.myOrders);
  useOnReturn(useIsFocused(), orders.reload);
  const listed = isServiceOff(orders.error) ? [] : (orders.data ?? []);

  return (
    <BrandScreen eyebrow="CorvEat" title={strings.ordersTitle} scroll={false}>
      <ServiceList
        source={orders}
        items={orderBy(listed, [({ createdAt = '' }) => createdAt], ['desc'])}
        texts={texts}
        empty={
          <EmptyState
            icon="shopping-bag"
            title={strings.noOrders}
            action={{ label: strings.findRestaurant, onPress: goBack }}
          />
        }
        bottomInset={bottom}
        keyExtractor={({ id }) => id}
        renderItem={({ item }) => <FoodOrderRow order={item} />}
      />
    </BrandScreen>
  );
}
