/*
 * Exercises the driver application from typed text to refusal: the order of the form checks, the
 * reading of a market's rules, typed days and expiries, the server's codes and the reading of a
 * stored application. The form cases start from two complete forms, TAXI and PRIVATE, and override
 * a field or two to provoke one code. The checks that depend on the date are given a fixed time,
 * so the results don't change with the day of the run.
 */
import { applyServerError } from './applyServerError';
import { type ApplicationForm, validateCorvXApplication } from './checkApplication';
import { readApplication } from './CorvXApplication';
import { daysToExpiry, expiryStatus, isRecordTooOld, parseDay, toIsoDay, worstExpiry } from './days';
import { type DocKind, DOCS_FOR_TYPE } from './documents';
import { defaultTypeInfo, docsToShow, readTypeInfo } from './DriverTypeInfo';

/**
 * Months count from 0, so this is 9 March 2025 at 15:00 local time. Expiries are counted from the
 * local day, which makes that day the same in every time zone.
 */
const NOW = new Date(2025, 2, 9, 15).getTime();

/**
 * Valid, though at the edges: the plate cleans to AB123CD, the seats read as 4, the blank
 * licenseExpiry is passed over, and the insurance ends on the day of NOW, which still counts.
 */
const TAXI: ApplicationForm = {
  type: 'TAXI',
  fullName: 'Ada Conti',
  phone: '333 123-4',
  isAdult: true,
  licenseNumber: '12',
  licenseMunicipality: 'Milano',
  licenseExpiry: '',
  kbNumber: 'KB1',
  kbExpiry: '1/1/2030',
  drivingLicenseNumber: 'U123',
  drivingLicenseExpiry: '2030-01-01',
  plate: 'ab-123 cd',
  vehicleModel: 'Niro',
  vehicleColor: '',
  vehicleYear: '',
  seats: '4.0',
  insuranceCompany: 'Alba',
  insurancePolicy: 'P-1',
  insuranceExpiry: '9/3/2025',
  insuranceCoversRideHailing: false,
  criminalRecordIssuedAt: '',
  criminalRecordOnFile: false,
  localPermitNumber: '',
  localPermitIssuer: '',
  localPermitExpiry: '',
  localPermitPhoto: false,
  acceptTerms: true,
};

/**
 * Adds what only this type needs: a year from 2012 on, cover for ride-hailing and a record issued
 * within six months.
 */
const PRIVATE: ApplicationForm = {
  ...TAXI,
  type: 'PRIVATE',
  vehicleYear: '2015',
  insuranceCoversRideHailing: true,
  criminalRecordIssuedAt: '1/3/2025',
};

/**
 * Repeats and kinds of the other type do no harm, because the check only subtracts this list from
 * the required one.
 */
const ALL: readonly DocKind[] = [...DOCS_FOR_TYPE.TAXI, ...DOCS_FOR_TYPE.PRIVATE];
const rules = defaultTypeInfo('PRIVATE');

// Where two things are wrong, the earlier check wins: BUS hides the empty name, and the age comes
// before the terms. A record of 8/9/2024 holds through 8 March 2025, one day short of NOW.
test.each([
  [TAXI, undefined],
  [{ ...TAXI, type: 'BUS', fullName: '' }, 'TYPE_REQUIRED'],
  [{ ...TAXI, phone: '333 12' }, 'PHONE_REQUIRED'],
  [{ ...TAXI, kbNumber: ' ' }, 'KB_REQUIRED'],
  [{ ...TAXI, plate: 'A-1 2' }, 'PLATE_REQUIRED'],
  [{ ...TAXI, vehicleYear: '1949' }, 'INVALID_VEHICLE_YEAR'],
  [{ ...TAXI, seats: '' }, 'SEATS_INVALID'],
  [{ ...TAXI, licenseExpiry: '31/04/2026' }, 'DATE_INVALID'],
  [{ ...TAXI, insuranceExpiry: '8/3/2025' }, 'DOC_EXPIRED'],
  [{ ...TAXI, isAdult: false, acceptTerms: false }, 'ADULT_REQUIRED'],
  [PRIVATE, undefined],
  [{ ...PRIVATE, vehicleYear: '' }, 'VEHICLE_YEAR_REQUIRED'],
  [{ ...PRIVATE, vehicleYear: '2011' }, 'VEHICLE_TOO_OLD'],
  [{ ...PRIVATE, insuranceCoversRideHailing: false }, 'INSURANCE_RIDEHAIL_REQUIRED'],
  [{ ...PRIVATE, criminalRecordIssuedAt: '12/3/2025' }, 'ISSUE_DATE_IN_FUTURE_CRIMINAL_RECORD'],
  [{ ...PRIVATE, criminalRecordIssuedAt: '8/9/2024' }, 'CRIMINAL_RECORD_TOO_OLD'],
  [{ ...PRIVATE, criminalRecordIssuedAt: '', criminalRecordOnFile: true }, undefined],
  [{ ...PRIVATE, localPermitPhoto: true }, 'NUMBER_REQUIRED_LOCAL_PERMIT'],
])('an application is checked in order: case %#', (form, code) => {
  // PRIVATE is open only because its rules are passed; TAXI is open without any.
  const market = form.type === 'PRIVATE' ? { rules } : {};
  expect(validateCorvXApplication(form, ALL, market, NOW)).toBe(code);
});

