/*
 * Covers a store's life, from who may open one to its deletion, along with its team, its
 * sponsorship and its shipping countries. Where a change must reach somebody else, a second app
 * plays that person: a buyer who searches, or a manager on the team. The sandbox takes the steps
 * that have no screen here, such as the approval, a customer's order or a failing server. Most
 * checks come in pairs, before and after such a step, so their order matters.
 */
import { answerAlert, button, field, pickPicture, tap, toast, topButton } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';
import { sampleParams } from '../support/routeSamples.ts';

test('who may not sell learns why, and always lands back in buyer mode', async ({ app, page }) => {
  // Found anew at each use, so the one locator serves both members below.
  const buyerHome = page.getByRole('tab', { name: 'Home', exact: true });
  await app.start({ member: 'liam' });
  await app.open('sellerHomepage');
  await expect(button(page, 'Open personal account')).toBeVisible();
  await tap(page, 'Open business account');
  await app.expectRoute('CorvantaBank');
  // Leaving the bank must lead to the buyer's tabs, not back into the seller's screen that sent
  // the member there.
  await app.back();
  await expect(buyerHome).toBeVisible();

  await app.start({ member: 'elena' });
  await app.open('sellerHomepage');
  await expect(page.getByText(/blurred/)).toBeVisible();
  await tap(page, 'Not now');
  await expect(buyerHome).toBeVisible();
});

test('a member opens a store, which buyers find once it was approved', async ({
  app,
  page,
  sandbox,
  otherApp,
}) => {
  await Promise.all([app.start(), otherApp.start({ member: 'liam' })]);
  await app.open('sellerHomepage');
  await topButton(page, 'Add store').click();
  await tap(page, 'Save');
  await expect(page.getByText('Please enter a valid store name')).toBeVisible();

  await pickPicture(page, 'Picture');
  // Another member's store has this name already, so the save below is refused. The other fields
  // aren't filled again and must outlast that refusal.
  await field(page, 'Store name').fill('Terra Ceramics');
  await field(page, 'Description').fill('Maps of places that never were.');
  await tap(page, 'Books', 'Accepted tokens');
  await page.getByRole('checkbox', { name: 'vCVQ' }).click();
  // Closes the list of tokens, so that Save can be tapped.
  await page.keyboard.press('Escape');
  await tap(page, 'Save');
  await expect(toast(page, 'This store name is already in use')).toBeVisible();
  await field(page, 'Store name').fill('Lost Atlas');
  await tap(page, 'Save');
  await app.expectRoute('Stores');
  await expect(page.getByText('Maps of places that never were.')).toBeVisible();
  await app.back();
  await app.expectRoute('sellerHomepage');

  // Works for a store that must be missing as well as for one that must be there. The wait for
  // idle matters for the count of 0, which would otherwise pass before the search has answered.
  const findsStore = async (count: number) => {
    await otherApp.home();
    await otherApp.open('ZibboSearchScreen');
    await otherApp.page.getByRole('searchbox').fill('Lost Atlas');
    await otherApp.idle();
    await expect(otherApp.page.getByRole('button', { name: /Lost Atlas/ })).toHaveCount(count);
  };
  // A store that was just saved is still hidden from buyers. Without this check, the 1 below would
  // not prove that the approval made the difference.
  await findsStore(0);
  await sandbox.settle('ava', 'Approve the store');
  await findsStore(1);

  await page.getByRole('button', { name: /Lost Atlas/ }).click();
  // A change to an approved store sends it back for review, as the toast says.
  await field(page, 'Description').fill('Maps, and a globe.');
  await tap(page, 'Save');
  await expect(toast(page, "Store saved. It's back in review")).toBeVisible();
});

test('a seller hides a store, closes and reopens another, and deletes it', async ({
  app,
  page,
  sandbox,
  otherApp,
}) => {
  // Opens the menu of one store, then taps the steps in the order given, confirmations included.
  async function act(store: string, ...steps: string[]) {
    await tap(page, `Store actions: ${store}`, ...steps);
  }
  async function hide(store: string) {
    await act(store, 'Hide for a while');
    // OK takes the date that the picker offers, so the test names no day of its own.
    for (const label of ['Start date, dd/mm/yyyy', 'End date, dd/mm/yyyy']) {
      await tap(page, label, 'OK');
    }
    await tap(page, 'Confirm');
  }
  await Promise.all([app.start({ member: 'sofia' }), otherApp.start()]);
  await app.open('Stores');
  await expect(page.getByText('3/5')).toBeVisible();
  await expect(page.getByRole('button', { name: /Black Friday Month/ })).toBeVisible();

  // It is sent once more where the server broke.
  await sandbox.fail('PUT stores/:id/invisible', { times: 2 });
  // The first try and its repeat use up both failures, so this attempt ends in the toast and the
  // next one goes through.
  await hide('Terra Ceramics');
  await expect(toast(page, 'The store could not be changed')).toBeVisible();
  // Still two active stores: the failed attempt must not leave the store shown as invisible.
  await expect(button(page, 'Active')).toHaveCount(2);
  await hide('Terra Ceramics');
  await expect(button(page, 'Invisible')).toBeVisible();
  await otherApp.open('AllShopsDirectory');
  await otherApp.page.getByPlaceholder('Search shops by name').fill('ce');
  await expect(otherApp.page.getByRole('button', { name: /Terra Ceramics/ })).toHaveCount(0);

  // The same words twice: first the entry in the menu, then the button that confirms it.
  await act('Casa Luce', 'Close store', 'Close store');
  // The label of a store's state is also its switch, and tapping "Closed" opens the store again.
  await button(page, 'Closed').click();
  await expect(button(page, 'Active')).toBeVisible();
  await act('Casa Luce', 'Delete store', 'Delete');
  await expect(page.getByText('Casa Luce')).toHaveCount(0);
});

