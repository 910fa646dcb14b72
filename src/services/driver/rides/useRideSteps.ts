/*
 * Carries one ride through its steps or cancels it, and reports to the caller what the server has
 * agreed to. A press on the step button picks the next step from the ride's status, checks the
 * code or the meter, and hands over to carryOut. That sends the step, looks for proof if the
 * answer fails, and passes the updated ride to take. Failures end in a toast and a reload.
 */
import { noop } from 'es-toolkit';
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
import { type CancelReason, DriverRidesApi } from '@/services/driver/DriverRidesApi';
import { workAt } from '@/services/driver/jobs/workAt';
import type { CorvXDriverRide } from '@/services/rides/Ride';
import { useRideErrorText } from '@/services/rides/rideErrors';
import { checkMeter, meterCap, parseMeter } from '@/services/rides/ridePrices';
import {
  applyRideAction,
  isRideFinal,
  isValidPin,
  nextRideStep,
  type RideStep,
} from '@/services/rides/rideSteps';
import { toast } from '@/ui/toast';

import { driverRideStrings } from './driverRideStrings';
import { isUntold, rideWork } from './rideWork';

/** The server refuses a step with this one that was taken before. */
const WRONG_STEP = 409;

/** It knows no ride of theirs with this id. */
const NOT_THEIRS = 404;

const send = (ride: CorvXDriverRide, { action }: RideStep, pin: string, meterEur?: number) => {
  if (action === 'start') return DriverRidesApi.start(ride.id, pin);
  return action === 'complete' ? DriverRidesApi.complete(ride.id, meterEur) : DriverRidesApi[action](ride.id);
};

export interface RideChanges {
  /** What the server has agreed to. */
  take: (ride: CorvXDriverRide) => void;
  reload: () => Promise<unknown>;
}

/** What a driver does about one ride. */
export function useRideSteps(ride: CorvXDriverRide, { take, reload }: RideChanges, isUnsure: boolean) {
  const common = useStrings();
  const strings = usePack(driverRideStrings);
  const language = useLanguage();
  const errorText = useRideErrorText();
  const [pin, setPin] = useState('');
  const [meter, setMeter] = useState('');

  // Where the acceptance was in doubt, a 404 settles that the ride is another driver's. Passing it
  // on as CANCELLED, a final status, removes it from the kept rides.
  function tellFailure(error: unknown) {
    const isAnothers = isUnsure && readFailure(error).status === NOT_THEIRS;
    if (isAnothers) take({ ...ride, status: 'CANCELLED' });
    toast.show(isAnothers ? strings.drOfferGone : errorText(error, strings.drActionError));
  }

  async function carryOut(step: RideStep, meterEur?: number) {
    try {
      // Asks whether the ride has already reached the step's target, for use when the answer is
      // missing or a refusal.
      const isDone = () => workAt(rideWork, { id: ride.id, status: step.to });
      const sendStep = () => send(ride, step, pin, meterEur);
      // What another phone has read off the meter, or an earlier try has sent, may be another amount.
      const answer = await (step.needsMeter
        ? sendOnce(['meter reading', ride.id], meterEur, sendStep, isDone)
        : answerOr(sendStep(), isDone, { afterRefusal: true }));
      // An answer may lack a status. The step's own result fills in then, and the present status
      // if that gives none.
      const status = answer.status ?? applyRideAction(ride.status, step.action, ride.type) ?? ride.status;
      if (status === 'COMPLETED') toast.show(strings.drDone);
      setPin('');
      setMeter('');
      take({ ...ride, ...answer, status });
    } catch (error) {
      // A 409 proves an earlier try only where the server names another ride. Completion is left
      // out, since the refusal says nothing about the amount. If the look itself fails, noop makes
      // it count as no proof.
      const isTaken = readFailure(error).status === WRONG_STEP && !isRideFinal(step.to);
      if (isTaken && (await isUntold(ride).catch(noop))) return take({ ...ride, status: step.to });
      const isWrongPin = step.needsPin && readFailure(error).status === 400;
      if (isWrongPin) toast.show(strings.drWrongPin);
      else tellFailure(error);
      await reload();
    }
  }

  const stepping = useSubmit(async () => {
    const step = nextRideStep(ride.status, ride.type);
    if (!step) return;
    if (step.needsPin && !isValidPin(pin)) return toast.show(strings.drEnterPin);
    if (!step.needsMeter) return carryOut(step);

    const amount = parseMeter(meter);
    if (amount === undefined) return toast.show(strings.drMeterInvalid);
    // The 0 serves only the message; whether to ask at all is up to checkMeter.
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
    return isAgreed ? carryOut(step, amount) : undefined;
  });

  // A refusal counts as success if the ride turns out cancelled, for instance from another phone.
  // Otherwise the error goes to tellFailure, and take is not reached.
  const cancelling = useSubmit(async (reason: CancelReason) => {
    await answerOr(
      DriverRidesApi.cancel(ride.id, reason),
      () => workAt(rideWork, { id: ride.id, status: 'CANCELLED' }),
      { afterRefusal: true },
    );
    take({ ...ride, status: 'CANCELLED' });
  }, tellFailure);

  return { stepping, cancelling, pin, setPin, meter, setMeter };
}
