/*
 * Draws the ride form and, apart from it, the button that orders the ride. Both work on a
 * `RideRequestForm` handed in from outside: choices go in through its setters, and the option, the
 * quote and any problem come back through it. Places come from an address sheet and the time from
 * the platform's picker, checked before it is stored. Payment and order run through `form.choice`
 * and `request.pay`, so this code keeps no ride data of its own.
 */
import { compact } from 'es-toolkit';

import { dotted } from '@/core/format/dotted';
import { formatEur } from '@/core/format/money/euros';
import { formatDistance, formatEta } from '@/core/format/travel';
import { useLanguage, useLocale } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import { momentText } from '@/i18n/momentText';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { BalanceOptions } from '@/market/checkout/pay/BalanceOptions';
import { pickDateTime } from '@/platform/dateTimePicker';
import { AddressSheet } from '@/services/address/AddressSheet';
import type { FoodAddress } from '@/services/address/FoodAddress';
import { TestBadge } from '@/services/embed/TestBadge';
import { foodCheckoutStrings } from '@/services/food/checkout/foodCheckoutStrings';
import { corvXStrings } from '@/services/rides/corvXStrings';
import { quotePriceText, schedulable, surgeText, validateSchedule } from '@/services/rides/ridePrices';
import type { RideType } from '@/services/rides/rideTypes';
import { BigButton } from '@/ui/buttons/BigButton';
import { TextButton } from '@/ui/buttons/TextButton';
import { FramedCard } from '@/ui/checkout/FramedCard';
import { SectionTitle } from '@/ui/checkout/SectionTitle';
import { Divider } from '@/ui/Divider';
import type { IconSource } from '@/ui/icons/Icon';
import { useSheet } from '@/ui/overlays/useSheet';
import { StyleSheet, View } from '@/ui/primitives';
import { Notice } from '@/ui/states/Notice';
import { Typography } from '@/ui/text/Typography';
import { toast } from '@/ui/toast';

import { PlaceRow } from './PlaceRow';
import { TypeCard } from './TypeCard';
import type { RideRequestForm } from './useRideForm';

/**
 * Keyed by `RideType`, so a type added there fails to compile until it has an icon here.
 */
const ICONS: Record<RideType, IconSource> = {
  TAXI: { type: 'MaterialCommunityIcons', name: 'taxi' },
  NCC: { type: 'MaterialCommunityIcons', name: 'car' },
  PRIVATE: 'user',
};

interface Props {
  form: RideRequestForm;
  /**
   * Held outside the form: a tap on its row calls `onPickup` instead of a setter. The address
   * sheet for the destination also gets it, as `near`.
   */
  pickup: FoodAddress;
  onPickup: () => void;
}

