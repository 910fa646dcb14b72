/*
 * Takes members through the bank screens: opening an account, visiting its tabs and switching to a
 * business account. The sandbox plays the part of the bank by changing terms, setting balances and
 * settling the identity check between two steps of the member. Along the way the screens are also
 * tested for accessibility, each once its content is visible.
 */
import { button, pickPicture, tap } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';
import { expectAccessible } from '../sweeps/expectAccessible.ts';

test('a newcomer opens a euro account, signs the new terms and pays for it from the wallet', async ({
  app,
  page,
  sandbox,
}) => {
  await app.start({ member: 'liam' });
  await app.open('CorvantaBank');
  const fill = (label: string, text: string) => page.getByRole('textbox', { name: label }).fill(text);
  await fill('Date of birth', '1990-05-21');
  // A piece from the middle of the name must be enough to find the country.
  await fill('Nationality', 'kingd');
  await button(page, /^United Kingdom/).click();
  await fill('Address', 'Via Roma 1');
  await fill('City', 'Milano');
  await fill('Postal code', '20121');

  await button(page, 'Passport').click();
  for (const side of ['Front of the document', 'Selfie holding the document']) {
    await pickPicture(page, `${side}, Choose file`);
    // Each upload has to be finished before the next begins, and before the form is sent.
    await expect(page.getByRole('group', { name: side })).toContainText('Uploaded');
  }

  // The locator is evaluated anew on each use, so the same helper works on the switches shown
  // after the terms have changed. It toggles them, so it needs all of them off beforehand.
  const ticks = page.getByRole('switch');
  const tickAll = async () => {
    for (const tick of await ticks.all()) await tick.click();
  };
  await tickAll();
  await expectAccessible(page, 'the opening form');
  // The terms change after they were accepted but before the form is sent. Consent to the old ones
  // must not count: the switches go off and the new version has to be ticked again.
  await sandbox.run('bank/document', { kind: 'terms' });
  await tap(page, 'Open my account');
  await expect(page.getByRole('alert')).toContainText('The General Terms have changed');
  await expect(page.getByRole('switch', { checked: true })).toHaveCount(0);
  await expect(page.getByText(/CorvantaPay account \(v4,/)).toBeVisible();
  await tickAll();
  await tap(page, 'Open my account');
  await expect(page.getByText("We're verifying your identity")).toBeVisible();

  await app.home();
  // The wallet holds 4, less than the fee of 10,00, so topping up is offered first. It is raised
  // to 40 once that has been pressed.
  await sandbox.run('ledger/balance', { username: 'liam', token: 'rAVUD', amount: 4 });
  await sandbox.settle('liam', 'Accept it');
  await app.open('CorvantaBank');
  await tap(page, 'Top up Wallet');
  await sandbox.run('ledger/balance', { username: 'liam', token: 'rAVUD', amount: 40 });
  // The sheet takes the first press.
  await expect(page.getByRole('heading', { name: 'Top up rAVUD' })).toBeVisible();
  // The first Back closes just the sheet, the second leaves the wallet. Waiting in between keeps
  // the second from being swallowed by a sheet that is still closing.
  await app.back();
  await expect(page.getByRole('heading', { name: 'Top up rAVUD' })).toBeHidden();
  await app.back();
  await tap(page, 'Pay 10,00 € from Wallet');
  await expect(page.getByRole('group', { name: 'CorvantaPay Infinite' })).toContainText('LIAM CARTER');
});

test('each tab of the account can be read and left again', async ({ app, page }) => {
  await page.emulateMedia({ reducedMotion: 'reduce' });
  await app.start({ theme: 'pink' });
  await app.open('CorvantaBank');
  // Each row gives the menu, the entry in it, and a text that appears only once that tab has its
  // content. The constant typing keeps rows as triples, so they can be taken apart in the loop.
  const tabs = [
    ['Operations', 'Transfer', 'New transfer'],
    ['Operations', 'Activity', 'Studio Linea'],
    ['Operations', 'Statements', 'Proof of account details (PDF)'],
    ['More', 'Payees', 'Immobiliare Navigli'],
  ] as const;
  for (const [sheet, item, sight] of tabs) {
    await tap(page, sheet, item);
    await expect(page.getByText(sight).first()).toBeVisible();
    await expectAccessible(page, item);
  }
  await tap(page, 'More', 'Back to app');
  // Polled, since the route changes a moment after the press. Any screen other than the bank will
  // do.
  await expect.poll(app.route).not.toBe('CorvantaBank');
});

test('a seller pages through the business account and goes back to the personal one', async ({
  app,
  page,
}) => {
  await app.start({ member: 'sofia' });
  await app.open('CorvantaBank');
  await tap(page, 'Go to the business account');
  await expect(page.getByText('Business account · Marino Ceramics')).toBeVisible();
  await expectAccessible(page, 'the business account');
  // The list can grow while it is being scrolled, so one turn of the wheel may fall short. The
  // block scrolls another 3,000 pixels and looks for half a second, until the button is in view.
  await expect(async () => {
    await page.mouse.wheel(0, 3000);
    await expect(button(page, 'Load more')).toBeInViewport({ timeout: 500 });
  }).toPass();
  await tap(page, 'Load more');
  // The button goes away when no further page is left.
  await expect(button(page, 'Load more')).toBeHidden();
  await page.keyboard.press('Escape');
  await expect(page.getByRole('group', { name: 'CorvantaPay Infinite' })).toBeVisible();
});
