/*
 * Checks that settings are kept, and that a refused or unfinished request doesn't change them by
 * accident. The tests follow a pattern: change something, let the server fail or hold back its
 * answer, then leave the screen or launch again and read the value once more. Where the screen
 * can't show what was sent, the sandbox's list of requests is compared instead.
 */
import type { Page } from '@playwright/test';

import { button, field, pickPicture, tap } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';

const toggle = (page: Page, name: string) => page.getByRole('switch', { name, exact: true });
/**
 * Takes the last match, since an earlier screen may hold the same words.
 */
const expectText = (page: Page, text: string) =>
  expect(page.getByText(text, { exact: true }).last()).toBeVisible();

test('a private account stays private, and a refused switch rolls back', async ({ app, page, sandbox }) => {
  // Starts from a public account, so that the click below turns privacy on and not off.
  await sandbox.updateMember('elena', { isPrivate: false });
  await app.start({ member: 'elena' });
  await app.open('MenuTab');
  await tap(page, 'Settings');
  await toggle(page, 'Private account').click();
  // Waits for the switch to be usable again before launching anew, so that the change isn't cut
  // off on its way.
  await expect(toggle(page, 'Private account')).toBeEnabled();
  await expectText(page, 'Follow requests (2)');

  await app.launch();
  await app.open('Settings');
  await expect(toggle(page, 'Private account')).toBeChecked();
  await sandbox.fail('PUT user/me/personalization');
  await toggle(page, 'Personalized suggestions').click();
  await expectText(page, 'Something went wrong');
  // The click turned it off, and the refusal must turn it on again.
  await expect(toggle(page, 'Personalized suggestions')).toBeChecked();

  // Holds the answer back until the returned function is called. Until then the switch has to be
  // disabled, or a member could change a value that isn't known yet.
  const sendPrefs = await sandbox.hold('GET user-setting/notification');
  await tap(page, 'Notification preferences');
  await expect(toggle(page, 'Mute all Fennik notifications')).toBeDisabled();
  await expect(toggle(page, 'Mute all Fennik notifications')).not.toBeChecked();
  await sendPrefs();
  await tap(page, 'Mute all Fennik notifications');
  // Lets the change be sent before the screen is left and opened again.
  await app.idle();
  await tap(page, 'Back', 'Notification preferences');
  await expect(toggle(page, 'Mute all Fennik notifications')).toBeChecked();
  await expect(toggle(page, 'Someone mentioned you')).not.toBeChecked();

  await sandbox.fail('GET invoices/me');
  await tap(page, 'Back', 'My invoices', 'Try again');
  await expectText(page, '24.50 €');
  // The wait is set up before the click, because a quick answer would otherwise be missed.
  const download = page.waitForResponse(/invoices\/me\/3\/pdf/);
  await button(page, 'PDF').first().click();
  expect((await download).status()).toBe(200);
});

test('a failed load never makes posts public', async ({ app, page, sandbox }) => {
  await app.start();
  await app.open('Settings');
  await tap(page, 'Post settings', 'Only me', 'Save');
  await expectText(page, 'Post settings saved');

  await sandbox.fail('GET user/me/content-settings');
  await tap(page, 'Post settings');
  await toggle(page, 'Allow comments').click();
  await tap(page, 'Save');
  await app.expectRoute('Settings');
  // The second body names just the switch that was touched. The visibility had failed to load, so
  // sending a default in its place could have replaced "only_me" and opened the posts to others.
  expect((await sandbox.requests('PUT user/me/content-settings')).map(({ body }) => body)).toEqual([
    { defaultPostVisibility: 'only_me', defaultPostCommentsEnabled: true, defaultPostShareEnabled: true },
    { defaultPostCommentsEnabled: false },
  ]);
});

test('the theme, the region and the language outlast a restart', async ({ app, page, sandbox }) => {
  // For changes that reload the page. The wait for the load begins together with the taps, since
  // it could be over before a later wait began. Launching and opening the settings again then
  // shows whether the change lasted.
  async function reloadAfter(...taps: string[]) {
    await Promise.all([page.waitForEvent('load'), tap(page, ...taps)]);
    await app.launch();
    await app.open('Settings');
  }
  const titleColor = () =>
    page.getByRole('heading', { name: 'Settings' }).evaluate((title) => getComputedStyle(title).color);

  await app.start();
  await app.open('Settings');
  const darkInk = await titleColor();
  await reloadAfter('Light', 'Apply');
  await expect.poll(() => sandbox.requests('PUT user/me/theme')).toMatchObject([{ body: { theme: 'pink' } }]);
  expect(await titleColor()).not.toBe(darkInk);
  // This answer is never let go, so the dark theme must come back without the server's
  // confirmation.
  await sandbox.hold('PUT user/me/theme');
  await reloadAfter('Dark blue', 'Apply');
  expect(await titleColor()).toBe(darkInk);

  await tap(page, 'Change region', 'Country, Italy', 'Japan', 'Save');
  await app.expectRoute('Settings');
  await tap(page, 'Language');
  await page.getByRole('radio', { name: /Italiano/ }).click();
  await app.back();
  await expectText(page, 'Famiglia');
  await app.open('PostSettings');
  // The language of the content and that of the app are two settings. After the first was changed,
  // the request asks for Italian content while the app itself is still in English.
  await expect
    .poll(() => sandbox.requests('GET user/me/content-settings'))
    .toMatchObject([{ headers: { 'x-content-lang': 'it', 'x-app-lang': 'en' } }]);

  await app.open('AppLanguage');
  await page.getByRole('radio', { name: /Arabic/ }).click();
  // The button is already in the language just chosen, before the page reloads.
  await reloadAfter('إعادة التشغيل الآن');
  await app.open('ChangeRegion');
  // The region saved before the change of language is still there, now inside a page that runs
  // from right to left.
  await expect(page.locator('[dir=rtl]').getByText('Japan')).toBeVisible();
});

