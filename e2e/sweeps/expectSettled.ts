import type { Page } from '@playwright/test';

import { expect } from '../support/fixture.ts';
import { touchSensorIfAsked } from './steps.ts';

const STEP_MS = 2000;

/** Runs in the page: what is wrong with the screen on top, if anything. */
function findFault(mayBeEmpty: boolean): string | undefined {
  const isShown = (element: Element) =>
    element.checkVisibility({ visibilityProperty: true }) && !element.closest('[aria-hidden="true"]');
  const shows = (selector: string) => [...document.querySelectorAll(selector)].some(isShown);

  if (shows('[data-testid="screen-error"]')) return 'the error boundary shows';
  // A bar with a value shows a position, such as a video's; one without is a loader.
  if (shows('[role="progressbar"]:not([aria-valuenow])')) return 'a loader never ends';
  if (!mayBeEmpty && shows('[data-testid="empty-state"]')) return 'a failed load reads as "nothing here"';
  if (
    !shows(
      '#root [dir="auto"], #root img, #root video, #root canvas, #root iframe, [aria-modal] [dir="auto"]',
    )
  )
    return 'the screen is blank';
  return undefined;
}

/**
 * Advances the installed clock until the screen has come to rest on something to see. A screen whose loads all fail
 * must not say that there is nothing.
 */
export async function expectSettled(page: Page, { mayBeEmpty = true } = {}) {
  await expect
    .poll(
      async () => {
        const fault = await page.evaluate(findFault, mayBeEmpty);
        if (fault) {
          // A loader under the phone's own prompt waits for the member, not for the back end.
          await touchSensorIfAsked(page);
          await page.clock.fastForward(STEP_MS);
        }
        return fault;
      },
      { intervals: [250, 500, 1000] },
    )
    .toBeUndefined();
}
