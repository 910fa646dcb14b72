import { readFailure } from '@/core/http/readFailure';
import { usePolling } from '@/core/usePolling';
import { usePack } from '@/i18n/usePack';
import { createAccountStore } from '@/lib/createAccountStore';
import { useLoad } from '@/lib/useLoad';
import { useStore } from '@/lib/useStore';
import { useSubmit } from '@/lib/useSubmit';
import { openLocationSettings } from '@/maps/places/devicePosition';
import { DriverApi } from '@/services/driver/courier/DriverApi';
import { currentArea, NoLocation } from '@/services/driver/currentArea';
import { DriverRidesApi } from '@/services/driver/DriverRidesApi';
import type { Point } from '@/services/kit/preciseLocation';
import { sentForms } from '@/services/kit/sentForms';
import { useCorvXPush } from '@/services/kit/servicePushes';
import { useCorvXEnabled } from '@/services/switcher/serviceSwitches';
import { toast } from '@/ui/toast';

import { driverHomeStrings } from './driverHomeStrings';

const POLL_MS = 5000;
/** For what comes of a review. */
const REVIEW_POLL_MS = 30_000;

/**
 * Whether a driver of rides who is no courier is online. The server tells it only when they switch, and by offering them a
 * ride. It outlives the screen, which the push of an offer opens anew.
 */
const ownSwitch = createAccountStore((): boolean | undefined => undefined);

async function lookForOffer(signal: AbortSignal) {
  if (await DriverRidesApi.offer(signal)) ownSwitch.update((told) => told ?? true);
}

/** The member as a courier and as a driver, with the switch that both share. */
export function useDriverHome() {
  const strings = usePack(driverHomeStrings);
  const hasRides = useCorvXEnabled();
  const sent = useStore(sentForms);
  const courier = useLoad(['courier', sent], DriverApi.me);
  const application = useLoad(hasRides ? ['ride-application', sent] : null, DriverRidesApi.application);
  const isOwnOnline = useStore(ownSwitch);
  const profile = courier.data;
  const isRideDriver = hasRides && application.data?.status === 'APPROVED';
  const online = profile?.isOnline ?? isOwnOnline ?? false;
  // The app may have ended during their work, and would keep the offers from them.
  const isUntold = isRideDriver && profile === null && isOwnOnline === undefined;
  const look = usePolling(useLoad(isUntold ? ['ride-offer'] : null, lookForOffer), isUntold ? POLL_MS : null);
  useCorvXPush('rideOffer', look);

  const reload = () => Promise.all([courier.reload(), application.reload()]);
  const refresh = () => Promise.all([courier.refresh(), application.reload()]);
  usePolling(courier, REVIEW_POLL_MS);
  usePolling(application, REVIEW_POLL_MS);

  const switching = useSubmit(
    async () => {
      let position: Point | undefined;
      if (!online) {
        try {
          const { lat, lng } = await currentArea();
          position = { lat, lng };
        } catch (error) {
          // Without a position the server takes the courier's own area.
          if (error instanceof NoLocation) {
            toast.show(error.blocked ? strings.locationBlocked : strings.locationNeeded);
            if (error.blocked) openLocationSettings();
            return;
          }
        }
      }
      const answer = await DriverApi.setOnline(!online, position);
      courier.update((own) => own && { ...own, ...answer });
      ownSwitch.set(answer.isOnline);
    },
    {
      what: ['driver online'],
      onError: (error) => toast.show(readFailure(error).message || strings.switchFailed),
    },
  );

  return { hasRides, courier, profile, application, isRideDriver, online, switching, reload, refresh };
}
