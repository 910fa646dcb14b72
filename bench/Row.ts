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

const least = (values: readonly number[]) => Math.min(...values);

/** Compares the runs that were disturbed least, unless there are enough of them for another `pick`. */
export function workRow(measure: string, runs: Work[], baseRuns: Work[], limit: number, pick = least): Row {
  const typical = (of: Work[], kind: keyof Work) => pick(of.map((work) => work[kind]));
  const row = ratioRow(measure, typical(runs, 'taskMs'), typical(baseRuns, 'taskMs'), limit, ' ms');
  const ofScripts = typical(runs, 'scriptMs') / typical(baseRuns, 'scriptMs');
  return { ...row, result: `${row.result} (scripts alone ${ofScripts.toFixed(2)}×)` };
}
