import type { App } from '../support/driveApp.ts';
import { expect, test } from '../support/fixture.ts';

const button = ({ page }: App, name: string | RegExp) => page.getByRole('button', { name, exact: true });
const confirm = ({ page }: App, name: string) =>
  page.getByRole('alertdialog').getByRole('button', { name, exact: true }).click();

test('a private account opens once its owner accepts the request', async ({
  app,
  otherApp,
  page,
  sandbox,
}) => {
  await app.start();
  await app.open('ProfileHubView', { userId: 6 });
  await button(app, 'Follow').click();
  await expect(page.getByText('Request sent')).toBeVisible();
  await expect(button(app, 'Requested')).toBeVisible();
  await button(app, /Followers$/).click();
  await expect(page.getByText('Private account', { exact: true })).toBeVisible();

  await otherApp.start({ member: 'elena' });
  await otherApp.open('FollowRequests');
  await button(otherApp, 'Accept').first().click();
  await expect(button(otherApp, '@ava')).toBeHidden();
  await sandbox.actAs('chloe', 'DELETE', '/api/user/follow/6');
  await button(otherApp, 'Accept').first().click();
  await expect(otherApp.page.getByText('This request is no longer valid')).toBeVisible();

  await app.home();
  await app.open('ProfileHubView', { userId: 6 });
  await expect(button(app, 'Following ✓')).toBeVisible();
  await expect(page.getByRole('tab', { name: 'Reposts' })).toBeVisible();
});

test('a failed page of followers is asked for again, and stacked profiles come back', async ({
  app,
  page,
  sandbox,
}) => {
  await sandbox.run('profile/followers', { member: 'maya', count: 120 });
  await app.start();
  await app.open('ProfileHubView', { userId: 4 });
  await button(app, /^120\s*Followers$/).click();
  await button(app, /@amara$/).click();
  await expect(page.getByRole('heading', { name: 'Amara Diallo' })).toBeVisible();
  await app.back();
  await expect(button(app, /@amara$/)).toBeVisible();
  await app.idle();

  const scrollTo = (name: string | RegExp) =>
    expect(async () => {
      await page.mouse.move(195, 500);
      await page.mouse.wheel(0, 2000);
      await expect(button(app, name)).toBeVisible({ timeout: 500 });
    }).toPass();
  await sandbox.fail('user/follow/:id/followers');
  await scrollTo('Try again');
  await button(app, 'Try again').click();
  await scrollTo(/@zoe$/);
  await expect
    .poll(async () => JSON.stringify(await sandbox.requests('user/follow/:id/followers')))
    .toMatch(/page\W+2.*page\W+2.*page\W+3/);

  await app.back();
  await expect(page.getByRole('heading', { name: 'Maya Okafor' })).toBeVisible();
});

test('a removed following and an unblocked member leave their lists', async ({ app, page, sandbox }) => {
  await app.start({ member: 'jonas' });
  await app.open('ProfileHub');
  await button(app, /Following$/).click();
  await button(app, 'Remove').first().click();
  await page.getByRole('dialog').getByRole('button', { name: 'Remove' }).click();
  await expect(button(app, /@diego$/)).toBeHidden();

  await app.open('ProfileHubView', { userId: 17 });
  await expect(page.getByText('You blocked this account')).toBeVisible();
  await sandbox.fail('GET user/block');
  await app.open('BlockedUser');
  await button(app, 'Try again').click();
  await expect(page.getByText('Theo Brandt')).toBeVisible();
  await button(app, 'Unblock').click();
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
  await button(app, '2').click();

  await sandbox.lose('POST verification/pay-ravud', { times: Infinity });
  await button(app, 'Pay 10.78 rAVUD').click();
  await confirm(app, 'Pay');
  await confirm(app, 'OK');
  await sandbox.restore();
  await sandbox.fail('POST verification/pay-ravud', { status: 504 });
  await button(app, 'Pay 10.78 rAVUD').click();
  await confirm(app, 'Pay');
  await confirm(app, 'OK');
  await button(app, 'Pay 10.78 rAVUD').click();
  await confirm(app, 'Pay');

  await expect(page.getByText('Verification active')).toBeVisible();
  await expect(page.getByText('39.22')).toBeVisible();
});

test('a text or locked tile opens its own post, and a block made there reaches the profile', async ({
  app,
  page,
  sandbox,
}) => {
  await app.start();
  await app.open('ProfileHubView', { userId: 7 });
  await button(app, 'Locked post').click();
  await app.expectRoute('ProfilePostsFeed');
  await expect(page.getByTestId(/^post-47/)).toBeInViewport();

  await sandbox.actAs('ava', 'POST', '/api/user/block/7');
  await app.back();
  await expect(page.getByText('You blocked this account')).toBeVisible();
});
