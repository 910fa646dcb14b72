import { sendPush } from '../../kit/push.ts';
import { refuse } from '../../kit/refuse.ts';
import { createIds, createMemberState, createState } from '../../kit/state.ts';
import { ago, fromNow, now } from '../../kit/time.ts';
import { getMember, idOf } from '../members.ts';
import { goOnIn } from './pace.ts';
import { payEarnings } from './payments.ts';
import { kmBetween } from './restaurants.ts';

interface Point {
  lat: number;
  lng: number;
}

interface Stop extends Point {
  name: string;
  address: string;
}

export type JobStatus = 'OFFERED' | 'ACCEPTED' | 'AT_RESTAURANT' | 'PICKED_UP' | 'DELIVERED' | 'CANCELLED';

/** What a courier brings: a food order, or a parcel of the marketplace. */
export interface StoredJob {
  id: number;
  kind: 'FOOD' | 'ZIBBO';
  /** The food order's number or the marketplace order's id. */
  orderId: string;
  customerId: number;
  pickup: Stop;
  dropoff: Stop;
  notes?: string;
  /** What the customer tells the courier. */
  code: string;
  driverPayoutEur: number;
  isTest: boolean;
  zibbo?: { storeName: string; orderId: string; packageSize: string; weightKg: number; itemsCount: number };
  status: JobStatus;
  courierId?: number;
  declinedBy: number[];
  offeredAt: string;
  expiresAt: string;
  createdAt: string;
  deliveredAt?: string;
}

const OFFER_SECONDS = 45;
const COURIER_SHARE = 0.92;
const STEPS: JobStatus[] = ['ACCEPTED', 'AT_RESTAURANT', 'PICKED_UP', 'DELIVERED'];

/** A courier without a member behind the phone, who takes what nobody else does. */
const STAND_IN = 'jonas';

export const deliveryJobs = createState((): StoredJob[] => []);
const nextJobId = createIds(701);

/** What a member does as a courier. Only who is online gets offers. */
export const couriers = createMemberState((): { isOnline: boolean; vehicle: string; position?: Point } => ({
  isOnline: false,
  vehicle: 'BIKE',
}));

const onlineCouriers = createState(() => new Set<number>());

export function setCourierOnline(memberId: number, isOnline: boolean) {
  couriers(memberId).isOnline = isOnline;
  if (isOnline) onlineCouriers().add(memberId);
  else onlineCouriers().delete(memberId);
}

/** Hears of every step of a job of its kind. */
export const jobListeners = new Map<StoredJob['kind'], (job: StoredJob) => void>();

export const isUnderWay = ({ status }: StoredJob) => STEPS.slice(0, -1).includes(status);

export const activeJobOf = (courierId: number) =>
  deliveryJobs().find((job) => job.courierId === courierId && isUnderWay(job));

/** Somebody is online who could bring the member something. */
export const hasFreeCourier = (customerId: number) =>
  [...onlineCouriers()].some((id) => id !== customerId && activeJobOf(id) === undefined);

const freeCouriers = ({ customerId, declinedBy }: StoredJob) =>
  [...onlineCouriers()].filter(
    (id) => id !== customerId && !declinedBy.includes(id) && activeJobOf(id) === undefined,
  );

/** To a courier who may take it now. */
export const offerFor = (courierId: number) =>
  deliveryJobs().find((job) => job.status === 'OFFERED' && freeCouriers(job).includes(courierId));

function moveTo(job: StoredJob, status: JobStatus) {
  job.status = status;
  if (status === 'DELIVERED') {
    job.deliveredAt = now();
    if (!job.isTest && job.courierId !== undefined)
      payEarnings(job.courierId, job.driverPayoutEur, { kind: 'corveat', ref: job.orderId });
  }
  jobListeners.get(job.kind)?.(job);
}

