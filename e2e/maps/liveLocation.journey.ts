/*
 * Shares a live location from one page and watches its marker on the other, through a restart of
 * the sharing app and a stop that first fails. The sharer's clock is controlled by the test, so
 * reports fall due when time is moved and not by waiting.
 */
import type { Locator } from '@playwright/test';

import { alert, answerAlert, button, tap } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';
import { standAt } from './standAt.ts';

const ROOM = { idRoom: '503' };
const REPORT = 'POST live-location/position';
const REPORTED_EVERY_MS = 8000;

/** Where a marker stands on the map, however the map itself is moved. */
const longitudeOf = (marker: Locator) =>
  marker.evaluate((icon) => new DOMMatrix(getComputedStyle(icon).transform).e);

test('a friend follows a live location on the map until it is stopped, also after a restart', async ({
  app,
  page,
  otherApp,
  sandbox,
  guard,
}) => {
  guard.allowConsoleError(/500/);
  const friend = otherApp.page;
  await page.clock.install();
  await standAt(page, 45.4642, 9.19);
  await app.start();
  await app.open('ChatMessages', ROOM);
  await tap(page, 'Attach', 'Location', /^Share live location/, 'Share live location');
  await expect(page.getByText('LIVE', { exact: true })).toBeVisible();

  await otherApp.start({ member: 'sofia' });
  await otherApp.open('ChatMessages', ROOM);
  await button(friend, 'View on map').last().click();
  const marker = friend.frameLocator('iframe').locator('.leaflet-marker-icon', { hasText: '@ava' });
  await expect(marker.locator('img')).toBeVisible();
  const before = await longitudeOf(marker);

  await app.launch();
  await app.open('ChatMessages', ROOM);
  // Moves east only, so the marker's horizontal offset is enough to tell.
  await standAt(page, 45.4642, 9.193);
  await expect
    .poll(async () => {
      // Each attempt moves time by one interval, so another report can fall due until the marker
      // has shifted by more than 100 pixels.
      await page.clock.fastForward(REPORTED_EVERY_MS);
      return longitudeOf(marker);
    })
    .toBeGreaterThan(before + 100);
  await tap(friend, 'Close');

  // The first stop fails and has to offer another try, which then succeeds.
  await sandbox.fail('POST live-location/stop');
  await tap(page, 'Stop');
  await answerAlert(page, 'Stop');
  await expect(alert(page)).toContainText('Try again.');
  await answerAlert(page, 'OK');
  await tap(page, 'Stop');
  await answerAlert(page, 'Stop');
  for (const phone of [page, friend]) await expect(phone.getByText('Live location ended')).toBeVisible();

  const { length } = await sandbox.requests(REPORT);
  // Two whole intervals pass after the end. The number of reports must stay the same.
  await page.clock.runFor(REPORTED_EVERY_MS * 2);
  expect(await sandbox.requests(REPORT)).toHaveLength(length);
});
