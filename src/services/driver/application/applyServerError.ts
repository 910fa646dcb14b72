/*
 * Turns the code of a refused application into the key of a text, with the values, document or
 * missing kinds that the text needs. The server's code is first renamed to the form's own, then
 * tried against the codes that carry data, then the plain ones, and last the pattern that ends in
 * a document kind. What fits none of these gives undefined.
 */
import type { UnknownRecord } from '@/lib/read';

import { docList, type DocKind, readDocKind } from './documents';
import { DEFAULT_RECORD_AGE_MONTHS, positiveWhole } from './DriverTypeInfo';

/** The server's words for what the form calls otherwise. */
const OTHER_NAMES = new Map([
  ['MUST_BE_ADULT', 'ADULT_REQUIRED'],
  ['INVALID_SEATS', 'SEATS_INVALID'],
  ['VEHICLE_REQUIRED', 'MODEL_REQUIRED'],
  ['CITY_REQUIRED', 'AREA_REQUIRED'],
  ['LOCATION_REQUIRED', 'AREA_REQUIRED'],
  ['INVALID_TYPE', 'TYPE_REQUIRED'],
  ['INVALID_DATE_CRIMINAL_RECORD', 'DATE_INVALID'],
]);

/**
 * Asked before the pattern below, which would also match NUMBER_REQUIRED_LOCAL_PERMIT or
 * INVALID_FILE_SELFIE and give them the general text. A code renamed above has to be listed here
 * under its new name.
 */
const PLAIN = new Set([
  'TYPE_NOT_ALLOWED',
  'VEHICLE_YEAR_REQUIRED',
  'INVALID_VEHICLE_YEAR',
  'ISSUE_DATE_REQUIRED_CRIMINAL_RECORD',
  'ISSUE_DATE_IN_FUTURE_CRIMINAL_RECORD',
  'INSURANCE_RIDEHAIL_REQUIRED',
  'EXPIRY_REQUIRED_LOCAL_PERMIT',
  'ISSUER_REQUIRED_LOCAL_PERMIT',
  'NUMBER_REQUIRED_LOCAL_PERMIT',
  'INVALID_FILE_SELFIE',
  'ADULT_REQUIRED',
  'SEATS_INVALID',
  'MODEL_REQUIRED',
  'AREA_REQUIRED',
  'TYPE_REQUIRED',
  'DATE_INVALID',
  'NAME_REQUIRED',
  'PHONE_REQUIRED',
  'PLATE_REQUIRED',
  'LICENSE_REQUIRED',
  'TERMS_REQUIRED',
]);

const ABOUT_A_DOCUMENT =
  /^(DOC_EXPIRED|EXPIRY_REQUIRED|NUMBER_REQUIRED|INVALID_FILE|FILE_TOO_LARGE|INVALID_DATE)_(.+)$/;

export interface ApplicationError {
  /** Of the rides' texts. */
  key: string;
  values?: Record<string, string | number>;
  /** The document that it is about, to be named in the text. */
  doc?: DocKind;
  missing?: DocKind[];
}

/** What a refused application is about, or nothing for a code that the app does not know. */
export function applyServerError(
  sent: string | undefined,
  data: UnknownRecord,
): ApplicationError | undefined {
  // Renaming comes first so that INVALID_DATE_CRIMINAL_RECORD becomes DATE_INVALID and never
  // reaches the pattern.
  const code = OTHER_NAMES.get(sent ?? '') ?? sent ?? '';
  if (code === 'VEHICLE_TOO_OLD')
    return { key: `err_${code}`, values: { year: positiveWhole(data.minVehicleYear) ?? '—' } };
  if (code === 'CRIMINAL_RECORD_TOO_OLD')
    return {
      key: `err_${code}`,
      values: { n: positiveWhole(data.maxAgeMonths) ?? DEFAULT_RECORD_AGE_MONTHS },
    };
  if (code === 'MISSING_DOCUMENTS') return { key: `err_${code}`, missing: docList(data.missing) };
  if (PLAIN.has(code)) return { key: `err_${code}` };

  const [, prefix, kind] = ABOUT_A_DOCUMENT.exec(code) ?? [];
  // An unknown kind, as in DOC_EXPIRED_PASSPORT, leaves no document, and so no error is returned.
  const doc = readDocKind(kind);
  return doc && { key: `err_${prefix}_DOC`, doc };
}
