/*
 * Lets one member open a channel and post in it while another finds it on the owner's profile,
 * joins and reacts. The owner then leaves and opens the channel again to see the heart and the
 * view.
 */
import { button, field, tap } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';

test('a member opens a channel, and another joins it and reacts', async ({ app, page, otherApp }) => {
  const other = otherApp.page;
  await Promise.all([app.start(), otherApp.start({ member: 'liam' })]);

  await app.open('ProfileHubView', { userId: '1' });
  await tap(page, 'Create channel');
  await field(page, 'Name').fill('Trail notes');
  // The button that opened the form bears the same name, hence the last of them.
  await button(page, 'Create channel').last().click();
  await field(page, 'Share an update…').fill('Snow at last');
  await tap(page, 'Send');
  await expect(page.getByText('Snow at last')).toBeVisible();

  await otherApp.open('ProfileHubView', { userId: '1' });
  await tap(other, 'Trail notes', 'OK', 'Join', 'Add a heart');
  await expect(button(other, '❤️ 1')).toBeVisible();

  await tap(page, 'Back', 'Back');
  await tap(page, 'Trail notes');
  await expect(button(page, '❤️ 1')).toBeVisible();
  await expect(page.getByText('Seen by 1')).toBeVisible();
});
