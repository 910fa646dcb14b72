/*
 * Checks a typed driver application against the rules of its market and lists what is wrong as
 * pairs of form field and code. applicationProblems settles the type first, because the rules and
 * many checks depend on it, then builds one ordered list from the small checks above it.
 * validateCorvXApplication takes only the first code from that list, so the order of the entries
 * decides what the driver is told. Callers may pass `now`; without it the current time is used.
 */
import { partition } from 'es-toolkit';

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
  /**
   * Any text is allowed here; it is parsed when the form is checked.
   */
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

/**
 * With neither field given, only the licensed types are open and the default rules apply.
 */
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

/**
 * The year is optional unless the market sets a minimum, but one that is typed is checked either
 * way. Next year's models pass: during 2025, 2026 is accepted and 2027 is not.
 */
export function vehicleYearError(typed: string, minYear: number | undefined, now = Date.now()) {
  const text = typed.trim();
  if (!text) return minYear ? 'VEHICLE_YEAR_REQUIRED' : undefined;
  const year = Number(text);
  const newest = new Date(now).getUTCFullYear() + 1;
  // The pattern is needed beside the range, since Number also reads "2e3" as 2000. A year before
  // 1950 is invalid rather than too old, whatever the minimum.
  if (!/^\d{4}$/.test(text) || year < OLDEST_YEAR || year > newest) return 'INVALID_VEHICLE_YEAR';
  return minYear && year < minYear ? 'VEHICLE_TOO_OLD' : undefined;
}

export function criminalRecordError(typed: string, maxAgeMonths: number | undefined, now = Date.now()) {
  if (!typed.trim()) return 'ISSUE_DATE_REQUIRED_CRIMINAL_RECORD';
  const issuedAt = parseDay(typed);
  if (issuedAt === undefined) return 'DATE_INVALID';
  // Asked before the age, because a future day is never too old and would otherwise pass.
  if (isInFuture(issuedAt, now)) return 'ISSUE_DATE_IN_FUTURE_CRIMINAL_RECORD';
  return isRecordTooOld(issuedAt, maxAgeMonths || DEFAULT_RECORD_AGE_MONTHS, now)
    ? 'CRIMINAL_RECORD_TOO_OLD'
    : undefined;
}

function dateError(date: string, now?: number) {
  // Has to come first: expiryStatus gives undefined for text that is no day, which would look like
  // a date without fault.
  if (parseDay(date) === undefined) return 'DATE_INVALID';
  return expiryStatus(date, now) === 'expired' ? 'DOC_EXPIRED' : undefined;
}

function permitError(form: ApplicationForm, isRequired: boolean, now?: number) {
  const { localPermitNumber: number, localPermitIssuer: issuer, localPermitExpiry: expiry } = form;
  // One filled field or a picked photo is enough to make an optional permit count as given, and
  // then number, issuer and expiry are all needed.
  const isGiven = form.localPermitPhoto || [number, issuer, expiry].some((text) => isFilled(text, 1));
  if (!isRequired && !isGiven) return undefined;
  if (!isFilled(number, 2)) return 'NUMBER_REQUIRED_LOCAL_PERMIT';
  if (!isFilled(issuer, 2)) return 'ISSUER_REQUIRED_LOCAL_PERMIT';
  return isFilled(expiry, 1) ? dateError(expiry, now) : 'EXPIRY_REQUIRED_LOCAL_PERMIT';
}

/**
 * Names the field for two of the permit's codes. The others, such as DATE_INVALID or DOC_EXPIRED,
 * concern the date and fall back to localPermitExpiry.
 */
const PERMIT_FIELDS: Record<string, keyof ApplicationForm> = {
  NUMBER_REQUIRED_LOCAL_PERMIT: 'localPermitNumber',
  ISSUER_REQUIRED_LOCAL_PERMIT: 'localPermitIssuer',
};

interface Problem {
  /** Where it stands in the form. */
  field: keyof ApplicationForm | 'documents';
  code: string;
}

/**
 * False or undefined means that the check passed, which lets the conditions below be written with
 * &&.
 */
type Check = [field: Problem['field'], code: string | false | undefined];

/** The code of what is wrong first, if anything. */
export const validateCorvXApplication = (...application: Parameters<typeof applicationProblems>) =>
  applicationProblems(...application)[0]?.code;

/**
 * All that is wrong, in the order of the form. `kinds` are the documents that the application will carry: those picked
 * now and those on file.
 */
