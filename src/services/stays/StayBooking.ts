import { compact } from 'es-toolkit';

import { readId, readIfRecord, readNumber, readNumbers, readRecord, readTexts } from '@/lib/read';

import { placeOf } from './StayProperty';

/** A booking, as its guest or its host reads it. */
export interface StayBooking {
  id: string;
  propertyName: string;
  isTest: boolean;
  checkIn: string;
  checkOut: string;
  nights: number;
  /** "CONFIRMED", "CANCELLED" or "COMPLETED". */
  status: string;
  cancelReason: string;
  totalEur: number;
  /** The exact address, once the guest may know it. */
  access?: string;
  guestUserName: string;
  hostPayoutEur?: number;
}

export interface StayQuote {
  nights: number;
  nightsEur: number;
  cleaningEur: number;
  totalEur: number;
  /** The nights are still free. */
  available: boolean;
  /** It is the guest who has booked them. */
  isBooked?: boolean;
}

function readAccess(value: unknown) {
  return readIfRecord(value, (raw) => {
    const { address, postalCode, ...place } = readTexts(raw, [
      'address',
      'postalCode',
      'city',
      'region',
      'countryCode',
    ]);
    return compact([address, postalCode, placeOf(place)]).join(', ');
  });
}

export function readStayBooking(value: unknown): StayBooking | undefined {
  const raw = readRecord(value);
  const id = readId(raw.id);
  if (!id) return undefined;
  return {
    id,
    propertyName: readTexts(raw.property, ['name']).name,
    isTest: raw.isTest === true,
    ...readTexts(raw, ['checkIn', 'checkOut', 'status', 'cancelReason', 'guestUserName']),
    ...readNumbers(raw, ['nights', 'totalEur']),
    access: readAccess(raw.access),
    hostPayoutEur: readNumber(raw.hostPayoutEur),
  };
}

/** Nothing without a total: a price that cannot be read is not free of charge. */
export function readStayQuote(value: unknown): StayQuote | undefined {
  const raw = readRecord(value);
  if (readNumber(raw.totalEur) === undefined) return undefined;
  return {
    ...readNumbers(raw, ['nights', 'nightsEur', 'cleaningEur', 'totalEur']),
    available: raw.available === true,
  };
}
