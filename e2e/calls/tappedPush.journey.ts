/*
 * Sends two notifications into a running video call and taps them. The first leads to a chat that
 * opens above the call, and Back returns to it; the second asks before leaving, and the answer is
 * to stay. Moving video shows after either that the call is still alive.
 */
import { button, tap, tapNotification } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';
import { expectMoving, expectPushesReach } from '../support/sees.ts';

test('a notification that is tapped during a call opens above it, or asks before it hangs up', async ({
  app,
  page,
  otherApp,
  sandbox,
}) => {
  const friend = otherApp.page;
  await Promise.all([app.start(), otherApp.start({ member: 'liam' })]);
  await app.open('ChatMessages', { idRoom: '501' });
  await tap(page, 'Video call');
  await tap(friend, 'Answer');
  await expect(page.locator('video')).toHaveCount(2);

  await expectPushesReach(sandbox, 2);
  const title = 'Liam wrote to you';
  // The link names room 501, the same chat from which the call was started.
  await sandbox.push({ notification: { title }, data: { type: 'chat', link: 'single/501' } }, 'ava');
  await tapNotification(page, title);
  await app.expectRoute('ChatMessages');
  await expectMoving(friend.locator('video').first());
  await app.back();
  await app.expectRoute('ChatCall');

  const story = { type: '1', notifyType: 'STORY_LIKE', storyId: '1', fromUserId: '2' };
  await sandbox.push({ notification: { title: 'Liam likes your story' }, data: story }, 'ava');
  await tapNotification(page, 'Liam likes your story');
  await page
    .getByRole('alertdialog', { name: 'Leave the call?' })
    .getByRole('button', { name: 'Stay' })
    .click();
  await expect(button(page, 'End')).toBeVisible();
  await expectMoving(page.locator('video').first());
});
