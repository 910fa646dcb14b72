import { uniqBy } from 'es-toolkit';

import { isRecord, readNumber, readRecord, readText, readTexts } from '@/lib/read';
import { readListed } from '@/services/kit/createServiceApi';

import { readPhone, type RidePrice, saidOr } from './Ride';
import { parseRideType, type RideType } from './rideTypes';

/** One way to be driven, as a market offers it. */
export interface CorvXRideOption {
  type: RideType;
  label: string;
  /** Otherwise the meter decides. */
  fixedPrice: boolean;
  available: boolean;
  nearbyDrivers: number;
  etaMin?: number;
  canSchedule: boolean;
}

/** The rides of the area around a position. */
export interface CorvXMarket {
  name: string;
  enabled: boolean;
  testMode: boolean;
  emergencyNumber?: string;
  types: CorvXRideOption[];
}

/** A priced offer for one ride. */
export interface CorvXQuote extends RidePrice {
  quoteId: string;
  surgeMultiplier: number;
  distanceKm: number;
  durationMin: number;
  isTest: boolean;
  expiresAt?: string;
}

/** Lists may come bare, or as the "items" or the "rides" of a record. */
export const RIDE_LISTS = ['items', 'rides'];

function readOption(value: unknown): CorvXRideOption | undefined {
  const raw = readRecord(value);
  const type = parseRideType(raw.type);
  return (
    type && {
      type,
      ...readTexts(raw, ['label']),
      fixedPrice: saidOr(raw.fixedPrice, type !== 'TAXI'),
      available: raw.available !== false,
      nearbyDrivers: readNumber(raw.nearbyDrivers) ?? 0,
      etaMin: readNumber(raw.etaMin),
      canSchedule: saidOr(raw.canSchedule, type === 'NCC'),
    }
  );
}

export function readMarket(value: unknown): CorvXMarket | undefined {
  if (!isRecord(value)) return undefined;
  return {
    ...readTexts(value, ['name']),
    enabled: value.enabled !== false,
    testMode: Boolean(value.testMode),
    emergencyNumber: readPhone(value.emergencyNumber),
    types: uniqBy(readListed(value.types, readOption, RIDE_LISTS), ({ type }) => type),
  };
}

/** Nothing without an id, since such a quote cannot be taken up. */
export const readQuoteFor =
  (asked: RideType) =>
  (value: unknown): CorvXQuote | undefined => {
    const raw = readRecord(value);
    const { quoteId, id } = readTexts(raw, ['quoteId', 'id']);
    if (!quoteId && !id) return undefined;
    return {
      quoteId: quoteId || id,
      type: parseRideType(raw.type) ?? asked,
      priceEur: readNumber(raw.priceEur),
      estimateMinEur: readNumber(raw.estimateMinEur),
      estimateMaxEur: readNumber(raw.estimateMaxEur),
      surgeMultiplier: readNumber(raw.surgeMultiplier) ?? 1,
      distanceKm: readNumber(raw.distanceKm) ?? 0,
      durationMin: readNumber(raw.durationMin) ?? 0,
      isTest: Boolean(raw.isTest),
      expiresAt: readText(raw.expiresAt),
    };
  };
