/*
 * Checks how a member gets from outside a screen to that screen: through a fresh sign-in, a link,
 * a push or the menu. Each test starts the app through the fixture, causes one such entry, and
 * then compares the current route, at times with its parameters, which are read from a global the
 * app sets on the page. Pushes go out through the sandbox and reach the page as notifications to
 * tap, so a device must be registered before one is sent.
 */
import type { Page } from '@playwright/test';

import { alert, answerAlert, tap, tapNotification } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';
import { expectPushesReach } from '../support/sees.ts';

/**
 * Gives undefined while the page has no corvanta global, so call it after the route has been
 * confirmed.
 */
const routeParams = (page: Page) => page.evaluate(() => globalThis.corvanta?.currentParams());

test('a sign-in is followed by the tutorial once, and then by the tabs', async ({ app, page, sandbox }) => {
  await sandbox.setFlags({ zibboTab: false });
  await app.start();
  // Local storage belongs to the app's origin, so the app has to be loaded before the key can be
  // removed. The next launch then shows the tutorial, and the one after it goes straight to Home.
  await page.evaluate(() => localStorage.removeItem('isTutorialEnabled'));

  await app.launch();
  await expect(page.getByText('1 / 2')).toBeVisible();
  await page.getByRole('button', { name: 'Next' }).click();
  await expect(page.getByText('2 / 2')).toBeVisible();
  await page.getByRole('button', { name: 'Confirm' }).click();
  await expect(page.getByRole('tab', { name: 'Home' })).toBeVisible();

  await app.launch();
  await app.expectRoute('Home');
});

test('a link that starts the app opens its screen above the tabs', async ({ app, page, sandbox }) => {
  await app.start();
  // The inner link is encoded so that its colon and slashes survive as one query value. The code
  // arrives in capitals: abc123 becomes ABC123.
  await page.goto(`${sandbox.url}/?link=${encodeURIComponent('corvanta://meet/abc123')}`);

  await expect.poll(app.route).toBe('Meeting');
  expect(await routeParams(page)).toEqual({ code: 'ABC123' });
  await app.back();
  await app.expectRoute('Home');
});

test('a push shows a notification that opens its screen', async ({ app, page, sandbox }) => {
  await app.start();
  // A push sent before the device is registered would have nowhere to go.
  await expect.poll(sandbox.deviceCount).toBe(1);

  await sandbox.push({
    notification: { title: 'Your driver is here' },
    data: { type: 'CORVX_ARRIVED', rideId: '7' },
  });
  await tapNotification(page, 'Your driver is here');

  await app.expectRoute('CorvXRide');
  expect(await routeParams(page)).toEqual({ id: '7' });
});

test('neither a push nor Back throws away the choices in a form without a question', async ({
  app,
  page,
  sandbox,
}) => {
  await app.start();
  await expectPushesReach(sandbox, 1);
  await app.open('corvinPostJob');
  await tap(page, 'Remote', 'Senior');

  const title = 'Liam likes your story';
  const data = { type: '1', notifyType: 'STORY_LIKE', storyId: '1', fromUserId: '2' };
  await sandbox.push({ notification: { title }, data });
  await tapNotification(page, title);
  // Tapping the notification would leave the half-filled form, so the question comes first. Stay
  // has to close it and keep the form as the current route; Back then asks again, and Leave lets
  // go.
  await answerAlert(page, 'Stay');
  await expect(alert(page)).toBeHidden();
  await app.expectRoute('corvinPostJob');

  await app.back();
  await answerAlert(page, 'Leave');
  await app.expectRoute('Home');
});

test('the menu leads to the seller’s tabs and back, and to the guide', async ({ app, page }) => {
  // Begins at the Profile tab, so it can be called only from a screen where the tab bar offers
  // that tab.
  async function pickFromMenu(row: string) {
    await page.getByRole('tab', { name: 'Profile' }).click();
    await tap(page, 'Menu');
    await tap(page, row);
  }
  await app.start();

  await pickFromMenu('Switch to selling');
  await expect(page.getByRole('tab', { name: 'Seller home', selected: true })).toBeVisible();
  await tap(page, 'Buyer mode');
  await app.expectRoute('ZibboHome');

  await pickFromMenu('Guide');
  await expect(page.getByTestId('guide-ring')).toBeVisible();
});
