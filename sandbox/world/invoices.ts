/*
 * Holds each member's invoices, seeded with the same three, and puts new ones in front to keep the
 * order.
 */
import type { Invoice } from '@/ads/invoices/Invoices';

import { createMemberState } from '../kit/state.ts';
import { ago, now } from '../kit/time.ts';

/** Newest first. */
export const invoices = createMemberState((): Required<Invoice>[] => [
  { id: '3', number: 'CV/00418', issuedAt: ago({ days: 6 }), type: 'Ads', vat: 4.42, gross: 24.5 },
  { id: '2', number: 'CV/00352', issuedAt: ago({ days: 37 }), type: 'Verification', vat: 1.8, gross: 9.99 },
  { id: '1', number: 'CV/00207', issuedAt: ago({ days: 95 }), type: 'Ads', vat: 11, gross: 61 },
]);

export function addInvoice(
  memberId: number,
  { type, vat, gross }: Record<'vat' | 'gross', number> & { type: string },
) {
  const own = invoices(memberId);
  // Ids follow the length of the list, so nothing may be removed from it. After the three seeded
  // invoices comes id 4, with the number CV/00422.
  const id = own.length + 1;
  const number = `CV/${String(418 + id).padStart(5, '0')}`;
  own.unshift({ id: String(id), number, issuedAt: now(), type, vat: Number(vat.toFixed(2)), gross });
}
