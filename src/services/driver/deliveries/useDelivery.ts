/*
 * Holds the state of a courier's delivery and sends its steps to the server. The common work hook
 * supplies the job, the offer and the history, and the source object tells it how to read
 * deliveries. Taking an offer and finishing a step both end in the same function, which stores the
 * job and empties the code.
 */
import { useState } from 'react';

import { readFailure } from '@/core/http/readFailure';
import { answerOr } from '@/core/sending/answerOr';
import { usePack } from '@/i18n/usePack';
import { useSubmit } from '@/lib/useSubmit';
import type { DeliveryJob, DriverJobHistory } from '@/services/driver/DeliveryJob';
import { deliveryJobStrings } from '@/services/driver/deliveryJobStrings';
import { isActiveJob, isValidDeliveryCode, nextDriverStep } from '@/services/driver/deliverySteps';
import { DriverJobsApi } from '@/services/driver/DriverJobsApi';
import { type Shift, useDriverWork } from '@/services/driver/jobs/useDriverWork';
import { useOfferAnswers } from '@/services/driver/jobs/useOfferAnswers';
import { workAt } from '@/services/driver/jobs/workAt';
import { corvEatStrings } from '@/services/food/corvEatStrings';
import { outageText } from '@/services/kit/serviceProblems';
import { useCorvEatPush } from '@/services/kit/servicePushes';
import { toast } from '@/ui/toast';

const SOURCE = {
  name: 'driver-jobs',
  isActive: ({ status }: DeliveryJob) => isActiveJob(status),
  // An answer with a finished status gives no job at all. One without an id is not merged, and the
  // offer itself becomes the job as ACCEPTED; one with an id overrides the offer's fields.
  accepted: (offer: DeliveryJob, answer: Partial<DeliveryJob>): DeliveryJob | undefined =>
    answer.status && !isActiveJob(answer.status)
      ? undefined
      : { ...offer, status: 'ACCEPTED', ...(answer.id && answer) },
  past: ({ jobs }: DriverJobHistory) => jobs,
  ...DriverJobsApi,
};

/** A courier's delivery, from the offer to the door. */
export function useDelivery(shift: Shift) {
  const strings = usePack(deliveryJobStrings);
  const foodStrings = usePack(corvEatStrings);
  const work = useDriverWork(SOURCE, shift);
  const { job, offer, history, hold, dropOffer, doubtOffer, reloadActive } = work;
  const [code, setCode] = useState('');
  useCorvEatPush('driverOffer', work.lookForOffer);

  const errorText = (error: unknown) => outageText(error, foodStrings) ?? strings.dActionError;

  // The code is emptied with each change of job or status, so no digits are carried over to the
  // next delivery.
  function take(next: DeliveryJob | null) {
    hold(next);
    setCode('');
  }

  const answers = useOfferAnswers(SOURCE, {
    take,
    dropOffer,
    doubtOffer,
    reloadActive,
    reloadHistory: history.reload,
    goneText: strings.dOfferGone,
    errorText,
  });

  const stepping = useSubmit(async () => {
    const step = job && nextDriverStep(job.status);
    if (!job || !step) return;
    // Leaves before anything is sent, and the courier keeps what was typed.
    if (step.needsCode && !isValidDeliveryCode(code)) return toast.show(strings.dEnterCode);
    try {
      const sending =
        step.action === 'delivered'
          ? DriverJobsApi.delivered(job.id, code)
          : DriverJobsApi[step.action](job.id);
      // Tells whether the job already stands at the step's goal, for an answer that got lost or a
      // refusal because another phone was first.
      const isDone = () => workAt(SOURCE, { id: job.id, status: step.to });
      const answer = await answerOr(sending, isDone, { afterRefusal: true });
      const status = answer.status || step.to;
      if (status === 'DELIVERED') toast.show(strings.dDone);
      // DELIVERED has no next step, so it counts as inactive and null clears the card.
      take(isActiveJob(status) ? { ...job, ...answer, status } : null);
    } catch (error) {
      // A 400 means a wrong code only at the step that sends one; elsewhere it gets the general
      // text.
      const isWrongCode = step.needsCode && readFailure(error).status === 400;
      toast.show(isWrongCode ? strings.dWrongCode : errorText(error));
      // After a failure the job held here may be out of date, so it is read again.
      await reloadActive();
    }
  });

  return {
    job,
    offer,
    history,
    isLooking: work.isLooking,
    dropOffer,
    ...answers,
    stepping,
    code,
    setCode,
  };
}
