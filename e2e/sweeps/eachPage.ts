import type { SampledRoute } from '../../src/testing/routeSamples.ts';
import type { App } from '../support/driveApp.ts';

/** Shows the pages that the open route holds besides its first, one after another. */
export async function eachPage(
  { page }: App,
  { title, pages }: SampledRoute,
  whileShown: (title: string) => Promise<void>,
) {
  for (const labels of pages) {
    for (const label of labels)
      await page
        .getByRole('tab', { name: label })
        .or(page.getByRole('button', { name: label, exact: true }))
        .last()
        .click();
    await whileShown(`${title}, ${labels.join(', ')}`);
  }
}
