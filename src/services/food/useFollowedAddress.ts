import { useEffect, useEffectEvent } from 'react';

import { useOnReturn } from '@/lib/useOnReturn';
import { useIsWatched } from '@/navigation/useIsWatched';
import { followPhone } from '@/services/address/FoodAddress';

import { getFoodAddress, setFoodAddress, useCorvEatStore } from './foodStore';

/**
 * An address without a street is wherever the phone was when it was picked, and reads "my current location". So it goes
 * where the member goes: tomorrow's lunch would come to where they were today.
 */
export function useFollowedAddress() {
  const { address } = useCorvEatStore();
  const isHere = address?.line === '';

  async function follow() {
    if (!address || !isHere) return;
    const now = await followPhone(address);
    if (now !== address && getFoodAddress() === address) setFoodAddress(now);
  }
  const onFound = useEffectEvent(follow);
  useEffect(() => void onFound(), [isHere]);
  useOnReturn(useIsWatched(), follow);

  return address;
}
