import { tap, toast } from '../support/controls.ts';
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
  await sandbox.settle('ava', 'Decline it');
  await expect(toast(page, '@maya declined')).toBeVisible();

  await tap(friend, 'End');
  await expect(friend.getByText('Call ended')).toBeVisible();
  await expect(page.getByText('Call ended')).toBeVisible();
  await app.expectRoute('ChatMessages');
  await expect(page.locator('video')).toHaveCount(0);
});
