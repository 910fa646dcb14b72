/*
 * Measures the rendered page for sideways overflow and expects an empty list of complaints. The
 * measuring function is serialised and run in the browser, so its helpers are declared inside it
 * and it can use nothing from this module. It gathers three kinds of trouble: columns wider than
 * their frame, controls or texts cut at an edge, and button titles that lose lines. Plain strings
 * come back, so a failure prints what to look for.
 */
import type { Page } from '@playwright/test';

import { expect } from '../support/fixture.ts';

/** Runs in the page: what scrolls or sticks out sideways, but for the rows that are made to, and titles that are cut. */
function findTooWide(): string[] {
  const scrolls = (way: string) => way === 'auto' || way === 'scroll';
  const isColumn = (element: Element) => scrolls(getComputedStyle(element).overflowY);
  // Looks up through the ancestors. CSS computes a visible overflowX as auto once overflowY
  // scrolls, so a plain column would pass for a row without the isColumn check.
  const isInRow = (element: Element | null): boolean =>
    element !== null &&
    ((scrolls(getComputedStyle(element).overflowX) && !isColumn(element)) || isInRow(element.parentElement));

  // The nearest sideways scroller ends the walk, since it can bring the text into view. With a
  // frame ending at 300, a text ending at 301 passes and one at 302 is clipped.
  const isClipped = (element: Element) => {
    const { left, right } = element.getBoundingClientRect();
    for (let outer = element.parentElement; outer; outer = outer.parentElement) {
      const { overflowX } = getComputedStyle(outer);
      const frame = outer.getBoundingClientRect();
      if (scrolls(overflowX)) return false;
      if (overflowX !== 'visible' && (left < frame.left - 1 || right > frame.right + 1)) return true;
    }
    return false;
  };

  const columns = [...document.querySelectorAll('html, div')]
    .filter((element) => element.scrollWidth > element.clientWidth + 1 && isColumn(element))
    .map(({ scrollWidth, clientWidth }) => `a column of ${clientWidth} scrolls ${scrollWidth}`);
  const contents = [...document.querySelectorAll('[role="button"], input, textarea, [dir="auto"]')]
    .filter((element) => {
      const { left, right, width } = element.getBoundingClientRect();
      // What is wholly outside waits there to slide in.
      const isCut =
        width > 0 &&
        left < innerWidth &&
        right > 0 &&
        (left < -1 || right > innerWidth + 1 || (element.matches('[dir="auto"]') && isClipped(element)));
      return (
        isCut &&
        !element.closest('[aria-hidden="true"]') &&
        element.checkVisibility({ visibilityProperty: true }) &&
        !isInRow(element)
      );
    })
    .map(({ ariaLabel, textContent }) => `cut off: ${ariaLabel ?? textContent.slice(0, 60)}`);
  // One that takes more lines than it may have loses its last words.
  const titles = [...document.querySelectorAll('[role="button"] > [dir="auto"]')]
    .filter(
      (text) =>
        text.parentElement?.ariaLabel === text.textContent &&
        getComputedStyle(text).webkitLineClamp !== 'none' &&
        text.scrollHeight > text.clientHeight + 10,
    )
    .map(({ textContent }) => `not read to its end: ${textContent}`);
  return [...columns, ...contents, ...titles];
}

export async function expectFits(page: Page, route: string) {
  expect.soft(await page.evaluate(findTooWide), `${route} fits the window`).toEqual([]);
}
