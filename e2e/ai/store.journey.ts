/*
 * Takes a member from interview answers to a finished store, with the request to start it lost on
 * the way. The sandbox plays the server: it sets the balance, loses a request and finishes the
 * draft, while the page is pressed as a member would. The order matters, for the loss has to be
 * set before Pay is pressed.
 */
import { field, tap, toast } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';

const START = 'POST ai-store/draft';

test('a store is paid once, corrected and put on sale', async ({ app, page, sandbox }) => {
  const answers = { mode: 'interview', lang: 'en', answers: {} };
  await sandbox.actAs('ava', 'POST', `/api/ai-store/draft`, answers);
  // 3 has to be too little and 50, set further down, enough: the same button is disabled with the
  // first balance and enabled with the second.
  await sandbox.run('ledger/balance', { username: 'ava', token: 'rAVUD', amount: 3 });
  await app.start();
  await app.open('ZibboAiWizard');
  await tap(page, /^A few questions/);
  await field(page, 'What do you sell?').fill('Handmade mugs');
  await tap(page, 'Send', 'Skip', 'Elegant', '€20 to €50', 'Skip', 'Skip');

  const pay = page.getByRole('button', { name: /^✨ Pay [\d.]+ rAVUD and create$/ });
  await expect(pay).toBeDisabled();
  await tap(page, 'Top up');
  await app.expectRoute('CorvantaPayHome');
  await sandbox.run('ledger/balance', { username: 'ava', token: 'rAVUD', amount: 50 });
  // The sheet takes the first press.
  await expect(page.getByRole('dialog')).toBeVisible();
  await app.back();
  await expect(page.getByRole('dialog')).toBeHidden();
  await app.back();
  await expect(pay).toBeEnabled();
  await sandbox.lose(START);
  // A tap right after "Top up" has gone might still be meant for it.
  await page.waitForTimeout(500);
  await pay.click();

  await expect(page.getByRole('heading', { name: '✨ Your store is being made' })).toBeVisible();
  // One press leads to two requests: the lost one and its repeat.
  await expect.poll(() => sandbox.requests(START)).toHaveLength(2);
  await sandbox.settle('ava', 'Finish the draft');
  await field(page, 'A name of your own').fill('Ava and the kiln');
  await tap(page, 'Check');
  await expect(page.getByRole('button', { name: /^Ava and the kiln/ })).toContainText(/free/i);
  await tap(page, '🚀 Create the store');
  await expect(toast(page, 'Your store is here')).toBeVisible();
});
