import type { Cell, StatementRequest } from './StatementRequest';

const BYTE_ORDER_MARK = '\uFEFF';
const FORMULA_START = /^[=+\-@\t\r]/;

/** They keep Arabic lines in order on the screen. A spreadsheet takes a date with them for a word. */
const DIRECTION_MARKS = /[\u200E\u200F\u2066-\u2069]/g;

const plain = (value: Cell) => String(value ?? '').replace(DIRECTION_MARKS, '');

export const csvField = (value: Cell) => `"${plain(value).replaceAll('"', '""')}"`;

/** The apostrophe keeps a spreadsheet from running a label as a formula. */
export const csvText = (value: Cell) => csvField(FORMULA_START.test(plain(value)) ? `'${value}` : value);

export function toCsv({ columns, rows }: Pick<StatementRequest, 'columns' | 'rows'>): string {
  const amountColumn = columns.length - 2;
  const lines = [columns, ...rows].map((cells) =>
    cells.map((cell, column) => (column === amountColumn ? csvField(cell) : csvText(cell))).join(','),
  );
  return BYTE_ORDER_MARK + lines.join('\r\n');
}
