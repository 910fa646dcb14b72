import { compact } from 'es-toolkit';
import { useState } from 'react';

import { getPack } from '@/i18n/usePack';
import { useDebouncedValue } from '@/lib/useDebouncedValue';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { openLocationSettings } from '@/maps/places/devicePosition';
import { LocationOffError } from '@/maps/places/LocationDeniedError';
import type { Place } from '@/maps/places/Place';
import { searchPlaces } from '@/maps/places/placesApi';
import { CheckoutApi } from '@/market/checkout/client/CheckoutApi';
import { addressLine, type SavedAddress } from '@/market/checkout/client/SavedAddress';
import { toast } from '@/ui/toast';

import { addressSheetStrings } from './addressSheetStrings';
import { currentFoodAddress, type FoodAddress } from './FoodAddress';

const PAUSE_MS = 400;
const MIN_LENGTH = 3;
const MAX_LINE = 160;

function tellNoPosition(error: unknown) {
  toast.show(getPack(addressSheetStrings).noPosition);
  if (error instanceof LocationOffError && error.blocked) openLocationSettings();
}

/** The three ways to a place with a position: where the phone is, a search, and the saved addresses. */
export function useAddressChoice(onPick: (address: FoodAddress) => void) {
  const [query, setQuery] = useState('');
  const term = query.trim();
  const settled = useDebouncedValue(term, PAUSE_MS);
  const places = useLoad(term.length >= MIN_LENGTH && term === settled ? [term] : null, () =>
    searchPlaces(term),
  );
  const saved = useLoad(['my-addresses'], CheckoutApi.myAddresses);

  const position = useSubmit(async () => onPick(await currentFoodAddress()), tellNoPosition);
  const savedPick = useSubmit(
    async (address: SavedAddress) => {
      const [place] = await searchPlaces(addressLine(address));
      if (!place) throw new Error('not on the map');
      onPick({ line: address.address, city: address.city, lat: place.lat, lng: place.lng });
    },
    () => toast.show(getPack(addressSheetStrings).notOnMap),
  );

  const pickPlace = ({ name, address, lat, lng }: Place) =>
    onPick({ line: compact([name, address]).join(', ').slice(0, MAX_LINE), city: '', lat, lng });

  return { query, setQuery, places, saved, position, savedPick, pickPlace };
}
