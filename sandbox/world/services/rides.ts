import type { RideStatus } from '@/services/rides/rideSteps';
import type { RideType } from '@/services/rides/rideTypes';

import type { Fields } from '../../kit/fields.ts';
import { sendPush } from '../../kit/push.ts';
import { found, refuse } from '../../kit/refuse.ts';
import { scatter } from '../../kit/seeding.ts';
import { createIds, createState } from '../../kit/state.ts';
import { ago, fromNow, now } from '../../kit/time.ts';
import { cityNear } from '../maps/places.ts';
import { getMember, idOf, members } from '../members.ts';
import { toCents } from '../purchases.ts';
import { couriers } from './deliveryJobs.ts';
import { applicationOf, isApprovedFor } from './driverApplications.ts';
import { goOnIn } from './pace.ts';
import { type Charge, chargeEur, payEarnings, payWithOf, refundCharge } from './payments.ts';
import { kmBetween } from './restaurants.ts';

interface Place {
  lat: number;
  lng: number;
  address: string;
}

/**
 * A taxi has the two estimates, the other types have the fixed price.
 */
interface Price {
  priceEur?: number;
  estimateMinEur?: number;
  estimateMaxEur?: number;
}

interface Quote extends Price {
  quoteId: string;
  type: RideType;
  pickup: Place;
  dropoff: Place;
  scheduledAt?: string;
  distanceKm: number;
  durationMin: number;
  surgeMultiplier: number;
  isTest: boolean;
  expiresAt: string;
}

export interface StoredRide extends Omit<Quote, 'quoteId' | 'surgeMultiplier' | 'expiresAt'> {
  id: number;
  riderId: number;
  /**
   * Missing until a driver accepts.
   */
  driverId?: number;
  status: RideStatus;
  pin: string;
  /** Missing for a test ride. */
  charge?: Charge;
  /**
   * The fixed price or the top of the taxi estimate. Filled in for test rides too, though nothing
   * is taken there.
   */
  chargedEur: number;
  /**
   * Members listed here do not get this ride offered again.
   */
  declinedBy: number[];
  createdAt: string;
  offeredAt: string;
  offerEndsAt: string;
  assignedAt?: string;
  completedAt?: string;
  cancelReason?: string;
  cancelFeeEur?: number;
  meterEur?: number;
  /**
   * Set when the meter went above it, and missing otherwise.
   */
  capEur?: number;
  /**
   * True while a completed ride still waits for its money to be settled; settle clears it.
   */
  meterConfirmPending?: boolean;
  finalEur?: number;
  myRating?: number;
  /** Where the driver has said to be. */
  position?: { lat: number; lng: number };
}

const QUOTE_MINUTES = 5;
const OFFER_SECONDS = 45;
const CITY_RADIUS_KM = 25;
const DRIVER_SHARE = 0.8;
const METER_MARGIN = 1.2;
const CANCEL_FEE_EUR = 4;
/**
 * Counted from the moment a driver is assigned, not from the request.
 */
const FREE_CANCEL_MS = 2 * 60_000;

/** A driver without a member behind the phone, who takes what nobody else does. */
const STAND_IN = 'marco';

/** Rome still tries the service out: nobody pays there. */
const MARKETS = {
  Milan: { marketId: 1, types: ['TAXI', 'NCC'], testMode: false },
  Rome: { marketId: 2, types: ['TAXI', 'NCC', 'PRIVATE'], testMode: true },
} as const satisfies Record<string, { marketId: number; types: RideType[]; testMode: boolean }>;

const LABELS = { TAXI: 'Taxi', NCC: 'NCC', PRIVATE: 'Private' };

/**
 * The nearest city has to be one of the markets and its centre at most 25 km away. A refusal ends
 * the call, so market is defined from there on.
 */
export function marketAt(point: { lat: number; lng: number }) {
  const centre = cityNear(point);
  const market = Object.entries(MARKETS).find(([city]) => city === centre.city)?.[1];
  if (!market || kmBetween(centre, point) > CITY_RADIUS_KM)
    refuse(403, 'MARKET_NOT_AVAILABLE', { message: 'MARKET_NOT_AVAILABLE' });
  return { ...market, name: centre.city, country: centre.countryCode };
}

