/*
 * Keeps the state behind the address sheet and turns each way of choosing into a `FoodAddress` for
 * `onPick`. The current position and a saved address both need a look-up first and run through
 * `pickFound`; a found place has its coordinates and is passed on at once. All three share
 * `lookUps`, so that a slow answer cannot replace a later choice.
 */
import { compact } from 'es-toolkit';
import { useEffect, useState } from 'react';

import { useLanguage } from '@/i18n/appLanguage';
import { getPack } from '@/i18n/usePack';
import { createLatest } from '@/lib/createLatest';
import { useFound } from '@/lib/useFound';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useSubmit } from '@/lib/useSubmit';
import { openLocationSettings } from '@/maps/places/devicePosition';
import type { Place } from '@/maps/places/Place';
import { searchPlaces } from '@/maps/places/placesApi';
import { CheckoutApi } from '@/market/checkout/client/CheckoutApi';
import { addressLine, type SavedAddress } from '@/market/checkout/client/SavedAddress';
import { useIsWatched } from '@/navigation/useIsWatched';
import { NoLocationPermission, type Point } from '@/services/kit/preciseLocation';
import { toast } from '@/ui/toast';

import { addressSheetStrings } from './addressSheetStrings';
import { currentFoodAddress, type FoodAddress } from './FoodAddress';

const PAUSE_MS = 400;
const MIN_LENGTH = 3;
const MAX_LINE = 160;

/**
 * The toast comes in any case; the settings open only if the permission is blocked.
 */
export function tellNoPosition(error: unknown) {
  toast.show(getPack(addressSheetStrings).noPosition);
  if (error instanceof NoLocationPermission && error.blocked) openLocationSettings();
}

interface Options {
  isShown: boolean;
  near?: Point;
  onPick: (address: FoodAddress) => void;
}

/** The three ways to a place with a position: where the phone is, a search, and the saved addresses. */
export function useAddressChoice({ isShown, near, onPick }: Options) {
  const language = useLanguage();
  const [lookUps] = useState(createLatest);
  const [query, setQuery] = useState('');
  const term = query.trim();
  const key = term.length >= MIN_LENGTH ? `${term}@${near?.lat},${near?.lng}` : null;
  const search = useFound(key, PAUSE_MS, () => searchPlaces(term, near, language));
  const saved = useLoad(['my-addresses'], CheckoutApi.myAddresses);
  useOnReturn(useIsWatched(), saved.reload);

  // The cancelling is the effect's cleanup, so it runs when a shown sheet is hidden or unmounted,
  // not when it opens.
  useEffect(() => (isShown ? lookUps.cancel : undefined), [isShown, lookUps]);

  /** What is still being looked up when another place is picked, or the sheet closed, is dropped. */
  async function pickFound(find: () => Promise<FoodAddress>, tellFailure: (error: unknown) => void) {
    // `find` is not given the signal: its request runs on, and only the result is dropped. That is
    // why the signal is checked after the wait, for failures as well.
    const signal = lookUps.begin();
    try {
      const address = await find();
      if (!signal.aborted) onPick(address);
    } catch (error) {
      if (!signal.aborted) tellFailure(error);
    }
  }

  const position = useSubmit(() => pickFound(currentFoodAddress, tellNoPosition));

  // The first match supplies only the coordinates; the text stays as the member saved it. No match
  // throws, which ends in the same `notOnMap` toast as a failed search.
  async function locate(address: SavedAddress): Promise<FoodAddress> {
    const [place] = await searchPlaces(addressLine(address), near, language);
    if (!place) throw new Error('not on the map');
    return { line: address.address, city: address.city, lat: place.lat, lng: place.lng };
  }

  const savedPick = useSubmit((address: SavedAddress) =>
    pickFound(
      () => locate(address),
      () => toast.show(getPack(addressSheetStrings).notOnMap),
    ),
  );

  function pickPlace({ name, address, city = '', lat, lng }: Place) {
    lookUps.cancel();
    // Joins name and address, leaving out an empty one, and cuts the line to 160 characters.
    onPick({ line: compact([name, address]).join(', ').slice(0, MAX_LINE), city, lat, lng });
  }

  return { query, setQuery, search, saved, position, savedPick, pickPlace };
}
