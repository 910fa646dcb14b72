/*
 * Follows a referral link from its sender's menu to a new account. One page plays both people in
 * turn: the first start copies the link, the second starts signed out, opens it and joins by mail.
 * The sender's signup count, read through the sandbox, shows that the join was credited.
 */
import { button, field, toast, topButton } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';

test('whoever joins through a shared link enters the group of its sender', async ({ app, page, sandbox }) => {
  // The link travels through the real clipboard, which the browser guards by permission.
  await page.context().grantPermissions(['clipboard-read', 'clipboard-write']);
  await app.start();
  await app.open('MenuTab');
  await topButton(page, 'My group').click();
  await expect(page.getByText(/· 5 signups$/)).toBeVisible();
  await topButton(page, 'COPY').click();
  await expect(toast(page, 'Referral link copied')).toBeVisible();
  const link = await page.evaluate(() => navigator.clipboard.readText());

  await app.start({ member: null });
  await expect.poll(sandbox.deviceCount).toBe(1);
  await sandbox.openLink(link);
  await button(page, 'JOIN ZWIIIIIP').click();
  await expect(page.getByText(/Invited by Ava/)).toBeVisible();
  await field(page, 'Email').fill('robin@example.org');
  await page.getByRole('checkbox').click();
  await button(page, 'Send magic link').click();
  await expect(button(page, /^RESEND IN/)).toBeVisible();
  const [mail] = await sandbox.mailbox('robin@example.org');
  await sandbox.openLink(mail?.link ?? '');
  await app.expectRoute('CompleteProfile');
  // The count stood at 5 above, so 6 means one join. It is polled because the profile screen may
  // open before the count has moved.
  await expect
    .poll(() => sandbox.actAs('ava', 'GET', '/api/user/me/referral-link'))
    .toMatchObject({
      data: { signups: 6 },
    });
});