/**
 * Driver numbers and waiting times follow from the position in the list and count nobody: the
 * first type shows 3 drivers and 4 minutes, the second 4 and 6.
 */
export const marketView = ({ types, ...market }: ReturnType<typeof marketAt>) => ({
  ...market,
  enabled: true,
  currency: 'EUR',
  emergencyNumber: '112',
  types: types.map((type, index) => ({
    type,
    label: LABELS[type],
    nearbyDrivers: 3 + index,
    etaMin: 4 + index * 2,
    canSchedule: type === 'NCC',
  })),
});

const quotes = createState((): (Quote & { riderId: number })[] => []);
const nextQuoteId = createIds(1);
/**
 * Starts above the seeded ids 7 and 4.
 */
const nextRideId = createIds(101);

const placeOf = (place: Fields): Place => ({
  lat: place.number('lat'),
  lng: place.number('lng'),
  address: place.optional.text('address') ?? '',
});

/**
 * For 10 km an NCC costs 9 + 22 = 31 and a private ride 28. A taxi is estimated at 4 + 16 = 20 up
 * to 25.
 */
function priceFor(type: RideType, km: number): Price {
  if (type !== 'TAXI') return { priceEur: toCents((type === 'NCC' ? 9 : 6) + km * 2.2) };
  const estimateMinEur = toCents(4 + km * 1.6);
  return { estimateMinEur, estimateMaxEur: toCents(estimateMinEur * 1.25) };
}

export function quoteRide(riderId: number, body: Fields): Quote {
  const [pickup, dropoff] = [placeOf(body.record('pickup')), placeOf(body.record('dropoff'))];
  // The pickup alone decides the market, and with it the ride types on offer and whether the ride
  // is a test.
  const { types, testMode } = marketAt(pickup);
  const type = body.oneOf('type', types);
  // The measured distance is stretched by 1.3 and is at least 0.5 km. Places 2 km apart count as
  // 2.6 km, which gives a duration of 12 minutes.
  const distanceKm = Math.max(0.5, kmBetween(pickup, dropoff) * 1.3);
  const quote = {
    quoteId: `q-${nextQuoteId()}`,
    type,
    pickup,
    dropoff,
    scheduledAt: body.optional.text('scheduledAt'),
    ...priceFor(type, distanceKm),
    distanceKm: toCents(distanceKm),
    durationMin: Math.round(4 + distanceKm * 3),
    surgeMultiplier: 1,
    isTest: testMode,
    expiresAt: fromNow({ minutes: QUOTE_MINUTES }),
  };
  // Stored with the rider's id, so that requestRide finds it for this rider alone.
  quotes().push({ ...quote, riderId });
  return quote;
}

/**
 * Both rides are over, so they need no timer, and neither has a charge.
 */
export const rides = createState((): StoredRide[] => {
  const shared = {
    riderId: idOf('ava'),
    driverId: idOf(STAND_IN),
    declinedBy: [],
    isTest: false,
    pin: '4821',
    pickup: { lat: 45.47506, lng: 9.18722, address: 'Via Solferino 12' },
    dropoff: { lat: 45.486102, lng: 9.204903, address: 'Stazione Nord' },
    distanceKm: 2.4,
    durationMin: 11,
  };
  const at = (days: number) => ({
    createdAt: ago({ days }),
    offeredAt: ago({ days }),
    offerEndsAt: ago({ days }),
    assignedAt: ago({ days }),
  });
  return [
    {
      ...shared,
      ...at(3),
      id: 7,
      type: 'TAXI',
      status: 'COMPLETED',
      estimateMinEur: 8,
      estimateMaxEur: 10,
      chargedEur: 10,
      meterEur: 9.4,
      finalEur: 9.4,
      completedAt: ago({ days: 3 }),
    },
    {
      ...shared,
      ...at(12),
      id: 4,
      type: 'NCC',
      status: 'CANCELLED',
      priceEur: 14,
      chargedEur: 14,
      cancelFeeEur: CANCEL_FEE_EUR,
      cancelReason: 'NO_SHOW',
    },
  ];
});

/**
 * REQUESTED is missing because no driver has the ride yet.
 */
const UNDER_WAY: RideStatus[] = ['DRIVER_ASSIGNED', 'DRIVER_ARRIVING', 'DRIVER_ARRIVED', 'IN_PROGRESS'];

