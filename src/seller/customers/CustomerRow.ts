import { uniqBy } from 'es-toolkit';

import { firstText, readId, readList, readNumber, readRecord, type UnknownRecord } from '@/lib/read';
import { readBuyerName } from '@/market/orders/readBuyerName';

/** A buyer, as their seller lists them. */
export interface CustomerRow {
  /** Of their orders, and of the private chat with them. */
  id: string;
  /** Their user id, to write to them as a store. */
  customerId: string;
  /** Empty for somebody without a name. */
  name: string;
  avatarUrl?: string;
  orders: number;
  /** What they spent, as the server writes it. */
  price: string;
}

function readNamed(raw: UnknownRecord) {
  return {
    name: readBuyerName(firstText(raw.realUserName, raw.customer, raw.userName)),
    avatarUrl: firstText(raw.avatarUrl),
    price: readId(raw.price) ?? '0',
  };
}

export function readCustomer(value: unknown): CustomerRow | undefined {
  const raw = readRecord(value);
  const id = readId(raw.id);
  if (!id) return undefined;
  return {
    ...readNamed(raw),
    id,
    customerId: readId(raw.customerId) ?? id,
    orders: readNumber(raw.total) || readNumber(raw.orders) || 0,
  };
}

function readBuyer(value: unknown): CustomerRow | undefined {
  const raw = readRecord(value);
  const id = readId(raw.customerId) ?? readId(raw.id);
  if (!id) return undefined;
  return {
    ...readNamed(raw),
    id,
    customerId: id,
    orders: readNumber(raw.orders) ?? readNumber(raw.total) ?? 0,
  };
}

/** One store's customers come as its orders, whose `id` and `total` are the order's own. */
export const readStoreCustomers = (orders: unknown) =>
  uniqBy(readList(orders, readBuyer), ({ customerId }) => customerId);
