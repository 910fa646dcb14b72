import {
  readBoolean,
  readId,
  readIfRecord,
  readNumber,
  readRecord,
  readText,
  readTexts,
  type UnknownRecord,
} from '@/lib/read';

import { type RideType, readRideType } from './rideTypes';

export interface RidePlace {
  lat?: number;
  lng?: number;
  address: string;
}

/** What a ride's price is read from. Euros throughout. */
export interface RidePrice {
  type: RideType;
  priceEur?: number;
  estimateMinEur?: number;
  estimateMaxEur?: number;
}

/** What both sides of a ride know. */
export interface RideBasics extends RidePrice {
  id: string;
  status: string;
  pickup: RidePlace;
  dropoff: RidePlace;
  scheduledAt?: string;
  finalEur?: number;
  distanceKm?: number;
  durationMin?: number;
  /** Nobody pays for it, and nobody is paid. */
  isTest: boolean;
  createdAt?: string;
  completedAt?: string;
  /** The ride's own, or its market's. */
  emergencyNumber?: string;
  cancelReason?: string;
}

/** A ride as its passenger sees it. */
export interface CorvXRide extends RideBasics {
  assignedAt?: string;
  meterEur?: number;
  capEur?: number;
  /** The passenger is asked whether the meter's amount is right. */
  meterConfirmPending: boolean;
  cancelFeeEur?: number;
  myRating?: number;
}

export interface CorvXDriver {
  firstName: string;
  rating?: number;
  photo?: string;
  vehicle: { model: string; plate: string; color: string };
}

/** One ride with whoever drives it. */
export interface CorvXRideView {
  ride: CorvXRide;
  driver?: CorvXDriver;
  driverLat?: number;
  driverLng?: number;
  etaMin?: number;
  /** What the passenger tells the driver at the pickup. */
  pin?: string;
}

/** An offer or a ride as its driver sees it. */
export interface CorvXDriverRide extends RideBasics {
  driverPayoutEur?: number;
  pickupDistanceKm?: number;
  pickupEtaMin?: number;
  offeredAt?: string;
  expiresAt?: string;
  customerName?: string;
  customerRating?: number;
}

/** The first of the named members that holds a number. */
const firstNumber = (raw: UnknownRecord, ...names: string[]) =>
  names.map((name) => readNumber(raw[name])).find((value) => value !== undefined);

export const readPhone = (value: unknown) => readId(value)?.trim() || undefined;

/** A place of its own, or one spread over the ride's members. */
function readPlace(raw: UnknownRecord, name: 'pickup' | 'dropoff'): RidePlace {
  const own = readIfRecord(raw[name], (place) => ({
    lat: place.lat,
    lng: place.lng,
    address: readText(place.address) ?? place.line,
  }));
  const { lat, lng, address } = own ?? {
    lat: raw[`${name}Lat`],
    lng: raw[`${name}Lng`],
    address: raw[`${name}Address`],
  };
  return { lat: readNumber(lat), lng: readNumber(lng), address: readText(address) ?? '' };
}

function readBasics(raw: UnknownRecord): Omit<RideBasics, 'id'> {
  return {
    ...readTexts(raw, ['status']),
    type: readRideType(raw.type),
    pickup: readPlace(raw, 'pickup'),
    dropoff: readPlace(raw, 'dropoff'),
    scheduledAt: readText(raw.scheduledAt),
    priceEur: readNumber(raw.priceEur),
    estimateMinEur: readNumber(raw.estimateMinEur),
    estimateMaxEur: readNumber(raw.estimateMaxEur),
    finalEur: firstNumber(raw, 'finalEur', 'finalPriceEur', 'amountEur', 'totalEur'),
    distanceKm: readNumber(raw.distanceKm),
    durationMin: readNumber(raw.durationMin),
    isTest: Boolean(raw.isTest),
    createdAt: readText(raw.createdAt),
    completedAt: readText(raw.completedAt),
    emergencyNumber: readPhone(raw.emergencyNumber) ?? readPhone(readRecord(raw.market).emergencyNumber),
    cancelReason: readText(raw.cancelReason),
  };
}

/** Nothing without an id: an answer without a ride is no success. */
export function readRide(value: unknown): CorvXRide | undefined {
  const raw = readRecord(value);
  const id = readId(raw.id);
  if (!id) return undefined;
  return {
    id,
    ...readBasics(raw),
    assignedAt: readText(raw.assignedAt),
    meterEur: readNumber(raw.meterEur),
    capEur: readNumber(raw.capEur),
    meterConfirmPending: Boolean(raw.meterConfirmPending),
    cancelFeeEur: readNumber(raw.cancelFeeEur),
    myRating: firstNumber(raw, 'myRating', 'customerStars', 'ratingByCustomer'),
  };
}

/** A vehicle is a text, or a record of its own. */
function readDriver(value: unknown): CorvXDriver | undefined {
  return readIfRecord(value, (raw) => {
    const vehicle = readRecord(raw.vehicle);
    const plate = readId(raw.plate) ?? '';
    return {
      firstName: readText(raw.firstName) ?? readText(raw.name) ?? '',
      rating: readNumber(raw.rating),
      photo: readText(raw.photo) ?? readText(raw.avatar),
      vehicle: {
        model: readText(raw.vehicle) ?? readText(vehicle.model) ?? '',
        plate: readId(vehicle.plate) ?? plate,
        color: readText(vehicle.color) ?? '',
      },
    };
  });
}

export function readRideView(value: unknown): CorvXRideView | undefined {
  const answer = readRecord(value);
  const ride = readRide(answer.ride ?? answer);
  return (
    ride && {
      ride,
      driver: readDriver(answer.driver),
      driverLat: readNumber(answer.driverLat),
      driverLng: readNumber(answer.driverLng),
      etaMin: readNumber(answer.etaMin),
      pin: readId(answer.pin),
    }
  );
}

/** An offer may hold its ride inside; what stands outside holds over it. */
export function readDriverRide(value: unknown): CorvXDriverRide | undefined {
  const outer = readRecord(value);
  const id = readId(outer.rideId) ?? readId(outer.id);
  if (!id) return undefined;
  const raw: UnknownRecord = { ...readRecord(outer.ride), ...outer };
  const customer = readRecord(raw.customer);
  return {
    id,
    ...readBasics(raw),
    driverPayoutEur: firstNumber(raw, 'driverPayoutEur', 'payoutEur', 'driverShareEur'),
    pickupDistanceKm: readNumber(raw.pickupDistanceKm),
    pickupEtaMin: firstNumber(raw, 'pickupEtaMin', 'etaMin'),
    offeredAt: readText(raw.offeredAt),
    expiresAt: readText(raw.expiresAt),
    customerName: readText(raw.customerName) ?? readText(customer.firstName),
    customerRating: readNumber(raw.customerRating) ?? readNumber(customer.rating),
  };
}

/** Whether a type's fare is fixed, or whether it can be booked for later, where the market does not say. */
export const saidOr = (value: unknown, fallback: boolean) => readBoolean(value) ?? fallback;
