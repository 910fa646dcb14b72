/*
 * Reads the news by country, then publishes without a name and opens the result as another member.
 * Reading it as liam shows what others get to see, which the author's own screen could not prove.
 */
import { button, field, pickPicture, tap, toast } from '../support/controls.ts';
import { expect, test } from '../support/fixture.ts';

test('a member reads the news of any country, and publishes without a name', async ({
  app,
  page,
  sandbox,
}) => {
  await app.start();
  await page.getByRole('tab', { name: 'News' }).click();
  await expect(button(page, /^Night trams.*Trieste/)).toBeVisible();
  await tap(page, 'World');
  await expect(button(page, /^Night trams.*Portland/)).toBeVisible();

  await tap(page, 'Local · Italy', 'Change country');
  // The field may be exposed as a textbox or as a searchbox, so either role is accepted.
  await field(page, 'Search for a country').or(page.getByRole('searchbox')).fill('portu');
  await button(page, /^Portugal/).click();
  await expect(page.getByText('No news from Portugal yet')).toBeVisible();
  // After a new launch the chosen country must still be there, so it cannot live in memory alone.
  await app.launch();
  await page.getByRole('tab', { name: 'News' }).click();
  await expect(button(page, 'Local · Portugal')).toBeVisible();

  await tap(page, 'Write', 'I understand, start writing');
  await field(page, 'Title').fill('Harbour lights');
  await field(page, 'Tell the facts…').fill('They are on again.');
  await pickPicture(page, 'Add');
  await expect(button(page, 'Photo 1')).toBeVisible();
  await sandbox.fail('POST corvnews/anonymous');
  await tap(page, 'Publish');
  await expect(toast(page, 'Publishing failed. Try again.')).toBeVisible();
  // Title, text and photo are not entered again, so the failed attempt has to leave the draft
  // whole.
  await tap(page, 'Publish');
  await expect(toast(page, 'Published anonymously')).toBeVisible();

  await app.start({ member: 'liam' });
  await page.getByRole('tab', { name: 'News' }).click();
  await tap(page, 'World', 'Harbour lights');
  // The card of the same words lies beneath.
  await expect(page.getByText('They are on again.').last()).toBeVisible();
  await expect(page.getByText('Anonymous', { exact: true }).last()).toBeVisible();
});
