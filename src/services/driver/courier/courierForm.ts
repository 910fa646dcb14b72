/*
 * Holds the rules of a courier application as plain functions without state. A form is started
 * from a profile or from the member's name, checked field by field, and turned into the flat
 * fields that are posted. The vehicle steers all of it: only a motorized one needs a licence, a
 * plate, an insurance and the licence photo. The check and the sent fields both rest on
 * `isMotorized`, so they agree on when papers count.
 */
import { compact } from 'es-toolkit';

import { typedDigits } from '@/lib/amount';
import type { DriverArea } from '@/services/driver/currentArea';

import type { DriverProfile } from './DriverProfile';
import { MOTORIZED } from './vehicles';

/**
 * The tiles on the screen follow this order, since filtering keeps it.
 */
export const COURIER_DOCS = ['ID_FRONT', 'ID_BACK', 'SELFIE', 'LICENSE'] as const;

export type CourierDoc = (typeof COURIER_DOCS)[number];

/** A courier's application, as typed. */
export interface CourierForm {
  vehicle: string;
  /**
   * Undefined until a place is found or taken from the profile, which the check reports as
   * `err_area`.
   */
  area?: DriverArea;
  radiusKm: number;
  fullName: string;
  phone: string;
  licenseNumber: string;
  plate: string;
  insured: boolean;
  isAdult: boolean;
  acceptTerms: boolean;
}

interface Person {
  firstName?: string | null;
  lastName?: string | null;
  fullName?: string | null;
}

/**
 * Also replaces a radius of 0 in the profile.
 */
const DEFAULT_RADIUS_KM = 5;
const MIN_NAME = 3;
const MIN_PHONE_DIGITS = 6;

function areaOf({ baseLat: lat, baseLng: lng, city, countryCode }: Partial<DriverProfile>) {
  // Compared with undefined because 0 is a valid coordinate. With just one of the two known there
  // is no area, and it has to be located again.
  return lat === undefined || lng === undefined ? undefined : { lat, lng, city, countryCode };
}

/** The terms are agreed to anew each time. */
export const startForm = (driver: DriverProfile | undefined, person: Person | null): CourierForm => ({
  vehicle: driver?.vehicle || 'BIKE',
  area: driver && areaOf(driver),
  radiusKm: driver?.radiusKm || DEFAULT_RADIUS_KM,
  fullName:
    driver?.fullName || compact([person?.firstName, person?.lastName]).join(' ') || person?.fullName || '',
  phone: driver?.phone ?? '',
  licenseNumber: driver?.licenseNumber ?? '',
  plate: driver?.plate ?? '',
  insured: driver?.insuranceDeclared ?? false,
  isAdult: driver !== undefined,
  acceptTerms: false,
});

export const isMotorized = ({ vehicle }: CourierForm) => MOTORIZED.includes(vehicle);

export const docsFor = (form: CourierForm): readonly CourierDoc[] =>
  COURIER_DOCS.filter((kind) => kind !== 'LICENSE' || isMotorized(form));

/** For each field that is wrong, the key of its text. `kinds` are the documents picked now or on file. */
export function courierFormProblems(form: CourierForm, kinds: readonly string[]) {
  const needsPapers = isMotorized(form);
  // One lacking kind is enough: a bike with `ID_FRONT` and `ID_BACK` still lacks `SELFIE`.
  const lacksDocument = docsFor(form).some((kind) => !kinds.includes(kind));
  return {
    area: form.area ? undefined : 'err_area',
    fullName: form.fullName.trim().length < MIN_NAME ? 'err_name' : undefined,
    phone: typedDigits(form.phone).length < MIN_PHONE_DIGITS ? 'err_phone' : undefined,
    licenseNumber: needsPapers && !form.licenseNumber.trim() ? 'err_license' : undefined,
    plate: needsPapers && !form.plate.trim() ? 'err_license' : undefined,
    insured: needsPapers && !form.insured ? 'err_insured' : undefined,
    documents: lacksDocument ? 'err_photos' : undefined,
    isAdult: form.isAdult ? undefined : 'err_adult',
    acceptTerms: form.acceptTerms ? undefined : 'err_terms',
  } as const;
}

/** What is sent of it: only a motor vehicle has papers. */
export const sentOf = (form: CourierForm): CourierForm =>
  isMotorized(form) ? form : { ...form, licenseNumber: '', plate: '', insured: false };

export function courierFields(typed: CourierForm) {
  // Papers are emptied here for any caller, so a bike never posts the plate typed for a scooter.
  const form = sentOf(typed);
  const { area, radiusKm, isAdult, acceptTerms } = form;
  return {
    vehicle: form.vehicle,
    fullName: form.fullName.trim(),
    phone: form.phone.trim(),
    city: area?.city ?? '',
    countryCode: area?.countryCode ?? '',
    baseLat: area?.lat ?? '',
    baseLng: area?.lng ?? '',
    radiusKm,
    licenseNumber: form.licenseNumber.trim(),
    plate: form.plate.trim(),
    insuranceDeclared: form.insured,
    isAdult,
    acceptTerms,
  };
}
