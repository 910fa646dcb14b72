/*
 * Covers money coming in by bank transfer and bitcoin, and going out to another member. The
 * sandbox plays the outside world: it credits or expires an invoice, or drops the answer to a
 * payout. The tests then compare what the member is told with the balance. In the bitcoin test the
 * steps build on each other, since each credit adds to the total left by the one before.
 */
import { alert, answerAlert, button } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';

test('a pack paid by bank transfer keeps its discount, and its order can be cancelled', async ({
  app,
  page,
}) => {
  // Without these permissions the browser may refuse the clipboard read further down.
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await app.start();
  await app.open('CorvantaPayHome', { action: 'packages' });
  await page.getByLabel('Discount code').fill('save20');
  await button(page, '50.00 rAVUD').click();
  await answerAlert(page, 'Bank transfer (SEPA)');
  // At €100 for 108 rAVUD, as in the next test, 50 rAVUD cost €46,30; 20 percent less is €37,04.
  await expect(alert(page)).toContainText('Plus: pay €37,04 by bank transfer?');
  await answerAlert(page, 'Continue');

  await expect(page.getByRole('heading', { name: 'Transfer €37,04' })).toBeVisible();
  await button(page, 'Copy IBAN and reference').click();
  await expect
    .poll(() => page.evaluate(() => navigator.clipboard.readText()))
    .toBe('IT00Z0000000000000000123456\nCORVANTA BT4201');

  await page.getByRole('dialog').getByRole('button', { name: 'My bank transfers' }).click();
  await expect(page.getByText('Waiting for your transfer')).toBeVisible();
  await button(page, 'Cancel transfer').click();
  await answerAlert(page, 'Cancel transfer');
  // An exact match is needed so that a longer sentence containing the word does not pass for the
  // status.
  await expect(page.getByText('Cancelled', { exact: true })).toBeVisible();
  await expect(page.getByText('Waiting for your transfer')).toBeHidden();
});

test('a bitcoin top-up credited on screen raises the balance; one that runs out loses its code', async ({
  app,
  page,
  sandbox,
}) => {
  const qrCode = page.getByRole('img', { name: 'QR code of the payment' });
  await app.start();
  await app.open('CorvantaPayHome', { action: 'topup' });
  await button(page, 'Top up with Bitcoin').click();
  await page.getByLabel('Amount (EUR)').fill('950');
  await button(page, 'Get payment details').click();
  // 950 is over the limit for an unverified member, so no payment details appear and a smaller
  // amount is picked on the same sheet.
  await expect(page.getByText('Above this amount we need to verify your identity')).toBeVisible();

  await button(page, '€100,00').click();
  await expect(page.getByText('You receive about 108 rAVUD')).toBeVisible();
  await button(page, 'Get payment details').click();
  await expect(qrCode).toBeVisible();
  // Only the first digit is checked, because the timer goes on counting during the test.
  await expect(page.getByRole('timer')).toContainText('Expires in 1');
  await sandbox.run('btc/state', { state: 'credited' });
  await expect(page.getByText('+108 rAVUD on your Corvanta balance.')).toBeVisible();
  await button(page, 'Done').click();
  await expect(page.getByLabel('Zwiventa Black card')).toContainText('356.50');
  await expect(page.getByText('→ 108.00 rAVUD')).toBeAttached();

  await page.getByRole('radio', { name: 'On-chain' }).click();
  await button(page, 'Get payment details').click();
  await expect(page.getByText('Send exactly', { exact: true })).toBeVisible();
  // The state stays open and just the time runs out, so the screen has to expire the code by
  // itself. A code still on show could be paid too late.
  await sandbox.run('btc/state', { state: 'open', secondsLeft: 0 });
  await expect(qrCode).toBeHidden();
  await expect(page.getByText('Expired', { exact: true })).toBeVisible();

  // A credited invoice that is left by closing the sheet raises the balance too.
  await button(page, 'Done').click();
  await button(page, 'Get payment details').click();
  await expect(qrCode).toBeVisible();
  await sandbox.run('btc/state', { state: 'credited' });
  await expect(page.getByText('+108 rAVUD on your Corvanta balance.')).toBeVisible();
  await button(page, 'Close').click();
  // 464.50 is exactly 108 above the 356.50 seen earlier: this credit counted once and the expired
  // invoice added nothing.
  await expect(page.getByLabel('Zwiventa Black card')).toContainText('464.50');
});

test('a payout goes to the member who was picked, once, even after a lost answer', async ({
  app,
  page,
  sandbox,
}) => {
  const recipient = page.getByLabel('Enter a user name');
  // Taps Next, checks the alert and closes it, which leaves the form as it was for the next
  // attempt.
  async function expectRefusal(text: string) {
    await button(page, 'Next').click();
    await expect(alert(page)).toContainText(text);
    await answerAlert(page, 'OK');
  }

  await app.start();
  await app.open('MenuTab');
  await page.getByRole('button', { name: 'Pay out' }).click();
  await button(page, 'Token, vCVQ').click();
  await page.getByText('USDT', { exact: true }).click();
  await page.getByLabel('Amount').fill('9');
  await expectRefusal('minimum USDT amount should be 10');

  await page.getByLabel('Amount').fill('35');
  // What a keyboard leaves of a small phone.
  await page.setViewportSize({ width: 320, height: 370 });
  await recipient.fill('lia');
  // The suggestion has to lie inside the small viewport, since a member could not pick what is
  // hidden below it.
  await expect(button(page, 'liam')).toBeInViewport();
  await button(page, 'liam').click();
  // Changing the text after a choice must drop that choice, or the payout would go to liam under
  // another name.
  await recipient.fill('liam x');
  await expectRefusal('Choose a member from the list.');

  await recipient.fill('lia');
  await button(page, 'liam').click();
  await button(page, 'Next').click();
  // The fee is half a percent: 35 × 0.005 = 0.175.
  await expect(page.getByText('- 0.175 USDT')).toBeVisible();
  // Answers are lost without end until the restore, so a repeat by the app itself cannot hide the
  // loss from the member.
  await sandbox.lose('POST user/transfer-token', { times: Infinity });
  await expectRefusal('may have gone through');
  await sandbox.restore();
  await button(page, 'Next').click();
  await expect(page.getByRole('heading', { name: /Payout for 35.* USDT/ })).toBeVisible();
  // Paying twice would have taken another 35 USDT, so this balance shows that the second tap did
  // not repeat the payout.
  expect(await sandbox.run('ledger/balance', { token: 'ETH', amount: 0 })).toMatchObject({ USDT: 20 });
});
