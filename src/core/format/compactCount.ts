// Rounded as whole tenths, so that a half always goes up.
const inUnits = (count: number, unit: number) => Math.round(count / (unit / 10)) / 10;

/** 1500 as "1.5K" and 2000000 as "2M". */
export function compactCount(count: number): string {
  if (count >= 1_000_000) return `${inUnits(count, 1_000_000)}M`;
  return count >= 1000 ? `${inUnits(count, 1000)}K` : String(count);
}
