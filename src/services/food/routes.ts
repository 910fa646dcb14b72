import type { Routes } from '@/navigation/Routes';
import { screens } from '@/navigation/screens';

import type { Restaurant } from './Restaurant';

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

export const routes: Routes = {
  [screens.corvEatHome]: {},
  [screens.corvEatRestaurant]: {},
  [screens.corvEatCheckout]: {},
  [screens.corvEatOrder]: {},
  [screens.corvEatOrders]: {},
};
