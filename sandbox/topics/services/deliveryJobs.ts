/*
 * Carries a delivery job through a courier's hands: offered, accepted or declined, stepped along
 * to delivered, then listed in the history. Jobs live in one shared list; these routes find the
 * job, leave the rules of each move to acceptJob and stepJob, and answer with the courier's view
 * of it.
 */
import { found } from '../../kit/refuse.ts';
import { market } from '../../kit/routes.ts';
import { deliveryFor } from '../../world/market/driveDeliveries.ts';
import {
  acceptJob,
  activeJobOf,
  couriers,
  deliveryJobs,
  jobForCourier,
  type JobStatus,
  offerFor,
  stepJob,
} from '../../world/services/deliveryJobs.ts';
import { activeRideOf } from '../../world/services/rides.ts';
// Makes jobs of the marketplace's parcels.
import '../../world/services/parcelJobs.ts';

const jobWith = (id: string) => found(deliveryJobs().find((job) => String(job.id) === id));

/**
 * Somebody else's job is treated just like one that doesn't exist, so the answer doesn't reveal
 * it.
 */
const ownJob = (courierId: number, id: string) => {
  const job = jobWith(id);
  return found(job.courierId === courierId ? job : undefined);
};

market.get('driver/jobs/offer', ({ me }) => {
  const offer = offerFor(me.id);
  return { data: { job: offer ? jobForCourier(offer) : null } };
});

market.get('driver/jobs/active', ({ me }) => {
  const job = activeJobOf(me.id);
  return { data: { job: job ? jobForCourier(job) : null } };
});

market.get('driver/jobs/history', ({ me }) => ({
  data: {
    jobs: deliveryJobs()
      .filter(({ courierId, status }) => courierId === me.id && ['DELIVERED', 'CANCELLED'].includes(status))
      .map(jobForCourier),
  },
}));

market.post('driver/jobs/:id/accept', ({ me, params }) => {
  const job = jobWith(params.id);
  acceptJob(job, me.id);
  return { data: jobForCourier(job) };
});

market.post('driver/jobs/:id/decline', ({ me, params }) => {
  // The job itself stays open; the courier is only noted on it as having declined.
  jobWith(params.id).declinedBy.push(me.id);
  return { data: { ok: true } };
});

const STEPS = {
  arrived: 'AT_RESTAURANT',
  'picked-up': 'PICKED_UP',
  delivered: 'DELIVERED',
} as const satisfies Record<string, JobStatus>;

// Makes one route per step, so a call to picked-up moves the job to PICKED_UP. The code is
// optional here and handed to stepJob at every step.
for (const [step, status] of Object.entries(STEPS))
  market.post(`driver/jobs/:id/${step}`, ({ me, params, body }) => {
    const job = ownJob(me.id, params.id);
    stepJob(job, status, body.optional.text('code'));
    return { data: jobForCourier(job) };
  });

market.post('driver/location', ({ me, body }) => {
  const position = { lat: body.number('lat'), lng: body.number('lng') };
  couriers(me.id).position = position;
  // One report moves the courier, their active ride and the delivery behind their active job;
  // whichever of the two is absent is skipped.
  for (const job of [activeRideOf(me.id), deliveryFor(activeJobOf(me.id)?.orderId ?? '')])
    if (job) job.position = position;
  return { data: { ok: true } };
});
