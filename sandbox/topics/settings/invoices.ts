import type { Invoice } from '@/ads/invoices/Invoices';

import { found } from '../../kit/refuse.ts';
import { api } from '../../kit/routes.ts';
import { createMemberState } from '../../kit/state.ts';
import { ago } from '../../kit/time.ts';

const invoices = createMemberState((): Required<Invoice>[] => [
  { id: '3', number: 'CV/00418', issuedAt: ago({ days: 6 }), type: 'Ads', vat: 4.42, gross: 24.5 },
  { id: '2', number: 'CV/00352', issuedAt: ago({ days: 37 }), type: 'Verification', vat: 1.8, gross: 9.99 },
  { id: '1', number: 'CV/00207', issuedAt: ago({ days: 95 }), type: 'Ads', vat: 11, gross: 61 },
]);

/** One page of plain lines. */
function pdfOf(lines: string[]): string {
  const text = `BT /F1 14 Tf 24 TL 72 780 Td ${lines.map((line) => `(${line.replace(/[^ -~]|[()\\]/g, '')}) '`).join(' ')} ET`;
  const objects = [
    '<</Type/Catalog/Pages 2 0 R>>',
    '<</Type/Pages/Kids[3 0 R]/Count 1>>',
    '<</Type/Page/Parent 2 0 R/MediaBox[0 0 595 842]/Contents 4 0 R/Resources<</Font<</F1 5 0 R>>>>>>',
    `<</Length ${text.length}>>\nstream\n${text}\nendstream`,
    '<</Type/Font/Subtype/Type1/BaseFont/Helvetica>>',
  ];
  let body = '%PDF-1.4\n';
  let index = `xref\n0 ${objects.length + 1}\n0000000000 65535 f \n`;
  for (const [place, object] of objects.entries()) {
    index += `${String(body.length).padStart(10, '0')} 00000 n \n`;
    body += `${place + 1} 0 obj\n${object}\nendobj\n`;
  }
  return `${body}${index}trailer\n<</Size ${objects.length + 1}/Root 1 0 R>>\nstartxref\n${body.length}\n%%EOF`;
}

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
  return new Response(pdfOf(lines), { headers: { 'Content-Type': 'application/pdf' } });
});
