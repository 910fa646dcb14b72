import type { ScrolledFromStart } from './scrolledFromStart';

// From right to left, the browser counts down from zero.
export const scrolledFromStart: ScrolledFromStart = ({ contentOffset }) => {
  'worklet';
  return Math.abs(contentOffset.x);
};