export function acceptJob(job: StoredJob, courierId: number) {
  if (job.status !== 'OFFERED') refuse(409, 'JOB_TAKEN', { message: 'Another courier took it.' });
  job.courierId = courierId;
  moveTo(job, 'ACCEPTED');
}

/** The courier's next step. Delivering takes the customer's code. */
export function stepJob(job: StoredJob, to: JobStatus, code?: string) {
  if (STEPS[STEPS.indexOf(job.status) + 1] !== to) refuse(409, 'WRONG_STEP');
  if (to === 'DELIVERED' && code !== job.code) refuse(400, 'WRONG_CODE', { message: 'Wrong code' });
  moveTo(job, to);
}

/** The stand-in's next step, by itself or from the sandbox's page. */
export function helpJobOn(job: StoredJob) {
  if (job.status === 'OFFERED') acceptJob(job, idOf(STAND_IN));
  else {
    const next = STEPS[STEPS.indexOf(job.status) + 1];
    if (next) stepJob(job, next, job.code);
  }
}

function walkToTheEnd(job: StoredJob, seconds: number) {
  goOnIn(seconds, () => {
    const isOurs = job.courierId === undefined || job.courierId === idOf(STAND_IN);
    if (!isOurs || job.status === 'DELIVERED' || job.status === 'CANCELLED') return;
    helpJobOn(job);
    walkToTheEnd(job, 15);
  });
}

type NewJob = Pick<StoredJob, 'kind' | 'orderId' | 'customerId' | 'pickup' | 'dropoff' | 'isTest' | 'code'> &
  Partial<Pick<StoredJob, 'notes' | 'zibbo'>> & { deliveryFeeEur: number };

/** Offers a delivery to whoever is online, and after a while to the stand-in. */
export function offerJob({ deliveryFeeEur, ...job }: NewJob): StoredJob {
  const offered: StoredJob = {
    ...job,
    id: nextJobId(),
    driverPayoutEur: Number((deliveryFeeEur * COURIER_SHARE).toFixed(2)),
    status: 'OFFERED',
    declinedBy: [],
    offeredAt: now(),
    expiresAt: fromNow({ seconds: OFFER_SECONDS }),
    createdAt: ago({}),
  };
  deliveryJobs().unshift(offered);
  const free = freeCouriers(offered);
  for (const id of free)
    sendPush(id, {
      notification: { title: 'New delivery', body: offered.pickup.name },
      data: { type: 'DRIVER_OFFER', jobId: String(offered.id) },
    });
  walkToTheEnd(offered, free.length > 0 ? OFFER_SECONDS : 6);
  return offered;
}

export const jobFor = (orderId: string) => deliveryJobs().find((job) => job.orderId === orderId);

/** A job as its courier reads it. */
export function jobForCourier({ code: _, declinedBy: __, pickup, ...job }: StoredJob) {
  const { firstName } = getMember(job.customerId);
  return {
    ...job,
    pickup,
    dropoff: { ...job.dropoff, name: firstName },
    distanceKm: kmBetween(pickup, job.dropoff),
    ...(job.kind === 'FOOD' && { restaurantName: pickup.name, foodOrderId: job.orderId }),
  };
}

/** A job as the customer follows it. The stand-in is halfway to where he is heading. */
export function jobForCustomer(job: StoredJob) {
  const { id, status, courierId, pickup, dropoff } = job;
  if (courierId === undefined) return { id, status };
  const { firstName, avatarUrl } = getMember(courierId);
  const { vehicle, position } = couriers(courierId);
  const target = status === 'PICKED_UP' ? dropoff : pickup;
  const at = position ?? { lat: (pickup.lat + target.lat) / 2, lng: (pickup.lng + target.lng) / 2 + 0.002 };
  return {
    id,
    status,
    driver: { firstName, avatar: avatarUrl, vehicle },
    driverLat: at.lat,
    driverLng: at.lng,
    etaMinutes: Math.round(2 + kmBetween(at, dropoff) * 4),
  };
}
