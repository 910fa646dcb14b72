import { useEffect, useEffectEvent, useRef } from 'react';

import { readFailure } from '@/core/http/readFailure';
import { useMissedPushes } from '@/core/useMissedPushes';
import { usePack } from '@/i18n/usePack';
import { HOUR_MS } from '@/lib/durations';
import { ONCE } from '@/lib/useKeyedSource';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { useKeepTyped, useTyped } from '@/lib/useTyped';
import { openLocationSettings } from '@/maps/places/devicePosition';
import { useIsWatched } from '@/navigation/useIsWatched';
import { AddressSheet } from '@/services/address/AddressSheet';
import { currentFoodAddress, followPhone, type FoodAddress } from '@/services/address/FoodAddress';
import { NoLocationPermission, requirePreciseLocation } from '@/services/kit/preciseLocation';
import { ServiceProblem } from '@/services/kit/ServiceProblem';
import { useCorvXPush } from '@/services/kit/servicePushes';
import { CorvXApi } from '@/services/rides/CorvXApi';
import { corvXStrings } from '@/services/rides/corvXStrings';
import { RideRow } from '@/services/rides/ride/RideRow';
import { isRideFinal } from '@/services/rides/rideSteps';
import { BigButton } from '@/ui/buttons/BigButton';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';
import { Form } from '@/ui/screen/Form';
import { FormScrollView } from '@/ui/screen/FormScrollView';
import { LoadingState } from '@/ui/states/LoadingState';
import { Notice } from '@/ui/states/Notice';
import { P } from '@/ui/theme/P';

import { RIDE_FORM, RIDE_PICKUP } from './RIDE_FORM';
import { RequestButton, RideForm } from './RideForm';
import { useRideForm } from './useRideForm';

/** Whoever left while the service was still working on their request would take it for lost, and order a second car. */
function useOpenRides() {
  const { data = [], reload } = useLoad(['rides'], (signal) => CorvXApi.myRides(signal));
  useOnReturn(useIsWatched(), reload);
  useCorvXPush('rideUpdate', reload);
  useMissedPushes(reload);
  const rows = data
    .filter(({ status, meterConfirmPending }) => !isRideFinal(status) || meterConfirmPending)
    .map((ride) => <RideRow key={ride.id} ride={ride} />);
  return { rows, reload };
}

interface RequestProps {
  openRides: ReturnType<typeof useOpenRides>;
  bottomInset: number;
  pickup: FoodAddress;
  onPickup: () => void;
  /** Whether the phone has found the member elsewhere. */
  hasLeft: () => Promise<boolean>;
  onRequested: () => void;
}

function RideRequest({ openRides, bottomInset, pickup, onPickup, hasLeft, onRequested }: RequestProps) {
  const strings = usePack(corvXStrings);
  const { lat, lng } = pickup;
  const market = useLoad(['ride-market', lat, lng], (signal) => CorvXApi.market({ lat, lng }, signal));
  const isWatched = useIsWatched();
  // Drivers come and go.
  useOnReturn(isWatched, market.reload);
  const { data, failure } = market;
  const error = data ? undefined : market.error;
  // What has been chosen outlasts a change of the pickup point.
  const form = useRideForm(data, pickup, { hasLeft, onRequested });
  // A request without an answer may have come through.
  useOnReturn(!form.request.busy, () => isWatched && openRides.reload());
  const isOff =
    readFailure(failure).code === 'MARKET_NOT_AVAILABLE' ||
    (data && !(data.enabled && data.types.length > 0));

  if (data && !isOff)
    return (
      <Form sending={form.request}>
        <FormScrollView contentContainerStyle={styles.content}>
          {openRides.rows}
          <RideForm form={form} pickup={pickup} onPickup={onPickup} />
        </FormScrollView>
        <View style={[styles.footer, { paddingBottom: bottomInset + 14 }]}>
          <RequestButton form={form} />
        </View>
      </Form>
    );
  return (
    <FormScrollView contentContainerStyle={styles.content}>
      {openRides.rows}
      {isOff ? (
        <>
          <Notice icon="clock" tone="accent" title={strings.marketOff} message={strings.marketOffSub} />
          <BrandButton variant="ghost" icon="search" title={strings.pickupPick} onPress={onPickup} />
        </>
      ) : error ? (
        <ServiceProblem error={error} texts={strings} onRetry={market.reload} />
      ) : (
        <LoadingState />
      )}
    </FormScrollView>
  );
}

