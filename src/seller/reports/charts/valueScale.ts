/*
 * Turns values into heights on a plot, on a scale from 0 to 1 when there are none.
 */
import { scaleLinear } from 'd3-scale';

import type { Plot } from './ChartFrame';

const HEADROOM = 10;

/** Begins at 0, unless there are losses. */
export function valueScale(values: readonly number[], { top, bottom }: Plot) {
  const low = Math.min(0, ...values);
  return scaleLinear([low, Math.max(0, ...values) || low + 1], [bottom, top + HEADROOM]);
}
