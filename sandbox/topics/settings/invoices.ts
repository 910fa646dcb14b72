import type { Invoice } from '@/ads/invoices/Invoices';

import { pdfOf } from '../../kit/pdf.ts';
import { found } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { createMemberState } from '../../kit/state.ts';
import { ago } from '../../kit/time.ts';

const invoices = createMemberState((): Required<Invoice>[] => [
  { id: '3', number: 'CV/00418', issuedAt: ago({ days: 6 }), type: 'Ads', vat: 4.42, gross: 24.5 },
  { id: '2', number: 'CV/00352', issuedAt: ago({ days: 37 }), type: 'Verification', vat: 1.8, gross: 9.99 },
  { id: '1', number: 'CV/00207', issuedAt: ago({ days: 95 }), type: 'Ads', vat: 11, gross: 61 },
]);

api.get('invoices/me', ({ me }) => ({ data: invoices(me.id) }));

api.get('invoices/me/:id/pdf', ({ me, params }) => {
  const { number, type, vat, gross } = found(invoices(me.id).find(({ id }) => id === params.id));
  const lines = [
    `Corvanta invoice ${number}`,
    me.fullName,
    type,
    `VAT ${vat.toFixed(2)} EUR`,
    `Total ${gross.toFixed(2)} EUR`,
  ];
  return pdfOf(lines);
});