test('the editor holds a made-up username until a free one is saved', async ({ app, page, sandbox }) => {
  await app.start({ member: 'user482913' });
  await app.expectRoute('EditProfile');
  await field(page, 'First name').fill('');
  // A blank counts as empty, so the last name is reported as missing as well.
  await field(page, 'Last name').fill(' ');
  await tap(page, 'Save');
  await expectText(page, 'First name is required');
  await expectText(page, 'Last name is required');

  await field(page, 'First name').fill('Theo');
  await field(page, 'Last name').fill('Berg');
  await field(page, 'Username').fill('ava');
  await tap(page, 'Save');
  await expectText(page, 'The username is taken. Please choose a different one');
  // Pictures are saved on their own, without the form, and so they work while the username is
  // refused.
  await pickPicture(page, 'Change cover photo');
  await expectText(page, 'Cover photo updated successfully');
  await pickPicture(page, 'Change profile photo');
  await expectText(page, 'Profile picture updated successfully');
  // The new pictures must not load the form afresh and wipe what was typed.
  await expect(field(page, 'Last name')).toHaveValue('Berg');
  await expect(field(page, 'Account email')).not.toBeEditable();

  await field(page, 'Username').fill('theo.berg');
  await tap(page, 'Save');
  await app.expectRoute('ProfileHubView');
  await expect(page.getByRole('button', { name: 'Back', exact: true })).toBeVisible();
  // Two requests: the taken username and the free one. The form with empty names was stopped
  // before it was sent.
  await expect.poll(() => sandbox.requests('PUT user/me')).toHaveLength(2);
});

test('the password and then the e-mail address change with their codes', async ({ app, page, sandbox }) => {
  // Reads the first mail in the box, so it counts on the newest being listed first. An older code
  // would be refused.
  const lastCode = async (to: string) => (await sandbox.mailbox(to))[0]?.code ?? '';
  async function enterOtp(to: string) {
    await tap(page, 'Send OTP');
    // Asking for a code empties the field. Waiting for that keeps the new code from being cleared
    // after it was typed.
    await expect(field(page, 'OTP code')).toHaveValue('');
    await field(page, 'OTP code').fill(await lastCode(to));
  }
  async function typeAddress(address: string) {
    await field(page, 'New email').fill(address);
    await field(page, 'Confirm new email').fill(address);
  }

  await app.start();
  await app.open('EditPassword');
  await field(page, 'Current password').fill('wrong');
  await field(page, 'New password').fill('sunflower');
  await field(page, 'Confirm new password').fill('sunflower');
  await enterOtp('ava@example.com');
  await tap(page, 'Change password');
  await expectText(page, 'The current password entered is incorrect. Please try again');
  await field(page, 'Current password').fill('Corvanta#2024');
  // The code isn't asked for again: a wrong password must not use it up.
  await tap(page, 'Change password', 'Yes');
  await app.expectRoute('Home');

  await app.open('editEmail');
  await typeAddress('first@example.com');
  await tap(page, 'Send code to my current email');
  await expect(page.getByRole('button', { name: /^Resend in \d+s$/ })).toBeDisabled();
  await field(page, '6-digit code').fill('000000');
  // The code from the current address is checked first, before one is sent to the new address.
  await tap(page, 'Send OTP');
  await expectText(page, 'Incorrect code. 4 attempt(s) left.');
  await field(page, '6-digit code').fill(await lastCode('ava@example.com'));
  await enterOtp('first@example.com');

  await typeAddress('second@example.com');
  // The code entered was for the first address. Typing another must discard it, or an address
  // could be taken over without proof.
  await expect(field(page, 'OTP code')).toBeHidden();
  await enterOtp('second@example.com');
  // Two quick clicks must send one request, which the count below confirms.
  await button(page, 'Change email').dblclick();
  await tap(page, 'Back to login');
  await expect.poll(() => sandbox.requests('PUT user/change-email')).toHaveLength(1);
  await app.expectRoute('Landing');
});

test('only an accepted deletion signs the member out', async ({ app, page, sandbox }) => {
  await app.start({ member: 'noah' });
  await app.open('MenuTab');
  await tap(page, 'User lookup');
  await field(page, 'username, name or email').fill(' liam ');
  await tap(page, 'SEARCH');
  await expectText(page, '1 result');
  // The rights are taken away while the screen is open, so the next search must be judged anew and
  // not by what the page knew at the start.
  await sandbox.updateMember('noah', { role: 2 });
  await tap(page, 'SEARCH');
  await expectText(page, 'Not authorized (admin only).');

  await sandbox.fail('DELETE user/delete');
  await tap(page, 'Back', 'Delete account', 'Delete');
  await expectText(page, 'Couldn’t delete your account. Please try again.');
  // After a refused deletion the member must still be signed in and able to try again.
  await app.expectRoute('MenuTab');
  await tap(page, 'Delete account', 'Delete');
  await app.expectRoute('Landing');
});
