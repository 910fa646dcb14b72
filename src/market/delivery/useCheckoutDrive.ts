import { useState } from 'react';

import { useLanguage } from '@/i18n/appLanguage';
import { useLoad } from '@/lib/useLoad';
import { searchPlaces } from '@/maps/places/placesApi';

import type { DriveOffer } from './DriveDelivery';
import { useZibboDriveEnabled } from './driveSwitch';
import { ZibboDriveApi } from './ZibboDriveApi';

export type CheckoutDrive = ReturnType<typeof useCheckoutDrive>;

interface Address {
  addressId?: string;
  /** On one line. */
  addressText: string;
  /** Nothing of the order has to travel. */
  skip: boolean;
}

const NO_STORES: readonly DriveOffer[] = [];

async function fetchOffer(addressId: string, addressText: string, language: string) {
  const [place] = await searchPlaces(addressText, null, language);
  if (!place) return null;
  const { lat, lng } = place;
  const { enabled, stores } = await ZibboDriveApi.quote({ addressId, lat, lng });
  if (!enabled) return null;
  const offers = stores.filter(({ available, productIds }) => available && productIds.length > 0);
  return { dropoff: { lat, lng }, stores: offers };
}

/** The same-day courier's offers for an address, and the stores that the buyer has taken them for. */
export function useCheckoutDrive({ addressId, addressText, skip }: Address) {
  const isOn = useZibboDriveEnabled();
  const language = useLanguage();
  const isAsked = isOn && !skip && Boolean(addressId && addressText.trim());
  const offers = useLoad(isAsked ? ['drive-offer', addressId, addressText, language] : null, () =>
    fetchOffer(addressId ?? '', addressText, language),
  );
  const offer = offers.data;
  // They end with the address that they were made for.
  const address = `${addressId} ${addressText}`;
  const [choices, setChoices] = useState({ address, storeIds: [] as string[], isDropped: false });
  const current = choices.address === address ? choices : { address, storeIds: [], isDropped: false };

  const stores = (!current.isDropped && offer?.stores) || NO_STORES;
  const chosenStores = stores.filter(({ storeId }) => current.storeIds.includes(storeId));

  return {
    stores,
    isChosen: (storeId: string) => current.storeIds.includes(storeId),
    setChosen(storeId: string, isChosen: boolean) {
      const others = current.storeIds.filter((id) => id !== storeId);
      setChoices({ ...current, storeIds: isChosen ? [...others, storeId] : others });
    },
    /** What the chosen couriers bring. */
    productIds: chosenStores.flatMap(({ productIds }) => productIds),
    dropoff: chosenStores.length > 0 ? offer?.dropoff : undefined,
    storeOfProduct: (productId: string) =>
      chosenStores.find(({ productIds }) => productIds.includes(productId)),
    /** Goes back to the usual shipping everywhere, and offers no courier any more. */
    reset: () => setChoices({ address, storeIds: [], isDropped: true }),
  };
}
