export type Cell = string | number | null | undefined;

export type StatementFormat = 'pdf' | 'excel';

/** A ready table. Its last two columns are the amount and its currency. */
export interface StatementRequest {
  title: string;
  holder: string;
  periodLabel: string;
  columns: string[];
  rows: Cell[][];
  format: StatementFormat;
  /** The file's name before cleaning, without the extension. */
  fileBase?: string;
}
