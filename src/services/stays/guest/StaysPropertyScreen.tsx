/*
 * Loads one property with its taken nights and shows photos, facts and the booking part below each
 * other. Calendar, guests, quote and payment meet in `Booking`, which draws what `useStayBooking`
 * holds: a choice of days leads to a quote, and an available quote opens the button. The page
 * loads again after a payment and on return to it, so the calendar follows what has been booked
 * meanwhile.
 */
import { useNavigation } from '@react-navigation/native';
import { useState } from 'react';

import { dotted } from '@/core/format/dotted';
import { useOnPayment } from '@/core/payment/useOnPayment';
import { useLanguage } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import { lookUp } from '@/i18n/lookUp';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useLoad } from '@/lib/useLoad';
import { useOnReturn } from '@/lib/useOnReturn';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import { useRouteParams } from '@/navigation/useRouteParams';
import { ServiceProblem } from '@/services/kit/ServiceProblem';
import type { StayRange } from '@/services/stays/stayDays';
import type { StayProperty } from '@/services/stays/StayProperty';
import { StaysApi } from '@/services/stays/StaysApi';
import { useStaysTexts } from '@/services/stays/staysErrors';
import { staysStrings } from '@/services/stays/staysStrings';
import { useStayCounts } from '@/services/stays/useStayCounts';
import { MediaPager } from '@/social/post/media/MediaPager';
import { BigButton } from '@/ui/buttons/BigButton';
import { BrandButton } from '@/ui/buttons/BrandButton';
import { UIImage } from '@/ui/images/UIImage';
import { Stepper } from '@/ui/inputs/Stepper';
import { StyleSheet, View } from '@/ui/primitives';
import { BrandScreen } from '@/ui/screen/BrandScreen';
import { LoadingState } from '@/ui/states/LoadingState';
import { Typography } from '@/ui/text/Typography';
import { P } from '@/ui/theme/P';

import { QuoteCard } from './QuoteCard';
import { StayCalendar } from './StayCalendar';
import { TestNotice } from './TestNotice';
import { usePlaceLine } from './usePlaceLine';
import { useStayBooking } from './useStayBooking';

/**
 * The box keeps its height without photos, so the page below starts at the same place.
 */
function Photos({ photos }: Pick<StayProperty, 'photos'>) {
  const [index, setIndex] = useState(0);
  return (
    <View style={styles.photos}>
      {photos.length > 0 && (
        <MediaPager
          count={photos.length}
          index={index}
          onIndexChange={setIndex}
          renderPage={(page) => <UIImage source={{ uri: photos[page] }} style={styles.photo} />}
        />
      )}
    </View>
  );
}

/**
 * An empty text drops the title too, so no heading stands over nothing.
 */
function Section({ title, text }: { title: string; text: string }) {
  if (!text) return null;
  return (
    <View>
      <Typography role="heading" variant="heading">
        {title}
      </Typography>
      <Typography>{text}</Typography>
    </View>
  );
}

/**
 * Tells what doesn't depend on the chosen days. The address isn't among it; a caption says when
 * the guest gets it.
 */
function About({ property }: { property: StayProperty }) {
  const strings = usePack(staysStrings);
  const placeLine = usePlaceLine(property);
  const { capacity } = useStayCounts();
  const { checkInFrom, checkOutUntil, registrationCode } = property;
  // A code such as "pool" is looked up as `am_pool`. One that the texts don't know is shown as it
  // is, so a new amenity from the service isn't lost.
  const amenities = property.amenities.map((code) => lookUp(strings, `am_${code}`) ?? code);

  return (
    <>
      <View style={styles.facts}>
        <Typography role="heading" variant="title">
          {property.name}
        </Typography>
        <Typography variant="strong">{placeLine}</Typography>
        <Typography>{capacity(property)}</Typography>
        <Typography>{fill(strings.times, { in: checkInFrom, out: checkOutUntil })}</Typography>
        {registrationCode ? (
          <Typography variant="mono">{fill(strings.regShown, { code: registrationCode })}</Typography>
        ) : null}
        <Typography variant="caption">{strings.addressAfter}</Typography>
      </View>
      <Section title={strings.description} text={property.description} />
      <Section title={strings.amenities} text={dotted(...amenities)} />
      <Section title={strings.houseRules} text={property.houseRules} />
    </>
  );
}

