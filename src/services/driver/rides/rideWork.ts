import { isNotNil, sortBy } from 'es-toolkit';

import { serverNow } from '@/core/http/serverClock';
import { createKeptEntries } from '@/core/store/createKeptEntries';
import { DAY_MS } from '@/lib/durations';
import { readRecord } from '@/lib/read';
import { type DriverRideHistory, DriverRidesApi } from '@/services/driver/DriverRidesApi';
import { type CorvXDriverRide, readDriverRide } from '@/services/rides/Ride';
import { hasSetOut, isActiveRide, isRideFinal } from '@/services/rides/rideSteps';

interface TakenRide extends CorvXDriverRide {
  /** Its acceptance got no answer: it may be another driver's. */
  isUnsure?: boolean;
}

function readTakenRide(json: unknown): TakenRide | undefined {
  const ride = readDriverRide(json);
  return ride && { ...ride, isUnsure: readRecord(json).isUnsure === true };
}

/**
 * What the driver has taken and not done yet. The service names one ride at a time, and perhaps none that is booked for
 * later.
 */
export const takenRides = createKeptEntries('takenRides', readTakenRide);

export const noteRide = (ride: CorvXDriverRide) =>
  takenRides.set(ride.id, isRideFinal(ride.status) ? undefined : { ...ride, isUnsure: false });

/** An acceptance got no answer. Of a ride for later nobody may hear until its driver sets out. */
export function noteDoubt(offer: CorvXDriverRide) {
  if (offer.scheduledAt) takenRides.set(offer.id, { ...offer, status: 'DRIVER_ASSIGNED', isUnsure: true });
}

/** Some rides end without a word. */
const isRecent = ({ scheduledAt, createdAt }: CorvXDriverRide) =>
  !(Date.parse(scheduledAt ?? createdAt ?? '') < serverNow() - DAY_MS);

const known = (rides: ReturnType<typeof takenRides.get>) =>
  Object.values(rides)
    .filter(isNotNil)
    .filter((ride) => isActiveRide(ride.status) && isRecent(ride));

export const isAhead = (ride: CorvXDriverRide) => isActiveRide(ride.status) && !hasSetOut(ride);

/** The next one first. */
export const ridesAhead = (rides: ReturnType<typeof takenRides.get>) =>
  sortBy(known(rides).filter(isAhead), [({ scheduledAt = '' }) => Date.parse(scheduledAt)]);

async function hasEnded(ride: CorvXDriverRide, signal?: AbortSignal) {
  const { rides } = await DriverRidesApi.history(signal);
  return rides.some(({ id, status }) => id === ride.id && isRideFinal(status));
}

/** The ride that the server names, unless that one is for later and another is under way. */
async function active(signal?: AbortSignal) {
  const named = await DriverRidesApi.active(signal);
  if (!named || !isAhead(named)) return named;
  await takenRides.load();
  const underWay = known(takenRides.get()).find(hasSetOut);
  if (!underWay || underWay.id === named.id) return named;
  return (await hasEnded(underWay, signal)) ? named : underWay;
}

/** Whether the server names another ride, so that only its refusal of a step tells that this one has got further. */
export async function isUntold(ride: CorvXDriverRide) {
  const named = await DriverRidesApi.active();
  return named !== null && named.id !== ride.id && !(await hasEnded(ride));
}

/** An accepted ride without an answer. While the server names one for later, only setting out tells whose it is. */
async function findAccepted(offer: CorvXDriverRide) {
  const named = await active();
  if (!named || named.id === offer.id || !isAhead(named) || offer.scheduledAt) return named;
  return { ...offer, status: 'DRIVER_ARRIVING', ...(await DriverRidesApi.arriving(offer.id)) };
}

/** A ride that is still to be driven, also one that the server does not name yet. */
export async function rideLeft(signal?: AbortSignal) {
  const named = await active(signal);
  await takenRides.load();
  return named ?? ridesAhead(takenRides.get())[0] ?? null;
}

/** What is still on offer after an acceptance without an answer was not taken by it. */
async function offered(signal?: AbortSignal) {
  const before = takenRides.get();
  const offer = await DriverRidesApi.offer(signal);
  const doubt = offer ? before[offer.id] : undefined;
  // It may have been accepted again since this was asked.
  if (doubt?.isUnsure && takenRides.get()[doubt.id] === doubt) takenRides.set(doubt.id, undefined);
  return offer;
}

/** How a driver's rides are worked. */
export const rideWork = {
  ...DriverRidesApi,
  name: 'driver-rides',
  active,
  offer: offered,
  findAccepted,
  isActive: hasSetOut,
  onLost: ({ id }: CorvXDriverRide) => takenRides.set(id, undefined),
  /** Also one that they have tried to accept before, without an answer. */
  async decline(id: string) {
    await DriverRidesApi.decline(id);
    takenRides.set(id, undefined);
  },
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
};
