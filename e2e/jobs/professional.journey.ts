/*
 * Covers two exchanges with reviewers: proving an experience and claiming a company's page. The
 * member acts in the app, while `sandbox.settle` plays the reviewer's decision in between. After a
 * decision the test goes home and comes back by a notification or by opening the page again, so
 * that the new state is shown. `choosePdf` supplies the documents for both.
 */
import type { Page } from '@playwright/test';

import { button, field, pickPicture, tap, toast } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';
import { expectPushesReach } from '../support/sees.ts';

/** Chooses a PDF of that size in the system's picker. */
async function choosePdf(page: Page, control: string, bytes = 2000) {
  const chooser = page.waitForEvent('filechooser');
  await tap(page, control);
  // The text is repeated until the buffer is full, so a file of any size begins like a PDF.
  const buffer = Buffer.alloc(bytes, '%PDF-1.4 ');
  await (await chooser).setFiles({ name: 'extract.pdf', mimeType: 'application/pdf', buffer });
}

test('an experience makes the page of its company, and is proved when a reviewer asks', async ({
  app,
  page,
  sandbox,
}) => {
  await app.start();
  await app.open('corvinProfile');
  await tap(page, 'New experience');
  await field(page, 'Company').fill('Kiln Works');
  await tap(page, /Create “Kiln Works”/);
  await expect(button(page, 'Unlink the company')).toBeVisible();
  await field(page, 'Role').fill('Glazer');
  await tap(page, 'Save');
  await app.expectRoute('corvinProfile');
  await expect(page.getByRole('link', { name: 'Kiln Works' })).toBeVisible();

  await app.home();
  // The request for a proof is opened from its notification, so pushes have to reach the app
  // before the reviewer acts.
  await expectPushesReach(sandbox);
  await sandbox.settle('ava', 'Ask for a proof');
  await tap(page, /^CorvIn/);
  await app.expectRoute('corvinProfile');
  // The newest entry is the first.
  await button(page, 'Upload a proof').first().click();
  // 11 × 1024 × 1024 is 11,534,336 bytes, above 10 MB whether a megabyte is counted in thousands
  // or in 1024s. The refusal leaves the form usable for the picture that follows.
  await choosePdf(page, 'Choose a PDF or a picture', 11 * 1024 * 1024);
  await expect(toast(page, 'The file can be 10 MB at most.')).toBeVisible();
  await pickPicture(page, 'Choose a photo');
  await expect(toast(page, 'Proof sent')).toBeVisible();
});

test('a member claims a company’s page, answers the reviewers and edits it', async ({
  app,
  page,
  sandbox,
}) => {
  const openPage = () => app.open('corvinCompany', { companyId: '4' });
  // Used for the first request and for its update, which ask for the same two fields.
  const sendForm = async () => {
    await field(page, 'Your role').fill('Head roaster');
    await field(page, 'Work e-mail').fill('ava@dailyroast.example');
    await tap(page, 'Continue');
  };
  await app.start();
  await openPage();
  await tap(page, 'Manage this page');
  await sendForm();
  await expect(field(page, 'Code')).toBeVisible();
  // Read only once the code field is visible, because the mail is sent in answer to the form.
  const [mail] = await sandbox.mailbox('ava@dailyroast.example');
  await field(page, 'Code').fill(mail!.code!);
  await tap(page, 'Confirm');
  await choosePdf(page, 'Your identity document: File');
  await choosePdf(page, 'Company register extract: File');
  await tap(page, 'Send documents');
  await expect(page.getByText('We have everything that we need.').last()).toBeVisible();

  await sandbox.settle('ava', 'Ask for more');
  await app.home();
  await openPage();
  await tap(page, 'Update the request');
  // This time neither the code nor the documents are asked for again: the form leads straight to
  // the confirmation.
  await sendForm();
  await expect(page.getByText('We have everything that we need.').last()).toBeVisible();
  await sandbox.settle('ava', 'Approve the claim');
  await app.home();
  await openPage();
  await tap(page, 'Edit company');
  await field(page, 'Headquarters').fill('Gorizia');
  await tap(page, 'Save');
  await expect(toast(page, 'Company page saved')).toBeVisible();
  await expect(page.getByText('Gorizia')).toBeVisible();
});