/** Only one, though another may be under way before a booked one begins. */
export const activeRideOf = (driverId: number) =>
  rides().findLast((ride) => ride.driverId === driverId && UNDER_WAY.includes(ride.status));

/**
 * The id is compared as text, and a ride of another rider counts as not found.
 */
export const rideOf = (riderId: number, id: string) =>
  found(rides().find((ride) => String(ride.id) === id && ride.riderId === riderId));

export const rideDrivenBy = (driverId: number, id: string) =>
  found(rides().find((ride) => String(ride.id) === id && ride.driverId === driverId));

/**
 * Goes by the id alone, without asking whose ride it is.
 */
export const rideWith = (id: string) => found(rides().find((ride) => String(ride.id) === id));

/** Only who is online gets offers. */
const mayTake = ({ riderId, type, declinedBy }: StoredRide, driverId: number) =>
  couriers(driverId).isOnline &&
  riderId !== driverId &&
  !declinedBy.includes(driverId) &&
  isApprovedFor(driverId, type);

export function offerRideTo(driverId: number) {
  // A booked ride that is merely assigned does not keep its driver from other offers. It does from
  // DRIVER_ARRIVING on.
  const isAtWork = ({ status, scheduledAt }: StoredRide) =>
    UNDER_WAY.includes(status) && !(scheduledAt && status === 'DRIVER_ASSIGNED');
  if (rides().some((ride) => ride.driverId === driverId && isAtWork(ride))) return undefined;
  return rides().find((ride) => ride.status === 'REQUESTED' && mayTake(ride, driverId));
}

const NEWS: Partial<Record<RideStatus, string>> = {
  DRIVER_ASSIGNED: 'We found a driver for you.',
  DRIVER_ARRIVING: 'Your driver is on the way.',
  DRIVER_ARRIVED: 'Your driver is here.',
  IN_PROGRESS: 'Have a good ride.',
  COMPLETED: 'You have arrived. How was your ride?',
  CANCELLED: 'Your ride was cancelled.',
};

/**
 * Sets any status it is given, so the check of the current step belongs in the caller.
 */
function moveTo(ride: StoredRide, status: RideStatus) {
  ride.status = status;
  const { id, riderId } = ride;
  sendPush(riderId, {
    notification: { title: 'CorvX', body: NEWS[status] },
    data: { type: `CORVX_${status}`, rideId: String(id) },
  });
}

export function acceptRide(ride: StoredRide, driverId: number) {
  // The first driver to accept changes the status, so a second one ends here.
  if (ride.status !== 'REQUESTED') refuse(409, 'RIDE_TAKEN', { message: 'Another driver took it.' });
  ride.driverId = driverId;
  // Starts the time in which the rider can cancel for free.
  ride.assignedAt = now();
  moveTo(ride, 'DRIVER_ASSIGNED');
}

/** Takes what the ride came to, which may be less or more than was charged when it was asked for. */
function settle(ride: StoredRide, finalEur: number) {
  const { id, riderId, driverId, charge, chargedEur } = ride;
  const receipt = { kind: 'corvx', ref: String(id) } as const;
  // The refund is a share because the charge may be in another unit than euros. With 25 charged
  // and a final 20, the share is 1 - 20 / 25 = 0.2.
  if (charge && finalEur < chargedEur) refundCharge(riderId, charge, receipt, 1 - finalEur / chargedEur);
  // A final 27 after 25 takes 2 more by the same means of payment. This comes before the payout,
  // so the driver gets nothing if it is refused.
  if (charge && finalEur > chargedEur) chargeEur(riderId, finalEur - chargedEur, charge.payWith);
  if (charge && driverId !== undefined) payEarnings(driverId, finalEur * DRIVER_SHARE, receipt);
  Object.assign(ride, { finalEur, meterConfirmPending: false });
}

/**
 * An estimate of up to 25 gives a cap of 30.
 */
const capOf = ({ estimateMaxEur = 0 }: StoredRide) => toCents(estimateMaxEur * METER_MARGIN);

