/*
 * Renders a statement as one self-contained HTML page, ready for the PDF printer. Styles are
 * inlined, and title, holder, period and cells are escaped so that a label shows as text.
 */
import { escape } from 'es-toolkit';

import { phoneDateTime } from '@/core/format/phoneDates';
import { fill } from '@/i18n/fill';

import { periodSummary } from './period';
import type { Cell, StatementRequest } from './StatementRequest';
import type { StatementStrings } from './statementStrings';

/**
 * The `nth-last-child` rule aligns the last two cells of a row to the right, which are the amount
 * and its currency.
 */
const CSS = `
  body { margin: 0; padding: 28px; font-family: Helvetica, Arial, sans-serif; color: #111; }
  h1 { margin: 0 0 4px; font-size: 22px; font-weight: 800; }
  .holder { font-size: 12px; color: #666; }
  .period { margin: 14px 0; font-size: 13px; font-weight: 600; }
  table { width: 100%; border-collapse: collapse; font-size: 11px; }
  th, td { padding: 7px 8px; text-align: left; }
  th { color: #fff; background: #0B0F1A; }
  td { border-bottom: 1px solid #eee; }
  tbody tr:nth-child(even) { background: #FAFAFA; }
  tr > :nth-last-child(-n + 2) { text-align: right; }
  footer { margin-top: 20px; font-size: 10px; color: #999; }
`;

/**
 * An absent cell is printed as an empty one, which keeps the later cells under their headings.
 */
const htmlRow = (tag: 'th' | 'td', cells: Cell[]) =>
  `<tr>${cells.map((cell) => `<${tag}>${escape(String(cell ?? ''))}</${tag}>`).join('')}</tr>`;

export function toStatementHtml(
  { title, holder, periodLabel, columns, rows }: StatementRequest,
  s: StatementStrings,
): string {
  return `<!DOCTYPE html>
<html><head><meta charset="utf-8" /><style>${CSS}</style></head><body>
<h1>${escape(title)}</h1>
<div class="holder">${escape(holder)}</div>
<div class="period">${escape(periodSummary(periodLabel, rows.length, s))}</div>
<table><thead>${htmlRow('th', columns)}</thead><tbody>${rows.map((row) => htmlRow('td', row)).join('')}</tbody></table>
<footer>${fill(s.generatedBy, { time: phoneDateTime(new Date()) })}</footer>
</body></html>`;
}
