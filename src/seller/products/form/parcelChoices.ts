export type LengthUnit = 'cm' | 'm';
export type WeightUnit = 'g' | 'kg';

/** The largest parcel of each class, in centimetres. */
const PACKAGE_SIZES = { S: [35, 25, 10], M: [45, 35, 20], L: [60, 40, 40] };

/** The upper ends, in kg. Each range begins where the one before ends. */
const WEIGHTS = [1, 2, 5, 10, 20, 30];

export interface WeightRange {
  weightMin?: number;
  weightMax?: number;
}

export const WEIGHT_RANGES: WeightRange[] = WEIGHTS.map((weightMax, index) => ({
  weightMin: WEIGHTS[index - 1],
  weightMax,
}));

/** A product may have a class that is no choice any more, which then stands as it is. */
export function packageSizes(current: string, unit: LengthUnit) {
  const choices = Object.entries(PACKAGE_SIZES).map(([value, sides]) => ({
    value,
    label: `${value} · ${sides.map((side) => (unit === 'm' ? side / 100 : side)).join(' × ')} ${unit}`,
  }));
  const isKnown = !current || current in PACKAGE_SIZES;
  return isKnown ? choices : [...choices, { value: current, label: current }];
}

const isSameRange = (one: WeightRange, other: WeightRange) =>
  one.weightMax === other.weightMax && (one.weightMin ?? 0) === (other.weightMin ?? 0);

export function weightRanges(current: WeightRange, unit: WeightUnit) {
  const isKnown = !current.weightMax || WEIGHT_RANGES.some((range) => isSameRange(range, current));
  return (isKnown ? WEIGHT_RANGES : [...WEIGHT_RANGES, current]).map((range) => {
    const [from, to] = [range.weightMin ?? 0, range.weightMax ?? 0].map((kg) =>
      unit === 'g' ? kg * 1000 : kg,
    );
    return { range, label: `${from}–${to} ${unit}`, isChosen: isSameRange(range, current) };
  });
}
