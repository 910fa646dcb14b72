/*
 * Follows profiles through requests, follower lists, blocking and paid verification. Two app
 * sessions run side by side where one member has to answer another, and the sandbox acts directly
 * on the server where something has to change behind an open screen. Several tests go back through
 * screens opened on top of each other, so what lies below must still be there or have learned of
 * the change.
 */
import { answerAlert, button } from '../support/controls.ts';
import { doubleTap } from '../support/fingers.ts';
import { expect, test } from '../support/fixture.ts';

test('a private account opens once its owner accepts the request', async ({
  app,
  otherApp,
  page,
  sandbox,
}) => {
  await app.start();
  await app.open('ProfileHubView', { userId: 6 });
  await button(app.page, 'Follow').click();
  await expect(page.getByText('Request sent')).toBeVisible();
  await expect(button(app.page, 'Requested')).toBeVisible();
  await button(app.page, /Followers$/).click();
  await expect(page.getByText('Private account', { exact: true })).toBeVisible();

  await otherApp.start({ member: 'elena' });
  await otherApp.open('FollowRequests');
  // Two quick taps still count as one acceptance: Ava's row goes, and Chloe's is left as the first
  // for the step below.
  await doubleTap(button(otherApp.page, 'Accept').first());
  await expect(button(otherApp.page, '@ava')).toBeHidden();
  // Chloe withdraws while Elena's list is open, so Elena then accepts a row that is out of date.
  await sandbox.actAs('chloe', 'DELETE', '/api/user/follow/6');
  await button(otherApp.page, 'Accept').first().click();
  await expect(otherApp.page.getByText('This request is no longer valid')).toBeVisible();

  await app.home();
  await app.open('ProfileHubView', { userId: 6 });
  await expect(button(app.page, 'Following ✓')).toBeVisible();
  await expect(page.getByRole('tab', { name: 'Reposts' })).toBeVisible();
});

test('a failed page of followers is asked for again, and stacked profiles come back', async ({
  app,
  page,
  sandbox,
}) => {
  await sandbox.run('profile/followers', { member: 'maya', count: 120 });
  const firstPage = await sandbox.actAs('ava', 'GET', '/api/user/follow/4/followers?page=1&limit=50');
  await app.start();
  await app.open('ProfileHubView', { userId: 4 });
  // Prepared answers are used up in order: the first request gets the stored page of 50, and the
  // failure falls on page 2. Without the stored page, the failure would hit page 1.
  await sandbox.answer('user/follow/:id/followers', firstPage);
  await sandbox.fail('user/follow/:id/followers');
  await button(app.page, /^120\s*Followers$/).click();
  await button(app.page, /@amara$/).click();
  await expect(page.getByRole('heading', { name: 'Amara Diallo' })).toBeVisible();
  await app.back();
  await expect(button(app.page, /@amara$/)).toBeVisible();
  await app.idle();

  // Moves the pointer over the list first, as the wheel acts on what lies under it. It scrolls
  // down before it looks and never goes up, so a caller who wants a name further up has to scroll
  // back first.
  const scrollTo = (name: string | RegExp) =>
    expect(async () => {
      await page.mouse.move(195, 500);
      await page.mouse.wheel(0, 2000);
      await expect(button(app.page, name)).toBeVisible({ timeout: 500 });
    }).toPass();
  await scrollTo('Try again');
  await button(app.page, 'Try again').click();
  // Page 2 must appear twice, once refused and once asked for again, before page 3; \W+ skips the
  // quotes and signs between the key and the number.
  await expect
    .poll(async () => JSON.stringify(await sandbox.requests('user/follow/:id/followers')))
    .toMatch(/page\W+2.*page\W+2.*page\W+3/);
  // From the top on, all stand in the order of their names.
  await page.mouse.wheel(0, -20_000);
  await expect(button(app.page, /@amara$/)).toBeVisible();
  await scrollTo(/@zoe$/);

  await app.back();
  await expect(page.getByRole('heading', { name: 'Maya Okafor' })).toBeVisible();
});

test('a removed following and an unblocked member leave their lists', async ({ app, page, sandbox }) => {
  await app.start({ member: 'jonas' });
  await app.open('ProfileHub');
  await button(app.page, /Following$/).click();
  await button(app.page, 'Remove').first().click();
  await page.getByRole('dialog').getByRole('button', { name: 'Remove' }).click();
  await expect(button(app.page, /@diego$/)).toBeHidden();

  await app.open('ProfileHubView', { userId: 17 });
  await expect(page.getByText('You blocked this account')).toBeVisible();
  await sandbox.fail('GET user/block');
  await app.open('BlockedUser');
  await button(app.page, 'Try again').click();
  await expect(page.getByText('Theo Brandt')).toBeVisible();
  await button(app.page, 'Unblock').click();
  await expect(page.getByText('You haven’t blocked anyone.')).toBeVisible();
});

test('the tick is paid once when an answer is lost and the next one is a gateway timeout', async ({
  app,
  page,
  sandbox,
}) => {
  await sandbox.run('ledger/balance', { token: 'rAVUD', amount: 50 });
  await app.start();
  await app.open('ProfileVerification');
  await button(app.page, '2').click();

  // No answer arrives until restore, so the member cannot tell whether the payment went through.
  await sandbox.lose('POST verification/pay-ravud', { times: Infinity });
  await button(app.page, 'Pay 10.78 rAVUD').click();
  await answerAlert(app.page, 'Pay');
  await answerAlert(app.page, 'OK');
  await sandbox.restore();
  await sandbox.fail('POST verification/pay-ravud', { status: 504 });
  await button(app.page, 'Pay 10.78 rAVUD').click();
  await answerAlert(app.page, 'Pay');
  await answerAlert(app.page, 'OK');
  await button(app.page, 'Pay 10.78 rAVUD').click();
  await answerAlert(app.page, 'Pay');

  await expect(page.getByText('Verification active')).toBeVisible();
  // One payment leaves 50 - 10.78 = 39.22; a second would have left 28.44.
  await expect(page.getByText('39.22')).toBeVisible();
});

test('a text or locked tile opens its own post, and a block made there reaches the profile', async ({
  app,
  page,
  sandbox,
}) => {
  await app.start();
  await app.open('ProfileHubView', { userId: 7 });
  await button(app.page, 'Locked post').click();
  await app.expectRoute('ProfilePostsFeed');
  await expect(page.getByTestId(/^post-47/)).toBeInViewport();

  // Blocked on the server while the post is open, so the profile underneath must find out on the
  // way back.
  await sandbox.actAs('ava', 'POST', '/api/user/block/7');
  await app.back();
  await expect(page.getByText('You blocked this account')).toBeVisible();
});
