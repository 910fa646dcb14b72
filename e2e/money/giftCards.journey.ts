/*
 * Follows one gift card from the giver's purchase to a friend's claim on the same page, where a
 * second start switches the member. The code read off the giver's screen is the link between the
 * two halves.
 */
import { answerAlert, button, field, tap } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';

test('a gift card is bought, shared by link, claimed by a friend and gone from the giver', async ({
  app,
  page,
  sandbox,
}) => {
  await app.start();
  await app.open('GiftCards');
  await tap(page, 'Gift card €250,00');
  await expect(page.getByRole('alertdialog')).toContainText('Cards from €200,00');
  await answerAlert(page, 'Later');

  await tap(page, 'Gift card €50,00');
  await button(page, /^Pay with Zwiventa balance/).click();
  await answerAlert(page, 'Pay');
  await expect(page.getByText('Your €55,00 gift card is ready')).toBeVisible();
  await tap(page, 'Go to My cards');
  await expect(page.getByText('€80,00')).toBeVisible();

  await button(page, 'Gift this card').first().click();
  await tap(page, 'Create link');
  await expect(button(page, 'Withdraw the gift')).toBeVisible();
  const code = (await button(page, /^QXGS/).last().textContent())?.match(/QXGS[\w-]+/)?.[0] ?? '';

  await app.start({ member: 'liam' });
  await app.open('GiftCards');
  // Wrapped in a sentence and lower-cased, the code must still be found by the field.
  await field(page, 'Paste the code or link').fill(`For you: ${code.toLowerCase()}!`);
  await tap(page, 'Open', 'Claim the card');
  await expect(page.getByText('The card is yours!')).toBeVisible();
  // The page now belongs to liam, so the giver's side is read from the ledger: €80 less the €55
  // card leaves 25.
  await expect.poll(() => sandbox.read('ledger/balances', { username: 'ava' })).toMatchObject({ GIFT: 25 });
});