export function applicationProblems(
  form: ApplicationForm,
  kinds: readonly DocKind[],
  { rules: given, allowed = [] }: Market = {},
  now?: number,
): Problem[] {
  const type = parseRideType(form.type);
  // Returned alone, as the remaining checks can't be chosen without a type.
  if (!type) return [{ field: 'type', code: 'TYPE_REQUIRED' }];
  // An empty list counts as none. In that case the type of the given rules is open too, which is
  // how PRIVATE can be applied for.
  const open = allowed.length > 0 ? allowed : [...LICENSED_TYPES, given?.type];
  if (!open.includes(type)) return [{ field: 'type', code: 'TYPE_NOT_ALLOWED' }];

  const rules = rulesFor(given, type);
  const isPrivate = type === 'PRIVATE';
  // A blank reads as 0 and fails the lower bound below, while "4.0" reads as 4 and passes.
  const seats = Number(form.seats);
  const days = [
    'drivingLicenseExpiry' as const,
    'insuranceExpiry' as const,
    ...(isPrivate ? [] : ['kbExpiry' as const]),
    // Where it has no day of its own, it ends with the certificate.
    ...(isPrivate || !form.licenseExpiry ? [] : ['licenseExpiry' as const]),
  ];
  // Unreadable days are reported before expired ones, wherever they stand in the form: with an
  // expired driving licence and a kbExpiry of 31/04/2026, DATE_INVALID comes first. Days without
  // fault land in the second group with no code and drop out at the end.
  const [unreadable, expired] = partition(
    days.map((name): Check => [name, dateError(form[name], now)]),
    ([, code]) => code === 'DATE_INVALID',
  );
  // A record on file is enough while the issue day is blank. Once a day is typed, it is checked
  // even so.
  const needsRecord = isPrivate && !(form.criminalRecordOnFile && !form.criminalRecordIssuedAt.trim());
  const permit = isPrivate ? permitError(form, rules.requiredDocs.includes('LOCAL_PERMIT'), now) : undefined;

  // Every check is evaluated, and the order here is the order of the problems. Moving an entry
  // changes which code is shown first when several fail.
  const checks: Check[] = [
    ['fullName', !isFilled(form.fullName, 3) && 'NAME_REQUIRED'],
    ['phone', typedDigits(form.phone).length < MIN_PHONE_DIGITS && 'PHONE_REQUIRED'],
    ['licenseNumber', !isPrivate && !isFilled(form.licenseNumber, 2) && 'LICENSE_REQUIRED'],
    ['licenseMunicipality', !isPrivate && !isFilled(form.licenseMunicipality, 2) && 'MUNICIPALITY_REQUIRED'],
    ['kbNumber', !isPrivate && !isFilled(form.kbNumber, 2) && 'KB_REQUIRED'],
    ['drivingLicenseNumber', !isFilled(form.drivingLicenseNumber, 4) && 'DRIVING_LICENSE_REQUIRED'],
    ['plate', cleanPlate(form.plate).length < MIN_PLATE && 'PLATE_REQUIRED'],
    ['vehicleModel', !isFilled(form.vehicleModel, 2) && 'MODEL_REQUIRED'],
    ['vehicleYear', vehicleYearError(form.vehicleYear, rules.minVehicleYear, now)],
    ['seats', !(Number.isInteger(seats) && seats >= 1 && seats <= MOST_SEATS) && 'SEATS_INVALID'],
    ['insuranceCompany', !isFilled(form.insuranceCompany, 2) && 'INSURANCE_REQUIRED'],
    ['insurancePolicy', !isFilled(form.insurancePolicy, 3) && 'INSURANCE_REQUIRED'],
    [
      'insuranceCoversRideHailing',
      isPrivate && !form.insuranceCoversRideHailing && 'INSURANCE_RIDEHAIL_REQUIRED',
    ],
    ...unreadable,
    ...expired,
    [
      'criminalRecordIssuedAt',
      needsRecord && criminalRecordError(form.criminalRecordIssuedAt, rules.criminalRecordMaxAgeMonths, now),
    ],
    [(permit && PERMIT_FIELDS[permit]) ?? 'localPermitExpiry', permit],
    ['documents', missingDocs(rules, type, kinds).length > 0 && 'DOCS_MISSING'],
    ['isAdult', !form.isAdult && 'ADULT_REQUIRED'],
    ['acceptTerms', !form.acceptTerms && 'TERMS_REQUIRED'],
  ];
  return checks.flatMap(([field, code]) => (code ? [{ field, code }] : []));
}