/** Puts a ride together, from wherever the member is or says to be. */
export function CorvXHomeBody({ bottomInset = 0 }: { bottomInset?: number }) {
  const strings = usePack(corvXStrings);
  useKeepTyped(RIDE_FORM, HOUR_MS);
  useKeepTyped(RIDE_PICKUP, HOUR_MS);
  const here = useLoad([ONCE, 'ride-pickup'], currentFoodAddress);
  const [picked, setPicked] = useTyped<FoodAddress | undefined>(RIDE_PICKUP, undefined);
  const [riddenFrom, setRiddenFrom] = useTyped<FoodAddress | undefined>(RIDE_PICKUP, undefined, 'ridden');
  const sheet = useSheet();
  const pickup = picked ?? here.data;
  const openRides = useOpenRides();

  const leaving = useRef<Promise<FoodAddress | undefined>>(undefined);

  /**
   * The last ride may have taken the member elsewhere, also when they chose "my current location" themselves. Answers the
   * point that they have left.
   */
  async function followMember() {
    if (!pickup?.isPosition) return undefined;
    const now = await followPhone(pickup);
    if (picked) setPicked((last) => (last === picked ? now : last));
    else here.update(() => now);
    return now === pickup ? undefined : pickup;
  }
  function look() {
    // Their last ride has taken them from there, and the phone cannot tell where they are.
    if (picked && picked === riddenFrom) setPicked(undefined);
    else leaving.current = followMember();
  }
  const onOpen = useEffectEvent(look);
  // They may have chosen where they were, and have looked at another tab since.
  useEffect(() => onOpen(), []);
  useOnReturn(useIsWatched(), look);

  async function locateAgain() {
    const isBlocked = here.error instanceof NoLocationPermission && here.error.blocked;
    // The member may come from the settings, and have allowed it there.
    const isAllowed = await requirePreciseLocation(false).then(
      () => true,
      () => false,
    );
    if (isBlocked && !isAllowed) openLocationSettings();
    await here.reload();
  }

  return (
    <>
      {pickup ? (
        <RideRequest
          openRides={openRides}
          bottomInset={bottomInset}
          pickup={pickup}
          onPickup={sheet.open}
          hasLeft={async () => (await leaving.current) === pickup}
          // The next ride starts where this one leads, as far as the phone can tell.
          onRequested={() => (here.data ? setPicked(undefined) : setRiddenFrom(picked))}
        />
      ) : (
        <FormScrollView contentContainerStyle={styles.content}>
          {openRides.rows}
          {here.status === 'failed' ? (
            <>
              <Notice icon="map-pin" tone="neutral" title={strings.locationNeeded} />
              <BigButton icon="navigation" title={strings.allowLocation} onPress={() => void locateAgain()} />
              <BrandButton variant="ghost" icon="search" title={strings.pickupPick} onPress={sheet.open} />
            </>
          ) : (
            <LoadingState />
          )}
        </FormScrollView>
      )}
      <AddressSheet
        {...sheet.props}
        near={pickup}
        title={strings.pickupPick}
        onPick={(address) => {
          setPicked(address);
          sheet.close();
        }}
      />
    </>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, gap: 14, padding: 16 },
  footer: {
    gap: 10,
    paddingHorizontal: 16,
    paddingTop: 12,
    borderTopWidth: StyleSheet.hairlineWidth,
    borderTopColor: P.line,
    backgroundColor: P.bg,
  },
});
