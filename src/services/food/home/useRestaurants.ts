/*
 * Keeps what the home screen asks for and narrows the answer down. The place is the followed
 * address or else a test city, and together with the language it forms the load key, so a change
 * of either asks anew; with no place the key is null. The cuisine stays out of the key and filters
 * the loaded list on the device. The address lives in the food store, whereas city and cuisine
 * belong to each caller of the hook.
 */
import { useState } from 'react';

import { useLanguage } from '@/i18n/appLanguage';
import { useLoad } from '@/lib/useLoad';
import type { FoodAddress } from '@/services/address/FoodAddress';
import { CorvEatApi } from '@/services/food/CorvEatApi';
import { type Cuisine, cuisineMatches } from '@/services/food/cuisines';
import { setFoodAddress } from '@/services/food/foodStore';
import { useFollowedAddress } from '@/services/food/useFollowedAddress';
import { isServiceOff } from '@/services/kit/serviceProblems';

/** Where test restaurants are, for whoever lives elsewhere. The server knows them by their Italian names. */
export const TEST_CITIES = { rome: 'Roma', milan: 'Milano' } as const;

export type TestCity = keyof typeof TEST_CITIES;

/** The restaurants for an address or for a test city; choosing one gives up the other. */
export function useRestaurants() {
  const address = useFollowedAddress();
  const language = useLanguage();
  const [chosenCity, setCity] = useState<TestCity>();
  const [cuisine, setCuisine] = useState<Cuisine>();
  // An address wins over a city, even one that arrives from elsewhere after a city was picked.
  const city = address ? undefined : chosenCity;
  const near = address && { lat: address.lat, lng: address.lng };
  const where = near ?? (city && { city: TEST_CITIES[city] });

  const source = useLoad(where ? ['restaurants', where, language] : null, (signal) =>
    CorvEatApi.restaurants({ near, city: city && TEST_CITIES[city] }, signal),
  );
  // While the service is off, data still held from an earlier load is ignored, so the list empties
  // and hasFound turns false. Other failures leave loaded restaurants in view.
  const found = isServiceOff(source.failure) ? undefined : source.data;

  return {
    source,
    hasFound: found !== undefined,
    restaurants: found?.filter((restaurant) => cuisineMatches(restaurant.cuisine, cuisine)) ?? [],
    isAsked: where !== undefined,
    address,
    pickAddress(next: FoodAddress) {
      setFoodAddress(next);
      setCity(undefined);
    },
    city,
    pickCity(next: TestCity) {
      setFoodAddress(undefined);
      setCity(next);
    },
    cuisine,
    pickCuisine: (next?: Cuisine) => setCuisine(next === cuisine ? undefined : next),
  };
}
