/*
 * Follows ads from both sides: a member who sees, opens and reports one, and a member who pays for
 * one that somebody else then taps. The events posted to the sandbox are the measure of what was
 * counted. In the second test the campaign has to be approved and topped up before the other phone
 * looks for it.
 */
import { answerAlert, button, field, tap, topButton } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';

test('an ad is counted once, leads to its page, and is gone for good once reported', async ({
  app,
  page,
  sandbox,
}) => {
  // Reduces the posted events to their types in order, so that a repeated impression would show in
  // the list.
  const events = async () =>
    (await sandbox.requests('POST ads/events')).map(({ body }) => (body as { type: string }).type);
  await app.start();
  await app.open('Fennik');
  // A locator is looked up anew at each use, so this one also serves after the relaunch.
  const ad = page.getByTestId('ad').filter({ hasText: 'Draw a summer' });
  await ad.getByText('Draw a summer').scrollIntoViewIfNeeded();
  await expect.poll(events).toEqual(['impression']);

  const opened = page.context().waitForEvent('page');
  await tap(ad, /^See the course/);
  const outside = await opened;
  await expect(outside.getByRole('heading', { name: 'Draw a summer' })).toBeVisible();
  await outside.close();
  // Coming back from the advertiser's page must not count a second impression.
  await expect.poll(events).toEqual(['impression', 'click']);

  await tap(ad, 'Ad options');
  // The menu and the alert that follows both say "Report ad", and each needs its own tap.
  await topButton(page, 'Report ad').click();
  await answerAlert(page, 'Report ad');
  await expect(ad).toHaveCount(0);
  await expect(page.getByText('Come aboard').filter({ visible: true })).toBeVisible();

  await app.launch();
  await app.open('Fennik');
  // Waits until the feed shows some ad. Otherwise the reported one could seem gone merely because
  // nothing had loaded.
  await expect(page.getByTestId('ad').first()).toBeAttached();
  await expect(ad).toHaveCount(0);
});

test('a member promotes a post, which others see and tap, and reads what came of it', async ({
  app,
  page,
  sandbox,
  otherApp,
}) => {
  await app.start();
  await app.open('SnapingPost', { user_id: '1' });
  await button(page, /^Sponsor this post/)
    .first()
    .click();
  await tap(page, 'Create the ad account');
  await field(page, 'Campaign name').fill('Posters');
  // The budget is typed with a decimal comma, which the form has to accept.
  await field(page, 'Budget (USDC)').fill('12,5');
  await tap(page, 'Next', 'Everywhere');
  // Side by side, and as good as equal.
  const pair = button(page, /^(Cancel|Save)$/);
  // Both buttons must be there before they are measured, as `evaluateAll` does not wait.
  await expect(pair).toHaveCount(2);
  // In one go, since their sheet may still be sliding in.
  const [cancel, save] = await pair.evaluateAll((pills) => pills.map((pill) => pill.getBoundingClientRect()));
  // They share one line exactly, while their widths may differ by less than 15 px.
  expect(cancel?.top).toBe(save?.top);
  expect(Math.abs(cancel!.width - save!.width)).toBeLessThan(15);
  await tap(page, 'Cancel');
  await field(page, 'Bid (USDC)').fill('2');
  await tap(page, 'Next', 'Send for review');
  await answerAlert(page, 'OK');
  await expect(page.getByText('In review')).toBeVisible();
  await sandbox.settle('ava', 'Approve the ad');

  await app.back();
  await tap(page, 'Top up');
  // 32 times `ab` makes the 64 hex digits of a transaction hash.
  await field(page, 'Transaction hash').fill(`0x${'ab'.repeat(32)}`);
  await tap(page, 'Check top-up');
  await expect(page.getByText('50.00 USDC', { exact: true })).toBeVisible();

  await otherApp.start({ member: 'liam' });
  await otherApp.open('Fennik');
  const ad = otherApp.page.getByTestId('ad').filter({ hasText: 'Saturday plan' });
  await ad.getByText('Saturday plan').scrollIntoViewIfNeeded();
  // The view has to be counted before the tap, as the owner's figures below expect one of each.
  await expect.poll(() => sandbox.requests('POST ads/events')).toHaveLength(1);
  await button(ad, /^Learn more/).click();
  await otherApp.expectRoute('PostDetail');

  await button(page, /^Posters/).click();
  await expect(page.getByRole('group', { name: 'Clicks' })).toContainText('1');
  await expect(page.getByRole('group', { name: 'Views' })).toContainText('1');
});
