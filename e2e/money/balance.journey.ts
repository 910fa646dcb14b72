/*
 * Moves money in and out of the wallet and checks the sums on its card. Each test first tries
 * inputs that must be refused, then makes the real payment, so a wrongly accepted attempt would
 * show in the balance. Alerts have to be answered before the next step, as they lie over the form.
 * Where an answer is lost, the sandbox keeps the payment and the test buys again to see that it
 * counts once.
 */
import type { Page } from '@playwright/test';

import { answerAlert, button } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';

const blackCard = (page: Page) => page.getByRole('group', { name: 'Zwiventa Black card' });

test('a top-up in USDC shows its address only after the network rules, and is credited by its hash', async ({
  app,
  page,
}) => {
  await app.start();
  await app.open('CorvantaPayHome', { action: 'topup' });

  // Just under the minimum of 5, to test the edge of the range.
  await page.getByRole('textbox', { name: 'USDC' }).fill('4.99');
  await button(page, 'Continue').click();
  await expect(page.getByRole('alertdialog')).toContainText('Amount between 5 and 10000 USDC');
  await answerAlert(page, 'OK');
  // This could mean five or five thousand, so it has to be refused with an explanation instead of
  // being read either way.
  await page.getByRole('textbox', { name: 'USDC' }).fill('5.000');
  await button(page, 'Continue').click();
  await expect(page.getByRole('alertdialog')).toContainText('no separator for thousands');
  await answerAlert(page, 'OK');
  await button(page, '25 USDC').click();
  await button(page, 'Continue').click();

  const qrCode = page.getByRole('img', { name: 'QR code of the address' });
  await expect(page.getByText('25.003171')).toBeVisible();
  // The amount may be seen at once, but the code with the address has to wait until the network
  // has been confirmed.
  await expect(qrCode).toBeHidden();
  await button(page, 'Got it: USDC on Polygon').click();
  await expect(qrCode).toBeVisible();

  await button(page, 'Not credited yet? Paste the hash').click();
  await page.getByLabel('Transaction hash').fill('0x1234');
  await button(page, 'Verify').click();
  await expect(page.getByRole('alertdialog')).toContainText('66 characters');
  await answerAlert(page, 'OK');
  // 0x and 32 times two characters make 2 + 64 = 66, the length asked for. The spaces around it
  // must be trimmed, and capital letters accepted.
  await page.getByLabel('Transaction hash').fill(` 0x${'aB'.repeat(32)} `);
  await button(page, 'Verify').click();
  await expect(page.getByText('Top-up credited')).toBeVisible();
  await expect(blackCard(page)).toContainText('273.50');

  await button(page, 'Top up').click();
  await button(page, 'Continue').click();
  await button(page, 'Cancel top-up').click();
  await answerAlert(page, 'Yes');
  await expect(page.getByText('Top-up pending')).toBeHidden();
});

test('a pack bought again after a lost answer is charged once', async ({ app, page, sandbox }) => {
  await app.start();
  await app.open('CorvantaPayHome', { action: 'packages' });
  const code = page.getByLabel('Discount code');

  // An expired code has to stop the purchase before any confirmation to buy appears.
  await code.fill('summer');
  await button(page, '50.00 rAVUD').click();
  await expect(page.getByRole('alertdialog')).toContainText('This discount code has expired.');
  await answerAlert(page, 'OK');

  await code.fill(' save20 ');
  // Every answer is lost until restore is called, so the app's own repeated attempts can't succeed
  // either.
  await sandbox.lose('POST wallet-offline/packages/:id/buy', { times: Infinity });
  await button(page, '50.00 rAVUD').click();
  // The code takes 20 percent off: 50.00 − 10.00 = 40.00. It is typed in small letters with spaces
  // around it and still has to be recognised.
  await expect(page.getByRole('alertdialog')).toContainText('5,500 vCVQ for 40.00 rAVUD (instead of 50.00)');
  await answerAlert(page, 'Buy');
  await answerAlert(page, 'OK');
  // Restored before the second press, which must finish the first purchase rather than complain of
  // a used code.
  await sandbox.restore();
  // The code was used by the purchase that nobody answered.
  await button(page, '50.00 rAVUD').click();
  await expect(page.getByText('+5,500 vCVQ')).toBeVisible();
  await expect(code).toHaveValue('');
  await app.idle();
  // The card starts at 248.50, as 273.50 after a top-up of 25 shows in the first test. One charge
  // of 40.00 leaves 208.50; two would leave 168.50.
  await expect(blackCard(page)).toContainText('208.50 · 17,900');

  // Too little for the pack of 10.00, so confirming leads to an offer to top up.
  await sandbox.run('ledger/balance', { token: 'rAVUD', amount: 3 });
  await button(page, '10.00 rAVUD').click();
  await answerAlert(page, 'Buy');
  await answerAlert(page, 'Top up');
  await expect(page.getByRole('heading', { name: 'Top up rAVUD' })).toBeVisible();
});

test('a transfer keeps locked vCVQ out of reach, and reaches the other member’s activity', async ({
  app,
  otherApp,
  page,
}) => {
  await app.start();
  await app.open('CorvantaPayHome');
  await button(page, 'Send').click();
  const sheet = page.getByRole('dialog');
  const send = sheet.getByRole('button', { name: 'Send', exact: true });

  await sheet.getByLabel('@username').fill('nobody');
  await sheet.getByRole('button', { name: 'Search' }).click();
  await expect(page.getByText('No user with this username.')).toBeVisible();
  // The leading @ and an unfinished name must still find the member.
  await sheet.getByLabel('@username').fill('@li');
  await sheet.getByRole('button', { name: /@liam/ }).click();

  // One more than the 8,400 that can be sent. MAX then has to fill in exactly the unlocked part,
  // not the whole balance.
  await sheet.getByLabel('Amount').fill('8401');
  await expect(sheet.getByText('Not enough unlocked vCVQ')).toBeVisible();
  await expect(send).toBeDisabled();
  await button(page, 'MAX').click();
  await send.click();
  await expect(page.getByRole('alertdialog')).toContainText('8,400 vCVQ → @liam');
  await answerAlert(page, 'Send');
  await expect(page.getByText('To @liam')).toBeVisible();

  // The receiver signs in to an app of their own, so the entry seen there comes from the shared
  // ledger.
  await otherApp.start({ member: 'liam' });
  await otherApp.open('BankingHome');
  await expect(otherApp.page.getByText('From @ava')).toBeVisible();
  await expect(otherApp.page.getByText('+8,400 vCVQ')).toBeVisible();
});
