import { useEffect, useEffectEvent } from 'react';

import { useOnReturn } from '@/lib/useOnReturn';
import { useIsWatched } from '@/navigation/useIsWatched';
import { followPhone, type FoodAddress } from '@/services/address/FoodAddress';

import { getFoodAddress, setFoodAddress, useCorvEatStore } from './foodStore';

/** Whether the member is elsewhere by now than at an address without a street. The order's address follows them. */
export async function hasLeft(address: FoodAddress, ask = false) {
  const now = address.line === '' ? await followPhone(address, ask) : address;
  if (now !== address && getFoodAddress() === address) setFoodAddress(now);
  return now !== address;
}

/**
 * An address without a street is wherever the phone was when it was picked, and reads "my current location". So it goes
 * where the member goes: tomorrow's lunch would come to where they were today.
 */
export function useFollowedAddress() {
  const { address } = useCorvEatStore();
  const isHere = address?.line === '';

  const follow = async () => address && hasLeft(address);
  const onFound = useEffectEvent(follow);
  useEffect(() => void onFound(), [isHere]);
  useOnReturn(useIsWatched(), follow);

  return address;
}
