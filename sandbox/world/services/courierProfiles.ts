/*
 * Holds couriers' profiles and takes them from application through review to going online. An
 * application is checked in full before it replaces the stored profile, which then waits as
 * PENDING until a review settles it. Whether a courier is online is kept with the delivery jobs,
 * so the view joins the two, and applying or switching has to update that side as well.
 */
import type { DriverProfile } from '@/services/driver/courier/DriverProfile';

import type { Fields } from '../../kit/fields.ts';
import { refuse } from '../../kit/refuse.ts';
import { createMemberState } from '../../kit/state.ts';
import { now } from '../../kit/time.ts';
import { getMember, idOf } from '../members.ts';
import { couriers, setCourierOnline } from './deliveryJobs.ts';

export interface StoredCourier extends Omit<DriverProfile, 'documents' | 'isOnline' | 'status'> {
  status: 'PENDING' | 'APPROVED' | 'REJECTED' | 'SUSPENDED';
  documents: { kind: string }[];
}

const VEHICLES = ['WALK', 'BIKE', 'SCOOTER', 'CAR'] as const;
const MOTORIZED: readonly string[] = ['SCOOTER', 'CAR'];
const DOCUMENTS = ['ID_FRONT', 'ID_BACK', 'SELFIE'];
const MAX_PHOTO_BYTES = 10 * 1024 * 1024;

/** Kenji cycles for a living. */
const seeded = (memberId: number): StoredCourier => ({
  vehicle: 'BIKE',
  fullName: getMember(memberId).fullName,
  phone: '+39 333 000 0707',
  city: 'Milan',
  countryCode: 'IT',
  baseLat: 45.4749,
  baseLng: 9.1872,
  radiusKm: 5,
  licenseNumber: '',
  plate: '',
  insuranceDeclared: false,
  status: 'APPROVED',
  documents: DOCUMENTS.map((kind) => ({ kind })),
});

/**
 * The wrapper object lets a member have no profile yet and gives an application a place to write
 * one.
 */
const profiles = createMemberState((memberId): { own?: StoredCourier } =>
  memberId === idOf('kenji') ? { own: seeded(memberId) } : {},
);

export const courierProfileOf = (memberId: number) => profiles(memberId).own;

export function courierView(memberId: number) {
  const own = courierProfileOf(memberId);
  return own ? { ...own, isOnline: couriers(memberId).isOnline } : null;
}

/** Asks for everything, like the reviewers do, and keeps the documents that are already there. */
export function applyAsCourier(memberId: number, body: Fields): void {
  const before = courierProfileOf(memberId);
  if (before?.status === 'SUSPENDED') refuse(403, 'DRIVER_SUSPENDED');
  const textOf = (name: string) => body.optional.text(name)?.trim() ?? '';
  // Refusing has to end the call, since its result stands where a vehicle is expected. A missing
  // vehicle reads as empty text and is refused too.
  const vehicle = VEHICLES.find((each) => each === textOf('vehicle')) ?? refuse(400, 'INVALID_VEHICLE');
  const isMotorized = MOTORIZED.includes(vehicle);
  const asked: (readonly [name: string, code: string])[] = [
    ['fullName', 'NAME_REQUIRED'],
    ['phone', 'PHONE_REQUIRED'],
    ['city', 'CITY_REQUIRED'],
    ['baseLat', 'LOCATION_REQUIRED'],
    ...(isMotorized
      ? ([
          ['licenseNumber', 'LICENSE_REQUIRED'],
          ['plate', 'PLATE_REQUIRED'],
        ] as const)
      : []),
  ];
  for (const [name, code] of asked) if (!textOf(name)) refuse(400, code);
  if (isMotorized && !body.flag('insuranceDeclared')) refuse(400, 'INSURANCE_REQUIRED');
  if (!body.flag('isAdult')) refuse(400, 'MUST_BE_ADULT');
  if (!body.flag('acceptTerms')) refuse(400, 'TERMS_REQUIRED');

  // Every uploaded file counts as a document, with its field name as the kind.
  const photos = Object.entries(body.raw).filter((part): part is [string, File] => part[1] instanceof File);
  for (const [kind, photo] of photos) if (photo.size > MAX_PHOTO_BYTES) refuse(400, `FILE_TOO_LARGE:${kind}`);
  // Old and new kinds are merged without duplicates. A cyclist with the three basic documents who
  // changes to a car therefore has to send only LICENSE.
  const kinds = new Set([
    ...(before?.documents ?? []).map(({ kind }) => kind),
    ...photos.map(([kind]) => kind),
  ]);
  const missing = [...DOCUMENTS, ...(isMotorized ? ['LICENSE'] : [])].filter((kind) => !kinds.has(kind));
  if (missing.length > 0) refuse(400, `MISSING_DOCUMENTS:${missing.join(',')}`);

  // Nothing is written before this point, so a refused application leaves the old profile as it
  // was. The new one replaces it whole, along with any earlier reject reason.
  profiles(memberId).own = {
    vehicle,
    fullName: textOf('fullName'),
    phone: textOf('phone'),
    city: textOf('city'),
    countryCode: textOf('countryCode'),
    baseLat: body.number('baseLat'),
    baseLng: body.number('baseLng'),
    radiusKm: body.number('radiusKm'),
    licenseNumber: textOf('licenseNumber'),
    plate: textOf('plate'),
    insuranceDeclared: body.flag('insuranceDeclared'),
    documents: [...kinds].map((kind) => ({ kind })),
    status: 'PENDING',
  };
  couriers(memberId).vehicle = vehicle;
  // A courier who applies again gets no offers until approved and switched on again.
  setCourierOnline(memberId, false);
}

/** Drivers of rides have the same switch, with or without a courier's profile. */
export function switchCourier(memberId: number, isOnline: boolean, isRideDriver: boolean) {
  const own = courierProfileOf(memberId);
  if (!own && !isRideDriver) refuse(404, 'NOT_A_DRIVER');
  if (own?.status !== 'APPROVED' && !isRideDriver) refuse(403, 'DRIVER_NOT_APPROVED');
  // Approved couriers also join the set from which delivery offers are drawn. A ride driver
  // without an approved profile gets only the flag, and so shows as online without receiving
  // deliveries.
  if (own?.status === 'APPROVED') {
    setCourierOnline(memberId, isOnline);
    own.onlineAt = now();
  } else couriers(memberId).isOnline = isOnline;
  return { isOnline, onlineAt: now() };
}

/**
 * No reason, or an empty one, means approval, which also clears an earlier reason.
 */
export function reviewCourier(own: StoredCourier, reason?: string): void {
  own.status = reason ? 'REJECTED' : 'APPROVED';
  own.rejectReason = reason;
}