test('what the market does not take, and what it asks for', () => {
  expect(validateCorvXApplication(PRIVATE, ALL, {}, NOW)).toBe('TYPE_NOT_ALLOWED');
  expect(validateCorvXApplication(TAXI, ['INSURANCE'], {}, NOW)).toBe('DOCS_MISSING');

  // PASSPORT and the second SELFIE drop out, the null lifts the year limit, and the record age
  // that is left out keeps its default of 6.
  const own = readTypeInfo({
    type: 'private',
    requiredDocs: ['SELFIE', 'INSURANCE', 'PASSPORT', 'SELFIE'],
    minVehicleYear: null,
    localPermit: { label: ' Zone card ' },
  });
  expect(own).toMatchObject({
    minVehicleYear: undefined,
    criminalRecordMaxAgeMonths: 6,
    localPermit: { label: 'Zone card' },
  });
  // INSURANCE moves ahead of SELFIE by the type's own order, and LOCAL_PERMIT comes from the
  // default optional list.
  expect(docsToShow(own, 'PRIVATE').map(({ kind, optional }) => [kind, optional])).toEqual([
    ['INSURANCE', false],
    ['SELFIE', false],
    ['LOCAL_PERMIT', true],
  ]);
});

test('typed days and expiries', () => {
  expect(['2025-3-7', '07/03/2025', '7.3.2025'].map(toIsoDay)).toEqual(Array(3).fill('2025-03-07'));
  // 31 April would roll over into May and 29 February 2025 into March, so both are refused. With
  // the year first, only hyphens are accepted.
  expect(['31/04/2025', '2025-02-29', '2025/03/07', ''].map(parseDay)).toEqual(Array(4).fill(undefined));
  expect(daysToExpiry('2025-03-10T09:00:00Z', NOW)).toBe(1);
  // These lie -1, 0, 7, 30 and 31 days from NOW, on both sides of each limit; the blank has no
  // status.
  expect(
    ['2025-03-08', '2025-03-09', '2025-03-16', '2025-04-08', '2025-04-09', ''].map((day) =>
      expiryStatus(day, NOW),
    ),
  ).toEqual(['expired', 'soon7', 'soon7', 'soon30', 'ok', undefined]);
  expect(worstExpiry([undefined, '2030-01-01', '2025-03-20'], NOW)).toBe('soon30');
  // Six months after 31 August would be 31 February, which runs over to 3 March. The record
  // therefore holds at 23:00 on that day and is too old an hour later.
  const augustEnd = parseDay('2024-08-31') ?? 0;
  const march = (day: number, hour: number) => Date.UTC(2025, 2, day, hour);
  expect([march(3, 23), march(4, 0)].map((now) => isRecordTooOld(augustEnd, 6, now))).toEqual([false, true]);
});

test('the server’s refusals name their document', () => {
  // This code has a text of its own, whereas the next one is split into a general text and its
  // document.
  expect(applyServerError('INVALID_FILE_SELFIE', {})).toEqual({ key: 'err_INVALID_FILE_SELFIE' });
  expect(applyServerError('FILE_TOO_LARGE_INSURANCE', {})).toEqual({
    key: 'err_FILE_TOO_LARGE_DOC',
    doc: 'INSURANCE',
  });
  expect(applyServerError('VEHICLE_TOO_OLD', {})).toEqual({
    key: 'err_VEHICLE_TOO_OLD',
    values: { year: '—' },
  });
  expect(applyServerError('MUST_BE_ADULT', {})).toEqual({ key: 'err_ADULT_REQUIRED' });
  expect([applyServerError('DOC_EXPIRED_PASSPORT', {}), applyServerError(undefined, {})]).toEqual([
    undefined,
    undefined,
  ]);
});

test('an application’s values are found flat or in their documents', () => {
  const documents = {
    items: [{ kind: 'INSURANCE', issuer: 'Alba', number: 7, approvedExpiresAt: '2026-01-01' }],
  };
  // The blank insuranceCompany has to give way to the document's issuer, and the numeric id and
  // policy number have to come out as text.
  expect(readApplication({ id: 3, driverType: 'TAXI', insuranceCompany: '', documents })).toMatchObject({
    id: '3',
    type: 'TAXI',
    status: 'PENDING',
    insuranceCompany: 'Alba',
    insurancePolicy: '7',
    insuranceExpiry: '2026-01-01',
    documents: [{ kind: 'INSURANCE', status: 'PENDING' }],
  });
  expect(readApplication({})).toBeUndefined();
});
