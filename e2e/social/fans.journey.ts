/*
 * Follows the money between creators and fans: becoming a creator, subscribing, tipping, unlocking
 * a post and setting prices. The first test changes members by starting the app again, while the
 * sandbox keeps its state, so a payment made by one shows up in the other's account. The sandbox
 * also approves the creator, sets balances, and loses, holds or refuses answers at chosen moments.
 * That shows whether a payment is counted once and whether sheets and cards keep their state.
 */
import { alert, answerAlert, button, pickPicture } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';

test('a member becomes a creator, and is paid once by a fan whose first answer is lost', async ({
  app,
  page,
  sandbox,
}) => {
  await app.start({ member: 'liam' });
  await app.open('CorvantaFans', { tab: 'creator' });
  await page.getByLabel('Full legal name').fill('Liam Walsh');
  await button(page, 'Date of birth').click();
  // Accepts the date the picker opens with.
  await button(page, 'OK').click();
  // A string label matches by substring, so the beginning of the label is enough.
  await page.getByLabel('Country (2 letters').fill('ie');
  await pickPicture(page, 'Add a photo of your ID or passport');
  // Leaves the form and comes back. The request button can be enabled afterwards only if the
  // entries and the photo were kept.
  await button(page, 'My subscriptions').click();
  await app.idle();
  await button(page, 'Creator').click();
  await expect(button(page, 'Send request')).toBeEnabled();
  await button(page, 'Send request').click();
  await expect(page.getByText('Request sent')).toBeVisible();

  // The approval comes from outside the app, so the tabs are switched again to bring the Creator
  // page up to date.
  await sandbox.run('fans/review', { member: 'liam', status: 'active' });
  await button(page, 'My subscriptions').click();
  await button(page, 'Creator').click();
  // The comma counts as a decimal point, and the stray letter in "2a0" is dropped, leaving 20.
  // Twelve months at 12.50 make 150.00, and 20 % off gives the 120.00 € on the fan's button.
  await page.getByLabel('€ per month').fill('12,5');
  await page.getByLabel('12 months: % off').fill('2a0');
  await button(page, 'Save').click();
  await expect(page.getByText('Saved.')).toBeVisible();

  await app.start({ member: 'ava' });
  await app.open('ProfileHubView', { userId: '2' });
  await button(page, /^12 months.*120\.00 €/).click();
  // The payment is made but its answer does not arrive, so the app cannot tell how it ended. The
  // second press must finish that same payment and not start another; the creator's list at the
  // end shows one subscription.
  await sandbox.lose('POST fans/creators/:id/subscribe');
  await button(page, 'Pay with rAVUD').click();
  await expect(alert(page)).toContainText('may have gone through');
  await answerAlert(page, 'OK');
  await button(page, 'Pay with rAVUD').click();
  await button(page, 'Done').click();
  // While the sheet still covers the button, the test would scroll it about, and under the bar with the name.
  await expect(page.getByRole('dialog')).toHaveCount(0);
  await button(page, 'Send a tip').click();
  await button(page, '10 €').click();
  await button(page, 'Continue').click();
  await button(page, 'Pay with rAVUD').click();
  await button(page, 'Done').click();

  await app.open('CorvantaFans');
  // There are two subscriptions by now, and the last one listed is cancelled.
  await button(page, 'Cancel renewal').last().click();
  await expect(page.getByText(/^Ends on/)).toBeVisible();
  // Loading has to settle first, or a reload still under way would use up the failure meant for
  // the one after Renew.
  await app.idle();
  await sandbox.fail('GET fans/me/subscriptions');
  await button(page, 'Renew').click();
  await expect(page.getByText('Something went wrong, try again.')).toBeVisible();
  // It is renewed all the same, beside the other one.
  await expect(button(page, 'Cancel renewal')).toHaveCount(2);

  await app.start({ member: 'liam' });
  await app.open('CorvantaFans', { tab: 'creator' });
  await expect(page.getByText('Subscription · @ava')).toHaveCount(1);
  await expect(page.getByText('Tip · @ava')).toBeVisible();
});