/** A meter far above the estimate waits for the passenger's word. */
export function completeRide(ride: StoredRide, meterEur?: number) {
  ride.completedAt = now();
  // The fixed price is also what was charged, so there is nothing to refund or add and just the
  // driver's share is paid.
  if (ride.type !== 'TAXI') settle(ride, ride.priceEur ?? 0);
  else {
    // A reading of 0 is accepted; a missing one is refused.
    ride.meterEur = meterEur ?? refuse(400, 'METER_REQUIRED');
    // With a cap of 30, a meter of 30 is settled at once and one of 34 waits. The ride becomes
    // COMPLETED either way, so that status does not mean the money is settled.
    if (ride.meterEur > capOf(ride)) Object.assign(ride, { capEur: capOf(ride), meterConfirmPending: true });
    else settle(ride, ride.meterEur);
  }
  moveTo(ride, 'COMPLETED');
}

export function answerMeter(ride: StoredRide, isRight: boolean) {
  // Keeps a second answer from settling the ride twice.
  if (!ride.meterConfirmPending) return;
  // For a meter of 34 and a cap of 30, the passenger pays 34 after agreeing and 30 after
  // objecting.
  settle(ride, isRight ? (ride.meterEur ?? 0) : capOf(ride));
}

export function startRide(ride: StoredRide, pin: string) {
  if (ride.status !== 'DRIVER_ARRIVED') refuse(409, 'WRONG_STEP');
  if (pin !== ride.pin) refuse(400, 'WRONG_PIN', { message: 'Wrong code' });
  moveTo(ride, 'IN_PROGRESS');
}

export function cancelRide(ride: StoredRide, by: 'rider' | 'driver', reason?: string) {
  if (ride.status === 'COMPLETED' || ride.status === 'CANCELLED') refuse(409, 'RIDE_OVER');
  // Without a driver, now stands in for the time of assignment, so the difference is about zero
  // and cancelling is free.
  const isLate = Date.now() - Date.parse(ride.assignedAt ?? now()) >= FREE_CANCEL_MS;
  const feeEur = by === 'rider' && isLate ? CANCEL_FEE_EUR : 0;
  const { id, riderId, charge, chargedEur } = ride;
  // With 25 charged and a fee of 4, the share given back is 0.84. The cheapest quote, a taxi over
  // 0.5 km, charges 6, so the fee fits into every quoted price.
  if (charge) refundCharge(riderId, charge, { kind: 'corvx', ref: String(id) }, 1 - feeEur / chargedEur);
  Object.assign(ride, { cancelFeeEur: feeEur, cancelReason: reason });
  moveTo(ride, 'CANCELLED');
}

/** The stand-in's next step, by itself or from the sandbox's page. */
export function helpRideOn(ride: StoredRide) {
  // Takes one step per call. At the end a taxi's meter reads the middle of the estimate, 22.50 for
  // 20 to 25, which is below the cap and so settled at once. Other types have no estimate and pass
  // on undefined.
  const { status, estimateMinEur, estimateMaxEur = 0 } = ride;
  if (status === 'REQUESTED') acceptRide(ride, idOf(STAND_IN));
  else if (status === 'DRIVER_ASSIGNED') moveTo(ride, 'DRIVER_ARRIVING');
  else if (status === 'DRIVER_ARRIVING') moveTo(ride, 'DRIVER_ARRIVED');
  else if (status === 'DRIVER_ARRIVED') startRide(ride, ride.pin);
  else if (status === 'IN_PROGRESS')
    completeRide(ride, estimateMinEur && toCents((estimateMinEur + estimateMaxEur) / 2));
}

/**
 * The expected step guards against skipping one or taking it twice.
 */
export const stepRide = (ride: StoredRide, from: RideStatus, to: RideStatus) =>
  ride.status === from ? moveTo(ride, to) : refuse(409, 'WRONG_STEP');

function driveToTheEnd(ride: StoredRide, seconds: number) {
  goOnIn(seconds, () => {
    // Looked at when the timer fires: once a member has accepted the ride, the chain ends and
    // leaves the steps to that driver.
    const isOurs = ride.driverId === undefined || ride.driverId === idOf(STAND_IN);
    if (!isOurs || ride.status === 'COMPLETED' || ride.status === 'CANCELLED') return;
    helpRideOn(ride);
    driveToTheEnd(ride, 15);
  });
}

