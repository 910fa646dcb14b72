import type { SLOW_LINE_FAULTS } from './slowLine.ts';

/**
 * The forms that still do wrong on a slow line, by feature. These lists may only shrink: a form that does right fails
 * the sweep as long as it is listed. The forms of a feature without a list are only reported on.
 */
export const OPEN_FORMS: Record<keyof typeof SLOW_LINE_FAULTS, Record<string, string[]>> = {
  'loses edits': {},
  'makes two': {},
  'fails in silence': {},
};
