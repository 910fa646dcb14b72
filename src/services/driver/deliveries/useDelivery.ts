import { noop } from 'es-toolkit';
import { useState } from 'react';

import { readFailure } from '@/core/http/readFailure';
import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import type { DeliveryJob } from '@/services/driver/DeliveryJob';
import { deliveryJobStrings } from '@/services/driver/deliveryJobStrings';
import { isActiveJob, isValidDeliveryCode, nextDriverStep } from '@/services/driver/deliverySteps';
import { DriverJobsApi } from '@/services/driver/DriverJobsApi';
import { type Shift, useDriverWork } from '@/services/driver/jobs/useDriverWork';
import { corvEatStrings } from '@/services/food/corvEatStrings';
import { requirePreciseLocation } from '@/services/kit/preciseLocation';
import { outageText } from '@/services/kit/serviceProblems';
import { useCorvEatPush } from '@/services/kit/servicePushes';
import { toast } from '@/ui/toast';

const SOURCE = { name: 'driver-jobs', isActive: isActiveJob, ...DriverJobsApi };

/** The server refuses an offer that is gone with one of these. */
const GONE = [400, 404, 409];

/** A courier's delivery, from the offer to the door. */
export function useDelivery(shift: Shift) {
  const strings = usePack(deliveryJobStrings);
  const foodStrings = usePack(corvEatStrings);
  const work = useDriverWork(SOURCE, shift);
  const { job, offer, history, hold, dropOffer, reloadActive } = work;
  const [code, setCode] = useState('');
  useCorvEatPush('driverOffer', work.lookForOffer);

  const errorText = (error: unknown) => outageText(error, foodStrings) ?? strings.dActionError;

  function take(next: DeliveryJob | null) {
    hold(next);
    setCode('');
  }

  const accepting = useSubmit(async (wanted: DeliveryJob) => {
    // The permission is for the delivery. Whoever refuses it delivers all the same.
    await requirePreciseLocation().catch(noop);
    try {
      const answer = await DriverJobsApi.accept(wanted.id);
      if (answer.status && !isActiveJob(answer.status)) {
        toast.show(strings.dOfferGone);
        void history.reload();
      } else take({ ...wanted, status: 'ACCEPTED', ...(answer.id && answer) });
    } catch (error) {
      const isGone = GONE.includes(readFailure(error).status ?? 0);
      toast.show(isGone ? strings.dOfferGone : errorText(error));
      // It may have gone through all the same.
      await reloadActive();
    }
    dropOffer(wanted);
  });

  const declining = useSubmit(async (unwanted: DeliveryJob) => {
    dropOffer(unwanted);
    // The offer runs out by itself.
    await DriverJobsApi.decline(unwanted.id).catch(noop);
  });

  const stepping = useSubmit(async () => {
    const step = job && nextDriverStep(job.status);
    if (!job || !step) return;
    if (step.needsCode && !isValidDeliveryCode(code)) return toast.show(strings.dEnterCode);
    try {
      const answer = await (step.action === 'delivered'
        ? DriverJobsApi.delivered(job.id, code)
        : DriverJobsApi[step.action](job.id));
      const status = answer.status || step.to;
      if (status === 'DELIVERED') toast.show(strings.dDone);
      take(isActiveJob(status) ? { ...job, ...answer, status } : null);
    } catch (error) {
      const isWrongCode = step.needsCode && readFailure(error).status === 400;
      toast.show(isWrongCode ? strings.dWrongCode : errorText(error));
      await reloadActive();
    }
  });

  return {
    job,
    offer,
    history,
    isLooking: work.isLooking,
    dropOffer,
    accepting,
    declining,
    stepping,
    code,
    setCode,
  };
}
