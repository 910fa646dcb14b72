/*
 * Joins the shared driver work to the kept list of taken rides, and gives the screen one view of
 * the offer, the ride in hand and those ahead. Rides the server names and steps it agrees to are
 * written to takenRides, which also feeds the list ahead. The history removes from it what has
 * ended.
 */
import { useEffect, useEffectEvent } from 'react';

import { dotted } from '@/core/format/dotted';
import { useLanguage } from '@/i18n/appLanguage';
import { momentText } from '@/i18n/momentText';
import { usePack } from '@/i18n/usePack';
import { useStore } from '@/lib/useStore';
import { type Shift, useDriverWork } from '@/services/driver/jobs/useDriverWork';
import { useOfferAnswers } from '@/services/driver/jobs/useOfferAnswers';
import { useCorvXPush } from '@/services/kit/servicePushes';
import type { CorvXDriverRide } from '@/services/rides/Ride';
import { useRideErrorText } from '@/services/rides/rideErrors';
import { isRideFinal } from '@/services/rides/rideSteps';

import { driverRideStrings } from './driverRideStrings';
import { isAhead, noteDoubt, noteRide, ridesAhead, rideWork, takenRides } from './rideWork';

/** A driver's offers, the ride in hand, and those booked for later. */
export function useDriverRide(shift: Shift) {
  const strings = usePack(driverRideStrings);
  const language = useLanguage();
  const errorText = useRideErrorText();
  const work = useDriverWork(rideWork, shift);
  const { job: ride, named, offer, history, hold, dropOffer, doubtOffer, reloadActive, tellEnd } = work;
  const taken = useStore(takenRides);
  useCorvXPush('rideOffer', work.lookForOffer);

  useEffect(() => {
    if (named) noteRide(named);
  }, [named]);

  const past = history.data?.rides;
  // The kept rides must be loaded first, or an ended one would be missed. noteRide then removes
  // the entry, so a later pass skips it and its end is not told twice.
  const forgetEnded = useEffectEvent(async () => {
    await takenRides.load();
    for (const ended of past ?? []) {
      const last = takenRides.get()[ended.id];
      if (!last || !isRideFinal(ended.status)) continue;
      noteRide(ended);
      // That of the ride in hand is told with its loss.
      if (isAhead(last)) tellEnd(ended, dotted(momentText(last.scheduledAt, language), last.pickup.address));
    }
  });
  useEffect(() => void forgetEnded(), [past]);

  // A final status empties the hand only if it is this ride's or the hand is empty. Cancelling a
  // booked ride must not drop the one under way.
  function take(next: CorvXDriverRide) {
    noteRide(next);
    if (!isRideFinal(next.status)) hold(next);
    else if (!ride || ride.id === next.id) hold(null);
  }

  const answers = useOfferAnswers(rideWork, {
    take,
    dropOffer,
    // Both are needed: the shared work learns of the doubt, and noteDoubt keeps a booked ride
    // across a restart.
    doubtOffer(sent) {
      doubtOffer(sent);
      noteDoubt(sent);
    },
    reloadActive,
    reloadHistory: history.reload,
    goneText: strings.drOfferGone,
    errorText: (error) => errorText(error, strings.drActionError),
  });

  return {
    ride,
    // What is still on offer has not been taken.
    ahead: ridesAhead(taken).filter(({ id }) => id !== offer?.id),
    offer,
    history,
    isLooking: work.isLooking,
    dropOffer,
    ...answers,
    changes: { take, reload: () => Promise.all([reloadActive(), history.reload()]) },
  };
}
