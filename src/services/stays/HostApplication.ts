import { isRecord, readIfRecord, readList, readNumber, readText, readTexts } from '@/lib/read';

import { readDocumentKinds, readStayProperty, type StayProperty } from './StayProperty';

const MIN_PHOTOS = 3;

const TEXTS = [
  'legalName',
  'taxId',
  'countryCode',
  'contactName',
  'phone',
  'email',
  'address',
  'city',
  'postalCode',
] as const;

/** Who lets places to stay, as they have applied to. */
export interface StayHost extends Record<(typeof TEXTS)[number], string> {
  hostType: 'BUSINESS' | 'INDIVIDUAL';
  /** "PENDING", "APPROVED", "REJECTED" or "SUSPENDED". */
  status: string;
  rejectReason: string;
  /** The kinds of documents that the server holds. */
  documents: string[];
  properties: StayProperty[];
}

/** What the member is as a host, and what hosts may offer. */
export interface HostApplication {
  /** Null for who never applied. */
  host: StayHost | null;
  propertyTypes: string[];
  amenities: string[];
  minPhotos: number;
}

export const readStayHost = (value: unknown, readProperty = readStayProperty) =>
  readIfRecord(value, (raw): StayHost => ({
    ...readTexts(raw, [...TEXTS, 'status', 'rejectReason']),
    hostType: raw.hostType === 'INDIVIDUAL' ? 'INDIVIDUAL' : 'BUSINESS',
    documents: readDocumentKinds(raw.documents),
    properties: readList(raw.properties, readProperty),
  }));

export function readHostApplication(
  value: unknown,
  readProperty = readStayProperty,
): HostApplication | undefined {
  if (!isRecord(value)) return undefined;
  return {
    host: readStayHost(value.host, readProperty) ?? null,
    propertyTypes: readList(value.propertyTypes, readText),
    amenities: readList(value.amenities, readText),
    minPhotos: readNumber(value.minPhotos) ?? MIN_PHOTOS,
  };
}
