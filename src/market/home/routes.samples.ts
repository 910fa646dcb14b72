/*
 * Sample entries for the two home routes, of which only `ZibboHome` lists pages.
 */
import type { RouteSamples } from '@/navigation/RouteSamples';

export const samples: RouteSamples = {
  ZibboHome: { pages: [['CorvEat'], ['CorvX'], ['Zwistay']] },
  BuyerHomePage: {},
};
