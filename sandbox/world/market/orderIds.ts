import { createHash } from 'node:crypto';

/** The same text for the same number, in the shape of the ids that the back end makes. */
export function orderIdOf(orderNumber: number): string {
  const hash = createHash('md5').update(`order ${orderNumber}`).digest('hex');
  return hash.replace(/^(.{8})(.{4})(.{4})(.{4})/, '$1-$2-$3-$4-');
}

/** Seeded orders that notifications lead to. */
export const SEEDED_ORDERS = {
  /** Ava's, from Casa Luce. */
  avasLamp: 4835,
  avasMugs: 4830,
  /** Casa Luce's, from other buyers. */
  newSale: 4834,
  olderSale: 4832,
};

/** Of ava's seeded orders from outside shops: 0 is paid, 1 bought, 2 on its way. */
export const seededPartnerOrderId = (place: number) => orderIdOf(8001 + place);
