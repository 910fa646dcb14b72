/*
 * Declares which params each food route takes, and maps each route to the screen it loads.
 */
import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

import type { Restaurant } from './Restaurant';

/**
 * Merges into the shared interface, so the route names must not clash with another service's. The
 * imports above make this a module, without which it would declare, not extend.
 */
declare module '@/navigation/RouteParams' {
  interface RouteParams {
    CorvEatHome: undefined;
    /** `summary` shows until the restaurant has loaded. */
    CorvEatRestaurant: { id: string | number; summary?: Restaurant };
    CorvEatCheckout: undefined;
    CorvEatOrder: { id: string | number };
    CorvEatOrders: undefined;
  }
}

/**
 * Each dynamic import runs only when `load` is called, so a screen's code is not evaluated before.
 */
export const routes: Routes = {
  [screens.corvEatHome]: { load: async () => (await import('./home/CorvEatHomeScreen')).CorvEatHomeScreen },
  [screens.corvEatRestaurant]: {
    load: async () => (await import('./restaurant/RestaurantScreen')).RestaurantScreen,
  },
  [screens.corvEatCheckout]: {
    load: async () => (await import('./checkout/CorvEatCheckout')).CorvEatCheckout,
  },
  [screens.corvEatOrder]: {
    load: async () => (await import('./orders/OrderTrackingScreen')).OrderTrackingScreen,
  },
  [screens.corvEatOrders]: {
    load: async () => (await import('./orders/MyFoodOrdersScreen')).MyFoodOrdersScreen,
  },
};