test('what a sponsorship costs stands in the middle of its row', async ({ app, page }) => {
  await app.start({ member: 'sofia' });
  await app.open('Stores');
  await tap(page, 'Store actions: Terra Ceramics', 'Sponsor store');
  const plan = page.getByRole('radio', { name: /^7 days/ });
  await expect(plan).toBeVisible();
  // Measures how far the middle of the row's first text lies from the middle of the row, in
  // pixels. A row at 100 with a height of 60 has its middle at 130; a text at 121 with a height of
  // 20 has it at 131. The result is 1, which passes. The sign is dropped, so too high and too low
  // count alike.
  const offCentre = () =>
    plan.evaluate((row) => {
      const [around, name] = [row, row.querySelector('[dir="auto"]')!].map((element) =>
        element.getBoundingClientRect(),
      );
      return Math.abs(around!.top + around!.height / 2 - name!.top - name!.height / 2);
    });
  expect(await offCentre()).toBeLessThan(2);
});

test('a Manager works in the store until they leave its team, and a paid order counts at once', async ({
  app,
  page,
  sandbox,
  otherApp,
}) => {
  const manager = otherApp.page;
  await Promise.all([app.start({ member: 'sofia' }), otherApp.start({ member: 'hana' })]);
  await app.open('Stores');
  await tap(page, 'Store actions: Terra Ceramics', 'Team');
  await page.getByPlaceholder('Search by @username or name').fill('@hana');
  await tap(page, /^Hana Kim/, 'Manager', 'Add Manager');
  await expect(button(page, /^Hana Kim/)).toBeVisible();

  await otherApp.open('sellerHomepage');
  await expect(button(manager, 'Add product').first()).toBeVisible();
  await tap(manager, 'Sales');
  await tap(manager, '7D');
  // The label alone stays the same, so this takes its parent, which holds the amount too.
  const revenue = manager.getByText('Revenue', { exact: true }).locator('..');
  // Read before the order is placed, to have something to compare with.
  const before = await revenue.textContent();
  await sandbox.actAs('ava', 'POST', '/market/cart', { productId: 501, total_qty: 1 });
  await sandbox.actAs('ava', 'POST', '/market/order', {
    addressId: 1,
    payWith: 'USDC',
    shippingMethods: [{}],
  });
  // Leaving the period and returning to it brings in the new figures without opening the screen
  // again.
  await tap(manager, '30D', '7D');
  await expect(revenue).not.toHaveText(before ?? '');
  await tap(manager, /^Ava Moretti/);
  await expect(manager.getByText(/^#/).first()).toBeVisible();
  await tap(manager, 'Message customer');
  await otherApp.expectRoute('ChatMessages');

  // Starts again from home, so that the team is left from the seller's screen and not from the
  // chat.
  await otherApp.home();
  await otherApp.open('sellerHomepage');
  await tap(manager, 'Team');
  await expect(button(manager, 'Add Seller')).toBeVisible();
  await tap(manager, 'Leave this team');
  await answerAlert(manager, 'Leave');
  await otherApp.expectRoute('sellerHomepage');
  // The store must disappear for the manager at once, without a new start.
  await expect(manager.getByText('Terra Ceramics')).toHaveCount(0);
});

test('on a small phone, a country to deliver to is found after "Try again", and above the keyboard', async ({
  app,
  guard,
  page,
  sandbox,
}) => {
  // The country list that fails below leaves an error in the console, which is expected here.
  guard.allowConsoleError(/500/);
  await page.setViewportSize({ width: 320, height: 640 });
  await app.start({ member: 'sofia' });
  // Has to be set before the screen opens, since the list may be asked for from then on.
  await sandbox.fail('GET country');
  await app.open('ShippingRates', sampleParams('ShippingRates'));
  await tap(page, '+ Add countries');
  // By hand, since the browser would also scroll to it where a member can't.
  await page.getByText('Couldn’t load this').hover();
  await page.mouse.wheel(0, 400);
  // With a ratio of 1 the whole button must be in view; a visible edge would not do.
  await expect(button(page, 'Try again')).toBeInViewport({ ratio: 1 });
  await tap(page, 'Try again');
  const country = (name: string) => page.getByRole('checkbox', { name });
  await country('Italy').click();
  // What a keyboard leaves of a small phone.
  await page.setViewportSize({ width: 320, height: 370 });
  await page.getByPlaceholder('Search a country').fill('ja');
  await country('Japan').click();
  // Italy was ticked before the search and Japan during it, so 1 + 1 shows that searching keeps
  // earlier choices.
  await expect(page.getByText('2 selected')).toBeVisible();
});
