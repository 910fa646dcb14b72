import type { Cell, StatementRequest } from './StatementRequest';

const BYTE_ORDER_MARK = '\uFEFF';
const FORMULA_START = /^[=+\-@\t\r]/;

export const csvField = (value: Cell) => `"${String(value ?? '').replaceAll('"', '""')}"`;

/** The apostrophe keeps a spreadsheet from running a label as a formula. */
export const csvText = (value: Cell) => csvField(FORMULA_START.test(String(value)) ? `'${value}` : value);

export function toCsv({ columns, rows }: Pick<StatementRequest, 'columns' | 'rows'>): string {
  const amountColumn = columns.length - 2;
  const lines = [columns, ...rows].map((cells) =>
    cells.map((cell, column) => (column === amountColumn ? csvField(cell) : csvText(cell))).join(','),
  );
  return BYTE_ORDER_MARK + lines.join('\r\n');
}
