import { readId, readNumber, readNumbers, readRecord, readText } from '@/lib/read';

/** A seller's offer for one product. */
export interface SaleEntry {
  id: string;
  /** "PENDING", "APPROVED", "REJECTED", "SUSPENDED" or "WITHDRAWN"; any other is shown as it is. */
  status: string;
  discountPct: number;
  /** "event" for the whole month, or the key of a special day. */
  scope: string;
  /** The lowest price of the 30 days before the offer. */
  referencePrice: number;
  salePrice: number;
  /** Why it was rejected or suspended. */
  reason?: string;
  canWithdraw: boolean;
}

export interface SellerSaleProduct {
  id: string;
  name: string;
  image?: string;
  price?: number;
  currency?: string;
  eligible: boolean;
  entry: SaleEntry | null;
}

export function readSaleEntry(value: unknown): SaleEntry | null {
  const raw = readRecord(value);
  const id = readId(raw.id);
  const status = readText(raw.status);
  if (!id || !status) return null;
  return {
    id,
    status,
    scope: readText(raw.scope) ?? 'event',
    ...readNumbers(raw, ['discountPct', 'referencePrice', 'salePrice']),
    reason: readText(raw.reason),
    canWithdraw: raw.canWithdraw === true,
  };
}

export function readSellerSaleProduct(value: unknown): SellerSaleProduct | undefined {
  const raw = readRecord(value);
  const id = readId(raw.id);
  if (!id) return undefined;
  return {
    id,
    name: readText(raw.name) ?? '',
    image: readText([raw.image].flat()[0]),
    price: readNumber(raw.price),
    currency: readText(raw.currency),
    eligible: raw.eligible === true,
    entry: readSaleEntry(raw.entry),
  };
}