test('a pay-per-view post is unlocked after a top-up, and its sheet stays while the payment runs', async ({
  app,
  page,
  sandbox,
}) => {
  // A balance of 1 is too low for the post. The sheet stays open with the message, so payment can
  // be tried again once the balance is 50.
  await sandbox.run('ledger/balance', { token: 'rAVUD', amount: 1 });
  await app.start();
  await app.open('PostDetail', { postId: '471' });
  await button(page, 'Unlock').click();
  await button(page, 'Pay with rAVUD').click();
  await expect(page.getByText('Your balance is too low.')).toBeVisible();

  await sandbox.run('ledger/balance', { token: 'rAVUD', amount: 50 });
  const release = await sandbox.hold('POST fans/posts/:id/unlock');
  await button(page, 'Pay with rAVUD').click();
  await expect(button(page, 'Paying…')).toBeVisible();
  // Back is pressed while the payment is held. The sheet must ignore it, because Done is pressed
  // in it after the release.
  await app.back();
  await release();
  await button(page, 'Done').click();
  await expect(button(page, 'Unlock')).toBeHidden();
  // Looks for the picture by part of its address and asks that it be in the document, not that it
  // be on screen.
  await expect(page.locator('img[src*="desert-dunes"]').first()).toBeAttached();
});

test('a creator puts a price on a new post', async ({ app, page, sandbox }) => {
  await app.start({ member: 'maya' });
  await app.open('CreatePost');
  await button(page, 'Who can see this post: Everyone').click();
  await page.getByRole('radio', { name: 'Pay-per-view' }).click();
  // Half a euro is refused. The next price is typed with a comma and rounded to whole cents, so
  // 4,999 becomes 5.00.
  await page.getByLabel('Price in €').fill('0.5');
  await button(page, 'Save').click();
  await expect(page.getByText('The price is outside the allowed range.')).toBeVisible();
  await page.getByLabel('Price in €').fill('4,999');
  await button(page, 'Save').click();
  await expect(button(page, 'Who can see this post: Pay-per-view · 5.00 €')).toBeVisible();
  // The price so far belongs to a post that is not published, so no lock may have been sent to the
  // server.
  expect(await sandbox.requests('POST fans/posts/:id/lock')).toEqual([]);
});

test('an edit and a price set from the menu both stay on the card', async ({ app, page, sandbox }) => {
  await app.start({ member: 'maya' });
  await app.open('ProfileHubView', { userId: 4 });
  await button(page, /^Up at 4:30/).click();
  const card = page.getByTestId('post-101');
  // The menu is opened from this card, but its options are looked up on the whole page.
  const choose = async (option: RegExp) => {
    await button(card, 'Post options').click();
    await button(page, option).click();
  };

  await choose(/^Who can see this post/);
  await page.getByRole('radio', { name: 'Pay-per-view' }).click();
  await page.getByLabel('Price in €').fill('2.5');
  await page.getByRole('dialog').getByRole('button', { name: 'Save' }).click();
  await expect(page.getByLabel('Price in €')).toBeHidden();

  await choose(/^Edit/);
  // The edit page must already know the price set a moment ago from the card's menu.
  await expect(page.getByText('Pay-per-view · 2.50 € · Corvanta Fans')).toBeVisible();
  await page.getByRole('textbox', { name: 'Post text' }).fill('Worth the alarm');
  const release = await sandbox.hold('PUT post/:id');
  await button(page, 'Save').click();
  // The post is read before the edit goes out, and that read has to work.
  await expect.poll(() => sandbox.requests('PUT post/:id')).toHaveLength(1);
  // From here the next read of the post fails, so the new text on the card has to come from the
  // edit itself. Set before the save was out, the failure would have hit the earlier read.
  await sandbox.fail('GET post/101');
  await release();
  await expect(card).toContainText('Worth the alarm');
});
