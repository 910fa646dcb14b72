/*
 * Reads the device's position for places, and explains to the member why there is none. Permission
 * comes first: `ensureLocationPermission` answers yes, no or throws, `currentPosition` builds on
 * it, and `requirePosition` turns a missing position into an error. The `ask` flag travels down
 * the whole path, so a silent caller stays silent. The `blocked` flag of the thrown error is what
 * `explainLocationOff` takes to choose its buttons.
 */
import { getPack } from '@/i18n/usePack';
import { getStrings } from '@/i18n/useStrings';
import { showAlert } from '@/platform/alert';
import { ensurePermission } from '@/platform/ensurePermission';
import { isAllowed } from '@/platform/isAllowed';
import { links } from '@/platform/links';
import { deviceLocation } from '@/platform/location';
import { permissions } from '@/platform/permissions';
import type { Position } from '@/platform/toPosition';

import { LocationOffError } from './LocationDeniedError';
import { placeStrings } from './placeStrings';

const POSITION_TIMEOUT_MS = 15_000;

export interface GeoPosition {
  lat: number;
  lng: number;
  /** In whole metres. */
  accuracyM: number | null;
}

/**
 * An accuracy of 4.6 becomes 5; one that is missing, null or NaN becomes null, not 0, which would
 * claim a perfect fix.
 */
export const toGeoPosition = ({ latitude, longitude, accuracy }: Position): GeoPosition => ({
  lat: latitude,
  lng: longitude,
  accuracyM: Number.isFinite(accuracy) ? Math.round(Number(accuracy)) : null,
});

/** Without `ask` no prompt is ever shown. */
export async function ensureLocationPermission(ask: boolean): Promise<boolean> {
  const status = ask ? await ensurePermission('location') : await permissions.check('location');
  if (isAllowed(status)) return true;
  if (!ask) return false;
  // A refusal throws only after asking. 'blocked' is kept apart because the settings button
  // depends on it.
  throw new LocationOffError(status === 'blocked');
}

/** Nothing when the permission is missing and may not be asked for. */
export async function currentPosition(ask: boolean): Promise<GeoPosition | null> {
  if (!(await ensureLocationPermission(ask))) return null;
  const options = { highAccuracy: true, timeoutMs: POSITION_TIMEOUT_MS, mayAsk: ask };
  return toGeoPosition(await deviceLocation.current(options));
}

/** For what cannot go on without a position. */
export async function requirePosition(): Promise<GeoPosition> {
  const position = await currentPosition(true);
  // With `ask` true a refusal has already thrown, so this mainly narrows the type.
  if (!position) throw new LocationOffError(false);
  return position;
}

/**
 * A failure to open the settings is swallowed, so a button press leaves no unhandled rejection.
 */
export const openLocationSettings = () => void links.openSettings().catch(() => undefined);

/** `reason` says what the position is for, where it is not for places. */
export function explainLocationOff(
  { blocked }: { blocked: boolean },
  reason?: { title?: string; message: string },
): void {
  // `reason` is spread after the defaults, so a reason with just a message keeps the default
  // title, while an explicit `title: undefined` would erase it.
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
