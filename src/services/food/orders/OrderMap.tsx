/*
 * Gathers the points of an order that have a position and draws them on a map, or draws nothing
 * when none has one.
 */
import { usePack } from '@/i18n/usePack';
import { FoodMap, type FoodMapPoint } from '@/services/embed/FoodMap';
import type { FoodOrderView } from '@/services/food/FoodOrder';
import { showsDriver } from '@/services/food/orderStatus';

import { foodOrderStrings } from './foodOrderStrings';

/** The address, the restaurant and, once there is one, the courier. */
export function OrderMap({ order: { address, restaurant, status }, job }: FoodOrderView) {
  const strings = usePack(foodOrderStrings);
  const { lat, lng } = address;
  const points: FoodMapPoint[] = [
    { id: 'home', name: strings.yourAddress, lat, lng, me: true },
    { id: 'rest', name: restaurant.name, lat: restaurant.lat, lng: restaurant.lng, avatar: restaurant.cover },
  ];
  // A job alone is not enough: the courier's point is added only in DRIVER_ASSIGNED and PICKED_UP,
  // so a position still held by the job is not shown after delivery.
  if (job && showsDriver(status)) {
    const { driver, driverLat, driverLng } = job;
    points.push({
      id: 'driver',
      name: driver?.firstName || strings.courier,
      lat: driverLat,
      lng: driverLng,
      avatar: driver?.avatar,
    });
  }
  // Both coordinates must be there. Comparing with undefined keeps a point whose latitude or
  // longitude is 0, which a truth test would drop.
  const placed = points.filter((point) => point.lat !== undefined && point.lng !== undefined);
  return placed.length > 0 && <FoodMap points={placed} label={strings.yourAddress} />;
}
