/*
 * Runs one video call between two browsers from ringing to hanging up, with an invited third
 * member whom the sandbox lets decline. What one phone does is checked on the other, mainly by the
 * number of video elements, and the call ends as a bubble in the chat it began in.
 */
import { button, tap, toast } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';
import { expectMoving } from '../support/sees.ts';

test('two friends see each other, a third declines, and the chat lists the call', async ({
  app,
  page,
  otherApp,
  sandbox,
}) => {
  const friend = otherApp.page;
  await Promise.all([app.start(), otherApp.start({ member: 'liam' })]);
  // A call comes above whatever is open.
  await otherApp.open('MenuTab');
  await tap(friend, 'Meeting rooms');
  await app.open('ChatMessages', { idRoom: '501' });
  await tap(page, 'Video call');

  await expect(friend.getByText('@ava')).toBeVisible();
  await tap(friend, 'Answer');
  for (const phone of [page, friend]) {
    await expect(phone.locator('video')).toHaveCount(2);
    await expectMoving(phone.locator('video').first());
  }

  await tap(page, 'Camera');
  await expect(friend.locator('video')).toHaveCount(1);

  await tap(page, 'Add');
  await page.getByText('Maya Okafor').click();
  await tap(page, 'Add (1)');
  await expect(button(page, 'Add (1)')).toBeHidden();
  // The wait for the toast starts along with the decline, or a short toast could come and go
  // unseen.
  await Promise.all([toast(page, '@maya declined').waitFor(), sandbox.settle('ava', 'Decline it')]);

  // The reason shows for a moment only.
  await Promise.all([
    friend.getByText('Call ended').waitFor(),
    page.getByText('Call ended').waitFor(),
    tap(friend, 'End'),
  ]);
  await app.expectRoute('ChatMessages');
  // Takes lengths from 0:00 to 4:59; a call shown as 5:00 would not match.
  const call = page.getByTestId('bubble').filter({ hasText: /Video call\s*[0-4]:\d\d/ });
  await expect(call).toBeVisible();
  await expect(page.locator('video')).toHaveCount(0);
});
