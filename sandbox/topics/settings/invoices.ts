/*
 * Lists a member's invoices and prints one as a PDF.
 */
import { pdfOf } from '../../kit/pdf.ts';
import { found } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { invoices } from '../../world/invoices.ts';

api.get('invoices/me', ({ me }) => ({ data: invoices(me.id) }));

api.get('invoices/me/:id/pdf', ({ me, params }) => {
  // Searches only the member's own invoices, so an id from someone else's is answered as not
  // found.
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