export function requestRide(riderId: number, body: Fields): StoredRide {
  const quote = found(
    quotes().find((each) => each.quoteId === body.text('quoteId') && each.riderId === riderId),
    'QUOTE_NOT_FOUND',
  );
  if (Date.parse(quote.expiresAt) < Date.now())
    refuse(400, 'QUOTE_EXPIRED', { message: 'The price has expired.' });
  const { quoteId: _, surgeMultiplier: __, expiresAt: ___, ...priced } = quote;
  // A taxi is charged the top of its estimate in advance, so a ride within the estimate ends with
  // a refund or no change.
  const chargedEur = quote.priceEur ?? quote.estimateMaxEur ?? 0;
  // Needed before the ride is built, since the pin is derived from it.
  const id = nextRideId();
  const ride: StoredRide = {
    ...priced,
    id,
    status: 'REQUESTED',
    pin: String(scatter(`pin ${id}`, 1000, 9999)),
    chargedEur,
    charge: quote.isTest ? undefined : chargeEur(riderId, chargedEur, payWithOf(body)),
    declinedBy: [],
    createdAt: now(),
    offeredAt: now(),
    offerEndsAt: fromNow({ seconds: OFFER_SECONDS }),
  };
  // Newest first. offerRideTo therefore offers the latest request first, while activeRideOf
  // searches from the end and finds the earliest.
  rides().unshift(ride);
  const online = members().filter((member) => mayTake(ride, member.id));
  for (const driver of online)
    sendPush(driver.id, {
      notification: { title: 'New ride', body: quote.pickup.address },
      data: { type: 'DRIVER_RIDE_OFFER', rideId: String(id) },
    });
  driveToTheEnd(ride, online.length > 0 ? OFFER_SECONDS : 6);
  return ride;
}

/** As its passenger reads it. */
export function rideForRider(ride: StoredRide) {
  const { charge: _, pin: __, declinedBy: ___, offeredAt: ____, offerEndsAt: _____, ...own } = ride;
  return { ...own, emergencyNumber: '112' };
}

export function rideViewFor(ride: StoredRide) {
  const { driverId, status, pickup, dropoff } = ride;
  // Before a driver is assigned and after the ride is over, there is no position or arrival time
  // to show.
  if (driverId === undefined || !UNDER_WAY.includes(status)) {
    return { ride: rideForRider(ride), driver: driverId ? driverView(driverId) : null, pin: ride.pin };
  }
  // The driver heads for the pickup until the ride begins, then for the destination.
  const target = status === 'IN_PROGRESS' ? dropoff : pickup;
  // Until the driver reports a position, one slightly off the target is used.
  const at = ride.position ?? { lat: target.lat + 0.004, lng: target.lng - 0.003 };
  // The arrival time counts 4 minutes per km and is at least 1, so 0.5 km gives 2.
  return {
    ride: rideForRider(ride),
    driver: driverView(driverId),
    driverLat: at.lat,
    driverLng: at.lng,
    etaMin: Math.max(1, Math.round(kmBetween(at, target) * 4)),
    pin: ride.pin,
  };
}

function driverView(driverId: number) {
  const { firstName, avatarUrl } = getMember(driverId);
  // A driver without an application gets a vehicle with undefined fields instead of an error.
  const { vehicleModel: model, vehicleColor: color, plate } = applicationOf(driverId) ?? {};
  return { firstName, rating: 4.8, photo: avatarUrl, vehicle: { model, color, plate } };
}

/** As its driver reads it. */
export function rideForDriver(ride: StoredRide) {
  // The pin is held back because startRide asks the driver for it, so it has to come from the
  // passenger.
  const { charge: _, pin: __, declinedBy: ___, offerEndsAt, riderId, position: ____, ...own } = ride;
  // Before settlement a taxi counts with the lower estimate: 20 to 25 shows a payout of 16.
  const paidEur = ride.finalEur ?? ride.priceEur ?? ride.estimateMinEur ?? 0;
  return {
    ...own,
    expiresAt: offerEndsAt,
    driverPayoutEur: toCents(paidEur * DRIVER_SHARE),
    pickupDistanceKm: 1.2,
    pickupEtaMin: 5,
    customer: { firstName: getMember(riderId).firstName, rating: 4.9 },
    emergencyNumber: '112',
  };
}
