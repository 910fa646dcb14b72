/*
 * Shows one restaurant with its menu, and lets the member put dishes in the cart. The load gives
 * the menu, which is flattened into rows for the list, while the head makes do with the route's
 * `summary` until then. The cart comes from the shared store and counts here only if it belongs to
 * this restaurant. Pressing a dish opens its sheet, adding from there changes the store, and the
 * counts and footer follow from it.
 */
import { useState } from 'react';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { formatEur } from '@/core/format/money/euros';
import { useLanguage } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { sameId } from '@/lib/sameId';
import { useLoad } from '@/lib/useLoad';
import { screens } from '@/navigation/screens';
import { useRouteParams } from '@/navigation/useRouteParams';
import { CartBar } from '@/services/food/CartBar';
import { CorvEatApi } from '@/services/food/CorvEatApi';
import { corvEatStrings } from '@/services/food/corvEatStrings';
import { cartCount, cartToday, EMPTY_CART, missingToMinimum, qtyOf } from '@/services/food/FoodCart';
import { getFoodAddress, useCorvEatStore } from '@/services/food/foodStore';
import type { FoodMenuItem, FoodMenuSection } from '@/services/food/Restaurant';
import { ServiceList } from '@/services/kit/ServiceList';
import { CountBadge } from '@/ui/marks/CountBadge';
import { View } from '@/ui/primitives';
import { ScreenFooter } from '@/ui/screen/ScreenFooter';
import { EmptyState } from '@/ui/states/EmptyState';
import { Typography } from '@/ui/text/Typography';
import { brand } from '@/ui/theme/brand';
import { P } from '@/ui/theme/P';

import { DishRow } from './DishRow';
import { DishSheet } from './DishSheet';
import { RestaurantHead } from './RestaurantHead';
import { useDishToAdd } from './useDishToAdd';

/**
 * Told apart by whether `dish` is present, both for the item type and for drawing. Keys start with
 * the section's index, so product 7 in the first two sections gets "0 7" and "1 7" and does not
 * clash.
 */
type MenuRow = { key: string; title: string } | { key: string; dish: FoodMenuItem };

/** One row for each title and each dish, so that a long menu mounts only what shows. */
const toRows = (menu: readonly FoodMenuSection[], untitled: string): MenuRow[] =>
  menu.flatMap(({ section, items }, index) => [
    { key: `section ${index}`, title: section || untitled },
    ...items.map((dish) => ({ key: `${index} ${dish.productId}`, dish })),
  ]);

export function RestaurantScreen() {
  const { id, summary } = useRouteParams(screens.corvEatRestaurant);
  const strings = usePack(corvEatStrings);
  const language = useLanguage();
  const { bottom } = useSafeAreaInsets();
  // Read once, on the first render. It is not part of the load's key, so a later change of address
  // does not by itself load again.
  const [near] = useState(getFoodAddress);
  const detail = useLoad(['restaurant', id], (signal) => CorvEatApi.restaurant(id, near, signal));
  // Undefined when the route brought no `summary` and nothing has loaded. The head and
  // `useDishToAdd` both accept that.
  const restaurant = detail.data ?? summary;
  const adding = useDishToAdd(restaurant);

  const { cart: anyCart } = useCorvEatStore();
  const menu = detail.data?.menu ?? [];
  // The store holds a single cart. One from another restaurant is treated as empty here, which
  // hides the footer and the counts but leaves the stored cart alone.
  const cart = sameId(anyCart.restaurantId, restaurant?.id) ? cartToday(anyCart, detail.data) : EMPTY_CART;
  const count = cartCount(cart);
  const missing = missingToMinimum(cart);

  // With a footer the list needs no bottom inset of its own. The sheet's key is the count of
  // openings, so each opening mounts it afresh and nothing typed for the last dish remains.
  return (
    <View style={brand.screen}>
      <ServiceList
        source={detail}
        items={toRows(menu, strings.menu)}
        texts={strings}
        header={<RestaurantHead restaurant={restaurant} />}
        empty={<EmptyState icon="book-open" title={strings.emptyMenu} />}
        bottomInset={count > 0 ? 0 : bottom}
        keyExtractor={({ key }) => key}
        getItemType={(row) => ('dish' in row ? 'dish' : 'title')}
        renderItem={({ item }) =>
          'dish' in item ? (
            <DishRow
              dish={item.dish}
              count={qtyOf(cart, item.dish.productId)}
              disabled={restaurant?.open === false}
              onPress={adding.open}
            />
          ) : (
            <Typography role="heading" variant="title" style={{ marginVertical: 8 }}>
              {item.title}
            </Typography>
          )
        }
      />
      {count > 0 && (
        <ScreenFooter>
          {missing > 0 && (
            <Typography variant="caption" center>
              {fill(strings.minMissing, { n: formatEur(missing, language) })}
            </Typography>
          )}
          <CartBar cart={cart} mark={<CountBadge count={count} style={{ backgroundColor: P.black }} />} />
        </ScreenFooter>
      )}
      {adding.opened && (
        <DishSheet
          key={adding.opened.times}
          dish={adding.opened.dish}
          visible={adding.sheet.visible}
          onClose={adding.sheet.close}
          onAdd={adding.add}
        />
      )}
    </View>
  );
}
