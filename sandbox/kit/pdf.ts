/** Answers one page of plain lines. */
export function pdfOf(lines: string[]): Response {
  // The ' operator moves down a line before it shows text, so the first line stands at 756, not
  // 780. Dropping all but printable ASCII keeps text length equal to byte length, which /Length
  // and the offsets rely on.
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
    // Taken before the object is added, so it is where the object starts: 9 for the first, right
    // after the header.
    index += `${String(body.length).padStart(10, '0')} 00000 n \n`;
    body += `${place + 1} 0 obj\n${object}\nendobj\n`;
  }
  const pdf = `${body}${index}trailer\n<</Size ${objects.length + 1}/Root 1 0 R>>\nstartxref\n${body.length}\n%%EOF`;
  return new Response(pdf, { headers: { 'Content-Type': 'application/pdf' } });
}
