/*
 * Carries a driver's application from the stored record into the typed form, and from there to the
 * check and to the fields that are sent. startRideForm fills the form, toCheck adds what depends
 * on photos and market, and rideFields trims the texts and writes them out, by themselves and as
 * JSON for each document. Both toCheck and rideFields take `permitApplies`; they need the same
 * answer, or a permit could be sent without having been checked.
 */
import { typedDigits } from '@/lib/amount';
import type { DriverArea } from '@/services/driver/currentArea';
import { parseRideType, type RideType } from '@/services/rides/rideTypes';

import { type ApplicationForm, cleanPlate } from './checkApplication';
import type { CorvXApplication } from './CorvXApplication';
import { parseDay, toIsoDay } from './days';
import { DOCS_FOR_TYPE, type DocKind, readDocKind } from './documents';
import { docsToShow, type DriverTypeInfo } from './DriverTypeInfo';

/** The form as typed. What follows from the photos is added when it is checked. */
export interface RideForm extends Omit<
  ApplicationForm,
  'criminalRecordOnFile' | 'localPermitPhoto' | 'type'
> {
  /**
   * Already a known type, where ApplicationForm takes any text.
   */
  type: RideType;
  /**
   * Neither the issuer nor the number is checked; they only go along on the CRIMINAL_RECORD
   * document.
   */
  criminalRecordIssuer: string;
  criminalRecordNumber: string;
}

/** "31/12/2027" while it is being typed. */
export function maskDay(typed: string): string {
  // Digits after the eighth are dropped. Empty parts are filtered out so that no slash trails:
  // "31" stays "31", and "311" becomes "31/1". With a trailing slash, deleting it would only bring
  // it back.
  const digits = typedDigits(typed);
  return [digits.slice(0, 2), digits.slice(2, 4), digits.slice(4, 8)].filter(Boolean).join('/');
}

/** A server's day or time, as the form shows it. */
function shownDay(date: string | undefined): string {
  // The time is cut off first, because parseDay refuses a timestamp. "2026-01-01T09:00:00Z" is
  // shown as "01/01/2026", and what can't be read as an empty field.
  const day = toIsoDay(date?.replace(/T.*$/, ''));
  return day.split('-').reverse().join('/');
}

/**
 * Zero is kept as "0"; only a missing number leaves the field empty.
 */
const numberText = (value: number | undefined) => (value === undefined ? '' : String(value));

/** The terms are agreed to anew each time. */
export const startRideForm = (own: CorvXApplication | undefined, fullName: string): RideForm => ({
  type: own?.type ?? 'TAXI',
  fullName: own?.fullName || fullName,
  phone: own?.phone ?? '',
  isAdult: own !== undefined,
  licenseNumber: own?.licenseNumber ?? '',
  licenseMunicipality: own?.licenseMunicipality ?? '',
  licenseExpiry: shownDay(own?.licenseExpiry),
  kbNumber: own?.kbNumber ?? '',
  kbExpiry: shownDay(own?.kbExpiry),
  drivingLicenseNumber: own?.drivingLicenseNumber ?? '',
  drivingLicenseExpiry: shownDay(own?.drivingLicenseExpiry),
  plate: own?.plate ?? '',
  vehicleModel: own?.vehicleModel ?? '',
  vehicleColor: own?.vehicleColor ?? '',
  vehicleYear: numberText(own?.vehicleYear),
  seats: numberText(own?.seats ?? 4),
  insuranceCompany: own?.insuranceCompany ?? '',
  insurancePolicy: own?.insurancePolicy ?? '',
  insuranceExpiry: shownDay(own?.insuranceExpiry),
  insuranceCoversRideHailing: false,
  criminalRecordIssuedAt: shownDay(own?.criminalRecordIssuedAt),
  criminalRecordIssuer: '',
  criminalRecordNumber: '',
  localPermitNumber: own?.localPermitNumber ?? '',
  localPermitIssuer: own?.localPermitIssuer ?? '',
  localPermitExpiry: shownDay(own?.localPermitExpiry),
  acceptTerms: false,
});

/** A document that was refused has to be sent again. */
export const kindsOnFile = (own: CorvXApplication | undefined): DocKind[] =>
  (own?.documents ?? []).flatMap(({ kind, status }) => {
    // A kind that the app doesn't know is left out, whatever its status.
    const known = readDocKind(kind);
    return known && status !== 'REJECTED' && status !== 'MISSING' ? [known] : [];
  });

/**
 * Required or optional, the permit counts. A market that sends both lists without it switches it
 * off.
 */
export const hasPermit = (rules: DriverTypeInfo | undefined, type: RideType) =>
  type === 'PRIVATE' && docsToShow(rules, type).some(({ kind }) => kind === 'LOCAL_PERMIT');

/** What the check needs beyond the texts: which photos there are. */
export function toCheck(
  form: RideForm,
  onFile: readonly DocKind[],
  picked: readonly string[],
  permitApplies: boolean,
): ApplicationForm {
  // Blanks what was typed before the permit ceased to apply. Otherwise a leftover number would
  // count as a given permit, and its issuer and expiry would be demanded.
  const noPermit = { localPermitNumber: '', localPermitIssuer: '', localPermitExpiry: '' };
  // A newly picked photo takes the record off file for the check, so an empty issue day is then
  // refused rather than passed over.
  return {
    ...form,
    ...(!permitApplies && noPermit),
    criminalRecordOnFile: onFile.includes('CRIMINAL_RECORD') && !picked.includes('CRIMINAL_RECORD'),
    localPermitPhoto: permitApplies && picked.includes('LOCAL_PERMIT'),
  };
}

/** Only the photos that the type asks for are sent. */
export const sentKinds = (type: RideType): readonly DocKind[] => DOCS_FOR_TYPE[type];

