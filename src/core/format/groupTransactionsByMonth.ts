/*
 * Gathers dated rows under a formatted title, by default the month and year. Groups stand in the
 * order in which their first row appears, and rows keep their order, so sorting is up to the
 * caller.
 */
import dayjs from 'dayjs';

export interface Dated {
  txAt: string | number | Date;
}

export interface MonthGroup<Row> {
  title: string;
  data: Row[];
}

export function groupTransactionsByMonth<Row extends Dated>(
  rows?: readonly Row[] | null,
  pattern = 'MMMM YYYY',
): MonthGroup<Row>[] {
  const groups = new Map<string, MonthGroup<Row>>();
  for (const row of rows ?? []) {
    // Titles are the grouping key and are English whatever the app's language.
    const title = dayjs(row.txAt).locale('en').format(pattern);
    const group = groups.get(title) ?? { title, data: [] };
    group.data.push(row);
    groups.set(title, group);
  }
  return [...groups.values()];
}
