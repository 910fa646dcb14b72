/*
 * Puts up to three points on a map: the buyer's door, the shop and the courier. Each is built
 * first and then dropped if it lacks a coordinate, so the map gets only points it can place.
 */
import { usePack } from '@/i18n/usePack';
import type { DriveDelivery, DriveJob } from '@/market/delivery/DriveDelivery';
import { deliveryShowsDriver } from '@/market/delivery/driveStatus';
import { zibboDriveStrings } from '@/market/delivery/zibboDriveStrings';
import { FoodMap, type FoodMapPoint } from '@/services/embed/FoodMap';

interface Props {
  delivery: DriveDelivery;
  job?: DriveJob;
}

/** The buyer's door, the shop and the courier between them. */
export function DeliveryMap({ delivery: { store, dropoff, status }, job }: Props) {
  const strings = usePack(zibboDriveStrings);
  // Before a driver is assigned and after delivery the job is ignored. The driver's point then has
  // no `lat` or `lng`, and the filter below removes it.
  const courier = deliveryShowsDriver(status) ? job : undefined;
  const points: FoodMapPoint[] = [
    { id: 'home', name: strings.yourAddress, lat: dropoff.lat, lng: dropoff.lng, me: true },
    { id: 'shop', name: store.name, avatar: store.image, lat: store.lat, lng: store.lng },
    {
      id: 'driver',
      name: courier?.driver.firstName || strings.courier,
      avatar: courier?.driver.avatar,
      ...courier?.position,
    },
  ].filter(({ lat, lng }) => lat !== undefined && lng !== undefined);
  // With no points this is `false`, which React renders as nothing.
  return points.length > 0 && <FoodMap points={points} label={strings.track} />;
}
