import { direction } from './direction';
import type { ScrolledFromStart, scrollPlace as place } from './scrolledFromStart';

// From right to left, the browser counts down from zero.
export const scrolledFromStart: ScrolledFromStart = ({ contentOffset }) => {
  'worklet';
  return Math.abs(contentOffset.x);
};

export const scrollPlace: typeof place = (fromStart) => (direction.isRTL ? -fromStart : fromStart);
