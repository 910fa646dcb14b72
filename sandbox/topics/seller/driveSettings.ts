/*
 * Reads and replaces the Zibbo Drive settings kept on a store. Both routes get the store through
 * the 'shipping' right and answer through the same function, so a saved form comes back in the
 * shape a later read gives.
 */
import type { ZibboDriveSettings } from '@/market/delivery/ZibboDriveApi';

import { refuse } from '../../kit/refuse.ts';
import { market } from '../../kit/routes.ts';
import type { Store } from '../../world/market/stores.ts';
import { storeWith } from '../../world/market/storeTeams.ts';

const MAX_RADIUS_KM = 25;

/**
 * The order of the spread matters: what the store saved replaces the defaults above it but can't
 * touch the three fields below it. A store with nothing saved reads as off, 10 km and no pickup.
 */
const settingsOf = ({ id, drive }: Store): ZibboDriveSettings & { storeId: number } => ({
  storeId: id,
  enabled: false,
  radiusKm: 10,
  pickup: null,
  ...drive,
  maxRadiusKm: MAX_RADIUS_KM,
  isTest: false,
  flag: true,
});

market.get('zibbo-drive/stores/:id/settings', ({ me, params }) => ({
  data: settingsOf(storeWith(me.id, params.id, 'shipping')),
}));

market.put('zibbo-drive/stores/:id/settings', ({ me, params, body }) => {
  const store = storeWith(me.id, params.id, 'shipping');
  const enabled = body.flag('enabled');
  const radiusKm = body.number('radiusKm');
  const point = body.optional.record('pickup');
  if (enabled && !point) refuse(400, 'PICKUP_REQUIRED');
  // The radius is checked even when the service is off, and 1 and 25 both pass.
  if (radiusKm < 1 || radiusKm > MAX_RADIUS_KM) refuse(400, 'INVALID_RADIUS');
  store.drive = {
    enabled,
    radiusKm,
    pickup: point
      ? {
          lat: point.number('lat'),
          lng: point.number('lng'),
          address: point.optional.text('address') ?? '',
          city: point.optional.text('city') ?? null,
        }
      : null,
  };
  return { data: settingsOf(store) };
});
