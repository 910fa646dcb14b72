/*
 * Turns an error body into one `Refusal`, whose `kind` tells callers which dialog or words to use.
 * The checks run in a fixed order and the first match wins.
 */
import { readFailure } from '@/core/http/readFailure';
import { readRecord, readText } from '@/lib/read';
import { isSellerGateCode } from '@/seller/gate/fetchSellerGate';
import { isStorePendingError } from '@/seller/products/form/isStorePendingError';

const TOO_LARGE = 413;
/**
 * Compared whole and exactly; any other wording becomes `other`, with the server's words kept.
 */
const SKU_TAKEN = 'SKU is already taken, try another one';

/** Why a product was refused, by what the seller can do about it. */
export type Refusal =
  | { kind: 'gate'; code: string }
  | { kind: 'storePending' | 'address' | 'tooLarge' | 'skuTaken' | 'priceLocked' | 'notAllowed' }
  | { kind: 'other'; message?: string };

/**
 * The message may be one text or a list, so both are joined into one text before the search.
 */
const isAddressError = (message: unknown) =>
  /STORE_ADDRESS_REQUIRED|shipping address/i.test([message].flat().join(' '));

/** Reads the server's error body, which may also come inside an answer that looks like a success. */
export function refusalOf(body: unknown, status?: number): Refusal {
  // The body goes before the status: a 413 that also names a pending store is `storePending`.
  const { message, code } = readRecord(body);
  const gateCode = isSellerGateCode(message) ?? isSellerGateCode(code);
  if (gateCode) return { kind: 'gate', code: gateCode };
  if (isStorePendingError(body)) return { kind: 'storePending' };
  if (isAddressError(message)) return { kind: 'address' };
  if ([code, readRecord(message).code].includes('BF_PRICE_LOCKED')) return { kind: 'priceLocked' };
  if ([code, message].includes('NOT_ALLOWED')) return { kind: 'notAllowed' };
  if (status === TOO_LARGE) return { kind: 'tooLarge' };
  const words = readText(Array.isArray(message) ? message[0] : message);
  return words === SKU_TAKEN ? { kind: 'skuTaken' } : { kind: 'other', message: words };
}

export function failureOf(error: unknown): Refusal {
  // For thrown errors, whose body and status must first be unpacked.
  const { body, status } = readFailure(error);
  return refusalOf(body, status);
}
