/*
 * Shows the restaurants as a list, with the cart bar floating over its lower end and a sheet for
 * choosing the address. The list and the address come from useRestaurants, the cart from the
 * shared food store. Head and empty state open the same sheet, and the address picked there goes
 * back through home.pickAddress.
 */
import { usePack } from '@/i18n/usePack';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { AddressSheet } from '@/services/address/AddressSheet';
import { CartBar } from '@/services/food/CartBar';
import { corvEatStrings } from '@/services/food/corvEatStrings';
import { cartCount } from '@/services/food/FoodCart';
import { useCorvEatStore } from '@/services/food/foodStore';
import type { Restaurant } from '@/services/food/Restaurant';
import { ServiceList } from '@/services/kit/ServiceList';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';

import { HomeHead } from './HomeHead';
import { NothingHere } from './NothingHere';
import { RestaurantCard } from './RestaurantCard';
import { useRestaurants } from './useRestaurants';

/**
 * Extra room at the list's end while the bar shows. The bar is positioned absolutely and takes no
 * space itself, so without this it would cover the last card.
 */
const CART_BAR_HEIGHT = 66;

const openRestaurant = (summary: Restaurant) =>
  navigate(screens.corvEatRestaurant, { id: summary.id, summary });

/**
 * Defined outside the component so that its type stays the same; an inline one would be remounted
 * on every render.
 */
const Gap = () => <View style={styles.gap} />;

/** Everything of the food section's home but its header, so that another screen can host it. */
export function CorvEatHomeBody({ bottomInset = 0 }: { bottomInset?: number }) {
  const texts = usePack(corvEatStrings);
  const { cart } = useCorvEatStore();
  const home = useRestaurants();
  const sheet = useSheet();
  // Steers both the bar and the list's inset, so the two can't disagree. With a bottomInset of 34
  // the list gets 100 and the bar sits at 46.
  const hasCart = cart.restaurantId !== null && cartCount(cart) > 0;

  return (
    <View style={styles.body}>
      <ServiceList
        source={home.source}
        items={home.restaurants}
        texts={texts}
        header={<HomeHead home={home} onAddress={sheet.open} />}
        empty={<NothingHere home={home} onAddress={sheet.open} />}
        bottomInset={bottomInset + (hasCart ? CART_BAR_HEIGHT : 0)}
        keyExtractor={({ id }) => String(id)}
        ItemSeparatorComponent={Gap}
        renderItem={({ item }) => <RestaurantCard restaurant={item} onPress={openRestaurant} />}
      />
      {hasCart && (
        <View style={[styles.cart, { bottom: bottomInset + 12 }]}>
          <CartBar cart={cart} name={cart.restaurantName} />
        </View>
      )}
      <AddressSheet
        {...sheet.props}
        near={home.address}
        onPick={(address) => {
          home.pickAddress(address);
          sheet.close();
        }}
      />
    </View>
  );
}

/**
 * The bar's start and end follow the reading direction, and its bottom is set inline because it
 * depends on the inset.
 */
const styles = StyleSheet.create({
  body: { flex: 1 },
  gap: { height: 14 },
  cart: { position: 'absolute', start: 16, end: 16 },
});
