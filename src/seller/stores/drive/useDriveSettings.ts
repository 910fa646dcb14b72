/*
 * Loads a store's courier settings, keeps the seller's edits apart from them and saves both as
 * one. What is shown is the loaded settings with the edits on top. A save reads the settings
 * again, lays the edits over them and sends the result, so edits by others to untouched settings
 * survive. When the server refuses with 403, the section is hidden and the caller's next step
 * still runs.
 */
import { clamp, isEqual, pick } from 'es-toolkit';

import { answerOr } from '@/core/sending/answerOr';
import { fill } from '@/i18n/fill';
import { getPack, usePack } from '@/i18n/usePack';
import type { Id } from '@/lib/sameId';
import { useLoad } from '@/lib/useLoad';
import { useSubmit } from '@/lib/useSubmit';
import { useTyped } from '@/lib/useTyped';
import { useZibboDriveEnabled } from '@/market/delivery/driveSwitch';
import {
  type DrivePickup,
  ZibboDriveApi,
  ZibboDriveError,
  type ZibboDriveSettings,
} from '@/market/delivery/ZibboDriveApi';
import { useFieldProblems } from '@/ui/inputs/useFieldProblems';
import { toast } from '@/ui/toast';

import { driveSettingsStrings } from './driveSettingsStrings';

/** Whole kilometres that the server allows. */
export const toRadius = (radiusKm: number, maxRadiusKm: number) =>
  clamp(Math.round(radiusKm), 1, Math.max(1, maxRadiusKm));

/**
 * Used on what is loaded and on what is sent, so both keep to the limits: 40 with a maximum of 25
 * becomes 25.
 */
const withRadius = (settings: ZibboDriveSettings): ZibboDriveSettings => ({
  ...settings,
  radiusKm: toRadius(settings.radiusKm, settings.maxRadiusKm),
});

/**
 * Codes without a text of their own, and errors of other kinds, get the general text. `max` is the
 * limit named in the text about the radius.
 */
function failureText(error: unknown, max: number): string {
  const strings = getPack(driveSettingsStrings);
  const texts: Record<string, string> = {
    PICKUP_REQUIRED: strings.setPickupRequired,
    INVALID_RADIUS: fill(strings.setInvalidRadius, { max }),
    OFFLINE: strings.offline,
  };
  return (error instanceof ZibboDriveError && texts[error.code ?? '']) || strings.setError;
}

/** How a store offers the courier, and what the seller changed since. Nothing while it is not offered the service. */
export function useDriveSettings(storeId: Id) {
  const isOn = useZibboDriveEnabled();
  // A null key keeps the load idle, so no request is made while the service is off or the page has
  // no store yet.
  const load = useLoad(isOn && storeId !== '' ? [storeId] : null, async () =>
    withRadius(await ZibboDriveApi.settings(storeId)),
  );
  // Names the subject for the edits and for the submission alike, so those of two stores stay
  // apart.
  const what = ['drive settings', storeId];
  const [changes, setChanges] = useTyped<Partial<ZibboDriveSettings>>(what, {}, '', load.data);
  const settings = load.data && { ...load.data, ...changes };
  // A flag that is missing does not hide the section, only one that is false.
  const isHidden = !isOn || load.status === 'idle' || load.status === 'failed' || settings?.flag === false;

  const { setPickupRequired } = usePack(driveSettingsStrings);
  // A store that does not offer the courier can be saved without a pickup point.
  const lacksPickup = settings?.enabled && !settings.pickup;
  const fields = useFieldProblems({ pickup: lacksPickup ? setPickupRequired : undefined });

  // Gives false when the check stops the save, and true when the edits are settled, be it by a
  // save or by the end of the service.
  const saving = useSubmit(
    async (onDone?: () => void) => {
      if (!settings) return false;
      const strings = getPack(driveSettingsStrings);
      if (!fields.check()) {
        toast.show(setPickupRequired);
        return false;
      }

      try {
        // All settings are sent, and a colleague may have changed the others meanwhile.
        const sent = withRadius({ ...(await ZibboDriveApi.settings(storeId, load.data)), ...changes });
        // The rest, such as the maximum radius, is the server's to decide and is not sent.
        const chosen = pick(sent, ['enabled', 'radiusKm', 'pickup']);
        // Without an answer, the settings are read to see whether the save got through. Laying the
        // chosen values over them changes nothing exactly when all three are there: with 11 km
        // chosen, a server that still has 10 gives undefined.
        await answerOr(ZibboDriveApi.saveSettings(storeId, chosen), async () => {
          const now = await ZibboDriveApi.settings(storeId);
          return isEqual({ ...now, ...chosen }, now) || undefined;
        });
        // `sent` contains the edits already, so the screen stays the same when they are cleared
        // below.
        load.update(() => sent);
        toast.show(strings.setSaved);
      } catch (error) {
        // Other failures go on to `onError`, and the edits stay for another try.
        if (!(error instanceof ZibboDriveError) || error.status !== 403) throw error;
        // The service has ended for this store, which leaves nothing to save.
        load.update((now) => ({ ...now, flag: false }));
      }
      setChanges({});
      // Runs after a refusal with 403 too, so that a host which saves more than the courier
      // settings can go on.
      onDone?.();
      return true;
    },
    { what, onError: (error) => toast.show(failureText(error, settings?.maxRadiusKm ?? 0)) },
  );

  // `hasChanged` is false while the section is hidden, so edits that nobody can see do not hold up
  // the host's own save.
  return {
    isHidden,
    settings,
    fields,
    hasChanged: !isEqual(changes, {}) && !isHidden,
    // Edits add up: a new radius leaves an earlier edit of the pickup point in place.
    change: (more: { enabled?: boolean; radiusKm?: number; pickup?: DrivePickup }) =>
      setChanges((now) => ({ ...now, ...more })),
    save: saving.submit,
    saving,
  };
}
