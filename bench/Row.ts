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
