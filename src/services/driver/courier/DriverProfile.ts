import { isRecord, readList, readNumber, readNumbers, readRecord, readText, readTexts } from '@/lib/read';

/** A member as a courier. */
export interface DriverProfile {
  /** "WALK", "BIKE", "SCOOTER" or "CAR". */
  vehicle: string;
  fullName: string;
  phone: string;
  city: string;
  countryCode: string;
  /** The middle of where they deliver. */
  baseLat?: number;
  baseLng?: number;
  radiusKm: number;
  licenseNumber: string;
  plate: string;
  insuranceDeclared: boolean;
  /** "PENDING", "APPROVED", "REJECTED" or "SUSPENDED". */
  status: string;
  rejectReason?: string;
  isOnline: boolean;
  onlineAt?: string;
  /** The kinds of documents that the server holds. */
  documents: string[];
}

/** Null for who never applied. */
export function readDriverProfile(value: unknown): DriverProfile | null {
  if (!isRecord(value)) return null;
  return {
    ...readTexts(value, ['vehicle', 'fullName', 'phone', 'city', 'countryCode', 'licenseNumber', 'plate']),
    ...readTexts(value, ['status']),
    ...readNumbers(value, ['radiusKm']),
    baseLat: readNumber(value.baseLat),
    baseLng: readNumber(value.baseLng),
    insuranceDeclared: value.insuranceDeclared === true,
    rejectReason: readText(value.rejectReason),
    isOnline: value.isOnline === true,
    onlineAt: readText(value.onlineAt),
    documents: readList(value.documents, (document) => readText(readRecord(document).kind)),
  };
}