/** Where to, how, when and from which balance. */
export function RideForm({ form, pickup, onPickup }: Props) {
  const strings = usePack(corvXStrings);
  const payTexts = usePack(foodCheckoutStrings);
  const language = useLanguage();
  const locale = useLocale();
  const sheet = useSheet();
  const { option, quote, dropoff, scheduledAt, isTest } = form;
  const euros = (amount: number) => formatEur(amount, language);
  // Stays empty until there is a quote, and the chosen card then has no price to show.
  const price = quote && quotePriceText(quote, euros);
  const surge = surgeText(quote?.surgeMultiplier, locale);

  // Stores a time once it has passed `validateSchedule`. A dismissed picker changes nothing, and a
  // time out of range gives a toast and leaves the earlier choice as it was.
  async function pickTime() {
    // A time chosen earlier may have gone out of range while the form stood open. It is then not
    // spread over the defaults, and the picker starts from the `value` that `schedulable()` gives.
    const isKept = scheduledAt && validateSchedule(scheduledAt) === 'ok';
    const picked = await pickDateTime({
      mode: 'datetime',
      ...schedulable(),
      // Whoever changes the hour means the same day.
      ...(isKept && { value: new Date(scheduledAt) }),
    });
    if (!picked) return;
    const time = picked.toISOString();
    // Checked again although the picker has been given the limits: the present moment, for one,
    // can still come out of it and is turned down here.
    if (validateSchedule(time) === 'ok') form.setTime(time);
    else toast.show(strings.noSlots);
  }

  // What shows depends on what is known so far. The time row needs an option that can be
  // scheduled, and its Now button needs a time to clear. Distance, surge and balances wait for the
  // quote, and a test ride shows no balances even then.
  return (
    <>
      {isTest && <TestBadge label={strings.testRide} />}
      <FramedCard>
        <PlaceRow
          icon="circle"
          label={strings.pickup}
          value={compact([pickup.line, pickup.city]).join(', ') || strings.allowLocation}
          onPress={onPickup}
        />
        <Divider />
        <PlaceRow
          icon="map-pin"
          label={strings.dropoff}
          value={dropoff ? compact([dropoff.line, dropoff.city]).join(', ') : strings.dropoffPick}
          onPress={sheet.open}
        />
        {option?.canSchedule && (
          <>
            <Divider />
            <PlaceRow
              icon="clock"
              label={strings.when}
              value={scheduledAt ? momentText(scheduledAt, language) : strings.now}
              onPress={() => void pickTime()}
            />
            {scheduledAt && <TextButton title={strings.now} onPress={() => form.setTime(undefined)} />}
          </>
        )}
      </FramedCard>

      <SectionTitle title={strings.chooseType} />
      <View role="radiogroup" style={styles.column}>
        {form.types.map(({ type, available, nearbyDrivers, etaMin }) => {
          // Compared with the option in force, so without one no card is checked. The quote
          // belongs to that type, which is why the other cards get neither price nor spinner. An
          // `etaMin` of 0 still counts as a waiting time, since just undefined leaves it out.
          const isChosen = type === option?.type;
          return (
            <TypeCard
              key={type}
              icon={ICONS[type]}
              title={strings[`t_${type}`]}
              sub={strings[`sub_${type}`]}
              meta={dotted(
                etaMin !== undefined && formatEta(etaMin),
                nearbyDrivers > 0 ? fill(strings.driversNear, { n: nearbyDrivers }) : strings.noDrivers,
              )}
              price={isChosen ? price : undefined}
              selected={isChosen}
              disabled={!available}
              loading={isChosen && form.isPricing}
              onPress={() => form.setType(type)}
            />
          );
        })}
      </View>

      {form.isTimeLost && option && (
        <Notice tone="warning" message={fill(strings.onlyNow, { type: strings[`t_${option.type}`] })} />
      )}
      {quote && (
        <Typography variant="caption">
          {dotted(
            formatDistance(quote.distanceKm, language),
            formatEta(quote.durationMin),
            quote.type === 'TAXI' && !isTest && strings.meterHint,
          )}
        </Typography>
      )}
      {surge && <Notice tone="warning" message={fill(strings.surge, { n: surge })} />}
      {quote && !isTest && (
        <View style={styles.column}>
          <SectionTitle title={strings.payWith} />
          <BalanceOptions order={form.choice} texts={payTexts} />
        </View>
      )}
      <AddressSheet
        {...sheet.props}
        near={pickup}
        title={strings.dropoffPick}
        onPick={(address) => {
          form.setDropoff(address);
          sheet.close();
        }}
      />
    </>
  );
}

/** What the ride costs, on the button that orders it. What stands in its way shows above, however far the form reaches. */
export function RequestButton({
  form: { isTest, problem, quote, reprice, request },
}: {
  /**
   * Has to be the object that `RideForm` gets; with another one the button would name a price that
   * the cards do not show.
   */
  form: RideRequestForm;
}) {
  const strings = usePack(corvXStrings);
  const { retry } = useStrings();
  const language = useLanguage();
  const price = quote && quotePriceText(quote, (amount) => formatEur(amount, language));
  // Without a quote the button is disabled and has “…” for the price, and a problem comes with a
  // retry that asks for the price again. With a quote that retry is gone, because the button
  // itself is the way to try once more. A test ride has its own label, without a price.
  return (
    <>
      {problem && (
        <Notice tone="danger" message={problem}>
          {!quote && <TextButton title={retry} onPress={() => void reprice()} />}
        </Notice>
      )}
      <BigButton
        title={isTest ? strings.requestTest : fill(strings.request, { price: price ?? '…' })}
        loading={request.busy}
        disabled={!quote}
        onPress={request.pay}
      />
    </>
  );
}

const styles = StyleSheet.create({ column: { gap: 10 } });
