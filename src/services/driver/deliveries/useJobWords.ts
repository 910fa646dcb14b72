/*
 * Chooses between shop and restaurant wording by whether the job carries a parcel.
 */
import { usePack } from '@/i18n/usePack';
import { zibboDriveStrings } from '@/market/delivery/zibboDriveStrings';
import type { DeliveryJob } from '@/services/driver/DeliveryJob';
import { deliveryJobStrings } from '@/services/driver/deliveryJobStrings';

/**
 * An empty store name falls back to the restaurant's name, and the result can still be empty.
 */
export const pickupName = ({ parcel, restaurantName }: DeliveryJob) => parcel?.storeName || restaurantName;

/** A parcel waits in a shop, a meal in a restaurant. */
export function useJobWords({ parcel }: DeliveryJob) {
  // Both packs are read before the choice, since hooks must run in the same order at each render.
  const food = usePack(deliveryJobStrings);
  const shop = usePack(zibboDriveStrings);
  return parcel
    ? {
        pickup: shop.dShop,
        goToPickup: shop.dGoShop,
        arrive: shop.dArrivedShop,
        arrived: shop.dLblShop,
      }
    : {
        pickup: food.dPickup,
        goToPickup: food.dGoPickup,
        arrive: food.dStepArrived,
        arrived: food.dLblArrived,
      };
}
