import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { showAlert } from '@/platform/alert';
import { isAllowed } from '@/platform/isAllowed';
import { links } from '@/platform/links';
import { deviceLocation } from '@/platform/location';
import { permissions } from '@/platform/permissions';

import { placeStrings } from './placeStrings';

const POSITION_TIMEOUT_MS = 15_000;

export interface DevicePosition {
  lat: number;
  lng: number;
  accuracyM: number | null;
}

export class LocationOffError extends Error {
  /** Only the system's settings can allow it again. */
  readonly blocked: boolean;

  constructor(blocked: boolean) {
    super('LOCATION_OFF');
    this.blocked = blocked;
  }
}

/** Asks for the permission too. @provisional */
export async function readDevicePosition(): Promise<DevicePosition> {
  const status = await permissions.request('location');
  if (!isAllowed(status)) throw new LocationOffError(status === 'blocked');
  const position = await deviceLocation
    .current({ highAccuracy: true, timeoutMs: POSITION_TIMEOUT_MS })
    .catch(() => undefined);
  if (!position) throw new LocationOffError(false);
  return { lat: position.latitude, lng: position.longitude, accuracyM: position.accuracy };
}

export const openLocationSettings = () => void links.openSettings();

/** `reason` says what the position is for, where it is not for places. */
export function explainLocationOff(
  { blocked }: { blocked: boolean },
  reason?: { title: string; message: string },
): void {
  const { cancel, settings } = getStrings();
  const strings = getPack(placeStrings);
  showAlert({
    title: strings.plcLocationOffTitle,
    message: strings.plcLocationOffText,
    ...reason,
    buttons: [
      { text: cancel, style: 'cancel' },
      blocked ? { text: settings, onPress: openLocationSettings } : undefined,
    ],
  });
}
