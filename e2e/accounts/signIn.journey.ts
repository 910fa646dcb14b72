/*
 * Covers the ways into the app from a signed-out start: a mailed link, an outside mail service,
 * Google, a recovered password, an expired session and a confirmed address. Links and codes are
 * taken from the sandbox's mailbox, so each mail has to be requested on screen before it can be
 * read. The requests that reached the sandbox then show what the screens alone cannot.
 */
import { button, field } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';

test.beforeEach(({ app }) => app.start({ member: null }));

test('a newcomer joins with an invite code and the mailed link', async ({ app, page, sandbox }) => {
  // The page's clock is taken over before the resend countdown begins, so that the test can skip
  // the wait.
  await page.clock.install();
  await button(page, 'JOIN ZWIIIIIP').click();
  await field(page, 'Email').fill('robin@example.org');
  await field(page, /Who invited you/).fill('@liam');
  await expect(page.getByText(/^✓ Invited by Liam .*\(@liam\)$/)).toBeVisible();

  // The first attempt is stopped for want of the Terms. Opening them and coming back must not
  // count as accepting them.
  await button(page, 'Send magic link').click();
  await expect(page.getByText(/Please accept the Terms/)).toBeVisible();
  await page.getByRole('link', { name: 'Terms of Service' }).click();
  await expect(page.frameLocator('iframe').getByText('Your account', { exact: true })).toBeVisible();
  await app.back();
  await expect(page.getByRole('checkbox')).not.toBeChecked();

  await page.getByRole('checkbox').click();
  await button(page, 'Send magic link').click();
  await expect(button(page, /^RESEND IN \d+s$/)).toBeDisabled();
  // Moves the clock 31 seconds on at once, which carries the countdown past its end.
  await page.clock.fastForward(31_000);
  await expect(button(page, 'RESEND')).toBeEnabled();

  const [mail] = await sandbox.mailbox('robin@example.org');
  await sandbox.openLink(mail?.link ?? '');
  await app.expectRoute('CompleteProfile');
  await expect
    .poll(() => sandbox.requests('auth/magic-link/verify'))
    .toMatchObject([{ body: { ref: 'liam' } }]);
});

test('bad links end on the sign-in screen, and the mail service signs in', async ({ app, page, sandbox }) => {
  // The link is opened only once the sandbox counts a device.
  await expect.poll(sandbox.deviceCount).toBe(1);
  await sandbox.openLink('corvanta://auth/magic-link?token=spent');
  await expect(page.getByText(/This sign-in link expired/)).toBeVisible();
  await app.expectRoute('Login');

  // The wait begins before the click, or the new page could open unnoticed.
  const opened = page.context().waitForEvent('page');
  await button(page, 'Sign in with Zwipost').click();
  const mailService = await opened;
  // This false callback arrives while the real sign-in is still open in the other page. It has to
  // fail without spoiling that one.
  await sandbox.openLink('corvanta://auth/zwipost/callback?code=stolen&state=guessed');
  await expect(page.getByText('Zwipost sign-in failed.')).toBeVisible();

  await mailService.getByRole('link', { name: 'ava@example.com' }).click();
  await expect(page.getByText('You’re signed in')).toBeVisible();
  await expect.poll(app.route).not.toBe('Login');
  // A single request means that the false callback was turned away before it reached the back end.
  await expect.poll(() => sandbox.requests('auth/login-with-zwipost')).toHaveLength(1);
});

test('a deactivated Google account comes back on "YES"', async ({ app, page, sandbox }) => {
  await button(page, 'Log in').click();
  await button(page, 'Continue with Google').click();
  await button(page, /ruben@example.com/).click();
  await expect(page.getByRole('heading', { name: 'Reactivate your account?' })).toBeVisible();
  await button(page, 'YES').click();

  await expect.poll(app.route).not.toBe('Login');
  // The route can change only after the click has been handled, and this confirms that the one
  // reactivation succeeded.
  await expect.poll(() => sandbox.requests('user/self-reactivate')).toMatchObject([{ status: 200 }]);
});

test('PIN recovery leads through the code to a password that signs in', async ({ app, page, sandbox }) => {
  const email = 'jonas@example.com';
  await app.open('recovery-pin');
  // The space after the address is deliberate: the mail must still arrive at the address without
  // it.
  await field(page, 'Email').fill(`${email} `);
  await button(page, 'SEND RESET LINK').click();

  // A wrong code comes first, to show that the right one is still accepted after it.
  await field(page, 'Code').fill('0000');
  await button(page, 'VERIFY').click();
  await page.getByRole('alertdialog', { name: "That didn't work" }).getByRole('button').click();
  const [mail] = await sandbox.mailbox(email);
  await field(page, 'Code').fill(mail?.code ?? '');
  await button(page, 'VERIFY').click();

  await field(page, 'New password').fill('six words or so');
  await field(page, 'Confirm new password').fill('six words or so');
  await button(page, 'SAVE PASSWORD').click();
  await app.expectRoute('Login');

  await field(page, 'Email').fill(email);
  await field(page, 'Password').fill('six words or so');
  await button(page, 'SIGN IN').click();
  // The new password is accepted, and the member lands on the lock's setup.
  await app.expectRoute('security-flow');
});

test('a revoked session offers a new link to the same address', async ({ app, page, sandbox }) => {
  await app.start({ member: 'ava' });
  // A request that is refused before the restart would end the session there and then.
  await app.idle();
  // The tokens are revoked while the app is quiet, so it is the next launch that finds the session
  // ended.
  await sandbox.revokeTokens('ava');
  await app.launch();
  await expect(page.getByText('ava@example.com')).toBeVisible();

  // The address is not typed again, so the mail below proves that the app remembered it.
  await button(page, 'SEND ME A NEW LINK').click();
  await app.expectRoute('CheckInbox');
  await expect.poll(() => sandbox.mailbox('ava@example.com')).toHaveLength(1);

  // Going back retraces the screens one at a time, and ends signed out.
  await button(page, 'Back').click();
  await app.expectRoute('SessionExpired');
  await button(page, 'Back').click();
  await app.expectRoute('Landing');
});

test('a resent six-digit code confirms the address', async ({ app, page, sandbox }) => {
  const email = 'nina@example.com';
  const confirm = (name: string) => page.getByRole('alertdialog', { name }).getByRole('button').click();
  await app.open('verifyOTP', { email });
  // The pattern needs the label to end in RESEND, so a running countdown such as `RESEND IN 5s`
  // does not match.
  await button(page, /RESEND$/).click();
  await confirm('Code sent');

  // Takes the code from the first mail in the box, which the resend above has put there.
  const [mail] = await sandbox.mailbox(email);
  await field(page, 'Code').fill(mail?.code ?? '');
  await button(page, 'VERIFY EMAIL').click();
  await confirm("You're in");
  await app.expectRoute('Login');
});
