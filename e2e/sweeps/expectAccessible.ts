import { AxeBuilder } from '@axe-core/playwright';
import type { Page } from '@playwright/test';

import { expect } from '../support/fixture.ts';

const RULES = [
  'aria-command-name',
  'aria-input-field-name',
  'aria-toggle-field-name',
  'aria-tab-name',
  'button-name',
  'color-contrast',
  'label',
  'link-name',
];

/** Text on a ground, where the brand fixes both colours and the pair is not ours to change. */
const BRAND_PAIRS = new Set<string>([]);

interface Contrast {
  fgColor?: string;
  bgColor?: string;
}

/** Runs in the page: whatever can be pressed and does not say what it is. */
function findControlsWithoutRole(): string[] {
  return [...document.querySelectorAll('div[tabindex="0"]:not([role])')]
    .filter(
      (element) =>
        element.checkVisibility() &&
        !element.closest('[aria-hidden="true"]') &&
        getComputedStyle(element).cursor === 'pointer',
    )
    .map((element) => `no role: ${element.ariaLabel ?? element.textContent.slice(0, 60)}`);
}

/** Every control on screen has a name and a role, and text meets WCAG AA contrast. */
export async function expectAccessible(page: Page, route: string) {
  const { violations } = await new AxeBuilder({ page })
    .exclude('[aria-hidden="true"]')
    .options({ runOnly: RULES, iframes: false, resultTypes: ['violations'] })
    .setLegacyMode()
    .analyze();

  const faults = violations.flatMap(({ id, nodes }) =>
    nodes.flatMap(({ html, any }) => {
      const { fgColor, bgColor }: Contrast = any[0]?.data ?? {};
      const pair = fgColor ? `${fgColor} on ${bgColor}` : '';
      return BRAND_PAIRS.has(pair)
        ? []
        : [`${id} ${pair}: ${html.replaceAll(/ (class|style)="[^"]*"/g, '').slice(0, 160)}`];
    }),
  );
  expect
    .soft([...new Set([...faults, ...(await page.evaluate(findControlsWithoutRole))])], route)
    .toEqual([]);
}