interface BookingProps {
  property: StayProperty;
  taken: readonly StayRange[];
}

/**
 * Mounted only once the property is there, so the hook can rely on its id and name from the first
 * render.
 */
function Booking({ property, taken }: BookingProps) {
  const strings = usePack(staysStrings);
  const navigation = useNavigation();
  const counts = useStayCounts();
  // The fewest nights are only told as a caption here and don't limit the calendar, whereas
  // `maxGuests` does stop the stepper.
  const { minNights, maxGuests } = property;
  const { retry } = useStrings();
  const { days, setDays, guests, setGuests, quote, requote, booking } = useStayBooking({
    property,
    // A function, not a value, as it is asked when the booking is done: a guest who has gone
    // elsewhere by then isn't pulled to the bookings.
    isShowing: () => navigation.isFocused(),
  });

  // The button needs a quote that says available, so it is disabled while no days are chosen, no
  // quote has come or the nights are taken. The retry button shows only when the hook offers
  // `requote`, which it doesn't for a failure that asking again can't change.
  return (
    <>
      <Typography role="heading" variant="heading">
        {strings.pickDates}
      </Typography>
      <StayCalendar taken={taken} value={days} onChange={setDays} />
      <Typography variant="caption">{counts.minNights(minNights)}</Typography>
      <View style={styles.guests}>
        <Typography variant="heading">{strings.guests}</Typography>
        <Stepper
          variant="outlined"
          min={1}
          max={maxGuests}
          value={guests}
          onChange={setGuests}
          fewer={strings.fewerGuests}
          more={strings.moreGuests}
        />
      </View>
      {quote && <QuoteCard quote={quote} days={days} />}
      {requote && (
        <BrandButton variant="ghost" icon="refresh-cw" title={retry} onPress={() => void requote()} />
      )}
      <BigButton
        title={strings.book}
        disabled={!quote?.available}
        loading={booking.busy}
        onPress={booking.pay}
      />
    </>
  );
}

/** One place to stay, with its free nights and what they cost. */
export function StaysPropertyScreen() {
  const { id } = useRouteParams(screens.staysProperty);
  const strings = useStaysTexts();
  // Id and language make the key, so another property or another language is loaded for itself.
  const page = useLoad(['stay', id, useLanguage()], (signal) => StaysApi.property(id, signal));
  const { data, reload } = page;
  // A reload that fails while the page is filled is passed over: the guest keeps the data and the
  // chosen days instead of losing them to an error page.
  const error = data ? undefined : page.error;
  // The nights may have been taken meanwhile, by this booking too, which the guest may then cancel.
  useOnPayment(reload);
  // Covers the way back from the bookings, where a cancellation may have freed nights.
  useOnReturn(useIsWatched(), reload);

  return (
    <BrandScreen eyebrow="Zwistay" title={data?.property.name ?? ''} contentStyle={styles.content}>
      {data ? (
        <>
          <Photos photos={data.property.photos} />
          <TestNotice />
          <About property={data.property} />
          <Booking property={data.property} taken={data.taken} />
        </>
      ) : error ? (
        <ServiceProblem error={error} texts={strings} onRetry={reload} />
      ) : (
        <LoadingState />
      )}
    </BrandScreen>
  );
}

/**
 * The negative margin lets the photos run past the side padding of the content. Box and photo
 * share the height of 230 and have to change together.
 */
const styles = StyleSheet.create({
  content: { gap: 14, paddingTop: 0 },
  photos: { height: 230, marginHorizontal: -16, backgroundColor: P.surfaceAlt },
  photo: { width: '100%', height: 230 },
  facts: { gap: 2 },
  guests: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-between' },
});
