import { typedDigits } from '@/lib/amount';
import { parseRideType, type RideType } from '@/services/rides/rideTypes';

import { expiryStatus, isInFuture, isRecordTooOld, parseDay } from './days';
import type { DocKind } from './documents';
import {
  DEFAULT_RECORD_AGE_MONTHS,
  type DriverTypeInfo,
  LICENSED_TYPES,
  missingDocs,
  rulesFor,
} from './DriverTypeInfo';

/** The application form, with its texts and days as typed. */
export interface ApplicationForm {
  type: string;
  fullName: string;
  phone: string;
  isAdult: boolean;
  licenseNumber: string;
  licenseMunicipality: string;
  licenseExpiry: string;
  kbNumber: string;
  kbExpiry: string;
  drivingLicenseNumber: string;
  drivingLicenseExpiry: string;
  plate: string;
  vehicleModel: string;
  vehicleColor: string;
  vehicleYear: string;
  seats: string;
  insuranceCompany: string;
  insurancePolicy: string;
  insuranceExpiry: string;
  insuranceCoversRideHailing: boolean;
  criminalRecordIssuedAt: string;
  /** The server has one, and no new photo of it was picked. */
  criminalRecordOnFile: boolean;
  localPermitNumber: string;
  localPermitIssuer: string;
  localPermitExpiry: string;
  /** A photo of it was picked. */
  localPermitPhoto: boolean;
  acceptTerms: boolean;
}

interface Market {
  rules?: DriverTypeInfo;
  /** The types that it takes applications for. */
  allowed?: readonly RideType[];
}

const OLDEST_YEAR = 1950;
const MIN_PHONE_DIGITS = 6;
const MIN_PLATE = 5;
const MOST_SEATS = 8;

const isFilled = (text: string, length: number) => text.trim().length >= length;

/** Letters and digits, in capitals. */
export const cleanPlate = (typed: string) => typed.toUpperCase().replace(/[^\p{L}\p{N}]/gu, '');

export function vehicleYearError(typed: string, minYear: number | undefined, now = Date.now()) {
  const text = typed.trim();
  if (!text) return minYear ? 'VEHICLE_YEAR_REQUIRED' : undefined;
  const year = Number(text);
  const newest = new Date(now).getUTCFullYear() + 1;
  if (!/^\d{4}$/.test(text) || year < OLDEST_YEAR || year > newest) return 'INVALID_VEHICLE_YEAR';
  return minYear && year < minYear ? 'VEHICLE_TOO_OLD' : undefined;
}

export function criminalRecordError(typed: string, maxAgeMonths: number | undefined, now = Date.now()) {
  if (!typed.trim()) return 'ISSUE_DATE_REQUIRED_CRIMINAL_RECORD';
  const issuedAt = parseDay(typed);
  if (issuedAt === undefined) return 'DATE_INVALID';
  if (isInFuture(issuedAt, now)) return 'ISSUE_DATE_IN_FUTURE_CRIMINAL_RECORD';
  return isRecordTooOld(issuedAt, maxAgeMonths || DEFAULT_RECORD_AGE_MONTHS, now)
    ? 'CRIMINAL_RECORD_TOO_OLD'
    : undefined;
}

function datesError(dates: readonly string[], now?: number) {
  if (dates.some((date) => parseDay(date) === undefined)) return 'DATE_INVALID';
  return dates.some((date) => expiryStatus(date, now) === 'expired') ? 'DOC_EXPIRED' : undefined;
}

function permitError(form: ApplicationForm, isRequired: boolean, now?: number) {
  const { localPermitNumber: number, localPermitIssuer: issuer, localPermitExpiry: expiry } = form;
  const isGiven = form.localPermitPhoto || [number, issuer, expiry].some((text) => isFilled(text, 1));
  if (!isRequired && !isGiven) return undefined;
  if (!isFilled(number, 2)) return 'NUMBER_REQUIRED_LOCAL_PERMIT';
  if (!isFilled(issuer, 2)) return 'ISSUER_REQUIRED_LOCAL_PERMIT';
  return isFilled(expiry, 1) ? datesError([expiry], now) : 'EXPIRY_REQUIRED_LOCAL_PERMIT';
}

type Check = [failed: boolean, code: string] | string | undefined;

const firstFailure = (checks: Check[]) =>
  checks.map((check) => (Array.isArray(check) ? check[0] && check[1] : check)).find(Boolean) || undefined;

/**
 * The code of what is wrong first, if anything. `kinds` are the documents that the application will carry: those
 * picked now and those on file.
 */
export function validateCorvXApplication(
  form: ApplicationForm,
  kinds: readonly DocKind[],
  { rules: given, allowed = [] }: Market = {},
  now?: number,
): string | undefined {
  const type = parseRideType(form.type);
  if (!type) return 'TYPE_REQUIRED';
  const open = allowed.length > 0 ? allowed : [...LICENSED_TYPES, given?.type];
  if (!open.includes(type)) return 'TYPE_NOT_ALLOWED';

  const rules = rulesFor(given, type);
  const isPrivate = type === 'PRIVATE';
  const seats = Number(form.seats);
  const { drivingLicenseExpiry, insuranceExpiry, kbExpiry, licenseExpiry } = form;
  const dates = [
    drivingLicenseExpiry,
    insuranceExpiry,
    ...(isPrivate ? [] : [kbExpiry, licenseExpiry || kbExpiry]),
  ];
  const needsRecord = isPrivate && !(form.criminalRecordOnFile && !form.criminalRecordIssuedAt.trim());

  return firstFailure([
    [!isFilled(form.fullName, 3), 'NAME_REQUIRED'],
    [typedDigits(form.phone).length < MIN_PHONE_DIGITS, 'PHONE_REQUIRED'],
    [!isPrivate && !isFilled(form.licenseNumber, 2), 'LICENSE_REQUIRED'],
    [!isPrivate && !isFilled(form.licenseMunicipality, 2), 'MUNICIPALITY_REQUIRED'],
    [!isPrivate && !isFilled(form.kbNumber, 2), 'KB_REQUIRED'],
    [!isFilled(form.drivingLicenseNumber, 4), 'DRIVING_LICENSE_REQUIRED'],
    [cleanPlate(form.plate).length < MIN_PLATE, 'PLATE_REQUIRED'],
    [!isFilled(form.vehicleModel, 2), 'MODEL_REQUIRED'],
    vehicleYearError(form.vehicleYear, rules.minVehicleYear, now),
    [!(Number.isInteger(seats) && seats >= 1 && seats <= MOST_SEATS), 'SEATS_INVALID'],
    [!isFilled(form.insuranceCompany, 2) || !isFilled(form.insurancePolicy, 3), 'INSURANCE_REQUIRED'],
    [isPrivate && !form.insuranceCoversRideHailing, 'INSURANCE_RIDEHAIL_REQUIRED'],
    datesError(dates, now),
    needsRecord
      ? criminalRecordError(form.criminalRecordIssuedAt, rules.criminalRecordMaxAgeMonths, now)
      : undefined,
    isPrivate ? permitError(form, rules.requiredDocs.includes('LOCAL_PERMIT'), now) : undefined,
    [missingDocs(rules, type, kinds).length > 0, 'DOCS_MISSING'],
    [!form.isAdult, 'ADULT_REQUIRED'],
    [!form.acceptTerms, 'TERMS_REQUIRED'],
  ]);
}
