/*
 * Describes postal addresses in three shapes that build on one another, reads a saved one out of
 * an unknown answer and puts one into a single line of text. The reader decides what counts as
 * saved, and the types only add members around the same core.
 */
import { compact } from 'es-toolkit';

import { readId, readRecord, readText, readTexts } from '@/lib/read';

export interface AddressBody {
  firstName: string;
  lastName: string;
  /** Street and number. */
  address: string;
  city: string;
  PostalCode: string;
  stateId?: string;
  phoneCode: string;
  phoneNumber: string;
}

export interface CartAddressBody extends AddressBody {
  cartId?: string;
  province: string;
  /** The country's id. */
  region?: string;
  /** The same as `stateId`. */
  state?: string;
}

export interface SavedAddress extends AddressBody {
  id: string;
  countryCode?: string;
}

export function readSavedAddress(value: unknown): SavedAddress | undefined {
  const raw = readRecord(value);
  const id = readId(raw.id);
  // Without an id the result is undefined, so whoever reads a list has to drop the gaps.
  if (!id) return undefined;
  return {
    id,
    ...readTexts(raw, ['firstName', 'lastName', 'address', 'city', 'PostalCode', 'phoneCode', 'phoneNumber']),
    countryCode: readText(raw.countryCode),
    stateId: readId(raw.stateId),
  };
}

/** "Via Solferino 12, 20121 Milano". */
export const addressLine = ({
  address,
  PostalCode,
  city,
}: Pick<AddressBody, 'address' | 'PostalCode' | 'city'>) =>
  compact([address, `${PostalCode} ${city}`.trim()]).join(', ');
