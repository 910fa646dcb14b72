/*
 * Works through the notification list by tap, swipe and link, and checks that each act reaches the
 * server or lasts beyond the screen. Requests are polled, because they leave some time after the
 * tap that causes them. Where something must stay away, the app is first left to go idle, since a
 * check made too early would pass before the late content arrives.
 */
import { middleOf, slideFingers } from '../support/fingers.ts';
import { expect, test } from '../support/fixture.ts';

test('a group expands to its notices, and a swiped row stays deleted', async ({ app, page, sandbox }) => {
  await app.start();
  await app.open('notificationScreens');
  await page.getByRole('button', { name: /liked your post.*\+2/ }).click();
  await expect.poll(() => sandbox.requests('PUT notification/read-all')).toHaveLength(1);
  await page.getByRole('button', { name: /commented: “Worth/ }).click();
  await expect.poll(() => sandbox.requests('PUT notification/seen')).toHaveLength(1);
  await expect.poll(app.route).toMatch(/PostDetail|Comments/);

  await app.home();
  await app.open('notificationScreens');
  const missedCall = page.getByRole('button', { name: /Missed video call/ });
  await missedCall.hover();
  const top = (await missedCall.boundingBox())?.y ?? 0;
  await page.mouse.down();
  // The pointer starts in the middle of the row and is drawn to the left edge in small steps, so
  // that the row sees a swipe and not a jump. That uncovers the delete button.
  await page.mouse.move(20, top + 30, { steps: 12 });
  await page.mouse.up();
  await page.getByRole('button', { name: 'DELETE' }).click();
  await expect(missedCall).toBeHidden();
  await expect.poll(() => sandbox.requests('DELETE notification/4')).toHaveLength(1);

  const other = page.getByRole('button', { name: /is live/ });
  const { x, y } = await middleOf(other);
  await slideFingers(page, [
    { x, y },
    { x, y: y - 200 },
  ]);
  // A slide of 200 pixels that starts on a row must still scroll the list; half of it is enough to
  // pass.
  await expect.poll(async () => (await middleOf(other)).y).toBeLessThan(y - 100);
});

test('an announcement links into the app and stays dismissed; a store notice opens selling', async ({
  app,
  page,
}) => {
  await app.start();
  await app.open('notificationScreens', { openAnnouncementId: 1 });
  await page.getByRole('link', { name: /gift-cards/ }).click();
  await app.expectRoute('GiftCards');
  await app.back();
  await page.getByRole('button', { name: 'Hide: Gift cards are here' }).click();

  await app.launch();
  await app.open('notificationScreens');
  // The list has to be loaded before the absence of the announcement means anything.
  await expect(page.getByText('liked your post')).toBeVisible();
  await app.idle();
  await expect(page.getByText('Gift cards are here')).toBeHidden();

  await app.open('notificationScreens', { openNotificationId: 2001 });
  await app.expectRoute('Stores');
});

test('a slow tab does not fill the one chosen after it', async ({ app, page, sandbox }) => {
  await app.start();
  await app.open('notificationScreens');
  // The answer is held back until the returned function is called, which lets the test decide that
  // it comes last.
  const sendMarketList = await sandbox.hold('GET notification/zibbo');
  await page.getByRole('button', { name: 'Zibbo', exact: true }).click();
  await page.getByRole('button', { name: 'Bank', exact: true }).click();
  await expect(page.getByText('You received 25 USDC from @liam')).toBeVisible();

  // The first tab's answer arrives while Bank is on show; its rows must not replace the ones
  // there.
  await sendMarketList();
  await app.idle();
  await expect(page.getByText('You received 25 USDC from @liam')).toBeVisible();
  await expect(page.getByText('You have been outbid')).toBeHidden();
});
