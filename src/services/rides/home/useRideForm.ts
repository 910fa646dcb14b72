import { noop } from 'es-toolkit';
import { useState } from 'react';

import { requireCompleteProfileForService } from '@/accounts/profile/requireCompleteProfileForService';
import { readFailure } from '@/core/http/readFailure';
import { useUnsettledTerms } from '@/core/payment/unsettledTerms';
import { usePayment } from '@/core/payment/usePayment';
import { usePack } from '@/i18n/usePack';
import { useLoad } from '@/lib/useLoad';
import { type PayToken, tokenOf } from '@/market/checkout/client/payTokens';
import { navigate } from '@/navigation/navigate';
import { screens } from '@/navigation/screens';
import { useMoveOn } from '@/navigation/useMoveOn';
import type { FoodAddress } from '@/services/address/FoodAddress';
import { usePayChoice } from '@/services/kit/usePayChoice';
import { CorvXApi } from '@/services/rides/CorvXApi';
import { corvXStrings } from '@/services/rides/corvXStrings';
import type { CorvXMarket, CorvXQuote } from '@/services/rides/Market';
import { useRideErrorText } from '@/services/rides/rideErrors';
import { isQuoteExpired, quotePrice, validateSchedule } from '@/services/rides/ridePrices';
import type { RideType } from '@/services/rides/rideTypes';
import { toast } from '@/ui/toast';

/** Somewhere that was only found by its position still needs a name for the driver. */
const placeOf = ({ line, city, lat, lng }: FoodAddress) => ({
  lat,
  lng,
  address: [line, city].filter(Boolean).join(', ') || `${lat.toFixed(5)}, ${lng.toFixed(5)}`,
});

const WHAT = ['ride'];

/** What the member agrees to by requesting a ride. */
interface Terms {
  quote: CorvXQuote;
  /** Missing for a test ride. */
  token?: PayToken;
}

/** The ride that the member puts together, its price, and the request. Without a market there is none yet. */
export function useRideForm(market: CorvXMarket | undefined, pickup: FoodAddress, onRequested: () => void) {
  const strings = usePack(corvXStrings);
  const errorText = useRideErrorText();
  const moveOn = useMoveOn();
  const [dropoff, setDropoff] = useState<FoodAddress>();
  const [chosenType, setType] = useState<RideType>();
  const [chosenTime, setTime] = useState<string>();
  const [refusal, setRefusal] = useState<{ text?: string; ride?: string }>({});

  const types = market?.types ?? [];
  const open = types.filter(({ available }) => available);
  const option = open.find(({ type }) => type === chosenType) ?? open[0];
  const scheduledAt = option?.canSchedule ? chosenTime : undefined;
  const wanted = option &&
    dropoff && {
      type: option.type,
      pickup: placeOf(pickup),
      dropoff: placeOf(dropoff),
      ...(scheduledAt && { scheduledAt }),
    };
  const ride = JSON.stringify(wanted);
  const setProblem = (text?: string) => setRefusal({ text, ride });
  // Whatever changes the price drops the quote at once, because its key is gone.
  const pricing = useLoad(wanted ? ['ride-quote', wanted] : null, () => {
    if (!wanted) throw new Error('Nothing to price');
    return CorvXApi.quote(wanted);
  });
  const quote = pricing.error ? undefined : pricing.data;
  const isTest = quote?.isTest ?? market?.testMode ?? false;
  // A new quote would be a second ride while nobody knows whether the last request went through.
  const unsettled = useUnsettledTerms<Terms>(WHAT);
  const asked = unsettled?.quote ?? quote;
  const { fixed, max } = asked ? quotePrice(asked) : {};
  const choice = usePayChoice(isTest ? undefined : (fixed ?? max), { withGifts: false });
  const terms = unsettled ?? (quote && { quote, token: isTest ? undefined : choice.token });

  /** Asks for a new quote, for the member to see first. */
  function renewQuote() {
    toast.show(strings.quoteExpired);
    void pricing.reload();
  }

  /** Says what stands in the way. */
  async function mayRequest() {
    setProblem(undefined);
    if (unsettled) return true;
    if (!quote) return false;
    if (scheduledAt && validateSchedule(scheduledAt) !== 'ok') {
      setProblem(strings.noSlots);
      return false;
    }
    if (isQuoteExpired(quote)) {
      renewQuote();
      return false;
    }
    return requireCompleteProfileForService();
  }

  const payment = usePayment({
    what: WHAT,
    terms,
    newIdAfter: 'newTerms',
    confirm: mayRequest,
    async send(requestId) {
      if (!terms) throw new Error('Nothing to request');
      const { quote: agreed, token } = terms;
      return CorvXApi.request({
        quoteId: agreed.quoteId,
        ...(token && { payWith: tokenOf(token) }),
        requestId,
      });
    },
    onDone({ id }) {
      setDropoff(undefined);
      setTime(undefined);
      onRequested();
      moveOn(() => navigate(screens.corvXRide, { id }));
    },
    onRefused(error) {
      // The phone's clock may be slow.
      if (readFailure(error).code === 'QUOTE_EXPIRED') renewQuote();
      else setProblem(errorText(error, strings.requestError));
    },
  });

  // What the last request was refused for may be of another ride.
  const ownProblem = refusal.ride === ride ? refusal.text : undefined;

  return {
    types,
    option,
    setType,
    dropoff,
    setDropoff,
    scheduledAt,
    setTime,
    quote,
    /** The last request got no answer yet. Only that very ride can be requested. */
    unsettled: unsettled?.quote,
    isPricing: pricing.status === 'loading',
    problem: pricing.error ? errorText(pricing.error, strings.requestError) : ownProblem,
    reprice: pricing.reload,
    isTest,
    choice: unsettled?.token ? { ...choice, token: unsettled.token, setToken: noop } : choice,
    request: payment.pay,
    requesting: payment.busy,
  };
}

export type RideRequestForm = ReturnType<typeof useRideForm>;
