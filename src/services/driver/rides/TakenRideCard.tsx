/*
 * Shows a taken ride and moves it on one step at a time. The ride's status and type give the next
 * step, and that step decides which stop is lit, which input appears and what the big button says.
 * `useRideSteps` holds the typed values and sends both steps and cancellations. While one of the
 * two is being sent, the button for the other is disabled, so they are not started together from
 * here.
 */
import { dotted } from '@/core/format/dotted';
import { formatEur } from '@/core/format/money/euros';
import { useLanguage } from '@/i18n/appLanguage';
import { momentText } from '@/i18n/momentText';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { cleanAmountInput, typedDigits } from '@/lib/amount';
import { deliveryJobStrings } from '@/services/driver/deliveryJobStrings';
import { CANCEL_REASONS, DriverRidesApi } from '@/services/driver/DriverRidesApi';
import { Stop } from '@/services/driver/jobs/Stop';
import { TestBadge } from '@/services/embed/TestBadge';
import { callForHelp } from '@/services/kit/callForHelp';
import { corvXStrings } from '@/services/rides/corvXStrings';
import type { CorvXDriverRide } from '@/services/rides/Ride';
import { quotePriceText } from '@/services/rides/ridePrices';
import { hasSetOut, nextRideStep } from '@/services/rides/rideSteps';
import { BigButton } from '@/ui/buttons/BigButton';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { Line } from '@/ui/checkout/Line';
import { BrandField } from '@/ui/inputs/BrandField';
import { BrandActionSheet } from '@/ui/overlays/BrandActionSheet';
import { BrandSheetRow } from '@/ui/overlays/BrandSheetRow';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';
import { Notice } from '@/ui/states/Notice';
import { Typography } from '@/ui/text/Typography';

import { driverRideStrings } from './driverRideStrings';
import { type RideChanges, useRideSteps } from './useRideSteps';

/**
 * Both flags default to false, which suits the ride in hand. `DriverRidesPanel` sets them for the
 * rides booked ahead.
 */
interface Props {
  ride: CorvXDriverRide;
  /**
   * Handed on to `useRideSteps`; the card itself reads nothing from it.
   */
  changes: RideChanges;
  /** Another ride comes first. */
  waits?: boolean;
  /** Nobody knows yet whether it is theirs. */
  isUnsure?: boolean;
}

/** A ride that the driver has taken, with the one thing to do next. */
export function TakenRideCard({ ride, changes, waits = false, isUnsure = false }: Props) {
  const common = useStrings();
  const strings = usePack(driverRideStrings);
  const rideStrings = usePack(corvXStrings);
  const { dNavigate, dSharing } = usePack(deliveryJobStrings);
  const language = useLanguage();
  // The cancel button only opens this sheet. The cancellation is submitted from a row with the
  // chosen reason, by way of `closeThen`, so it is tied to the closing of the sheet and not sent
  // straight from the press.
  const reasons = useSheet();
  // The doubt goes to the steps as well as to the warning below, so it is more than a matter of
  // display.
  const steps = useRideSteps(ride, changes, isUnsure);
  const { id, status, type, pickup, dropoff, customerName, scheduledAt, isTest } = ride;
  // When nothing comes next, neither stop matches the target: both are dimmed and without
  // directions, and the inputs and the big button are gone. Help and cancel stay.
  const step = nextRideStep(status, type);

  // `waits` blocks the step alone, so a booked ride can still be cancelled while another is in
  // hand. The help button has no disabled state at all, and its callback sends the position along
  // with the ride's id. Typed text is filtered before it is stored, digits for the PIN and an
  // amount for the meter, and the fields show the stored value. Each place is spread into
  // `navigation` for its coordinates, but `Stop` offers directions only for the lit one. The
  // heading and the sharing caption both follow `hasSetOut`, so they change together.
  return (
    <FramedCard style={styles.card}>
      {isTest && <TestBadge label={rideStrings.testShort} />}
      <Typography role="heading" variant="title">
        {hasSetOut(ride) ? strings.drActive : strings.drAhead}
      </Typography>
      {isUnsure && <Notice tone="warning" message={strings.drUnsure} />}
      <Stop
        icon="user"
        title={rideStrings.pickup}
        text={dotted(customerName, pickup.address)}
        on={step?.target === 'pickup'}
        navigation={{ label: dNavigate, ...pickup }}
      />
      <Stop
        icon="map-pin"
        title={rideStrings.dropoff}
        text={dropoff.address}
        on={step?.target === 'dropoff'}
        navigation={{ label: dNavigate, ...dropoff }}
      />
      {scheduledAt && <Line label={rideStrings.when} value={momentText(scheduledAt, language)} />}
      <Line label={rideStrings.price} value={quotePriceText(ride, (amount) => formatEur(amount, language))} />
      {step?.needsPin && (
        <BrandField
          label={strings.drEnterPin}
          keyboardType="number-pad"
          value={steps.pin}
          onChangeText={(typed) => steps.setPin(typedDigits(typed))}
        />
      )}
      {step?.needsMeter && (
        <BrandField
          label={strings.drMeter}
          keyboardType="decimal-pad"
          value={steps.meter}
          onChangeText={(typed) => steps.setMeter(cleanAmountInput(typed))}
        />
      )}
      {step && (
        <BigButton
          title={strings[`drStep_${step.action}`]}
          loading={steps.stepping.busy}
          disabled={waits || steps.cancelling.busy}
          onPress={steps.stepping.submit}
        />
      )}
      <View style={styles.pair}>
        <BrandButton
          variant="ghost"
          icon="phone-call"
          title={rideStrings.sos}
          onPress={() => callForHelp(ride.emergencyNumber, (position) => DriverRidesApi.sos(id, position))}
          style={styles.half}
        />
        <BrandButton
          variant="danger"
          title={rideStrings.cancelRide}
          loading={steps.cancelling.busy}
          disabled={steps.stepping.busy}
          onPress={reasons.open}
          style={styles.half}
        />
      </View>
      {hasSetOut(ride) && <Typography variant="caption">{dSharing}</Typography>}
      <BrandActionSheet {...reasons.props} eyebrow={strings.drCancelReason} cancelLabel={common.back}>
        {CANCEL_REASONS.map((reason) => (
          <BrandSheetRow
            key={reason}
            icon="x-circle"
            label={strings[`drR_${reason}`]}
            onPress={() => reasons.closeThen(() => steps.cancelling.submit(reason))}
            last={reason === CANCEL_REASONS.at(-1)}
          />
        ))}
      </BrandActionSheet>
    </FramedCard>
  );
}

/**
 * The two lower buttons share the free width of their row. If their labels do not fit side by
 * side, the second wraps and each fills a row.
 */
const styles = StyleSheet.create({
  card: { gap: 10 },
  pair: { flexDirection: 'row', flexWrap: 'wrap', gap: 10 },
  half: { flexGrow: 1 },
});
