/*
 * Follows one job from draft to shortlisted applicant, with the employer on one page and the
 * applicant on the other. Each side's step is what the other side's next notice or screen depends
 * on, so the order of the blocks matters. `openNotice` carries both across from the notifications
 * to the screen concerned.
 */
import type { Page } from '@playwright/test';

import { button, field, tap } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';

/** Once the announcements have come, which push the rows down. */
async function openNotice(page: Page, notice: RegExp) {
  await expect(page.getByText('Gift cards are here')).toBeVisible();
  await tap(page, notice);
}

test('a job is drafted and published, and its applicant is shortlisted and told', async ({
  app,
  page,
  otherApp,
}) => {
  await app.start({ member: 'sofia' });
  await app.open('corvinPostJob');
  await field(page, 'Company').fill('terra');
  // Picks the existing company from the suggestions for "terra".
  await tap(page, /^Terra Ceramics/);
  await field(page, 'Job title').fill('Kiln keeper');
  await field(page, 'Description').fill('You never let the fire go out.');
  await field(page, 'Salary from').fill('30000');
  // The button that follows tells the state: "Reopen" for a draft, "Close job" once published.
  await tap(page, 'Save as draft');
  await expect(button(page, 'Reopen')).toBeVisible();
  await tap(page, 'Edit job', 'Publish');
  await expect(button(page, 'Close job')).toBeVisible();

  const applicant = otherApp.page;
  await otherApp.start({ member: 'diego' });
  await otherApp.open('corvinJobs');
  await applicant.getByRole('searchbox').fill('kiln');
  await tap(applicant, /^Kiln keeper/);
  // With only a lower bound filled in, 30000 is shown as "From" and with a thousands separator.
  await expect(applicant.getByText('Compensation: From EUR 30,000')).toBeVisible();
  await tap(applicant, 'Apply');
  await expect(applicant.getByText('Your CV will be attached: navarro_cv.pdf')).toBeVisible();
  await tap(applicant, 'Send application');
  await expect(applicant.getByText('Applied', { exact: true })).toBeVisible();

  await app.home();
  await app.open('MenuTab');
  await expect(button(page, 'Jobs')).toContainText('1');
  await app.open('notificationScreens');
  await openNotice(page, /applied to “Kiln keeper”/);
  // Locators are looked up at each use, so this one can be made before the applicant is in the
  // group.
  const shortlisted = page.getByRole('group', { name: 'Shortlisted' });
  // "Shortlisted" is here the button on the card in the "Submitted" group, which moves the
  // applicant to the group of that name.
  await tap(page.getByRole('group', { name: 'Submitted' }), 'Shortlisted');
  await expect(shortlisted.getByText('Diego Navarro')).toBeVisible();
  await tap(shortlisted, 'Message');
  await field(page, 'Message').fill('Can you start on Monday?');
  await tap(page, 'Send');

  await otherApp.home();
  await otherApp.open('notificationScreens');
  await openNotice(applicant, /“Kiln keeper” has moved on/);
  await otherApp.expectRoute('corvinJob');
  await otherApp.open('corvinMyApplications');
  await expect(button(applicant, /^Kiln keeper.*Shortlisted/)).toBeVisible();
  // The employer's message is expected on this route.
  await otherApp.open('Nfts');
  await expect(applicant.getByText('Can you start on Monday?')).toBeVisible();
});
