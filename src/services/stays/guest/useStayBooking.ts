import { useState } from 'react';

import { isRefusal, isVerdict } from '@/core/http/readFailure';
import { paymentStrings } from '@/core/payment/paymentStrings';
import { usePayment } from '@/core/payment/usePayment';
import { AlreadyMadeError } from '@/core/sending/AlreadyMadeError';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { useOnChange } from '@/lib/useOnChange';
import { useOnReturn } from '@/lib/useOnReturn';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useIsWatched } from '@/navigation/useIsWatched';
import type { StayQuote } from '@/services/stays/StayBooking';
import { NO_DAYS, type StayRange } from '@/services/stays/stayDays';
import type { StayProperty } from '@/services/stays/StayProperty';
import { StaysApi, stayBookings } from '@/services/stays/StaysApi';
import { useStaysErrorText } from '@/services/stays/staysErrors';
import { staysStrings } from '@/services/stays/staysStrings';
import { formStrings } from '@/ui/screen/formStrings';
import { toast } from '@/ui/toast';

import { useStayToday } from './useStayToday';

interface Options {
  property: Pick<StayProperty, 'id' | 'name'>;
  isShowing: () => boolean;
}

/** Nights that are taken may be the guest's own: the answer to their booking was lost. */
async function tellOwn(quote: StayQuote, { checkIn, checkOut }: StayRange, name: string): Promise<StayQuote> {
  if (quote.available) return quote;
  const own = (await StaysApi.myBookings()).find(
    (each) =>
      each.status === 'CONFIRMED' &&
      each.propertyName === name &&
      each.checkIn === checkIn &&
      each.checkOut === checkOut,
  );
  // The guest reads of it now, and other nights are another booking.
  if (own) void stayBookings.noteSeen([own.id]);
  return { ...quote, isBooked: own !== undefined };
}

/** The days and guests chosen, their price, and the booking of them. */
export function useStayBooking({ property, isShowing }: Options) {
  const strings = usePack(staysStrings);
  const { priceChanged } = usePack(paymentStrings);
  const { maybeSent, notSent } = usePack(formStrings);
  const errorText = useStaysErrorText();
  const propertyId = property.id;
  const [chosen, setDays] = useState(NO_DAYS);
  const [guests, setGuests] = useState(1);
  const [book] = useState(stayBookings.begin);
  // The page may stand open over midnight, and nobody can arrive on the day before.
  const today = useStayToday();
  const days = chosen.checkIn && chosen.checkIn < today ? NO_DAYS : chosen;
  const { checkIn, checkOut } = days;
  const wanted = checkIn && checkOut ? { propertyId, checkIn, checkOut, guests } : undefined;

  const quote = useLoad(
    wanted ? ['stay-quote', propertyId, checkIn, checkOut, guests] : null,
    async (signal) => wanted && tellOwn(await StaysApi.quote(wanted, signal), wanted, property.name),
  );
  useOnChange(quote.failure, () => quote.failure !== undefined && toast.show(errorText(quote.failure)));

  useOnReturn(useIsWatched(), quote.reload);

  /** The page may have stood open while the host raised the price, and the booking takes today's. */
  async function isAsShown() {
    if (!wanted || !quote.data) return false;
    const now = await StaysApi.quote(wanted);
    if (now.totalEur <= quote.data.totalEur) return true;
    const shown = await tellOwn(now, wanted, property.name);
    quote.update(() => shown);
    if (!shown.isBooked) toast.show(priceChanged, toast.LONG);
    return false;
  }

  const booking = usePayment({
    what: ['stay', propertyId],
    terms: wanted,
    confirm: isAsShown,
    async send() {
      if (!wanted) throw new Error('No days chosen');
      await book({ ...wanted, propertyName: property.name });
    },
    // No money moves, so no balance tells.
    toldAs: { done: strings.booked, refused: notSent, unknown: maybeSent },
    onDone() {
      toast.show(strings.booked);
      setDays(NO_DAYS);
      if (isShowing()) navigate(screens.staysBookings);
    },
    onRefused(error) {
      toast.show(error instanceof AlreadyMadeError ? error.message : errorText(error), toast.LONG);
      // Somebody else may have the nights by now.
      if (isRefusal(error)) void quote.reload();
    },
  });

  // Too few nights stay too few.
  const requote = quote.status === 'failed' && !isVerdict(quote.failure) ? quote.reload : undefined;
  return { days, setDays, guests, setGuests, quote: quote.data, requote, booking };
}
