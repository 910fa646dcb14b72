/*
 * Turns an untyped answer about a driver's application into a `CorvXApplication` that screens can
 * use without further checks. The entries of `documents` are first kept raw, because their
 * numbers, issuers and dates fill gaps in the flat values, and are cut down to
 * `ApplicationDocument` at the end. Missing texts such as numbers and issuers become empty
 * strings, while missing dates stay undefined.
 */
import {
  firstText,
  readId,
  readIfRecord,
  readNumber,
  readRecord,
  readText,
  readTexts,
  type UnknownRecord,
} from '@/lib/read';
import { readListed } from '@/services/kit/createServiceApi';
import { RIDE_LISTS } from '@/services/rides/Market';
import { type RideType, readRideType } from '@/services/rides/rideTypes';

import { docList, type DocKind } from './documents';
import { type DriverTypeInfo, readTypeInfo } from './DriverTypeInfo';

export interface ApplicationDocument {
  /**
   * A plain string rather than `DocKind`, so a kind the app has no name for can still be held and
   * shown.
   */
  kind: string;
  /** "PENDING", "APPROVED" or "REJECTED". */
  status: string;
  rejectReason?: string;
  expiresAt?: string;
}

/** A member's application to drive rides. */
export interface CorvXApplication {
  id: string;
  type: RideType;
  /** "PENDING", "APPROVED", "REJECTED", "SUSPENDED" or "EXPIRED". */
  status: string;
  rejectReason?: string;
  countryCode?: string;
  fullName: string;
  phone: string;
  licenseNumber: string;
  licenseMunicipality: string;
  licenseExpiry?: string;
  kbNumber: string;
  kbExpiry?: string;
  drivingLicenseNumber: string;
  drivingLicenseExpiry?: string;
  plate: string;
  vehicleModel: string;
  vehicleColor: string;
  vehicleYear?: number;
  seats?: number;
  insuranceCompany: string;
  insurancePolicy: string;
  insuranceExpiry?: string;
  criminalRecordIssuedAt?: string;
  localPermitNumber: string;
  localPermitIssuer: string;
  localPermitExpiry?: string;
  documents: ApplicationDocument[];
  /**
   * May be empty when the answer lists none; readers then have to fall back on `rules` or on the
   * defaults of the type.
   */
  requiredDocs: DocKind[];
  optionalDocs: DocKind[];
  rules?: DriverTypeInfo;
}

/**
 * The date set at approval goes before the one sent with the document, here and for the flat
 * expiry fields that fall back on it.
 */
const expiryOf = (document: UnknownRecord) => firstText(document.approvedExpiresAt, document.expiresAt);

/**
 * A document without a readable status counts as pending, neither approved nor refused.
 */
const readDocument = (value: unknown): ApplicationDocument => {
  const raw = readRecord(value);
  return {
    ...readTexts(raw, ['kind']),
    status: readText(raw.status) ?? 'PENDING',
    rejectReason: readText(raw.rejectReason),
    expiresAt: expiryOf(raw),
  };
};

/** Most values stand both flat and inside their document; the flat ones win. */
export function readApplication(value: unknown): CorvXApplication | undefined {
  // The id is the one value that can't be missing: without it the result is undefined, and callers
  // treat the member as having no application.
  const raw = readRecord(value);
  const id = readId(raw.id);
  if (!id) return undefined;

  const documents = readListed(raw.documents, (entry) => readIfRecord(entry, (own) => own), RIDE_LISTS);
  // Takes the first entry of a kind, so a later duplicate doesn't count for the flat fields. The
  // empty object for a missing kind lets `.number` or `.issuer` be read without a check.
  const documentOf = (wanted: DocKind) => documents.find(({ kind }) => kind === wanted) ?? {};
  const licence = documentOf('LICENSE_AUTH');
  const certificate = documentOf('CAP_KB');
  const drivingLicence = documentOf('DRIVING_LICENSE');
  const insurance = documentOf('INSURANCE');
  // Its issue date may stand in three places, tried in this order: the flat value, the document's
  // `extra`, the document itself.
  const record = documentOf('CRIMINAL_RECORD');
  const permit = documentOf('LOCAL_PERMIT');
  // The first value that reads as a non-empty text wins, so an empty flat value doesn't hide the
  // one in the document. With no match the result is '' and never undefined.
  const textOf = (...values: unknown[]) => values.map(readId).find(Boolean) ?? '';

  // The order of arguments below is the order of trust between the two sources. For example, with
  // no flat `insurancePolicy`, the `number` of the INSURANCE document is used. `type` is likewise
  // read from `driverType` when `type` is null or absent.
  return {
    id,
    type: readRideType(raw.type ?? raw.driverType),
    status: readText(raw.status) ?? 'PENDING',
    rejectReason: readText(raw.rejectReason),
    countryCode: readText(raw.countryCode),
    ...readTexts(raw, ['fullName', 'phone', 'plate', 'vehicleModel', 'vehicleColor']),
    licenseNumber: textOf(raw.licenseNumber, licence.number),
    licenseMunicipality: textOf(raw.licenseMunicipality, raw.municipality, licence.issuer),
    licenseExpiry: readText(raw.licenseExpiry) ?? expiryOf(licence),
    kbNumber: textOf(raw.kbNumber, certificate.number),
    kbExpiry: readText(raw.kbExpiry) ?? expiryOf(certificate),
    drivingLicenseNumber: textOf(raw.drivingLicenseNumber, drivingLicence.number),
    drivingLicenseExpiry: readText(raw.drivingLicenseExpiry) ?? expiryOf(drivingLicence),
    vehicleYear: readNumber(raw.vehicleYear),
    seats: readNumber(raw.seats),
    insuranceCompany: textOf(raw.insuranceCompany, insurance.issuer),
    insurancePolicy: textOf(raw.insurancePolicy, insurance.number),
    insuranceExpiry: readText(raw.insuranceExpiry) ?? expiryOf(insurance),
    criminalRecordIssuedAt: firstText(
      raw.criminalRecordIssuedAt,
      readRecord(record.extra).issuedAt,
      record.issuedAt,
    ),
    localPermitNumber: textOf(raw.localPermitNumber, permit.number),
    localPermitIssuer: textOf(raw.localPermitIssuer, permit.issuer),
    localPermitExpiry: readText(raw.localPermitExpiry) ?? expiryOf(permit),
    documents: documents.map(readDocument),
    requiredDocs: docList(raw.requiredDocs),
    optionalDocs: docList(raw.optionalDocs),
    rules: readTypeInfo(raw.rules),
  };
}
