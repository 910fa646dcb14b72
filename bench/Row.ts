import { chunk, meanBy } from 'es-toolkit';

import type { Work } from './lab.ts';

export interface Row {
  measure: string;
  result: string;
  target: string;
  reached: boolean;
}

export function ratioRow(measure: string, value: number, base: number, limit: number, unit = ''): Row {
  const ratio = value / base;
  return {
    measure,
    result: `${Math.round(value)} against ${Math.round(base)}${unit}: ${ratio.toFixed(2)}×`,
    target: `≤ ${limit}×`,
    reached: ratio <= limit,
  };
}

/** The least of more runs would be lower, and the more so for short work, which fits into a lucky moment. */
const RUNS_IN_SERIES = 5;

/**
 * Compares the runs that were disturbed least: whatever else the machine does only adds to them. More runs are series of
 * their own, and the mean of what each has as its least counts.
 */
export function workRow(measure: string, runs: Work[], baseRuns: Work[], limit: number): Row {
  const least = (of: Work[], kind: keyof Work) =>
    meanBy(chunk(of, RUNS_IN_SERIES), (series) => Math.min(...series.map((work) => work[kind])));
  const row = ratioRow(measure, least(runs, 'taskMs'), least(baseRuns, 'taskMs'), limit, ' ms');
  const ofScripts = least(runs, 'scriptMs') / least(baseRuns, 'scriptMs');
  return { ...row, result: `${row.result} (scripts alone ${ofScripts.toFixed(2)}×)` };
}
