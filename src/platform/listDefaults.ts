import { SteadyCell } from './SteadyCell';

/**
 * A list stays where it is scrolled to, so that what is added at its top is seen there. The library would hold the first
 * row in place instead, and push the new one out of sight. Long lists ask for that once they are scrolled far down.
 */
export const listDefaults = {
  CellRendererComponent: SteadyCell,
  maintainVisibleContentPosition: { disabled: true },
};
