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

/** Compares the runs that were disturbed least: whatever else the machine does only adds to them. */
export function workRow(measure: string, runs: Work[], baseRuns: Work[], limit: number): Row {
  const least = (of: Work[], kind: keyof Work) => Math.min(...of.map((work) => work[kind]));
  const row = ratioRow(measure, least(runs, 'taskMs'), least(baseRuns, 'taskMs'), limit, ' ms');
  const ofScripts = least(runs, 'scriptMs') / least(baseRuns, 'scriptMs');
  return { ...row, result: `${row.result} (scripts alone ${ofScripts.toFixed(2)}×)` };
}
