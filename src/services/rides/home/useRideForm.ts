import { useState } from 'react';

import { requireCompleteProfileForService } from '@/accounts/profile/requireCompleteProfileForService';
import { readFailure } from '@/core/http/readFailure';
import { useOnCovered } from '@/core/payment/useOnCovered';
import { usePayment } from '@/core/payment/usePayment';
import { sendingStrings } from '@/core/sending/sendingStrings';
import { usePack } from '@/i18n/usePack';
import { useIsMounted } from '@/lib/useIsMounted';
import { useLoad } from '@/lib/useLoad';
import { useTyped } from '@/lib/useTyped';
import { tokenOf } from '@/market/checkout/client/payTokens';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import type { FoodAddress } from '@/services/address/FoodAddress';
import { usePayChoice } from '@/services/kit/usePayChoice';
import { CorvXApi, rideRequests } from '@/services/rides/CorvXApi';
import { corvXStrings } from '@/services/rides/corvXStrings';
import type { CorvXMarket } from '@/services/rides/Market';
import { useRideErrorText } from '@/services/rides/rideErrors';
import { isQuoteExpired, quotePrice, validateSchedule } from '@/services/rides/ridePrices';
import type { RideType } from '@/services/rides/rideTypes';
import { toast } from '@/ui/toast';

import { RIDE_FORM } from './RIDE_FORM';

/** Somewhere that was only found by its position still needs a name for the driver. */
const placeOf = ({ line, city, lat, lng }: FoodAddress) => ({
  lat,
  lng,
  address: [line, city].filter(Boolean).join(', ') || `${lat.toFixed(5)}, ${lng.toFixed(5)}`,
});

/** The ride that the member puts together, its price, and the request. Without a market there is none yet. */
export function useRideForm(
  market: CorvXMarket | undefined,
  pickup: FoodAddress,
  { hasLeft, onRequested }: { hasLeft: () => Promise<boolean>; onRequested: () => void },
) {
  const strings = usePack(corvXStrings);
  const { alreadyMade } = usePack(sendingStrings);
  const errorText = useRideErrorText();
  const [dropoff, setDropoff] = useTyped<FoodAddress | undefined>(RIDE_FORM, undefined, 'dropoff');
  const [chosenType, setType] = useTyped<RideType | undefined>(RIDE_FORM, undefined, 'type');
  const [chosenTime, setTime] = useTyped<string | undefined>(RIDE_FORM, undefined, 'time');
  const isHere = useIsMounted();
  const [refusal, setRefusal] = useState<{ text?: string; ride?: string }>({});

  const types = market?.types ?? [];
  const open = types.filter(({ available }) => available);
  // Another one than was chosen has another price. Its drivers may have gone while the phone was in a pocket.
  const option = chosenType ? open.find(({ type }) => type === chosenType) : open[0];
  const scheduledAt = option?.canSchedule ? chosenTime : undefined;
  const wanted = option &&
    dropoff && {
      type: option.type,
      pickup: placeOf(pickup),
      dropoff: placeOf(dropoff),
      ...(scheduledAt && { scheduledAt }),
    };
  // Whatever changes the price drops the quote at once, because its key is gone.
  const pricing = useLoad(wanted ? ['ride-quote', wanted] : null, () => {
    if (!wanted) throw new Error('Nothing to price');
    return CorvXApi.quote(wanted);
  });
  const quote = pricing.error ? undefined : pricing.data;
  const isTest = quote?.isTest ?? market?.testMode ?? false;
  const { fixed, max } = quote ? quotePrice(quote) : {};
  const choice = usePayChoice(RIDE_FORM, isTest ? undefined : (fixed ?? max), { withGifts: false });
  const ride = JSON.stringify([wanted, choice.token]);
  const setProblem = (text?: string) => setRefusal({ text, ride });
  useOnCovered(choice.shortage !== undefined, () => setProblem(undefined));

  /** Asks for a new quote, for the member to see first. */
  function renewQuote() {
    toast.show(strings.quoteExpired);
    void pricing.reload();
  }

  /** Says what stands in the way. */
  async function mayRequest() {
    setProblem(undefined);
    if (!quote) return false;
    if (scheduledAt && validateSchedule(scheduledAt) !== 'ok') {
      setProblem(strings.noSlots);
      return false;
    }
    if (isQuoteExpired(quote)) {
      renewQuote();
      return false;
    }
    // The phone may still be looking for where the member is by now. The taxi would go to where they were.
    if (await hasLeft()) {
      toast.show(strings.quoteExpired);
      return false;
    }
    return requireCompleteProfileForService() && choice.costsAsShown();
  }

  const payment = usePayment({
    what: RIDE_FORM,
    confirm: mayRequest,
    async send() {
      if (!wanted || !quote) throw new Error('Nothing to request');
      const payWith = isTest ? undefined : tokenOf(choice.token);
      // One at a time, also after the app was closed on one without an answer.
      const made = await rideRequests.begin('ride')({ ride: wanted, quoteId: quote.quoteId, payWith });
      // Whoever looks at another service by now comes back to the next ride.
      if (!isHere()) onRequested();
      return made;
    },
    onDone({ id, isEarlier }) {
      if (isEarlier) toast.show(alreadyMade, toast.LONG);
      setDropoff(undefined);
      setTime(undefined);
      onRequested();
      navigate(screens.corvXRide, { id });
    },
    onRefused(error) {
      // The phone's clock may be slow.
      if (readFailure(error).code === 'QUOTE_EXPIRED') renewQuote();
      else setProblem(errorText(error, ''));
    },
  });

  // Without a text the service said no more than no.
  const refusalText = refusal.text === '' ? (choice.shortage ?? strings.requestError) : refusal.text;
  // What the last request was refused for may be of another ride.
  const ownProblem = refusal.ride === ride ? refusalText : undefined;

  return {
    types,
    option,
    setType,
    dropoff,
    setDropoff(next: FoodAddress) {
      setDropoff(next);
      // The kind that is shown is chosen with it: its price stands there from now on.
      setType(chosenType ?? option?.type);
    },
    scheduledAt,
    /** A time was chosen for another type, which this one cannot keep. */
    isTimeLost: chosenTime !== undefined && option?.canSchedule === false,
    setTime,
    quote,
    isPricing: pricing.status === 'loading',
    problem: pricing.error ? errorText(pricing.error, strings.requestError) : ownProblem,
    reprice: pricing.reload,
    isTest,
    choice,
    request: payment,
  };
}

export type RideRequestForm = ReturnType<typeof useRideForm>;
