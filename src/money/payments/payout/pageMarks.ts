/*
 * Turns a page count and the current page, counted from 0, into the marks of a pager.
 */
import { range } from 'es-toolkit';

const MOST_DOTS = 5;
const DOTS_AT_EACH_END = 3;

export interface PageMark {
  lit: boolean;
  /** The pill that stands for all the pages in the middle. */
  wide?: boolean;
}

/**
 * For 10 pages `tail` is 7: pages 3 to 6 light the pill, and page 7 lights the first dot after it.
 */
export function pageMarks(count: number, page: number): PageMark[] {
  const dots = (from: number, to: number) => range(from, to).map((index) => ({ lit: index === page }));
  if (count <= MOST_DOTS) return dots(0, count);
  const tail = count - DOTS_AT_EACH_END;
  return [
    ...dots(0, DOTS_AT_EACH_END),
    { wide: true, lit: page >= DOTS_AT_EACH_END && page < tail },
    ...dots(tail, count),
  ];
}
