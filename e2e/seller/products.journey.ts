/*
 * Takes a product from an empty form to a buyer's search result, then through a rename that fails
 * once. The seller works in one app and the buyer searches in another, so a match there proves
 * that the change reached the server and not just the seller's screen.
 */
import { button, field, pickPicture, tap, toast, topButton } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';

test('a seller lists a product, which a buyer then finds, and renames it', async ({
  app,
  page,
  sandbox,
  otherApp,
}) => {
  await Promise.all([app.start({ member: 'sofia' }), otherApp.start({ member: 'ava' })]);
  await app.open('Product');
  await topButton(page, 'Add product').click();
  await tap(page, 'Save');
  // The message has to be in view, not merely present, so that a seller at the Save button sees
  // why nothing happened.
  await expect(page.getByText('Please fill this in').first()).toBeInViewport();

  await pickPicture(page, 'Add photos or videos');
  await tap(page, 'Turn', 'Done');
  await expect(button(page, 'Remove item 1')).toBeVisible();
  await field(page, 'Product name').fill('Moon jar');
  await field(page, 'Description').fill('White porcelain, thrown in two halves.');
  await field(page, 'Full price').fill('80,5');
  await field(page, 'Cost per item').fill('20');
  await field(page, 'Inventory').fill('3');
  await field(page, 'SKU').fill('JAR-1');
  await tap(page, 'Store');
  await topButton(page, 'Terra Ceramics').click();
  await tap(page, /^Category/);
  // Without exact, any radio whose name contains "home" would match too.
  await page.getByRole('radio', { name: 'Home', exact: true }).click();
  await tap(page, 'New', 'Active', /^S · /, '0–1 kg', 'Preview');
  await expect(page.getByRole('heading', { name: 'Moon jar' })).toBeVisible();
  // Coming back from the preview must leave the form filled, since nothing is typed again before
  // Save.
  await app.back();
  await tap(page, 'Save', 'NO');
  await app.expectRoute('Product');
  await expect(page.getByText('3 available • Terra Ceramics').first()).toBeVisible();

  const findsProduct = async (name: string) => {
    await otherApp.home();
    await otherApp.open('ZibboSearchScreen');
    await otherApp.page.getByRole('searchbox').fill(name);
    // The name is a pattern that may match anywhere in the label. "Moon jar" would also match
    // "Moon jar, large", so the rename is proved by searching for the longer name.
    await expect(otherApp.page.getByRole('button', { name: new RegExp(name) }).first()).toBeVisible();
  };
  await findsProduct('Moon jar');

  await button(page, /^Moon jar/).click();
  await field(page, 'Product name').fill('Moon jar, large');
  await sandbox.fail('PUT products/:id', { status: 500 });
  await tap(page, 'Save');
  await expect(toast(page, 'We couldn’t save your product changes')).toBeVisible();
  // The new name isn't typed again: it has to survive the refused save.
  await tap(page, 'Save');
  await app.expectRoute('Product');
  await findsProduct('Moon jar, large');
});
