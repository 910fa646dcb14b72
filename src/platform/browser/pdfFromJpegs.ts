/*
 * Writes the PDF's objects by hand: 1 is the catalog, 2 the page tree, 3 the drawing commands
 * shared by all pages. Each picture then adds a page object and an image object.
 */
import type { Size } from '@/platform/compression';

const A4_POINTS = '595 842';
const A4_TRANSFORM = '595 0 0 842 0 0 cm';
const FIRST_PAGE_OBJECT = 4;

const stream = (entries: string, data: Blob) =>
  new Blob([`<< ${entries} /Length ${data.size} >>\nstream\n`, data, '\nendstream']);

/** A PDF with one picture filling each A4 page. */
export function pdfFromJpegs(pages: Blob[], { width, height }: Size): Blob {
  // Page 0 is object 4 with its image in 5, page 1 is object 6 with its image in 7.
  const objectOf = (page: number) => FIRST_PAGE_OBJECT + page * 2;
  const objects = [
    '<< /Type /Catalog /Pages 2 0 R >>',
    `<< /Type /Pages /Count ${pages.length} /Kids [${pages.map((_, page) => `${objectOf(page)} 0 R`).join(' ')}] >>`,
    stream('', new Blob([`${A4_TRANSFORM} /Picture Do`])),
    ...pages.flatMap((jpeg, page) => [
      `<< /Type /Page /Parent 2 0 R /MediaBox [0 0 ${A4_POINTS}] /Contents 3 0 R /Resources << /XObject << /Picture ${objectOf(page) + 1} 0 R >> >> >>`,
      stream(
        `/Subtype /Image /Width ${width} /Height ${height} /ColorSpace /DeviceRGB /BitsPerComponent 8 /Filter /DCTDecode`,
        jpeg,
      ),
    ]),
  ];

  let body = new Blob(['%PDF-1.4\n']);
  let offsets = '0000000000 65535 f \n';
  for (const [index, object] of objects.entries()) {
    // Taken before the object is appended, so it is the byte where that object begins. Each entry
    // must stay exactly 20 bytes long.
    offsets += `${String(body.size).padStart(10, '0')} 00000 n \n`;
    body = new Blob([body, `${index + 1} 0 obj\n`, object, '\nendobj\n']);
  }
  // Counts the free entry 0 too: two pages make 7 objects and a count of 8.
  const count = objects.length + 1;
  const end = `xref\n0 ${count}\n${offsets}trailer\n<< /Size ${count} /Root 1 0 R >>\nstartxref\n${body.size}\n%%EOF`;
  return new Blob([body, end], { type: 'application/pdf' });
}
