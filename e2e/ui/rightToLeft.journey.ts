/*
 * Checks the layout in Arabic: where sideways lists begin, which way a slider goes, and in what
 * order figures stand on a line. Each is judged by the boxes that the browser reports, not by
 * styles. For the figures, `figuresOf` runs inside the page and returns their order twice, as
 * written and as seen, and the test compares the two.
 */
import type { Locator } from '@playwright/test';

import { button } from '../support/controls.ts';
import { middleOf, slideFingers } from '../support/fingers.ts';
import { expect, test } from '../support/fixture.ts';
import { PHONE } from '../support/phone.ts';
import { sampleParams } from '../support/routeSamples.ts';

async function expectToStartAtTheRight(items: Locator) {
  await expect(items.first()).toBeInViewport({ ratio: 0.9 });
  // `x` is the left edge, so the first item has to lie wholly in the right half. It is polled, as
  // the list may still be scrolling to its start.
  await expect
    .poll(async () => (await items.first().boundingBox())?.x)
    .toBeGreaterThan(PHONE.viewport.width / 2);
}

test('in Arabic sideways lists and grids start at the right', async ({ app, page }) => {
  await app.start({ lang: 'ar' });
  await app.open('movaroHome');
  await expectToStartAtTheRight(page.getByTestId(/^movaro-title-/));

  await app.open('MusicSoundPage', sampleParams('MusicSoundPage'));
  const heading = page.getByRole('heading', { name: 'منشورات بهذا الصوت' });
  await expectToStartAtTheRight(heading.locator('xpath=following::*[@role="button"]'));
});

test('in Arabic a slider follows the finger', async ({ app, page }) => {
  await app.start({ lang: 'ar' });
  await app.open('KitGallery');
  await button(page, 'Fields').click();
  const slider = page.getByRole('slider', { name: 'Radius' });
  await slider.scrollIntoViewIfNeeded();
  const { x, y } = await middleOf(slider);
  const { width } = (await slider.boundingBox())!;
  await slideFingers(page, [
    { x, y },
    { x: x - 0.3 * width, y },
  ]);
  // From the middle, at 0.5, the finger goes left by 0.3 of the width. Where the right is the
  // start, that adds up to 0.8; a slider that ignored the direction would stand near 0.2. One
  // decimal of precision allows less than 0.05 either way.
  await expect.poll(async () => Number(await slider.getAttribute('aria-valuenow'))).toBeCloseTo(0.8, 1);
});

/** Runs in the page: the figures of a line as they are written, and as they stand from left to right. */
function figuresOf(line: Element) {
  const found: { figure: string; left: number }[] = [];
  // Text nodes come in the order of the document, which gives the written order even when a line
  // is made of several elements.
  const texts = document.createTreeWalker(line, NodeFilter.SHOW_TEXT);
  for (let text = texts.nextNode(); text; text = texts.nextNode()) {
    // The separators belong to the pattern, so ٢٤٨٫٥٠ is one figure and not two.
    for (const { 0: figure, index } of (text.nodeValue ?? '').matchAll(/[٠-٩٬٫]+/g)) {
      const range = document.createRange();
      range.setStart(text, index);
      range.setEnd(text, index + figure.length);
      found.push({ figure, left: range.getBoundingClientRect().left });
    }
  }
  const names = (all: typeof found) => all.map(({ figure }) => figure);
  // Sorted by left edge. If the first figure stood to the right of the second, `shown` would have
  // them the other way round.
  return { written: names(found), shown: names(found.toSorted((a, b) => a.left - b.left)) };
}

test.describe('on a phone with Arabic digits', () => {
  // Sets the locale of the browser, apart from the language of the app, so Arabic digits are tried
  // with English words too.
  test.use({ locale: 'ar-EG' });

  for (const lang of ['en', 'ar'] as const) {
    test(`two figures on a line from the left don't change places, in ${lang}`, async ({ app, page }) => {
      await app.start({ lang });
      for (const [route, line] of [
        ['CorvantaPayHome', /^\P{L}*٢٤٨٫٥٠\P{L}* · /u],
        ['corvinJobs', /^EUR .* – /],
      ] as const) {
        await app.open(route);
        const { written, shown } = await page.getByText(line).first().evaluate(figuresOf);
        // Without two figures there is no order to compare, and two empty lists would be equal.
        expect(written).toHaveLength(2);
        expect(shown).toEqual(written);
      }
    });
  }
});
