/*
 * Takes members' applications to drive people, one per member, and answers whether somebody may
 * offer a type of ride. A form is merged with the documents of the previous application, checked
 * as a whole and only then stored as PENDING. A review later settles the application and its
 * documents together, and approval counts for the applied type alone.
 */
import type { CorvXApplication } from '@/services/driver/application/CorvXApplication';
import type { DocKind } from '@/services/driver/application/documents';
import type { RideType } from '@/services/rides/rideTypes';

import type { Fields } from '../../kit/fields.ts';
import { refuse } from '../../kit/refuse.ts';
import { createIds, createMemberState } from '../../kit/state.ts';
import { fromNow } from '../../kit/time.ts';
import { getMember, idOf } from '../members.ts';

type Flat = Omit<CorvXApplication, 'documents' | 'requiredDocs' | 'optionalDocs' | 'rules' | 'id'>;

/**
 * The form's fields are all optional here, because they are copied from whatever texts were sent;
 * only the four below are certain to be set.
 */
export interface StoredApplication extends Partial<Flat> {
  id: number;
  type: RideType;
  status: 'PENDING' | 'APPROVED' | 'REJECTED';
  documents: { kind: DocKind; status: string; expiresAt?: string; rejectReason?: string }[];
}

const LICENSED: DocKind[] = [
  'LICENSE_AUTH',
  'CAP_KB',
  'DRIVING_LICENSE',
  'VEHICLE_REG',
  'INSURANCE',
  'VEHICLE_PHOTO',
];

const inAYear = () => fromNow({ days: 365 }).slice(0, 10);

/** Marco has driven a taxi for years. */
const seeded = (memberId: number): StoredApplication => ({
  id: 1,
  type: 'TAXI',
  status: 'APPROVED',
  fullName: getMember(memberId).fullName,
  phone: '+39 333 000 1313',
  licenseNumber: '1313',
  licenseMunicipality: 'Milano',
  kbNumber: 'KB-20131',
  kbExpiry: inAYear(),
  drivingLicenseNumber: 'U1313A',
  drivingLicenseExpiry: inAYear(),
  plate: 'GB131MB',
  vehicleModel: 'Toyota Prius',
  vehicleColor: 'White',
  vehicleYear: 2021,
  seats: 4,
  insuranceCompany: 'Alba Assicurazioni',
  insurancePolicy: 'P-1313',
  insuranceExpiry: fromNow({ days: 20 }).slice(0, 10),
  documents: LICENSED.map((kind) => ({ kind, status: 'APPROVED', expiresAt: inAYear() })),
});

const applications = createMemberState((memberId): { own?: StoredApplication } =>
  memberId === idOf('marco') ? { own: seeded(memberId) } : {},
);

/**
 * The seeded application already has id 1.
 */
const nextId = createIds(2);

export const applicationOf = (memberId: number) => applications(memberId).own;

/**
 * A driver approved for TAXI is not approved for NCC. Applying again sets the status to PENDING,
 * so this turns false until the next review.
 */
export const isApprovedFor = (memberId: number, type: RideType) => {
  const own = applicationOf(memberId);
  return own?.status === 'APPROVED' && own.type === type;
};

const REQUIRED: [name: string, code: string][] = [
  ['fullName', 'NAME_REQUIRED'],
  ['phone', 'PHONE_REQUIRED'],
  ['countryCode', 'LOCATION_REQUIRED'],
  ['plate', 'PLATE_REQUIRED'],
  ['vehicleModel', 'VEHICLE_REQUIRED'],
];

const PRIVATE: DocKind[] = [
  'DRIVING_LICENSE',
  'VEHICLE_REG',
  'INSURANCE',
  'CRIMINAL_RECORD',
  'VEHICLE_PHOTO',
  'SELFIE',
];

/** Refuses what the reviewers would send back at once. */
function checkForm(form: Fields, type: RideType, kinds: string[]) {
  const textOf = (name: string) => form.optional.text(name)?.trim() ?? '';
  for (const [name, code] of REQUIRED) if (!textOf(name)) refuse(400, code);
  if (type !== 'PRIVATE' && !textOf('licenseNumber')) refuse(400, 'LICENSE_REQUIRED');
  // Cut down to the day, so that the time of day plays no part in the comparison below.
  const today = fromNow({}).slice(0, 10);
  const dated = { DRIVING_LICENSE: 'drivingLicenseExpiry', INSURANCE: 'insuranceExpiry' };
  for (const [kind, name] of Object.entries(dated)) {
    const day = textOf(name);
    // A day's margin, whatever the driver's time zone.
    if (!day) refuse(400, `EXPIRY_REQUIRED_${kind}`);
    // If today is the 10th, a document that expired on the 9th still passes and one from the 8th
    // is refused.
    if (Date.parse(day) < Date.parse(today) - 24 * 60 * 60_000) refuse(400, `DOC_EXPIRED_${kind}`);
  }
  // TAXI and NCC share the licensed list. A taxi driver with all of it who changes to PRIVATE
  // lacks only CRIMINAL_RECORD and SELFIE, since the other four kinds are on both lists. All
  // missing kinds are reported at once.
  const missing = (type === 'PRIVATE' ? PRIVATE : LICENSED).filter((kind) => !kinds.includes(kind));
  if (missing.length > 0) refuse(400, 'MISSING_DOCUMENTS', { missing });
  if (!form.flag('isAdult')) refuse(400, 'MUST_BE_ADULT');
  if (!form.flag('acceptTerms')) refuse(400, 'TERMS_REQUIRED');
}

/** Takes the form's texts as they come, and every photo as a document that waits for its review. */
export function applyToDrive(memberId: number, form: Fields): StoredApplication {
  const type = form.oneOf('type', ['TAXI', 'NCC', 'PRIVATE']);
  const before = applicationOf(memberId);
  if (before?.status === 'PENDING') refuse(409, 'ALREADY_PENDING');
  const texts = Object.fromEntries(
    Object.entries(form.raw).filter(([name, value]) => typeof value === 'string' && name !== 'documents'),
  );
  const sent = Object.entries(form.raw).filter(([, value]) => value instanceof File);
  const documents = sent.map(([kind]) => ({ kind: kind as DocKind, status: 'PENDING' }));
  // A document sent again replaces the old one of its kind and waits for review; the others keep
  // their status. With only INSURANCE sent after an approval, the rest stay APPROVED.
  const kept = (before?.documents ?? []).filter((old) => !documents.some(({ kind }) => kind === old.kind));
  checkForm(
    form,
    type,
    [...kept, ...documents].map(({ kind }) => kind),
  );
  // The texts are spread first so that the id, type, status and documents below win over form
  // fields of the same name. A repeated application keeps its id.
  const own: StoredApplication = {
    ...texts,
    id: before?.id ?? nextId(),
    type,
    status: 'PENDING',
    documents: [...kept, ...documents],
  };
  applications(memberId).own = own;
  return own;
}

/**
 * Changes the stored application in place. An empty reason counts as none and approves.
 */
export function reviewApplication(application: StoredApplication, reason?: string) {
  application.status = reason ? 'REJECTED' : 'APPROVED';
  application.rejectReason = reason;
  // A rejection names no single document, so all of them go back to waiting, even those approved
  // before. They are still kept for the next application.
  for (const document of application.documents) document.status = reason ? 'PENDING' : 'APPROVED';
}