/**
 * A document carries null where it has no readable day, while the flat fields carry an empty text.
 */
const dayOrNone = (typed: string) => (parseDay(typed) === undefined ? null : toIsoDay(typed));

function trimmed(form: RideForm): RideForm {
  // Only texts are trimmed; the yes-or-no answers pass through as they are.
  const texts = Object.entries(form).map(([name, value]) => [
    name,
    typeof value === 'string' ? value.trim() : value,
  ]);
  // The names are the form's own.
  return Object.fromEntries(texts) as RideForm;
}

/** What is on each document, for its reviewer. */
function documentsOf(form: RideForm, permitApplies: boolean) {
  // These two are the same for every type. A blank year is left out, since Number would turn it
  // into 0.
  const vehicle = {
    DRIVING_LICENSE: {
      number: form.drivingLicenseNumber.toUpperCase(),
      expiresAt: dayOrNone(form.drivingLicenseExpiry),
    },
    VEHICLE_REG: {
      number: cleanPlate(form.plate),
      extra: {
        model: form.vehicleModel,
        color: form.vehicleColor,
        seats: Number(form.seats),
        ...(form.vehicleYear && { year: Number(form.vehicleYear) }),
      },
    },
  };
  // Shared by all types; PRIVATE adds whether ride-hailing is covered.
  const insurance = {
    number: form.insurancePolicy,
    issuer: form.insuranceCompany,
    expiresAt: dayOrNone(form.insuranceExpiry),
  };
  // The photo has no details, but its kind is still listed, with an empty object.
  if (form.type !== 'PRIVATE')
    return {
      LICENSE_AUTH: {
        number: form.licenseNumber,
        issuer: form.licenseMunicipality,
        expiresAt: dayOrNone(form.licenseExpiry),
      },
      CAP_KB: { number: form.kbNumber, expiresAt: dayOrNone(form.kbExpiry) },
      ...vehicle,
      INSURANCE: insurance,
      VEHICLE_PHOTO: {},
    };

  // The criminal record goes along only with an issue day, so a record on file that isn't dated
  // again is not mentioned. The permit needs just one filled text, and its missing day is sent as
  // null.
  const { localPermitNumber, localPermitIssuer, localPermitExpiry } = form;
  const { criminalRecordIssuedAt, criminalRecordIssuer, criminalRecordNumber } = form;
  return {
    ...vehicle,
    INSURANCE: { ...insurance, coversRideHailing: form.insuranceCoversRideHailing },
    ...(criminalRecordIssuedAt && {
      CRIMINAL_RECORD: {
        issuedAt: toIsoDay(criminalRecordIssuedAt),
        ...(criminalRecordIssuer && { issuer: criminalRecordIssuer }),
        ...(criminalRecordNumber && { number: criminalRecordNumber }),
      },
    }),
    ...(permitApplies &&
      (localPermitNumber || localPermitIssuer || localPermitExpiry) && {
        LOCAL_PERMIT: {
          number: localPermitNumber,
          issuer: localPermitIssuer,
          expiresAt: dayOrNone(localPermitExpiry),
        },
      }),
    VEHICLE_PHOTO: {},
    SELFIE: {},
  };
}

/** Most values go twice: by themselves, and on their document. */
export function rideFields(
  typed: RideForm,
  area: DriverArea | undefined,
  countryCode: string,
  permitApplies: boolean,
): Record<string, string> {
  // Trimming has to come first: further on, an empty text means not given, and a field of spaces
  // would otherwise be sent as a value.
  const form = trimmed(typed);
  const { type, vehicleYear } = form;
  // The area's country wins over the one passed in, and without an area the city is empty and no
  // coordinates are sent. For PRIVATE, the licence and KB fields are left out. The criminal record
  // and the permit travel only inside `documents`.
  return {
    type,
    fullName: form.fullName,
    phone: form.phone,
    countryCode: area?.countryCode ?? countryCode,
    city: area?.city ?? '',
    ...(area && { baseLat: String(area.lat), baseLng: String(area.lng) }),
    ...(type === 'PRIVATE'
      ? { insuranceCoversRideHailing: String(form.insuranceCoversRideHailing) }
      : {
          licenseNumber: form.licenseNumber,
          licenseMunicipality: form.licenseMunicipality,
          licenseExpiry: toIsoDay(form.licenseExpiry),
          kbNumber: form.kbNumber,
          kbExpiry: toIsoDay(form.kbExpiry),
        }),
    drivingLicenseNumber: form.drivingLicenseNumber.toUpperCase(),
    drivingLicenseExpiry: toIsoDay(form.drivingLicenseExpiry),
    plate: cleanPlate(form.plate),
    vehicleModel: form.vehicleModel,
    vehicleColor: form.vehicleColor,
    ...(vehicleYear && { vehicleYear }),
    seats: String(Number(form.seats)),
    insuranceCompany: form.insuranceCompany,
    insurancePolicy: form.insurancePolicy,
    insuranceExpiry: toIsoDay(form.insuranceExpiry),
    documents: JSON.stringify(documentsOf(form, permitApplies)),
    isAdult: String(form.isAdult),
    acceptTerms: String(form.acceptTerms),
  };
}

/** The types to choose from: those that the market takes, else the licensed ones and the member's own. */
export function offeredTypes(types: readonly DriverTypeInfo[], fallback: readonly RideType[]): RideType[] {
  // What isn't a ride type is dropped, and the market's order is kept. The fallback is used only
  // when nothing remains; a Set keeps the first of each type, so TAXI, NCC, TAXI gives TAXI, NCC.
  const named = types.flatMap(({ type }) => parseRideType(type) ?? []);
  return named.length > 0 ? named : [...new Set(fallback)];
}
