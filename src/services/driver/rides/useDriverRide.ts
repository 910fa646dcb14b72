import { useState } from 'react';

import { formatEur } from '@/core/format/money/euros';
import { readFailure } from '@/core/http/readFailure';
import { answerOr } from '@/core/sending/answerOr';
import { sendOnce } from '@/core/sending/sendOnce';
import { useLanguage } from '@/i18n/appLanguage';
import { fill } from '@/i18n/fill';
import { usePack } from '@/i18n/usePack';
import { useStrings } from '@/i18n/useStrings';
import { useSubmit } from '@/lib/useSubmit';
import { confirmAlert } from '@/platform/confirmAlert';
import { type CancelReason, type DriverRideHistory, DriverRidesApi } from '@/services/driver/DriverRidesApi';
import { type Shift, useDriverWork } from '@/services/driver/jobs/useDriverWork';
import { useOfferAnswers } from '@/services/driver/jobs/useOfferAnswers';
import { workAt } from '@/services/driver/jobs/workAt';
import { useCorvXPush } from '@/services/kit/servicePushes';
import type { CorvXDriverRide } from '@/services/rides/Ride';
import { useRideErrorText } from '@/services/rides/rideErrors';
import { checkMeter, meterCap, parseMeter } from '@/services/rides/ridePrices';
import {
  applyRideAction,
  hasSetOut,
  isActiveRide,
  isRideFinal,
  isValidPin,
  nextRideStep,
  type RideStep,
} from '@/services/rides/rideSteps';
import { toast } from '@/ui/toast';

import { driverRideStrings } from './driverRideStrings';

const SOURCE = {
  name: 'driver-rides',
  isActive: isActiveRide,
  isFollowed: hasSetOut,
  accepted(offer: CorvXDriverRide, answer: Partial<CorvXDriverRide>): CorvXDriverRide | undefined {
    if (answer.status && isRideFinal(answer.status)) return undefined;
    const isWhole = answer.id && isActiveRide(answer.status ?? '');
    return {
      ...offer,
      ...(isWhole && answer),
      status: (isWhole && answer.status) || 'DRIVER_ASSIGNED',
    };
  },
  past: ({ rides }: DriverRideHistory) => rides,
  ...DriverRidesApi,
};

const send = (ride: CorvXDriverRide, { action }: RideStep, pin: string, meterEur?: number) => {
  if (action === 'start') return DriverRidesApi.start(ride.id, pin);
  return action === 'complete' ? DriverRidesApi.complete(ride.id, meterEur) : DriverRidesApi[action](ride.id);
};

/** A driver's ride, from the offer to the end. */
export function useDriverRide(shift: Shift) {
  const common = useStrings();
  const strings = usePack(driverRideStrings);
  const language = useLanguage();
  const errorText = useRideErrorText();
  const work = useDriverWork(SOURCE, shift);
  const { job: ride, offer, history, hold, dropOffer, doubtOffer, reloadActive } = work;
  const [pin, setPin] = useState('');
  const [meter, setMeter] = useState('');
  useCorvXPush('rideOffer', work.lookForOffer);

  function take(next: CorvXDriverRide | null) {
    hold(next);
    setPin('');
    setMeter('');
  }

  const answers = useOfferAnswers(SOURCE, {
    take,
    dropOffer,
    doubtOffer,
    reloadActive,
    reloadHistory: history.reload,
    goneText: strings.drOfferGone,
    errorText: (error) => errorText(error, strings.drActionError),
  });

  async function carryOut(current: CorvXDriverRide, step: RideStep, meterEur?: number) {
    try {
      const isDone = () => workAt(SOURCE, { id: current.id, status: step.to });
      const sendStep = () => send(current, step, pin, meterEur);
      // What another phone has read off the meter, or an earlier try has sent, may be another amount.
      const answer = await (step.needsMeter
        ? sendOnce(['meter reading', current.id], meterEur, sendStep, isDone)
        : answerOr(sendStep(), isDone, { afterRefusal: true }));
      const status =
        answer.status ?? applyRideAction(current.status, step.action, current.type) ?? current.status;
      if (status === 'COMPLETED') toast.show(strings.drDone);
      take(isRideFinal(status) ? null : { ...current, ...answer, status });
    } catch (error) {
      const isWrongPin = step.needsPin && readFailure(error).status === 400;
      toast.show(isWrongPin ? strings.drWrongPin : errorText(error, strings.drActionError));
      await reloadActive();
    }
  }

  const stepping = useSubmit(async () => {
    const step = ride && nextRideStep(ride.status, ride.type);
    if (!ride || !step) return;
    if (step.needsPin && !isValidPin(pin)) return toast.show(strings.drEnterPin);
    if (!step.needsMeter) return carryOut(ride, step);

    const amount = parseMeter(meter);
    if (amount === undefined) return toast.show(strings.drMeterInvalid);
    const max = meterCap(ride.estimateMaxEur) ?? 0;
    const isAgreed =
      checkMeter(meter, ride.estimateMaxEur) !== 'overCap' ||
      (await confirmAlert({
        title: strings.drOverCapTitle,
        message: fill(strings.drOverCapText, {
          amount: formatEur(amount, language),
          max: formatEur(max, language),
        }),
        confirmText: common.continue,
        cancelText: common.back,
      }));
    return isAgreed ? carryOut(ride, step, amount) : undefined;
  });

  const cancelling = useSubmit(
    async (reason: CancelReason) => {
      if (!ride) return;
      await answerOr(
        DriverRidesApi.cancel(ride.id, reason),
        () => workAt(SOURCE, { id: ride.id, status: 'CANCELLED' }),
        { afterRefusal: true },
      );
      take(null);
    },
    (error) => toast.show(errorText(error, strings.drActionError)),
  );

  return {
    ride,
    offer,
    history,
    isLooking: work.isLooking,
    dropOffer,
    ...answers,
    stepping,
    cancelling,
    pin,
    setPin,
    meter,
    setMeter,
  };
}
